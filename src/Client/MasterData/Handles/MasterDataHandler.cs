/// <summary>Key of a table record. The record itself is looked up when it is first needed, and then cached.</summary>
public abstract class MasterDataHandler<KeyT, EleT> where EleT : class
{
    KeyT? _key;
    EleT? _element;

    protected MasterDataHandler()
    {
    }

    protected MasterDataHandler(KeyT key)
    {
        this.key = key;
    }

    public abstract bool isValid { get; }

    protected virtual KeyT? key
    {
        get => _key;
        set
        {
            if (EqualityComparer<KeyT>.Default.Equals(_key, value))
                return;
            _key = value;
            _element = null;
        }
    }

    protected virtual EleT? element =>
        EqualityComparer<KeyT>.Default.Equals(key, default) ? null : _element ??= masterElement;

    /// <summary>Looks up the record of the key in its table.</summary>
    protected abstract EleT? masterElement { get; }
}
