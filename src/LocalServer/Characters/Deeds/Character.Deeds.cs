namespace LocalServer;

public sealed partial class Character
{
    public int[] Achievements = [];

    /// <summary>The achievements whose rewards it has not taken yet.</summary>
    public HashSet<int> Unclaimed = [];

    /// <summary>Those of them that were made before the day, week or month in which they can be made again.</summary>
    public HashSet<int> Overdue = [];

    /// <summary>What it has taken for many achievements.</summary>
    public HashSet<int> GroupRewards = [];

    /// <summary>The achievements of guilds whose rewards it has taken, in whatever guild.</summary>
    public HashSet<int> GuildRewards = [];

    /// <summary>How often it has done what achievements ask for.</summary>
    public Dictionary<int, int> Slain = [];

    /// <summary>The day on which those were renewed last that return each day, week or month.</summary>
    public DateOnly DeedDay;

    /// <summary>How far each of them was when its day, week or month was over. A clock that was wrong for an evening brings that back.</summary>
    public Dictionary<int, FormerDeed> FormerDeeds = [];
}

/// <param name="Day">The last day for which it counted.</param>
/// <param name="IsMade">Whether it was made.</param>
/// <param name="Count">How often its owner had done what it asks for.</param>
public sealed record FormerDeed(DateOnly Day, bool IsMade, int Count);

public sealed partial class Account
{
    /// <summary>What counts for all of its characters.</summary>
    public HashSet<int> Achievements = [];
}
