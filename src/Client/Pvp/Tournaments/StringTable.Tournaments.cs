// Texts about tournaments that are not among the game's general texts (the `TableData` enum).
public static partial class StringTable
{
    public static string CupDamage = "", NoBracket = "", CupPrizesFor = "";

    /// <summary>Warning that players would lose their tournament points by joining another team.</summary>
    public static string CupPointsAtStake = "";

    /// <summary>Shown before a duel that gives no points, because the two players have already met too often today.</summary>
    public static string CupFriendly = "";

    /// <summary>
    /// Shown to players in the final rounds: when their next duel takes place, and that it is open now. Both texts name the NPC who takes
    /// them there.
    /// </summary>
    public static string CupNext = "", CupAwaits = "";

    /// <summary>Shown to players whose opponent did not come to a duel of the final rounds.</summary>
    public static string CupUnopposed = "";
}
