/// <summary>
/// Declares an int-keyed table with fieldless records; Create ignores its input and returns false.
/// </summary>
public sealed class TrophyRankingData : DataParseAllDicAbstract<int, TrophyRankingElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class TrophyRankingElement;
