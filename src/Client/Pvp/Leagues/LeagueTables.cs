/// <summary>
/// Declares three league tables that add no members to ClosedTable.
/// </summary>
public sealed class LeagueSettingData : ClosedTable;
public sealed class LeagueRankData : ClosedTable;
public sealed class LeagueRankingRewardData : ClosedTable;
