/// <summary>A table with keys. When its records are parsed, and whether a key has one or many, is up to the class between.</summary>
public abstract class DataAbstract<TKey, TVal> : DataAbstract where TKey : notnull
{
    /// <summary>Reads only the key of the record on whose first byte the reader stands.</summary>
    protected Func<BinaryStreamReader, TKey?> readKeyAction { get; set; } = static _ => default;

    protected Func<BinaryStreamReader, TVal?> readElementAction { get; set; } = static _ => default;
    protected Func<TVal, TKey?> mainKeyGetAction { get; set; } = static _ => default;

    /// <summary>The file as long as records that it holds are still to be parsed.</summary>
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

    /// <summary>What is done with the file while it loads.</summary>
    protected abstract void ReadOnCreate(BinaryStreamReader reader);

    protected abstract void Store(TKey key, TVal element);
    protected abstract void ClearStore();

    /// <summary>Parses what is not parsed yet.</summary>
    protected virtual void ReadAllElement()
    {
        if (bytes is null)
            return;
        // An earlier try may have failed half-way.
        ClearStore();
        using var reader = new BinaryStreamReader(bytes);
        ReadAllElement(reader);
        bytes = null;
    }

    protected void ReadAllElement(BinaryStreamReader reader)
    {
        foreach (var offset in headerInfo.elementOffsets)
        {
            reader.Seek(offset, SeekOrigin.Begin);
            var element = readElementAction(reader)!;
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
