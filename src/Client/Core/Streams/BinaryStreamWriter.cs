/*
 * Writes numbers, texts, arrays and vectors in a compact binary format to a stream, or to a new
 * memory stream if none is given. Single numbers end in the static generic Write, which stores one
 * value in big-endian order; arrays and texts first get a count or length in front. Byte buffers
 * and the results of converters go through the buffer method instead, where isChangeByteOrder
 * decides on the order. Callers write, take the result with ToBytes if they need it in memory, and
 * then dispose the writer, which closes the stream unless isKeepStream is set.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;

/// <summary>Writes the format that <see cref="BinaryStreamReader"/> reads.</summary>
public sealed class BinaryStreamWriter(
    Stream? output = null, Encoding? encoding = null, bool changeByteOrder = true, bool keepStream = false) : IDisposable
{
    public Stream stream { get; set; } = output ?? new MemoryStream();
    public Encoding encoding { get; set; } = encoding ?? Encoding.UTF8;

    /// <summary>
    /// Whether the byte order is reversed when writing through a converter or from a buffer. The typed methods always write big-endian
    /// values.
    /// </summary>
    public bool isChangeByteOrder { get; set; } = changeByteOrder;

    /// <summary>
    /// If true, Close and Dispose leave the stream open, and the caller remains responsible for
    /// closing it.
    /// </summary>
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

    /// <summary>The whole content of the stream, from its beginning.</summary>
    public byte[] ToBytes()
    {
        // ToArray ignores the position and also works on a memory stream that is already closed,
        // so this case must not touch length or position first.
        if (stream is MemoryStream memory)
            return memory.ToArray();
        var bytes = new byte[length];
        var here = position;
        // Other streams must be readable and seekable. The position is moved to the start for
        // reading and then put back, so that later writes continue where they were.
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

    public static void Write<T>(Stream stream, T val) where T : unmanaged, IConvertible
    {
        // The size in memory determines the size in the stream: a bool takes 1 byte, a char 2 and
        // a double 8.
        Span<byte> bytes = stackalloc byte[Unsafe.SizeOf<T>()];
        MemoryMarshal.Write(bytes, val);
        // The value was stored in the machine's own byte order, so on a little-endian machine
        // reversing it gives big-endian: the int 258 is 02 01 00 00 in memory and is written as 00
        // 00 01 02.
        bytes.Reverse();
        stream.Write(bytes);
    }

    public static void Write<T>(Stream stream, T[] values) where T : unmanaged, IConvertible
    {
        WriteCount(stream, values.Length);
        foreach (var val in values)
            Write(stream, val);
    }

    public static void Write(Stream stream, string val, bool isLongLen, Encoding encoding)
    {
        // Both length fields count encoded bytes, not characters, so the text must be encoded
        // before its length can be checked or written.
        var bytes = encoding.GetBytes(val);
        if (isLongLen)
        {
            // The check comes before the first write, so a refused text leaves the stream
            // unchanged.
            if (bytes.Length > ushort.MaxValue)
                throw new ArgumentException($"A text of {bytes.Length} bytes is too long for a file: \"{val[..40]}…\"");
            Write(stream, (ushort)bytes.Length);
            stream.Write(bytes);
        }
        else
        {
            // The short form has a length field of one byte. A longer text is cut without an
            // error: of 300 bytes, the first 255 are written.
            var count = Math.Min(bytes.Length, byte.MaxValue);
            Write(stream, (byte)count);
            stream.Write(bytes, 0, count);
        }
    }

    public void Write<T>(T val) where T : unmanaged, IConvertible => Write(stream, val);
    public void Write<T>(T[] values) where T : unmanaged, IConvertible => Write(stream, values);
    public void Write(string val, bool isLongLen) => Write(stream, val, isLongLen, encoding);

    public void Write(Vector3 val)
    {
        Write(val.X);
        Write(val.Y);
        Write(val.Z);
    }

    public void Write(byte[] buffer, int offset, int size, int count, bool ignoreByteOrder = false)
    {
        // The same buffer is written afterwards, so a change of the byte order has to happen
        // within the caller's array.
        if (isChangeByteOrder && !ignoreByteOrder)
            BinaryStreamUtil.ChangeByteOrder(buffer, offset, size, count);
        stream.Write(buffer, offset, size * count);
    }

    public void Write<T>(Func<T, byte[]> converter, T value, int size, bool ignoreByteOrder = false) =>
        Write(converter(value), 0, size, 1, ignoreByteOrder);

    public void Write<T>(Func<T, byte[]> converter, T[] values, int size, int count, bool ignoreByteOrder = false)
    {
        // Only the first count values are written, so the array may be longer than its used part.
        WriteCount(stream, count);
        foreach (var value in values.AsSpan(0, count))
            Write(converter, value, size, ignoreByteOrder);
    }

    static void WriteCount(Stream stream, int count)
    {
        // The count is a signed 2-byte number: 32767 elements fit, and 32768 throw before anything
        // of the array is written.
        if (count > short.MaxValue)
            throw new ArgumentException($"An array of {count} elements is too long for a file: {short.MaxValue} fit.");
        Write(stream, (short)count);
    }

    public void WriteBool(bool val) => Write(val);
    public void WriteByte(byte val) => Write(val);
    public void WriteSByte(sbyte val) => Write(val);
    public void WriteChar(char val) => Write(val);
    public void WriteShort(short val) => Write(val);
    public void WriteUshort(ushort val) => Write(val);
    public void WriteInt(int val) => Write(val);
    public void WriteUInt(uint val) => Write(val);
    public void WriteLong(long val) => Write(val);
    public void WriteULong(ulong val) => Write(val);
    public void WriteFloat(float val) => Write(val);
    public void WriteDouble(double val) => Write(val);
    public void WriteString(string val, bool isLongLen) => Write(val, isLongLen);
    public void WriteVector3(Vector3 val) => Write(val);

    /// <summary>
    /// The array methods write a 2-byte count and then each element, so an array of three ints
    /// takes 2 + 3 * 4 = 14 bytes and an empty one takes 2.
    /// </summary>
    public void WriteBools(bool[] val) => Write(val);
    public void WriteBytes(byte[] val) => Write(val);
    public void WriteSBytes(sbyte[] val) => Write(val);
    public void WriteChars(char[] val) => Write(val);
    public void WriteShorts(short[] val) => Write(val);
    public void WriteUShorts(ushort[] val) => Write(val);
    public void WriteInts(int[] val) => Write(val);
    public void WriteUInts(uint[] val) => Write(val);
    public void WriteLongs(long[] val) => Write(val);
    public void WriteUlongs(ulong[] val) => Write(val);
    public void WriteFloats(float[] val) => Write(val);
    public void WriteDoubles(double[] val) => Write(val);
}
