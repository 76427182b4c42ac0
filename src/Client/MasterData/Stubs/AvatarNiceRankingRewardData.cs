/// <summary>
/// Loads no rewards: Create returns false without looking at the bytes.
/// </summary>
public sealed class AvatarNiceRankingRewardData : DataParseAllListAbstract<int, AvatarNiceRankingRewardElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class AvatarNiceRankingRewardElement;
