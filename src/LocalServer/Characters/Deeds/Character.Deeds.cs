namespace LocalServer;

public sealed partial class Character
{
    public int[] Achievements = [];

    /// <summary>Achievements whose rewards the character has not claimed yet.</summary>
    public HashSet<int> Unclaimed = [];

    /// <summary>Unclaimed achievements of a past day, week or month. They can be completed again once their reward is claimed.</summary>
    public HashSet<int> Overdue = [];

    /// <summary>Claimed rewards for completing a given number of achievements of one category.</summary>
    public HashSet<int> GroupRewards = [];

    /// <summary>Guild achievements whose rewards the character has claimed, in any guild.</summary>
    public HashSet<int> GuildRewards = [];

    /// <summary>Progress of each achievement, such as the number of monsters killed, by achievement ID.</summary>
    public Dictionary<int, int> Slain = [];

    /// <summary>Day on which daily, weekly and monthly achievements were last reset.</summary>
    public DateOnly DeedDay;

    /// <summary>
    /// Progress of achievements before their last reset. It is restored if the reset happened only because the clock was wrong.
    /// </summary>
    public Dictionary<int, FormerDeed> FormerDeeds = [];
}

/// <param name="Day">Last day for which the achievement counted.</param>
/// <param name="IsMade">Whether it was completed.</param>
/// <param name="Count">Progress that was reached.</param>
public sealed record FormerDeed(DateOnly Day, bool IsMade, int Count);

public sealed partial class Account
{
    /// <summary>Achievements that count for all characters of the account.</summary>
    public HashSet<int> Achievements = [];
}
