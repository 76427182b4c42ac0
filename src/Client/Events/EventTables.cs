public sealed class PickupEventData : ClosedTable;
public sealed class PvPvEBattleRoyalEventData : ClosedTable;

public sealed class TotalPointRankingEventData : ClosedTable;
public sealed class TotalPointRankingEventRoomData : ClosedTable;
public sealed class TotalPointRankingEventRankingRewardData : ClosedTable;
public sealed class TotalPointRankingEventPointRewardData : ClosedTable;

public sealed class TotalPointRankingEventV2Data : ClosedTable;
public sealed class TotalPointRankingEventV2EnemyData : ClosedTable;
public sealed class TotalPointRankingEventV2PointRewardData : ClosedTable;
public sealed class TotalPointRankingEventV2RankingRewardData : ClosedTable;
