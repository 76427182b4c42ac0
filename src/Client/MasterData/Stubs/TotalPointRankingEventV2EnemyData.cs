/// <summary>
/// Declares an int-keyed list table with fieldless records; Create ignores its input and returns
/// false.
/// </summary>
public sealed class TotalPointRankingEventV2EnemyData : DataParseAllListAbstract<int, TotalPointRankingEventV2EnemyElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class TotalPointRankingEventV2EnemyElement;
