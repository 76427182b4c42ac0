using System.Collections;

/// <summary>Runs the room of a score event.</summary>
public static class TotalPointRankingController
{
    public static IEnumerator Create(PvpRoomDetailInfo room) => ClosedRoom.Enter("score events");
}
