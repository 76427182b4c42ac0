using System.Text.Json.Serialization;

namespace LocalServer;

/// <summary>An alliance of guilds, which share a chat channel and fight for forts as one.</summary>
public sealed class Alliance : NumberedRecord
{
    /// <summary>Guilds of the alliance: the leading one first, then in the order in which they joined.</summary>
    public List<AlliedGuild> Guilds = [];

    /// <summary>Whether the alliance is looking for guilds.</summary>
    public bool IsRecruiting;

    /// <summary>Numbers of the guilds that have applied to join.</summary>
    public List<int> Applicants = [];

    /// <summary>Number of the alliance in the form that messages use.</summary>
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
