using System.Text.Json.Serialization;

namespace LocalServer;

/// <summary>A player's account. Devices and web pages identify it by a text ID, the game by a numeric ID.</summary>
public sealed partial class Account
{
    [JsonIgnore] public long No;
    [JsonIgnore] public string Id = "";

    public DateTimeOffset Created;

    /// <summary>Moment at which the player agreed to the terms of service.</summary>
    public DateTimeOffset? Agreed;

    /// <summary>
    /// Whether the account has ever entered the game. Until then the player may still move another account to this device.
    /// </summary>
    public bool HasPlayed;

    /// <summary>Whether a transfer code exists with which another device can take the account over.</summary>
    public bool IsLinked;

    /// <summary>Two letters for the language of the player's texts, as reported by the game at the last sign-in.</summary>
    public string Language = "";

    /// <summary>ID of the character that enters the game if the client's request contains no character ID.</summary>
    public int LastCharacter;

    /// <summary>Number of characters ever created with the account, deleted ones included.</summary>
    public int MadeCharacters;

    /// <summary>Number of characters deleted on <see cref="DeletionDay"/>.</summary>
    public int Deletions;
    public DateOnly DeletionDay;
}
