/// <summary>Base class for tables without keys: an array of records in the order of the file, parsed on first use.</summary>
public abstract class DataAbstract<T> : DataAbstract
{
    protected T[] _elements = [];

    protected Func<BinaryStreamReader, T?> readElementAction { get; set; } = static _ => default;

    /// <summary>Content of the table's file, until its records are parsed.</summary>
    protected byte[]? bytes { get; set; }

    public T[] elements
    {
        get
        {
            ReadAllElement();
            return _elements;
        }
    }

    public override void Clear()
    {
        _elements = [];
        bytes = null;
    }

    public sealed override object? ReadRecord(RecordCodec codec) => ReadElement(codec);

    protected bool Create(string? fileName, byte[]? bytes, Func<BinaryStreamReader, T?>? readElementAct)
    {
        Clear();
        this.fileName = fileName;
        readElementAction = readElementAct ?? (static _ => default);
        if (bytes is null)
            return false;

        using var reader = new BinaryStreamReader(bytes);
        headerInfo = ReadHeader(reader);
        this.bytes = bytes;
        return true;
    }

    protected T ReadElement(BinaryStreamReader reader) => ReadElement(new RecordReader(this, reader));

    protected virtual T ReadElement(RecordCodec codec) => ReadDeclared<T>(codec);

    protected virtual void ReadAllElement()
    {
        if (bytes is null)
            return;
        using var reader = new BinaryStreamReader(bytes);
        _elements = new T[elementCount];
        for (var i = 0; i < _elements.Length; i++)
        {
            reader.Seek(headerInfo.elementOffsets[i], SeekOrigin.Begin);
            _elements[i] = readElementAction(reader)!;
        }
        bytes = null;
    }

    protected T? FindInternal(Predicate<T>? match) => match is null ? default : Array.Find(elements, match);
    protected T? FindLastInternal(Predicate<T>? match) => match is null ? default : Array.FindLast(elements, match);
    protected List<T> FindAllInternal(Predicate<T>? match) => match is null ? [] : [.. Array.FindAll(elements, match)];
}
