// Texts about rooms that the TableData enum does not list.
public static partial class StringTable
{
    /// <summary>Shown to players who lost the connection in a room and came back too late.</summary>
    public static string RoomWentOn = "";

    /// <summary>
    /// Messages for players with a reserved place who are elsewhere: the room begins soon, is called off, or the place is lost or would be
    /// lost.
    /// </summary>
    public static string PlaceAwaits = "", PlaceCalledOff = "", PlaceGivenUp = "", PlaceAtStake = "";

    /// <summary>Question after the warning that a reserved place would be lost, if no other question follows.</summary>
    public static string GoOnAllTheSame = "";

    /// <summary>Warnings before leaving a room: it goes on without the player, the result is lost, or the opponent wins the duel.</summary>
    public static string RoomGoesOn = "", ResultIsLost = "", DuelIsLost = "";

    /// <summary>Shown to players with a reserved place who come after the start.</summary>
    public static string BegunWithoutYou = "";

    /// <summary>Shown to players who took too long to decide whether to return to their room.</summary>
    public static string RoomHasClosed = "";

    /// <summary>Shown to players with a reserved place whose gear no longer fits the room.</summary>
    public static string GearNotForRoom = "";

    /// <summary>Messages about a companion who has lost the connection, left, or gone ahead to another floor.</summary>
    public static string CompanionLost = "", CompanionLeft = "", CompanionIsAhead = "";

    /// <summary>Announcement for all players in a room when its fight begins.</summary>
    public static string FightBegins = "";

    /// <summary>Shown if the leader starts before enough players with a reserved place have arrived.</summary>
    public static string TooFewHere = "";

    /// <summary>Labels of a room's clock: until the start, for the time that was needed, and until the exit closes.</summary>
    public static string RoomBegins = "", RoomTook = "", WayOutCloses = "";

    /// <summary>Label of the time limits for the floors of a dungeon.</summary>
    public static string TimePerFloor = "";

    /// <summary>Explains, below an empty list of rooms, why the player may find none to join.</summary>
    public static string RoomsCloseAtStart = "";

    /// <summary>Shown instead of a list of rooms, for dungeons that are played alone.</summary>
    public static string OnlyForOne = "";

    /// <summary>Tells the maker of a room for everybody that players need the recommended power.</summary>
    public static string RoomNeedsPower = "";

    /// <summary>Tells the maker of a room that it is for one player only.</summary>
    public static string RoomForOne = "";
}
