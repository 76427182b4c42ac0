using System.Text;

/// <summary>Reads the big-endian fields of master-data and wording files.</summary>
public sealed partial class BinaryStreamReader(
    Stream input, Encoding? encoding = null, bool changeByteOrder = true, bool keepStream = false) : IDisposable
{
    Stream? _stream = input;

    public BinaryStreamReader(byte[] bytes, Encoding? encoding = null, bool changeByteOrder = true, bool keepStream = false)
        : this(new MemoryStream(bytes, writable: false), encoding, changeByteOrder, keepStream)
    {
    }

    public Stream stream
    {
        get => _stream ?? throw new ObjectDisposedException(nameof(BinaryStreamReader));
        set => _stream = value;
    }

    public Encoding encoding { get; set; } = encoding ?? Encoding.UTF8;

    /// <summary>Concerns the reads through a converter or into a buffer; the typed reads are always big-endian.</summary>
    public bool isChangeByteOrder { get; set; } = changeByteOrder;

    public bool isKeepStream { get; set; } = keepStream;
    public byte[] sharedReadBuffer { get; set; } = new byte[8];

    public bool endOfStream => position >= length;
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
    public void Skip(long size) => stream.Seek(size, SeekOrigin.Current);

    public byte[] GetSharedReadBuffer(int size)
    {
        if (sharedReadBuffer.Length >= size)
            Array.Clear(sharedReadBuffer);
        else
            sharedReadBuffer = new byte[size];
        return sharedReadBuffer;
    }

    public void Close()
    {
        if (isKeepStream || _stream is null)
            return;
        _stream.Close();
        _stream = null;
    }

    public void Dispose() => Close();
}
