public static partial class StringTable
{
    public static string UserRaidIsOver = "", UserRaidIsFull = "";

    /// <summary>Told to a player who has helped and gone before the end.</summary>
    public static string RaidShareSent = "";
}
