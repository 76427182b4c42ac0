/// <summary>
/// Fixes the record type of TotalRankingData and inherits its Create, which returns false.
/// </summary>
public sealed class SoloRankingData : TotalRankingData<SoloRankingElement>;

public sealed class SoloRankingElement;
