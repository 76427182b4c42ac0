using System.Collections;

namespace GELM.Dungeon;

/// <summary>What all windows of one person who offers dungeons know together.</summary>
public abstract partial class DungeonData : Component
{
    public NPCElement npcElement { get; private set; } = null!;

    /// <summary>The room in which the player has a place; 0 for none.</summary>
    public long reserveRoomUid { get; private set; }

    public PvpRoomMode roomMode => META.GetPvpRoomMode(npcElement);
    public global::DungeonData dungeonData => GlobalResources.instance.GetDungeonData(roomMode);
    public UiWindowNameEnum windowName => META.GetWindowName(roomMode);

    // Each of these asks the server only once, unless it is forced.
    public abstract DungeonElement[] ValidDungeonElements(bool isForce);
    public abstract DungeonElement[] RankingDungeonElements(bool isLastWeek, bool isForce);
    public abstract IEnumerator RoomInfoList(Action<List<PvpRoomInfo>>? dest, bool isForce);
    public abstract IEnumerator RoomDetailInfo(Action<PvpRoomDetailInfo>? dest, long uid, bool isForce);
    public abstract IEnumerator DungeonDropItemInfo(Action<int[]>? dest, int dungeonId, bool isForce);
    public abstract IEnumerator DungeonRanking(Action<DungeonRankingInfo>? dest, int dungeonId, bool isLastWeek, bool isForce);

    public abstract IEnumerator CreateInstanceRoom(Action<PvpMakeRoomResponsePacket>? dest, DungeonElement dungeonElement, RoutineCampaignElement? campainElement,
        RecruitStyle recruitStyle, string passCode, bool isAuto, int replayCount, bool isFirstCreate, int? waitTime);

    public abstract IEnumerator RoomReserve(Action<PvpReserveResponsePacket>? dest, long uid);

    /// <summary>Whether the player may see and join a room of the list.</summary>
    public abstract IEnumerator CheckValidRoom(Action<bool>? dest, PvpRoomInfo roomInfo, PvpRoomDetailInfo roomDetailInfo);

    /// <summary>What keeps the player from a dungeon, or from a room of it.</summary>
    public abstract IEnumerator CheckCondition(Action<ConditionResult>? dest, DungeonElement dungeonElement, PvpRoomDetailInfo? roomDetailInfo, JoinMode joinMode,
        PvpRoomPaidInfo paidInfo);
}
