// What battles of skill say that has no key of its own.
public static partial class StringTable
{
    /// <summary>Says what counts where one strikes something that does not fall, and in a race.</summary>
    public static string StrikeHard = "", BeFirst = "";

    /// <summary>Told while a battle goes on: {0} has been reached.</summary>
    public static string RankReached = "";

    /// <summary>There is no time left for {0}.</summary>
    public static string RankMissed = "";

    /// <summary>{0} takes the score {1}.</summary>
    public static string RankTakes = "";

    /// <summary>The time since the start, where the shortest one is the best.</summary>
    public static string YourTime = "";

    /// <summary>Stands where a battle brought nothing.</summary>
    public static string PaidOnceADay = "";
}
