public static partial class StringTable
{
    public static string UserRaidIsOver = "", UserRaidIsFull = "";

    /// <summary>Tells players who left a raid before its end that their share of the reward comes by letter.</summary>
    public static string RaidShareSent = "";
}
