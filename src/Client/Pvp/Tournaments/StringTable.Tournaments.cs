// What tournaments say that has no key of its own.
public static partial class StringTable
{
    public static string CupDamage = "", NoBracket = "", CupPrizesFor = "";

    /// <summary>Warns players who have won points and would like to join another team.</summary>
    public static string CupPointsAtStake = "";

    /// <summary>Told before a duel with somebody whom one has met too often today.</summary>
    public static string CupFriendly = "";

    /// <summary>Told to those who are among the best: when their next duel is, and that somebody awaits them there.</summary>
    public static string CupNext = "", CupAwaits = "";
}
