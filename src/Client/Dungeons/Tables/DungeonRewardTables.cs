public sealed class DefenseRankingRewardData : ClosedTable;
