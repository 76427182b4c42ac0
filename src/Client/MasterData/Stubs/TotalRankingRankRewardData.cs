/// <summary>
/// Lets rank reward tables share one record type and one Create, which returns false.
/// </summary>
public abstract class TotalRankingRankRewardData : DataParseRecordListAbstract<int, TotalRankingRankRewardElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class TotalRankingRankRewardElement;
