/// <summary>
/// Loads no league rewards: Create returns false for any bytes.
/// </summary>
public sealed class LeagueRankingRewardData : DataAbstract<LeagueRankingRewardElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class LeagueRankingRewardElement;
