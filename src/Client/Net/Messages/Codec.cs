/// <summary>
/// Reads or writes the body of a message. A message names its fields once, in wire order, and that serves both
/// directions: reading fills the fields, writing takes their values.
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

    /// <summary>The bytes of the body that are not read yet.</summary>
    public int Left => end - position;

    /// <summary>What was written since the last <see cref="Clear"/>.</summary>
    public Span<byte> Written => data.AsSpan(0, position);

    public void Clear() => position = 0;

    /// <summary>Goes on with another body, in place, so that one codec serves a whole connection.</summary>
    public void Open(byte[] source, int start, int length)
    {
        data = source;
        position = start;
        end = start + length;
    }

    /// <summary>
    /// Guards an optional tail. Reading: whether bytes are left. Writing: the given choice, so that the newest layout
    /// is written unless the message says otherwise.
    /// </summary>
    public bool More(bool write = true) => Reading ? Left > 0 : write;

    /// <summary>The next byte, which stays unread.</summary>
    public byte Peek() => Left > 0 ? data[position] : (byte)0;

    /// <summary>Reads over bytes without a use; writes them as zeros.</summary>
    public void Skip(int bytes)
    {
        if (Reading)
            position += Math.Min(bytes, Left);
        else
            Room(bytes).Clear();
    }

    /// <summary>Gives up this message. The connection goes on with the next one.</summary>
    public static InvalidDataException Damaged(string reason) => new($"The message is damaged: {reason}.");

    // A value that does not fit in what is left reads as zero and takes nothing.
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
