public static partial class StringTable
{
    /// <summary>Note on prizes that are there only for a season.</summary>
    public static string PrizeOfSeason = "";

    /// <summary>Button that skips the film of a draw.</summary>
    public static string DirectionSkip = "";
}
