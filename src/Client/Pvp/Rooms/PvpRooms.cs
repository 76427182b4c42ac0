using System.Collections;

/// <summary>Runs a tournament.</summary>
public static class OfficialPvController
{
    public static IEnumerator Create(PvpRoomDetailInfo room) => ClosedRoom.Enter("tournaments");
}

/// <summary>Runs a battle of all against all.</summary>
public static class PvPvEBattleRoyalController
{
    public static IEnumerator Create(PvpRoomDetailInfo room) => ClosedRoom.Enter("battles of all against all");
}

/// <summary>Runs a battle for points.</summary>
public static class PvPvENormalController
{
    public static IEnumerator Create(PvpRoomDetailInfo room) => ClosedRoom.Enter("battles for points");
}

/// <summary>Runs a defence.</summary>
public static class DefenseController
{
    public static IEnumerator Create(PvpRoomDetailInfo room) => ClosedRoom.Enter("defences");
}
