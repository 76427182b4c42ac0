using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;

/// <summary>Reads the big-endian values of table and text files.</summary>
public sealed class BinaryStreamReader(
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

    /// <summary>
    /// Whether the byte order is reversed when reading through a converter or into a buffer. The typed methods always read big-endian
    /// values.
    /// </summary>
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

    /// <summary>Reads a big-endian number; 0 if the stream ends within it.</summary>
    public static T Read<T>(Stream stream) where T : unmanaged, IConvertible
    {
        Span<byte> bytes = stackalloc byte[Unsafe.SizeOf<T>()];
        if (stream.ReadAtLeast(bytes, bytes.Length, throwOnEndOfStream: false) < bytes.Length)
            return default;
        bytes.Reverse();
        return MemoryMarshal.Read<T>(bytes);
    }

    /// <summary>Reads a 16-bit count followed by as many big-endian numbers. Numbers beyond the end of the stream are 0.</summary>
    public static T[] ReadArray<T>(Stream stream) where T : unmanaged, IConvertible
    {
        var count = Read<short>(stream);
        if (count < 0)
            throw new InvalidDataException($"An array has {count} elements.");
        var size = Unsafe.SizeOf<T>();
        var bytes = new byte[count * size];
        if (stream.ReadAtLeast(bytes, bytes.Length, throwOnEndOfStream: false) < size)
            return [];
        return MemoryMarshal.Cast<byte, T>(BinaryStreamUtil.ChangeByteOrder(bytes, 0, size, count)).ToArray();
    }

    public int Read(byte[] buffer, int offset, int size, int count, bool ignoreByteOrder = false)
    {
        var read = stream.ReadAtLeast(buffer.AsSpan(offset, size * count), size * count, throwOnEndOfStream: false);
        if (read < size)
            return 0;
        if (isChangeByteOrder && !ignoreByteOrder)
            BinaryStreamUtil.ChangeByteOrder(buffer, offset, size, count);
        return read;
    }

    public T? Read<T>(Func<byte[], T> converter, int size, bool ignoreByteOrder = false)
    {
        var bytes = new byte[size];
        return Read(bytes, 0, size, 1, ignoreByteOrder) == 0 ? default : converter(bytes);
    }

    public T[] Read<T>(Func<byte[], T> converter, int size, int count, bool ignoreByteOrder = false)
    {
        var bytes = new byte[size * count];
        return Read(bytes, 0, size, count, ignoreByteOrder) == 0 ? [] : [.. bytes.Chunk(size).Select(converter)];
    }

    public bool ReadBool() => ReadByte() != 0;
    public byte ReadByte() => Read<byte>(stream);
    public sbyte ReadSByte() => Read<sbyte>(stream);
    public char ReadChar() => Read<char>(stream);
    public short ReadShort() => Read<short>(stream);
    public ushort ReadUShort() => Read<ushort>(stream);
    public int ReadInt() => Read<int>(stream);
    public uint ReadUInt() => Read<uint>(stream);
    public long ReadLong() => Read<long>(stream);
    public ulong ReadULong() => Read<ulong>(stream);
    public float ReadFloat() => Read<float>(stream);
    public double ReadDouble() => Read<double>(stream);
    public Vector3 ReadVector3() => new(ReadFloat(), ReadFloat(), ReadFloat());
    public Color32 ReadColor32() => new(ReadByte(), ReadByte(), ReadByte(), ReadByte());

    public bool[] ReadBools() => Array.ConvertAll(ReadBytes(), b => b != 0);
    public byte[] ReadBytes() => ReadArray<byte>(stream);
    public sbyte[] ReadSBytes() => ReadArray<sbyte>(stream);
    public char[] ReadChars() => ReadArray<char>(stream);
    public short[] ReadShorts() => ReadArray<short>(stream);
    public ushort[] ReadUShorts() => ReadArray<ushort>(stream);
    public int[] ReadInts() => ReadArray<int>(stream);
    public uint[] ReadUInts() => ReadArray<uint>(stream);
    public long[] ReadLongs() => ReadArray<long>(stream);
    public ulong[] ReadULongs() => ReadArray<ulong>(stream);
    public float[] ReadFloats() => ReadArray<float>(stream);
    public double[] ReadDoubles() => ReadArray<double>(stream);

    public string? ReadShortString() => ReadString(isLongLen: false);
    public string? ReadString() => ReadString(isLongLen: true);

    /// <summary>Reads a text that is preceded by its length in bytes; null if the stream ends within it.</summary>
    public string? ReadString(bool isLongLen)
    {
        int count = isLongLen ? ReadUShort() : ReadByte();
        if (count == 0)
            return "";
        Span<byte> bytes = count <= 1024 ? stackalloc byte[count] : new byte[count];
        return stream.ReadAtLeast(bytes, count, throwOnEndOfStream: false) < count ? null : encoding.GetString(bytes);
    }

    public void SkipShortString() => SkipString(isLongLen: false);
    public void SkipString() => SkipString(isLongLen: true);
    public void SkipString(bool isLongLen) => Skip(isLongLen ? ReadUShort() : ReadByte());
}
