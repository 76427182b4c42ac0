using System.Text.Json.Serialization;

namespace LocalServer;

/// <summary>A party of characters, who can be in different fields.</summary>
public sealed class Party
{
    [JsonIgnore] public long No;

    /// <summary>Members in the order in which they joined. The first one who is online leads.</summary>
    public List<int> Members = [];

    /// <summary>Whether members near each other share experience.</summary>
    public bool SharesExp = true;

    /// <summary>Whether all members fight at the lowest level among them.</summary>
    public bool SyncsLevels;

    /// <summary>The party's search for members, with its password.</summary>
    [JsonIgnore] public PartyAcceptInfo? Recruit;
}
