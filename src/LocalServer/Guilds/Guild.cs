using System.Text.Json.Serialization;

namespace LocalServer;

/// <summary>A guild as it is kept. Save it after a change with <see cref="Guilds.Save"/>. What belongs to a feature stands beside that feature.</summary>
public sealed partial class Guild : NumberedRecord
{
    public string Name = "";
    public int Level = 1;

    /// <summary>What its members have earned for it, and it has not spent yet.</summary>
    public long Points;

    /// <summary>How many points members were told of last.</summary>
    [JsonIgnore]
    public long? ToldPoints;

    public string Notice = "";
    public DateTimeOffset Created;

    /// <summary>The master first, then as they came.</summary>
    public List<GuildMember> Members = [];

    /// <summary>Its number as messages carry it.</summary>
    [JsonIgnore]
    public int Id => (int)No;

    /// <summary>Under it lies what the guild owns, where others have the number of a character.</summary>
    [JsonIgnore]
    public int Owner => -Id;

    /// <summary>Whose its hall and what it rents are, as long as they are open.</summary>
    [JsonIgnore]
    public Owner Host => new(OwnerKind.Guild, No);

    [JsonIgnore]
    public GuildMember Master => Members[0];

    public GuildMember? Find(int characterNo) => Members.Find(member => member.No == characterNo);

    public bool Has(Character character) => Find(character.No) is not null;
}

public enum GuildRank { Member = 0, Deputy = 1, Master = 2 }

/// <summary>Somebody in a guild, and what he may do there.</summary>
public sealed class GuildMember
{
    public int No;
    public GuildRank Rank;

    /// <summary>Whether he looks for members and takes them in.</summary>
    public bool IsScout;

    public bool HasGarage;

    /// <summary>All the points that he has earned for it.</summary>
    public long Paid;

    public DateTimeOffset Joined;

    /// <summary>Master and deputies speak for the guild, and spend its points.</summary>
    [JsonIgnore]
    public bool IsLeading => Rank > GuildRank.Member;
}
