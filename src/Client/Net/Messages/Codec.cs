/// <summary>
/// Reads or writes the content of a message. Each message lists its fields once, in their order: reading fills them, and writing takes
/// their values.
/// </summary>
public sealed partial class Codec
{
    byte[] data;
    int position;
    int end;

    Codec(byte[] data, int end, bool reading) => (this.data, this.end, Reading) = (data, end, reading);

    public static Codec Writer() => new(new byte[256], 0, false);

    public static Codec Reader() => new([], 0, true);

    public static Codec Reader(byte[] body) => new(body, body.Length, true);

    public bool Reading { get; }

    /// <summary>Number of bytes that are not read yet.</summary>
    public int Left => end - position;

    /// <summary>Bytes that were written since the last <see cref="Clear"/>.</summary>
    public Span<byte> Written => data.AsSpan(0, position);

    public void Clear() => position = 0;

    /// <summary>Starts to read another message, so that one codec serves a whole connection.</summary>
    public void Open(byte[] source, int start, int length)
    {
        data = source;
        position = start;
        end = start + length;
    }

    /// <summary>
    /// Whether optional fields follow at the end of a message. When reading, that is the case if bytes are left. When writing, the argument
    /// decides, and the newest layout is the default.
    /// </summary>
    public bool More(bool write = true) => Reading ? Left > 0 : write;

    /// <summary>Returns the next byte without moving on.</summary>
    public byte Peek() => Left > 0 ? data[position] : (byte)0;

    /// <summary>Skips unused bytes when reading, and writes zeros in their place.</summary>
    public void Skip(int bytes)
    {
        if (Reading)
            position += Math.Min(bytes, Left);
        else
            Room(bytes).Clear();
    }

    /// <summary>Creates the error for a message that cannot be read. The connection continues with the next message.</summary>
    public static InvalidDataException Damaged(string reason) => new($"The message is damaged: {reason}.");

    // If fewer bytes are left than a value needs, the value becomes zero and no byte is used.
    ReadOnlySpan<byte> Take(int bytes)
    {
        if (bytes > end - position)
            return Zeros;
        position += bytes;
        return data.AsSpan(position - bytes, bytes);
    }

    static ReadOnlySpan<byte> Zeros => [0, 0, 0, 0, 0, 0, 0, 0];

    Span<byte> Room(int bytes)
    {
        if (position + bytes > data.Length)
            Array.Resize(ref data, Math.Max(data.Length * 2, position + bytes));
        position += bytes;
        return data.AsSpan(position - bytes, bytes);
    }
}
