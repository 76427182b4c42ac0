/// <summary>Table with several records for each key. All records are parsed while the table loads.</summary>
public abstract class DataParseImmediateListAbstract<TKey, TVal> : DataAbstract<TKey, TVal> where TKey : notnull
{
    // Other code relies on the records being in the order of the file. A dictionary keeps that order as long as no entry is removed.
    readonly Dictionary<TKey, List<TVal>> _elementDictionary = [];

    protected Dictionary<TKey, List<TVal>> elementDictionary => _elementDictionary;

    /// <summary>Empty list for keys without records. All callers share it, so it must not be changed.</summary>
    protected List<TVal> zeroResultList { get; } = [];

    /// <summary>Creates a list of all records, sorted by key in the order of the file.</summary>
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

    /// <summary>Returns the records of a key. The list belongs to the table and must not be changed.</summary>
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
