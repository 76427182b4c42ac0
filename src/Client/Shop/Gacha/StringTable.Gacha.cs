public static partial class StringTable
{
    /// <summary>Note on prizes that are only available in a certain season.</summary>
    public static string PrizeOfSeason = "";

    /// <summary>Label of the button that skips the animation of a prize draw.</summary>
    public static string DirectionSkip = "";
}
