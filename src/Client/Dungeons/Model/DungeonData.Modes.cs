using System.Collections;

namespace GELM.Dungeon;

// Requests that are different for dungeons, skill battles and defence battles.
public abstract partial class DungeonData
{
    readonly Dictionary<int, int[]> dungoneDropItemsDic = [];

    /// <summary>Settings that the player has chosen for a new room.</summary>
    protected readonly record struct RoomOrder(
        int campaignId, RecruitStyle style, string comment, string passCode, int waitTime, int limitTime, int maxLevel, int minInspection);

    protected abstract int defaultWaitTime { get; }

    /// <summary>Passes the IDs of the items that a dungeon's monsters drop to the callback.</summary>
    public IEnumerator DungeonDropItemInfo(Action<int[]>? dest, int dungeonId, bool isForce)
    {
        if (isForce || !dungoneDropItemsDic.ContainsKey(dungeonId))
            yield return DungeonDropItemInfoInternal(items => dungoneDropItemsDic[dungeonId] = items, dungeonId);
        dest?.Invoke(dungoneDropItemsDic.GetValueOrDefault(dungeonId, []));
    }

    protected abstract TaskHandle RoomListInternal(Action<PvpListRoomResponsePacket> dest);
    protected abstract TaskHandle DungeonDropItemInfoInternal(Action<int[]> dest, int dungeonId);
    protected abstract TaskHandle CreateInstanceRoomInternal(Action<PvpMakeRoomResponsePacket> dest, DungeonElement dungeon, RoomOrder order);

    protected virtual IEnumerator DungeonRankingInternal(Action<DungeonRankingInfo> dest, int dungeonId, bool isLastWeek, bool isForce) =>
        throw new NotSupportedException($"There are no rankings of {GetType().Name}.");

    public sealed class ChallengeData : DungeonData
    {
        protected override int defaultWaitTime => GlobalResources.instance.constData.roomWaitTimeChallenge;

        protected override TaskHandle RoomListInternal(Action<PvpListRoomResponsePacket> dest) => Morvik.ServerAPI.ChallengeDungeonRoomSearch(dest);

        protected override TaskHandle DungeonDropItemInfoInternal(Action<int[]> dest, int dungeonId) => NetManager.inst.ExchangePacket<CharangeDungeonRewardItemResponsePacket>(
            reply => dest(reply.dropItemIdList!), new CharangeDungeonRewardItemRequestPacket(dungeonId));

        protected override TaskHandle CreateInstanceRoomInternal(Action<PvpMakeRoomResponsePacket> dest, DungeonElement dungeon, RoomOrder order) =>
            Morvik.ServerAPI.CreateChallengeRoom(dest, dungeon.id, order.campaignId, order.comment, order.passCode, dungeon.joinCapacity, order.limitTime, order.waitTime,
                order.style == RecruitStyle.Party, dungeon.lvLimitMin, order.maxLevel, order.minInspection, dungeon.limitInspectionMax);
    }

    public sealed partial class TechnicalData : DungeonData
    {
        protected override int defaultWaitTime => GlobalResources.instance.constData.roomWaitTimeTechnical;

        protected override TaskHandle RoomListInternal(Action<PvpListRoomResponsePacket> dest) => Morvik.ServerAPI.TechnicalDungeonRoomSearch(dest);

        protected override TaskHandle DungeonDropItemInfoInternal(Action<int[]> dest, int dungeonId) => NetManager.inst.ExchangePacket<TechnicalBattleMobDropItemIdListResponsePacket>(
            reply => dest(reply.dropItemIdList!), new TechnicalBattleMobDropItemIdListRequest(dungeonId));

        protected override TaskHandle CreateInstanceRoomInternal(Action<PvpMakeRoomResponsePacket> dest, DungeonElement dungeon, RoomOrder order) =>
            Morvik.ServerAPI.CreateTechnicalRoom(dest, dungeon.id, order.campaignId, dungeon.startFieldNo, order.comment, order.passCode,
                dungeon.joinCapacity, order.limitTime, order.waitTime,
                order.style == RecruitStyle.Party, order.style == RecruitStyle.Guild, order.style == RecruitStyle.Alliance,
                dungeon.lvLimitMin, order.maxLevel, order.minInspection, dungeon.limitInspectionMax);
    }

    public sealed partial class DefenseData : DungeonData
    {
        protected override int defaultWaitTime => GlobalResources.instance.constData.roomWaitTimeDefense;

        protected override TaskHandle RoomListInternal(Action<PvpListRoomResponsePacket> dest) => Morvik.ServerAPI.DefenseDungeonRoomSearch(dest);

        protected override TaskHandle DungeonDropItemInfoInternal(Action<int[]> dest, int dungeonId) => NetManager.inst.ExchangePacket<DefenseMobDropItemIdListResponsePacket>(
            reply => dest(reply.dropItemIdList!), new DefenseMobDropItemIdListRequest(dungeonId));

        protected override TaskHandle CreateInstanceRoomInternal(Action<PvpMakeRoomResponsePacket> dest, DungeonElement dungeon, RoomOrder order) =>
            Morvik.ServerAPI.CreateDefenseRoom(dest, dungeon.id, order.campaignId, order.comment, order.passCode, dungeon.joinCapacity, order.limitTime, order.waitTime,
                dungeon.lvLimitMin, order.maxLevel, order.minInspection, dungeon.limitInspectionMax);

        protected override IEnumerator DungeonRankingInternal(Action<DungeonRankingInfo> dest, int dungeonId, bool isLastWeek, bool isForce)
        {
            yield return Morvik.ServerAPI.DefenseRanking(dest, dungeonId, isLastWeek);
        }
    }
}
