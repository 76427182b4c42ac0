/// <summary>
/// Declares an int-keyed list table with fieldless records; Create ignores its input and returns
/// false.
/// </summary>
public sealed class TotalPointRankingEventV2RankingRewardData : DataParseAllListAbstract<int, TotalPointRankingEventV2RankingRewardElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class TotalPointRankingEventV2RankingRewardElement;
