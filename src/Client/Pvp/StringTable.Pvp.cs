// Texts about battles that the TableData enum does not list.
public static partial class StringTable
{
    /// <summary>Names of sides that have no name of their own.</summary>
    public static string RedSide = "", BlueSide = "", GreenSide = "";

    /// <summary>Shown in a room in which nobody has a place.</summary>
    public static string NobodyHasAPlace = "";

    public static string LeagueRanks = "", LeagueRanksAbout = "", LeagueAfterTheRoom = "", FriendlyFight = "";

    /// <summary>Tells players who are alone how they can find company.</summary>
    public static string AloneHint = "";

    /// <summary>Shown in place of the rewards if the score of a defence was too low for any.</summary>
    public static string TooFewForRank = "";

    /// <summary>Note above the rewards for places: the last place gets none, not even if it is the only one.</summary>
    public static string NothingForTheLast = "";

    /// <summary>Result of a league duel, for its players and for spectators.</summary>
    public static string DuelWon = "", DuelLost = "", DuelDrawn = "", DuelWonBy = "";

    /// <summary>Shown in a duel when the opponent has lost the connection.</summary>
    public static string OpponentLost = "";
    public static string OpponentBack = "";

    /// <summary>Shown when a fighter has lost the connection, in battles that this does not decide.</summary>
    public static string FighterLost = "";

    /// <summary>Shown when time is up, but the fight waits for a player without a connection: in a league duel, and elsewhere.</summary>
    public static string OpponentAwaited = "", FighterAwaited = "";

    /// <summary>Question for players who want to leave their own duel.</summary>
    public static string LeaveDuel = "";

    /// <summary>Result of a league duel, for a player who was no longer there at its end.</summary>
    public static string LeagueWonAway = "", LeagueLostAway = "", LeagueDrawnAway = "";
}
