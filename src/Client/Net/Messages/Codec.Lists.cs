using System.Diagnostics.CodeAnalysis;
using System.Runtime.InteropServices;

/// <summary>
/// Reads or writes the fields of one record. The codec is passed as an argument, so that the lambda captures no variables and allocates no
/// memory.
/// </summary>
public delegate void Record<T>(Codec c, ref T item);

// A list consists of a count (of 8, 16 or 32 bits) and its records. Messages that store the count apart from the records call Count and
// Items instead.
public partial class Codec
{
    const int FirstRecords = 256;

    public void List8<T>([NotNull] ref T[]? items, Record<T> record) => Items(ref items, Count8(items?.Length ?? 0), record);
    public void List16<T>([NotNull] ref T[]? items, Record<T> record) => Items(ref items, Count16(items?.Length ?? 0), record);
    public void List32<T>([NotNull] ref T[]? items, Record<T> record) => Items(ref items, Count32(items?.Length ?? 0), record);

    public void List32<T>([NotNull] ref List<T>? items, Record<T> record) => Items(ref items, Count32(items?.Count ?? 0), record);

    public int Count8(int count)
    {
        count = Writable(count, byte.MaxValue);
        U8(ref count);
        return Readable(count);
    }

    public int Count16(int count)
    {
        count = Writable(count, ushort.MaxValue);
        U16(ref count);
        return Readable(count);
    }

    public int Count32(int count)
    {
        I32(ref count);
        return Readable(Math.Max(count, 0));
    }

    /// <summary>Reads or writes the records of a list whose count is stored elsewhere in the message.</summary>
    public void Items<T>([NotNull] ref T[]? items, int count, Record<T> record)
    {
        if (!Reading)
        {
            Each((items ??= []).AsSpan(0, count), record);
            return;
        }
        items = count == 0 ? [] : new T[Math.Min(count, FirstRecords)];
        for (var i = 0; i < count; i++)
        {
            if (i == items.Length)
                Array.Resize(ref items, Math.Min(count, i * 2));
            items[i] = ReadRecord(record);
        }
    }

    /// <summary>Reads or writes the records of a list whose count is stored elsewhere in the message.</summary>
    public void Items<T>([NotNull] ref List<T>? items, int count, Record<T> record)
    {
        items ??= [];
        if (!Reading)
        {
            Each(CollectionsMarshal.AsSpan(items)[..count], record);
            return;
        }
        items.Clear();
        for (var i = 0; i < count; i++)
            items.Add(ReadRecord(record));
    }

    /// <summary>
    /// Reads or writes a list without a count. Its records fill the rest of the message, except for a number of bytes at the end.
    /// </summary>
    public void Rest<T>([NotNull] ref List<T>? items, Record<T> record, int behind = 0)
    {
        items ??= [];
        if (!Reading)
        {
            Each(items, record);
            return;
        }
        items.Clear();
        while (Left > behind)
            items.Add(ReadRecord(record));
    }

    /// <summary>Reads or writes additional values for each record of an existing list.</summary>
    public void Each<T>(Span<T> items, Record<T> record)
    {
        foreach (ref var item in items)
            record(this, ref item);
    }

    /// <summary>Reads or writes additional values for each record of an existing list.</summary>
    public void Each<T>(List<T> items, Record<T> record) => Each(CollectionsMarshal.AsSpan(items), record);

    /// <summary>
    /// Reads or writes additional values for some records of a list: a count, then the index and the values of each of these records.
    /// </summary>
    public void Sparse16<T>(Span<T> items, Predicate<T> has, Record<T> record)
    {
        if (Reading)
        {
            for (var left = Count16(0); left > 0; left--)
            {
                var at = 0;
                U16(ref at);
                if (at >= items.Length)
                    throw Damaged($"it adds to record {at} of {items.Length}");
                record(this, ref items[at]);
            }
            return;
        }
        var count = 0;
        foreach (var item in items)
            count += has(item) ? 1 : 0;
        Count16(count);
        for (var at = 0; at < items.Length; at++)
        {
            if (has(items[at]))
            {
                U16(ref at);
                record(this, ref items[at]);
            }
        }
    }

    // Each record takes at least one byte, so a damaged count cannot make the client allocate more memory than the message's size allows.
    T ReadRecord<T>(Record<T> record)
    {
        var start = position;
        var item = typeof(T) == typeof(string) ? (T)(object)"" : Activator.CreateInstance<T>();
        record(this, ref item);
        return position > start ? item : throw Damaged("a list ends before its last record");
    }

    int Readable(int count) =>
        !Reading || count <= Left ? count : throw Damaged($"{count} records cannot stand in {Left} bytes");

    int Writable(int count, int most) =>
        Reading || count <= most ? count : throw new ArgumentException($"A list of {count} records does not fit its count: {most} at most.");
}
