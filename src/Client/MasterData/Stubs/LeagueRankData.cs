/// <summary>
/// Create leaves the bytes unread and returns false; ranks hold nothing.
/// </summary>
public sealed class LeagueRankData : DataParseAllListAbstract<int, LeagueRankElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class LeagueRankElement;
