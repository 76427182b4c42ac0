public sealed class SoloRankingData : ClosedTable;
public sealed class GuildRankingData : ClosedTable;

/// <summary>What a place in a ranking brings.</summary>
public abstract class TotalRankingRankRewardData : ClosedTable;

public sealed class SoloRankingRankRewardData : TotalRankingRankRewardData;
public sealed class GuildRankingRankRewardData : TotalRankingRankRewardData;

/// <summary>What the points of a ranking bring, whichever place they give.</summary>
public abstract class TotalRankingScoreRewardData : ClosedTable;

public sealed class SoloRankingScoreRewardData : TotalRankingScoreRewardData;
public sealed class GuildRankingScoreRewardData : TotalRankingScoreRewardData;
