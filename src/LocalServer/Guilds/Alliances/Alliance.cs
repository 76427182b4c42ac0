using System.Text.Json.Serialization;

namespace LocalServer;

/// <summary>An alliance of guilds, which share a chat channel and fight for forts together.</summary>
public sealed class Alliance : NumberedRecord
{
    /// <summary>Guilds of the alliance: the leading guild first, the others in the order in which they joined.</summary>
    public List<AlliedGuild> Guilds = [];

    /// <summary>Whether the alliance is looking for guilds.</summary>
    public bool IsRecruiting;

    /// <summary>IDs of the guilds that have applied to join.</summary>
    public List<int> Applicants = [];

    /// <summary>ID of the alliance as an int, which is how messages contain it.</summary>
    [JsonIgnore]
    public int Id => (int)No;

    public AlliedGuild? Find(Guild guild) => Guilds.Find(member => member.No == guild.Id);

    public bool IsLedBy(Guild guild) => Guilds[0].No == guild.Id;
}

public sealed class AlliedGuild
{
    public int No;
    public DateTimeOffset Joined;
}
