// Texts about rooms that are not among the game's general texts (the `TableData` enum).
public static partial class StringTable
{
    /// <summary>Shown to players who lost the connection and returned too late to rejoin their room.</summary>
    public static string RoomWentOn = "";

    /// <summary>
    /// Messages for players with a reserved place who are not in the room yet: the fight starts soon, it is cancelled, the place is lost,
    /// or the place would be lost by entering another room.
    /// </summary>
    public static string PlaceAwaits = "", PlaceCalledOff = "", PlaceGivenUp = "", PlaceAtStake = "";

    /// <summary>Question after the warning that a reserved place would be lost, if no other question follows.</summary>
    public static string GoOnAllTheSame = "";

    /// <summary>
    /// Warnings when leaving a room: the fight continues without the player, the result is lost, or the opponent wins the duel.
    /// </summary>
    public static string RoomGoesOn = "", ResultIsLost = "", DuelIsLost = "";

    /// <summary>Shown to players with a reserved place who arrive after the start.</summary>
    public static string BegunWithoutYou = "";

    /// <summary>Shown to players who took too long to decide whether to rejoin their room.</summary>
    public static string RoomHasClosed = "";

    /// <summary>Shown to players with a reserved place whose equipment is no longer allowed in the room.</summary>
    public static string GearNotForRoom = "";

    /// <summary>Shown to players who are about to open a room although companions already wait in theirs. The question to join them follows.</summary>
    public static string CompanionsWait = "";

    /// <summary>Messages about a companion who has lost the connection, left, or moved on to another floor.</summary>
    public static string CompanionLost = "", CompanionLeft = "", CompanionIsAhead = "";

    /// <summary>Announcement to all players in a room that the fight begins.</summary>
    public static string FightBegins = "";

    /// <summary>Shown if the leader tries to start before enough players with a reserved place have arrived.</summary>
    public static string TooFewHere = "";

    /// <summary>Captions of a room's clock: time until the start, time that the fight took, and time until the exit closes.</summary>
    public static string RoomBegins = "", RoomTook = "", WayOutCloses = "";

    /// <summary>Caption for the time limit of each dungeon floor.</summary>
    public static string TimePerFloor = "";

    /// <summary>Explains below an empty list of rooms why there may be none to join.</summary>
    public static string RoomsCloseAtStart = "";

    /// <summary>Shown instead of a list of rooms, for dungeons that are played alone.</summary>
    public static string OnlyForOne = "";

    /// <summary>Tells the creator of a room that is open to everybody that players need the recommended combat power.</summary>
    public static string RoomNeedsPower = "";

    /// <summary>Tells the creator of a room that nobody else can join it.</summary>
    public static string RoomForOne = "";
}
