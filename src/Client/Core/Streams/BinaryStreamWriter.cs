using System.Text;

/// <summary>Writes what <see cref="BinaryStreamReader"/> reads.</summary>
public sealed partial class BinaryStreamWriter(
    Stream? output = null, Encoding? encoding = null, bool changeByteOrder = true, bool keepStream = false) : IDisposable
{
    public Stream stream { get; set; } = output ?? new MemoryStream();
    public Encoding encoding { get; set; } = encoding ?? Encoding.UTF8;

    /// <summary>Concerns the writes through a converter or from a buffer; the typed writes are always big-endian.</summary>
    public bool isChangeByteOrder { get; set; } = changeByteOrder;

    public bool isKeepStream { get; set; } = keepStream;

    public bool canRead => stream.CanRead;
    public bool canSeek => stream.CanSeek;
    public bool canWrite => stream.CanWrite;
    public long length => stream.Length;

    public long position
    {
        get => stream.Position;
        set => stream.Position = value;
    }

    public void Flush() => stream.Flush();
    public void SetLength(long value) => stream.SetLength(value);
    public long Seek(long offset, SeekOrigin loc) => stream.Seek(offset, loc);

    /// <summary>All that the stream holds, from its start.</summary>
    public byte[] ToBytes()
    {
        if (stream is MemoryStream memory)
            return memory.ToArray();
        var bytes = new byte[length];
        var here = position;
        position = 0;
        stream.ReadExactly(bytes);
        position = here;
        return bytes;
    }

    public void Close()
    {
        if (!isKeepStream)
            stream.Close();
    }

    public void Dispose() => Close();
}
