/// <summary>A queue of bytes, which are added at the end and removed at the start. Freed space in its buffer is used again.</summary>
public sealed class ByteQueue
{
    public byte[] Data { get; private set; } = new byte[4096];

    /// <summary>Index of the first byte in <see cref="Data"/>.</summary>
    public int Start { get; private set; }

    public int Count { get; private set; }

    public ReadOnlySpan<byte> Bytes => Data.AsSpan(Start, Count);

    /// <summary>Returns the free space after the last byte. Call <see cref="Added"/> after writing to it.</summary>
    public Span<byte> Room(int atLeast)
    {
        if (Start + Count + atLeast > Data.Length)
        {
            var target = Count + atLeast > Data.Length ? new byte[Math.Max(Data.Length * 2, Count + atLeast)] : Data;
            Bytes.CopyTo(target);
            Data = target;
            Start = 0;
        }
        return Data.AsSpan(Start + Count);
    }

    public void Added(int count) => Count += count;

    public void Add(ReadOnlySpan<byte> bytes)
    {
        bytes.CopyTo(Room(bytes.Length));
        Added(bytes.Length);
    }

    /// <summary>Keeps only the first bytes of the queue.</summary>
    public void Cut(int count) => Count = Math.Min(Count, count);

    public void Remove(int count)
    {
        Count -= count;
        Start = Count == 0 ? 0 : Start + count;
    }
}
