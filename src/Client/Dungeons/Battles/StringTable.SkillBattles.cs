// Texts about skill battles that are not among the game's general texts (the `TableData` enum).
public static partial class StringTable
{
    /// <summary>Goals of two types of skill battles: deal the most damage to an invincible target, or finish first in a race.</summary>
    public static string StrikeHard = "", BeFirst = "";

    /// <summary>Message during a skill battle: the player has reached rank {0}.</summary>
    public static string RankReached = "";

    /// <summary>Message during a skill battle: it is too late to reach rank {0}.</summary>
    public static string RankMissed = "";

    /// <summary>Text with the score {1} that is required for rank {0}.</summary>
    public static string RankTakes = "";

    /// <summary>Label for the elapsed time, in skill battles where the shortest time wins.</summary>
    public static string YourTime = "";

    /// <summary>
    /// Shown instead of the rewards if a battle gave none, because the player reached no rank or has already received today's reward.
    /// </summary>
    public static string PaidOnceADay = "";
}
