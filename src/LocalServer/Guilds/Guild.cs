using System.Text.Json.Serialization;

namespace LocalServer;

/// <summary>
/// A guild as it is stored. It has to be saved with <see cref="Guilds.Save"/> after each change. Data that belongs to a feature is declared
/// beside that feature.
/// </summary>
public sealed partial class Guild : NumberedRecord
{
    public string Name = "";
    public int Level = 1;

    /// <summary>Guild points that members have earned and the guild has not spent yet.</summary>
    public long Points;

    /// <summary>Guild points as last sent to the members; null if never sent.</summary>
    [JsonIgnore]
    public long? ToldPoints;

    public string Notice = "";
    public DateTimeOffset Created;

    /// <summary>Members: the master first, then in the order in which they joined.</summary>
    public List<GuildMember> Members = [];

    /// <summary>ID of the guild as an int, which is how messages contain it.</summary>
    [JsonIgnore]
    public int Id => (int)No;

    /// <summary>Owner ID of the guild's items in the database. It is negative, because positive IDs belong to characters.</summary>
    [JsonIgnore]
    public int Owner => -Id;

    /// <summary>Owner of the maps that belong to the guild: its hall and its rented facilities.</summary>
    [JsonIgnore]
    public Owner Host => new(OwnerKind.Guild, No);

    [JsonIgnore]
    public GuildMember Master => Members[0];

    public GuildMember? Find(int characterNo) => Members.Find(member => member.No == characterNo);

    public bool Has(Character character) => Find(character.No) is not null;
}

public enum GuildRank { Member = 0, Deputy = 1, Master = 2 }

/// <summary>A member of a guild, with rank and permissions.</summary>
public sealed class GuildMember
{
    public int No;
    public GuildRank Rank;

    /// <summary>Whether this member may recruit new members.</summary>
    public bool IsScout;

    public bool HasGarage;

    /// <summary>Total guild points that this member has earned.</summary>
    public long Paid;

    public DateTimeOffset Joined;

    /// <summary>Whether this member is the master or a deputy. They act for the guild and spend its points.</summary>
    [JsonIgnore]
    public bool IsLeading => Rank > GuildRank.Member;
}
