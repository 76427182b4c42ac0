/// <summary>The table of a feature that is not open yet: it has its place among the others, and stays empty.</summary>
public abstract class ClosedTable : DataAbstract
{
    public sealed override bool Create(byte[]? bytes) => false;
    public sealed override void Clear() { }

    public sealed override object ReadRecord(RecordCodec codec) =>
        throw new NotSupportedException($"{GetType().Name} belongs to a feature that is not open yet.");
}

/// <summary>A closed table that open features ask already.</summary>
public abstract class ClosedTable<T> : ClosedTable where T : class
{
    public T? Find(int key) => null;
}
