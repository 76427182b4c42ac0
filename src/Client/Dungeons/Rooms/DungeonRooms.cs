using System.Collections;

/// <summary>Runs a challenge dungeon.</summary>
public static class CDgnController
{
    public static IEnumerator Create(PvpRoomDetailInfo room) => ClosedRoom.Enter("challenge dungeons");
}

/// <summary>Runs a battle of skill.</summary>
public static class TechBattleRoomController
{
    public static IEnumerator Create(PvpRoomDetailInfo room) => ClosedRoom.Enter("battles of skill");
}

/// <summary>Runs a raid that a player has called.</summary>
public static class UserRaidMapController
{
    public static IEnumerator Create(PvpRoomDetailInfo room) => ClosedRoom.Enter("raids");
}
