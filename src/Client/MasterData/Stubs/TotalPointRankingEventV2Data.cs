/// <summary>
/// Declares an int-keyed table with fieldless records; Create reads nothing and returns false.
/// </summary>
public sealed class TotalPointRankingEventV2Data : DataParseAllDicAbstract<int, TotalPointRankingEventV2Element>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class TotalPointRankingEventV2Element;
