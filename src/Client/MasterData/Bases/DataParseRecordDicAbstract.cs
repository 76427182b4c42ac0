/// <summary>Table with one record for each key. Each record is parsed when it is first searched for.</summary>
public abstract class DataParseRecordDicAbstract<TKey, TVal> : DataParseImmediateDicAbstract<TKey, TVal> where TKey : notnull
{
    readonly Dictionary<TKey, byte[]> _elementBytesDictionary = [];

    protected Dictionary<TKey, byte[]> elementBytesDictionary => _elementBytesDictionary;

    protected override void ClearStore()
    {
        base.ClearStore();
        _elementBytesDictionary.Clear();
    }

    protected override void ReadOnCreate(BinaryStreamReader reader)
    {
        bytes = null;
        for (var i = 0; i < elementCount; i++)
        {
            var record = ReadElementBytes(reader, headerInfo.elementOffsets, i);
            _elementBytesDictionary[ReadKey(record)] = record;
        }
    }

    protected override void ReadAllElement() => FindFromBytesInternal(static _ => false);

    /// <summary>Returns the record of a key. Zero and empty texts are never keys.</summary>
    protected override TVal? FindInternal(TKey key)
    {
        if (EqualityComparer<TKey>.Default.Equals(key, default))
            return default;
        return elementDictionary.TryGetValue(key, out var element) ? element : FindFromBytesInternal(key);
    }

    /// <summary>
    /// Returns the first record that meets the condition. Searches the parsed records first, then the others in the order of the file.
    /// </summary>
    protected override TVal? FindInternal(Predicate<TVal>? match) =>
        FindParsed(match, out var found) ? found : FindFromBytesInternal(match ?? (static _ => false));

    TVal? FindFromBytesInternal(TKey key) =>
        _elementBytesDictionary.TryGetValue(key, out var record) ? ParseHeld(key, record) : default;

    TVal? FindFromBytesInternal(Predicate<TVal> match)
    {
        foreach (var (key, record) in _elementBytesDictionary)
        {
            var element = ParseHeld(key, record);
            if (match(element))
                return element;
        }
        return default;
    }

    TVal ParseHeld(TKey key, byte[] record)
    {
        var element = Parse(record);
        Store(key, element);
        _elementBytesDictionary.Remove(key);
        return element;
    }
}
