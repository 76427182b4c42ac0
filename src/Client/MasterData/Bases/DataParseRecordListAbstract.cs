/// <summary>Table with several records for each key. They are parsed together when the key is first searched for.</summary>
public abstract class DataParseRecordListAbstract<TKey, TVal> : DataParseImmediateListAbstract<TKey, TVal> where TKey : notnull
{
    readonly Dictionary<TKey, List<byte[]>> _elementBytesDictionary = [];

    protected Dictionary<TKey, List<byte[]>> elementBytesDictionary => _elementBytesDictionary;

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
            var key = ReadKey(record);
            if (!_elementBytesDictionary.TryGetValue(key, out var group))
            {
                group = [];
                _elementBytesDictionary[key] = group;
            }
            group.Add(record);
        }
    }

    protected override void ReadAllElement() => FindFromBytesInternal(static _ => false);

    protected override List<TVal> FindInternal(TKey key) =>
        elementDictionary.TryGetValue(key, out var records) ? records : FindFromBytesInternal(key);

    /// <summary>
    /// Returns the first record that meets the condition. Searches the parsed records first, then the others in the order of the file.
    /// </summary>
    protected override TVal? FindInternal(Predicate<TVal>? match) =>
        FindParsed(match, out var found) ? found : FindFromBytesInternal(match ?? (static _ => false));

    List<TVal> FindFromBytesInternal(TKey key) =>
        _elementBytesDictionary.TryGetValue(key, out var group) ? ParseHeld(key, group) : zeroResultList;

    TVal? FindFromBytesInternal(Predicate<TVal> match)
    {
        foreach (var (key, group) in _elementBytesDictionary)
        {
            var records = ParseHeld(key, group);
            var index = records.FindIndex(match);
            if (index >= 0)
                return records[index];
        }
        return default;
    }

    List<TVal> ParseHeld(TKey key, List<byte[]> group)
    {
        var records = group.ConvertAll(Parse);
        elementDictionary[key] = records;
        _elementBytesDictionary.Remove(key);
        return records;
    }
}
