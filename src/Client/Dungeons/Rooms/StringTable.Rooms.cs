// What rooms say that has no key of its own.
public static partial class StringTable
{
    /// <summary>Told to a player who lost the line in a room and came back too late.</summary>
    public static string RoomWentOn = "";

    /// <summary>Told to a player who has a place and is elsewhere: it begins soon, it will not begin, he has lost it by something else, or would.</summary>
    public static string PlaceAwaits = "", PlaceCalledOff = "", PlaceGivenUp = "", PlaceAtStake = "";

    /// <summary>Asked after the last of them, where nothing else is asked.</summary>
    public static string GoOnAllTheSame = "";

    /// <summary>Told to whoever is about to leave a room: it goes on, nothing of it counts, or the other one wins.</summary>
    public static string RoomGoesOn = "", ResultIsLost = "", DuelIsLost = "";

    /// <summary>Told to a player who had a place and goes in too late.</summary>
    public static string BegunWithoutYou = "";

    /// <summary>Told to a player who thought for too long whether he goes back into his room.</summary>
    public static string RoomHasClosed = "";

    /// <summary>Told to a player who had a place and has put on something else since.</summary>
    public static string GearNotForRoom = "";

    /// <summary>Told to those who play with somebody.</summary>
    public static string CompanionLost = "", CompanionLeft = "", CompanionIsAhead = "";

    /// <summary>Shown to everybody in a room when its fight begins.</summary>
    public static string FightBegins = "";

    /// <summary>Told to whoever starts before enough of those with a place have come.</summary>
    public static string TooFewHere = "";

    /// <summary>Above the clock of a room before its fight, and after it.</summary>
    public static string RoomBegins = "", RoomTook = "", WayOutCloses = "";

    /// <summary>Beside the time for all floors of a dungeon.</summary>
    public static string TimePerFloor = "";

    /// <summary>Below an empty list of rooms that can be joined.</summary>
    public static string RoomsCloseAtStart = "";

    /// <summary>In place of such a list, where nobody can join.</summary>
    public static string OnlyForOne = "";

    /// <summary>Told to whoever opens a room for everybody.</summary>
    public static string RoomNeedsPower = "";

    /// <summary>Told instead where nobody can take others along.</summary>
    public static string RoomForOne = "";
}
