/// <summary>
/// Base class for tables with keys. Subclasses decide when records are parsed, and whether a key has one record or several.
/// </summary>
public abstract class DataAbstract<TKey, TVal> : DataAbstract where TKey : notnull
{
    /// <summary>Reads only the key of the record that comes next in the file.</summary>
    protected Func<BinaryStreamReader, TKey?> readKeyAction { get; set; } = static _ => default;

    protected Func<BinaryStreamReader, TVal?> readElementAction { get; set; } = static _ => default;
    protected Func<TVal, TKey?> mainKeyGetAction { get; set; } = static _ => default;

    /// <summary>Content of the table's file, as long as it holds records that are not parsed yet.</summary>
    protected byte[]? bytes { get; set; }

    public override void Clear()
    {
        bytes = null;
        ClearStore();
    }

    public sealed override object? ReadRecord(RecordCodec codec) => ReadElement(codec);
    public sealed override object? KeyOf(object record) => mainKeyGetAction((TVal)record);

    protected virtual bool Create(
        string? fileName,
        byte[]? bytes,
        Func<BinaryStreamReader, TKey?>? readKeyAct,
        Func<BinaryStreamReader, TVal?>? readElementAct,
        Func<TVal, TKey?>? mainKeyGetAct)
    {
        Clear();
        this.fileName = fileName;
        readKeyAction = readKeyAct ?? (static _ => default);
        readElementAction = readElementAct ?? (static _ => default);
        mainKeyGetAction = mainKeyGetAct ?? (static _ => default);
        if (bytes is null)
            return false;

        using var reader = new BinaryStreamReader(bytes);
        headerInfo = ReadHeader(reader);
        this.bytes = bytes;
        ReadOnCreate(reader);
        return true;
    }

    protected TVal ReadElement(BinaryStreamReader reader) => ReadElement(new RecordReader(this, reader));

    protected virtual TVal ReadElement(RecordCodec codec) => ReadDeclared<TVal>(codec);

    /// <summary>Called while the table loads, to parse its records or only their keys.</summary>
    protected abstract void ReadOnCreate(BinaryStreamReader reader);

    protected abstract void Store(TKey key, TVal element);
    protected abstract void ClearStore();

    /// <summary>Parses all records that are not parsed yet.</summary>
    protected virtual void ReadAllElement()
    {
        if (bytes is null)
            return;
        // Removes the records that an earlier, failed attempt at parsing has left.
        ClearStore();
        using var reader = new BinaryStreamReader(bytes);
        ReadAllElement(reader);
        bytes = null;
    }

    protected void ReadAllElement(BinaryStreamReader reader)
    {
        for (var i = 0; i < elementCount; i++)
        {
            // Reads from a copy, so that a record that ends early does not take fields of the next one.
            var element = Parse(ReadElementBytes(reader, headerInfo.elementOffsets, i));
            Store(mainKeyGetAction(element)!, element);
        }
    }

    protected TKey ReadKey(byte[] record)
    {
        using var reader = new BinaryStreamReader(record);
        return readKeyAction(reader)!;
    }

    protected TVal Parse(byte[] record)
    {
        using var reader = new BinaryStreamReader(record);
        return readElementAction(reader)!;
    }
}
