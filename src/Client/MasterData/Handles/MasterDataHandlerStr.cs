/// <summary>
/// Counts null and empty string keys as invalid without looking up a record.
/// </summary>
public abstract class MasterDataHandlerStr<EleT> : MasterDataHandler<string, EleT> where EleT : class
{
    protected MasterDataHandlerStr()
    {
    }

    protected MasterDataHandlerStr(string key) : base(key)
    {
    }

    public override bool isValid => !string.IsNullOrEmpty(key) && element is not null;
}
