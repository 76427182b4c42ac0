using System.Text.Json.Serialization;

namespace LocalServer;

/// <summary>A player's account. Devices and web pages know it by its id, the game by its number.</summary>
public sealed partial class Account
{
    [JsonIgnore] public long No;
    [JsonIgnore] public string Id = "";

    public DateTimeOffset Created;

    /// <summary>Moment at which the player agreed to the terms of service.</summary>
    public DateTimeOffset? Agreed;

    /// <summary>Whether the account has ever entered the game. Until then the player may still bring another account over.</summary>
    public bool HasPlayed;

    /// <summary>Whether a transfer code exists with which another device can take the account over.</summary>
    public bool IsLinked;

    /// <summary>Language of the player's texts, as the game told at the last sign-in.</summary>
    public string Language = "";

    /// <summary>Number of the character that enters the game when a request names none.</summary>
    public int LastCharacter;

    /// <summary>Number of characters ever made with the account, deleted ones included.</summary>
    public int MadeCharacters;

    /// <summary>Number of characters deleted on <see cref="DeletionDay"/>.</summary>
    public int Deletions;
    public DateOnly DeletionDay;
}
