/// <summary>
/// Create ignores the bytes and returns false, so no rewards are parsed.
/// </summary>
public sealed class DefenseRankingRewardData : DataParseAllListAbstract<int, DefenseRankingRewardElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class DefenseRankingRewardElement;
