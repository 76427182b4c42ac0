/// <summary>
/// Gives TotalRankingRankRewardData a concrete type; records and Create come from that base.
/// </summary>
public sealed class SoloRankingRankRewardData : TotalRankingRankRewardData;
