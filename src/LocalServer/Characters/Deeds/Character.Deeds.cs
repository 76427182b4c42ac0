namespace LocalServer;

public sealed partial class Character
{
    public int[] Achievements = [];

    /// <summary>Deeds whose rewards the character has not taken yet.</summary>
    public HashSet<int> Unclaimed = [];

    /// <summary>Unclaimed deeds of a past day, week or month, which can be done again once their reward is taken.</summary>
    public HashSet<int> Overdue = [];

    /// <summary>Rewards taken for certain numbers of deeds in a group.</summary>
    public HashSet<int> GroupRewards = [];

    /// <summary>Guild deeds whose rewards the character has taken, in any guild.</summary>
    public HashSet<int> GuildRewards = [];

    /// <summary>Counts of what deeds ask for, such as slain monsters, by deed.</summary>
    public Dictionary<int, int> Slain = [];

    /// <summary>Day on which daily, weekly and monthly deeds were last renewed.</summary>
    public DateOnly DeedDay;

    /// <summary>Former progress of renewed deeds. If a clock was wrong for an evening, this progress is brought back.</summary>
    public Dictionary<int, FormerDeed> FormerDeeds = [];
}

/// <param name="Day">Last day for which the deed counted.</param>
/// <param name="IsMade">Whether it was done.</param>
/// <param name="Count">Count that was reached.</param>
public sealed record FormerDeed(DateOnly Day, bool IsMade, int Count);

public sealed partial class Account
{
    /// <summary>Deeds that count for all characters of the account.</summary>
    public HashSet<int> Achievements = [];
}
