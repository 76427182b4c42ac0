public static partial class StringTable
{
    /// <summary>Beside a prize that is only there for a season.</summary>
    public static string PrizeOfSeason = "";

    /// <summary>In the corner of a film.</summary>
    public static string DirectionSkip = "";
}
