/// <summary>
/// Declares an int-keyed list table with fieldless records; Create reads nothing and returns false.
/// </summary>
public sealed class TotalPointRankingEventV2PointRewardData : DataParseAllListAbstract<int, TotalPointRankingEventV2PointRewardElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class TotalPointRankingEventV2PointRewardElement;
