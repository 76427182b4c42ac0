/// <summary>
/// Adds no members; its behaviour comes from TotalRankingRankRewardData.
/// </summary>
public sealed class GuildRankingRankRewardData : TotalRankingRankRewardData;
