/// <summary>
/// Reads or writes the content of a message. Each message lists its fields once, in their order: reading fills them, and writing takes
/// their values.
/// </summary>
public sealed partial class Codec
{
    byte[] data;
    int position;
    int end;
    int longestText = ushort.MaxValue;

    Codec(byte[] data, int end, bool reading) => (this.data, this.end, Reading) = (data, end, reading);

    public static Codec Writer() => new(new byte[256], 0, false);

    /// <param name="longestText">Greatest number of bytes of a text. A message with a longer one cannot be read.</param>
    public static Codec Reader(int longestText = ushort.MaxValue) => new([], 0, true) { longestText = longestText };

    public static Codec Reader(byte[] body) => new(body, body.Length, true);

    public bool Reading { get; }

    /// <summary>Number of bytes that have not been read yet.</summary>
    public int Left => end - position;

    /// <summary>Bytes that were written since the last <see cref="Clear"/>.</summary>
    public Span<byte> Written => data.AsSpan(0, position);

    public void Clear() => position = 0;

    /// <summary>Starts to read another message, so that one codec can be used for all messages of a connection.</summary>
    public void Open(byte[] source, int start, int length)
    {
        data = source;
        position = start;
        end = start + length;
    }

    /// <summary>
    /// Whether optional fields follow at the end of a message. When reading, this is the case if there are unread bytes. When writing, the
    /// argument decides; by default, all fields of the newest layout are written.
    /// </summary>
    public bool More(bool write = true) => Reading ? Left > 0 : write;

    /// <summary>Returns the next byte without marking it as read.</summary>
    public byte Peek() => Left > 0 ? data[position] : (byte)0;

    /// <summary>When reading, skips unused bytes; when writing, writes zeros for them.</summary>
    public void Skip(int bytes)
    {
        if (Reading)
            position += Math.Min(bytes, Left);
        else
            Room(bytes).Clear();
    }

    /// <summary>Creates the error for a message that cannot be read. The connection continues with the next message.</summary>
    public static InvalidDataException Damaged(string reason) => new($"The message is damaged: {reason}.");

    // If fewer bytes remain than a value needs, the value becomes zero and no byte counts as read.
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
