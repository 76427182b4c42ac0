/// <summary>
/// Gives TotalRankingScoreRewardData a concrete type; records and Create come from that base.
/// </summary>
public sealed class SoloRankingScoreRewardData : TotalRankingScoreRewardData;
