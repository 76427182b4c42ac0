// Texts about battles of skill that the TableData enum does not list.
public static partial class StringTable
{
    /// <summary>Aim of the battle: the most damage to a target that cannot fall, or the first place in a race.</summary>
    public static string StrikeHard = "", BeFirst = "";

    /// <summary>Message during a battle: the rank {0} has been reached.</summary>
    public static string RankReached = "";

    /// <summary>Message during a battle: there is no time left for the rank {0}.</summary>
    public static string RankMissed = "";

    /// <summary>Score {1} that the rank {0} requires.</summary>
    public static string RankTakes = "";

    /// <summary>Label of the time since the start, in battles that the shortest time wins.</summary>
    public static string YourTime = "";

    /// <summary>
    /// Shown in place of the rewards if a battle brought none: no rank was reached, or the reward of the day is already paid.
    /// </summary>
    public static string PaidOnceADay = "";
}
