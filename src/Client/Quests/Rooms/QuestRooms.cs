using System.Collections;

/// <summary>Runs the map of a quest.</summary>
public static class QuestMapController
{
    public static IEnumerator Create(PvpRoomDetailInfo room) => ClosedRoom.Enter("quest maps");
}

/// <summary>Runs the fight for a world boss.</summary>
public static class QuestWorldBossMapController
{
    public static IEnumerator Create(PvpRoomDetailInfo room) => ClosedRoom.Enter("world bosses");
}
