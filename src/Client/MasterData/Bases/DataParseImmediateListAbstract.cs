/// <summary>A list of records a key, all parsed while the table loads.</summary>
public abstract class DataParseImmediateListAbstract<TKey, TVal> : DataAbstract<TKey, TVal> where TKey : notnull
{
    // Lists rely on file order. A dictionary keeps it as long as nothing is added after a removal.
    readonly Dictionary<TKey, List<TVal>> _elementDictionary = [];

    protected Dictionary<TKey, List<TVal>> elementDictionary => _elementDictionary;

    /// <summary>The answer for a key without records; nobody may add to it.</summary>
    protected List<TVal> zeroResultList { get; } = [];

    /// <summary>A new list of all records, key by key.</summary>
    public List<TVal> values
    {
        get
        {
            var all = new List<TVal>(elementCount);
            foreach (var records in GetEnumerable().Values)
                all.AddRange(records);
            return all;
        }
    }

    public Dictionary<TKey, List<TVal>> GetEnumerable()
    {
        ReadAllElement();
        return _elementDictionary;
    }

    protected override void ReadOnCreate(BinaryStreamReader reader)
    {
        bytes = null;
        ReadAllElement(reader);
    }

    protected override void ClearStore() => _elementDictionary.Clear();

    protected override void Store(TKey key, TVal element)
    {
        if (!_elementDictionary.TryGetValue(key, out var records))
        {
            records = [];
            _elementDictionary[key] = records;
        }
        records.Add(element);
    }

    /// <summary>The table's own list; nobody may change it.</summary>
    protected virtual List<TVal> FindInternal(TKey key) => GetEnumerable().GetValueOrDefault(key, zeroResultList);

    protected virtual TVal? FindInternal(Predicate<TVal>? match)
    {
        ReadAllElement();
        return FindParsed(match, out var found) ? found : default;
    }

    protected List<TVal> FindAllInternal(Predicate<TVal>? match) => match is null ? [] : values.FindAll(match);

    protected bool FindParsed(Predicate<TVal>? match, out TVal? found)
    {
        found = default;
        if (match is null)
            return false;
        foreach (var records in _elementDictionary.Values)
        {
            var index = records.FindIndex(match);
            if (index < 0)
                continue;
            found = records[index];
            return true;
        }
        return false;
    }
}
