/// <summary>A master table, filled from one container file.</summary>
public abstract partial class DataAbstract : TableSetMember, ICreate, IClear
{
    public virtual HeaderInfo headerInfo { get; set; }

    /// <summary>Under this name the languages override the table's texts; null when they have none.</summary>
    public string? fileName { get; protected set; }

    public Version version => headerInfo.version;
    public int elementCount => headerInfo.elementCount;
    public int buildVersion => headerInfo.buildVersion;
    public int majorVer => headerInfo.major;
    public int minorVer => headerInfo.minor;
    public int revision => headerInfo.revision;

    /// <summary>True when no two records may have the same key, or begin with the same value in a table without keys.</summary>
    public virtual bool hasUniqueKeys => false;

    public abstract bool Create(byte[]? bytes);
    public abstract void Clear();

    /// <summary>A new record with the fields that the codec hands out, whether they come from a file or from a text.</summary>
    public abstract object? ReadRecord(RecordCodec codec);

    /// <summary>The key of a record, or null in a table without keys.</summary>
    public virtual object? KeyOf(object record) => null;

    protected T ReadDeclared<T>(RecordCodec codec)
    {
        if (Activator.CreateInstance<T>() is not ITableRecord record)
            throw new NotSupportedException($"{typeof(T).Name}, the record of {GetType().Name}, does not declare its fields.");
        if (record is TableSetMember member)
            member.tables = tables;
        record.Fields(codec);
        return (T)record;
    }
}
