namespace LocalServer;

public sealed partial class Guild
{
    /// <summary>Deeds of the guild, and when they were done. Members who joined later get no reward for them.</summary>
    public Dictionary<int, DateTimeOffset> Achievements = [];

    /// <summary>Counts that the members have reached together, by guild deed.</summary>
    public Dictionary<int, int> Counted = [];
}
