/// <summary>
/// Counts int keys below 1 as invalid without looking up a record.
/// </summary>
public abstract class MasterDataHandlerInt<EleT> : MasterDataHandler<int, EleT> where EleT : class
{
    protected MasterDataHandlerInt()
    {
    }

    protected MasterDataHandlerInt(int key) : base(key)
    {
    }

    public override bool isValid => key >= 1 && element is not null;
}
