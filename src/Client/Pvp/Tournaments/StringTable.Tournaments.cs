// Texts about cups that the TableData enum does not list.
public static partial class StringTable
{
    public static string CupDamage = "", NoBracket = "", CupPrizesFor = "";

    /// <summary>Warns players who would lose their points by joining another team.</summary>
    public static string CupPointsAtStake = "";

    /// <summary>Shown before a duel that brings no points, since both have met too often today.</summary>
    public static string CupFriendly = "";

    /// <summary>
    /// Shown to players in the final rounds: the time of their next duel, and that it has opened. Both name the person who leads them
    /// there.
    /// </summary>
    public static string CupNext = "", CupAwaits = "";
}
