/// <summary>Bytes that are added behind and removed in front. The room is used again.</summary>
public sealed class ByteQueue
{
    public byte[] Data { get; private set; } = new byte[4096];

    /// <summary>Where the first byte stands in <see cref="Data"/>.</summary>
    public int Start { get; private set; }

    public int Count { get; private set; }

    public ReadOnlySpan<byte> Bytes => Data.AsSpan(Start, Count);

    /// <summary>Free room behind the last byte; <see cref="Added"/> takes what was put into it.</summary>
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

    /// <summary>Forgets what was added behind the first bytes.</summary>
    public void Cut(int count) => Count = Math.Min(Count, count);

    public void Remove(int count)
    {
        Count -= count;
        Start = Count == 0 ? 0 : Start + count;
    }
}
