/// <summary>What whoever comes to the end of a dungeon gets.</summary>
public abstract class DungeonClearRewardData : ClosedTable;

public sealed class TechnicalBattleRewardData : DungeonClearRewardData;
public sealed class DefenseRewardData : DungeonClearRewardData;

public sealed class TechnicalBattleRankingRewardData : ClosedTable;
public sealed class TechnicalBattleWayRankingRewardData : ClosedTable;
public sealed class DefenseRankingRewardData : ClosedTable;
