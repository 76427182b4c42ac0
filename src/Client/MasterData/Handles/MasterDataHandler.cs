/// <summary>The key of a master record together with the record, looked up on demand and kept once found.</summary>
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

    /// <summary>Searches for the key in its table.</summary>
    protected abstract EleT? masterElement { get; }
}
