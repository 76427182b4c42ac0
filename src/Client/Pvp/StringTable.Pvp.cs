// Texts about battles that are not among the game's general texts (the `TableData` enum).
public static partial class StringTable
{
    /// <summary>Default names for teams without a name of their own.</summary>
    public static string RedSide = "", BlueSide = "", GreenSide = "";

    /// <summary>Shown for a room that no players have joined.</summary>
    public static string NobodyHasAPlace = "";

    public static string LeagueRanks = "", LeagueRanksAbout = "", LeagueAfterTheRoom = "", FriendlyFight = "";

    /// <summary>Hint for players who are alone, about how to find others to play with.</summary>
    public static string AloneHint = "";

    /// <summary>Shown instead of the rewards if the score in a defence battle was too low to get any.</summary>
    public static string TooFewForRank = "";

    /// <summary>Note above the rewards of a ranking: the last position gets no reward, even if it is the only one.</summary>
    public static string NothingForTheLast = "";

    /// <summary>Texts with the result of a league fight, for its players and for spectators.</summary>
    public static string DuelWon = "", DuelLost = "", DuelDrawn = "", DuelWonBy = "";

    /// <summary>Shown in a duel when the opponent has lost the connection.</summary>
    public static string OpponentLost = "";
    public static string OpponentBack = "";

    /// <summary>Shown when a player has lost the connection, in battles that continue without this player.</summary>
    public static string FighterLost = "";

    /// <summary>
    /// Shown when the time is up but the fight is waiting for a disconnected player: in a league fight, and in all other battles.
    /// </summary>
    public static string OpponentAwaited = "", FighterAwaited = "";

    /// <summary>Asks players whether they really want to leave their duel.</summary>
    public static string LeaveDuel = "";

    /// <summary>Result of a league fight, shown to a player who had left before its end.</summary>
    public static string LeagueWonAway = "", LeagueLostAway = "", LeagueDrawnAway = "";
}
