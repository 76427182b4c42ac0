// What battles say that has no key of its own.
public static partial class StringTable
{
    /// <summary>The sides that have no name.</summary>
    public static string RedSide = "", BlueSide = "", GreenSide = "";

    public static string LeagueRanks = "", LeagueRanksAbout = "", FriendlyFight = "";
}
