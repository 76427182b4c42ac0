/// <summary>
/// Counts long keys below 1 as invalid before any record is looked up.
/// </summary>
public abstract class MasterDataHandlerLong<EleT> : MasterDataHandler<long, EleT> where EleT : class
{
    protected MasterDataHandlerLong()
    {
    }

    protected MasterDataHandlerLong(long key) : base(key)
    {
    }

    public override bool isValid => key >= 1 && element is not null;
}
