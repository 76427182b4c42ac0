/// <summary>
/// Lets int-keyed ranking tables share one Create, which returns false; subclasses choose the
/// record type.
/// </summary>
public abstract class TotalRankingData<ElementT> : DataParseAllDicAbstract<int, ElementT>
{
    public override bool Create(byte[]? bytes) => false;
}
