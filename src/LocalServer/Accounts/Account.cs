using System.Text.Json.Serialization;

namespace LocalServer;

/// <summary>Who plays. The id is the maker's; the number is the game's.</summary>
public sealed partial class Account
{
    [JsonIgnore] public long No;
    [JsonIgnore] public string Id = "";

    public DateTimeOffset Created;

    /// <summary>When the player agreed to the terms of service.</summary>
    public DateTimeOffset? Agreed;

    /// <summary>Whether it ever came to the game; until then the player may still bring another account over.</summary>
    public bool HasPlayed;

    /// <summary>Whether there is a code with which another device can take it over.</summary>
    public bool IsLinked;

    /// <summary>What its player reads, as the game told when it last signed in.</summary>
    public string Language = "";

    /// <summary>The character that enters when a request names none.</summary>
    public int LastCharacter;

    /// <summary>How many characters it ever made.</summary>
    public int MadeCharacters;

    /// <summary>How many it deleted on that day.</summary>
    public int Deletions;
    public DateOnly DeletionDay;
}
