public sealed class TechnicalBattleRankingRewardData : ClosedTable;
public sealed class TechnicalBattleWayRankingRewardData : ClosedTable;
public sealed class DefenseRankingRewardData : ClosedTable;
