// What battles say that has no key of its own.
public static partial class StringTable
{
    /// <summary>The sides that have no name.</summary>
    public static string RedSide = "", BlueSide = "", GreenSide = "";

    /// <summary>Instead of those who have a place in a room.</summary>
    public static string NobodyHasAPlace = "";

    public static string LeagueRanks = "", LeagueRanksAbout = "", LeagueAfterTheRoom = "", FriendlyFight = "";

    /// <summary>How somebody gets company who has none.</summary>
    public static string AloneHint = "";

    /// <summary>Instead of the rewards of a defence that was too short for any.</summary>
    public static string TooFewForRank = "";

    /// <summary>Above the rewards of places. Whoever is alone has the last one.</summary>
    public static string NothingForTheLast = "";

    /// <summary>How a duel of the league ended, for one of both and for whoever looks on.</summary>
    public static string DuelWon = "", DuelLost = "", DuelDrawn = "", DuelWonBy = "";

    /// <summary>Told to somebody who stands alone in a duel, since the line of the other one is broken.</summary>
    public static string OpponentLost = "";
    public static string OpponentBack = "";

    /// <summary>Told in a battle whose fighters cannot win by leaving.</summary>
    public static string FighterLost = "";

    /// <summary>Told when time is up and the fight waits for a broken line: in a duel of the league, and elsewhere.</summary>
    public static string OpponentAwaited = "", FighterAwaited = "";

    /// <summary>Asked before somebody goes out of a duel that he fights in.</summary>
    public static string LeaveDuel = "";

    /// <summary>How a duel ended, for one of both who was not there any more.</summary>
    public static string LeagueWonAway = "", LeagueLostAway = "", LeagueDrawnAway = "";
}
