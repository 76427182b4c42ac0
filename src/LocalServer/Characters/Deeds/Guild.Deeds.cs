namespace LocalServer;

public sealed partial class Guild
{
    /// <summary>Achievements that the guild has completed, and when. Members who joined later get no reward for them.</summary>
    public Dictionary<int, DateTimeOffset> Achievements = [];

    /// <summary>Progress that the members have made together, by guild achievement.</summary>
    public Dictionary<int, int> Counted = [];
}
