/// <summary>
/// Create parses no time table; it returns false for any input.
/// </summary>
public sealed class AvatarNiceRankingTimeTableData : DataParseAllDicAbstract<int, AvatarNiceRankingTimeTableElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class AvatarNiceRankingTimeTableElement;
