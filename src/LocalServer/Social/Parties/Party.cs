using System.Text.Json.Serialization;

namespace LocalServer;

/// <summary>A party of characters, who can be in different maps.</summary>
public sealed class Party
{
    [JsonIgnore] public long No;

    /// <summary>IDs of the members, in the order in which they joined. The first one who is online is the leader.</summary>
    public List<int> Members = [];

    /// <summary>Whether nearby members share experience.</summary>
    public bool SharesExp = true;

    /// <summary>Whether all members fight at the level of the lowest-level member.</summary>
    public bool SyncsLevels;

    /// <summary>The party's search for members, including its password; null if the party is not looking for any.</summary>
    [JsonIgnore] public PartyAcceptInfo? Recruit;
}
