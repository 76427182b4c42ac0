using System.Text.Json.Serialization;

namespace LocalServer;

/// <summary>Guilds that stand together: they hear each other, and take forts as one.</summary>
public sealed class Alliance : NumberedRecord
{
    /// <summary>The one that leads it first, then as they came.</summary>
    public List<AlliedGuild> Guilds = [];

    /// <summary>Whether it looks for guilds.</summary>
    public bool IsRecruiting;

    /// <summary>The numbers of the guilds that would like to join.</summary>
    public List<int> Applicants = [];

    /// <summary>Its number as messages carry it.</summary>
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
