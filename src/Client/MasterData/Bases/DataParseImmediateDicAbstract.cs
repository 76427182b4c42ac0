/// <summary>Table with one record for each key. All records are parsed while the table loads.</summary>
public abstract class DataParseImmediateDicAbstract<TKey, TVal> : DataAbstract<TKey, TVal> where TKey : notnull
{
    /// <summary>Empty list that searches return if they find nothing. All callers share it, so it must not be changed.</summary>
    protected static readonly List<TVal> emptyResultList = [];

    // Other code relies on the records being in the order of the file. A dictionary keeps that order as long as no entry is removed.
    readonly Dictionary<TKey, TVal> _elementDictionary = [];

    public override bool hasUniqueKeys => true;

    protected Dictionary<TKey, TVal> elementDictionary => _elementDictionary;

    public Dictionary<TKey, TVal> elements
    {
        get
        {
            ReadAllElement();
            return _elementDictionary;
        }
    }

    public Dictionary<TKey, TVal>.KeyCollection keys => elements.Keys;
    public Dictionary<TKey, TVal>.ValueCollection values => elements.Values;
    public Dictionary<TKey, TVal> GetEnumerable() => elements;

    protected override void ReadOnCreate(BinaryStreamReader reader)
    {
        bytes = null;
        ReadAllElement(reader);
    }

    protected override void ClearStore() => _elementDictionary.Clear();
    protected override void Store(TKey key, TVal element) => _elementDictionary[key] = element;

    protected virtual TVal? FindInternal(TKey key) => elements.GetValueOrDefault(key);

    protected virtual TVal? FindInternal(Predicate<TVal>? match)
    {
        ReadAllElement();
        return FindParsed(match, out var found) ? found : default;
    }

    protected List<TVal> FindAllInternal(TKey key) =>
        FindAllInternal(element => EqualityComparer<TKey>.Default.Equals(mainKeyGetAction(element), key));

    protected List<TVal> FindAllInternal(Predicate<TVal>? match)
    {
        var found = new List<TVal>();
        if (match is not null)
        {
            foreach (var element in values)
            {
                if (match(element))
                    found.Add(element);
            }
        }
        return found;
    }

    protected bool FindParsed(Predicate<TVal>? match, out TVal? found)
    {
        if (match is not null)
        {
            foreach (var element in _elementDictionary.Values)
            {
                if (match(element))
                {
                    found = element;
                    return true;
                }
            }
        }
        found = default;
        return false;
    }
}
