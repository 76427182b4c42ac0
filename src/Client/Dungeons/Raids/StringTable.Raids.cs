public static partial class StringTable
{
    public static string UserRaidIsOver = "", UserRaidIsFull = "";

    /// <summary>Tells players who left a raid early that their share of the reward will arrive by mail.</summary>
    public static string RaidShareSent = "";
}
