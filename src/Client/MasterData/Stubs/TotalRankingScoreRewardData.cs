/// <summary>
/// Lets score reward tables share one record type and one Create, which returns false.
/// </summary>
public abstract class TotalRankingScoreRewardData : DataParseRecordListAbstract<int, TotalRankingScoreRewardElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class TotalRankingScoreRewardElement;
