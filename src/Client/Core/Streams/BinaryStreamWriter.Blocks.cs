using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text;

public sealed partial class BinaryStreamWriter
{
    public static void Write<T>(Stream stream, T val) where T : unmanaged, IConvertible
    {
        Span<byte> bytes = stackalloc byte[Unsafe.SizeOf<T>()];
        MemoryMarshal.Write(bytes, val);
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
        var bytes = encoding.GetBytes(val);
        if (isLongLen)
        {
            if (bytes.Length > ushort.MaxValue)
                throw new ArgumentException($"A text of {bytes.Length} bytes is too long for a file: \"{val[..40]}…\"");
            Write(stream, (ushort)bytes.Length);
            stream.Write(bytes);
        }
        else
        {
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
        if (isChangeByteOrder && !ignoreByteOrder)
            BinaryStreamUtil.ChangeByteOrder(buffer, offset, size, count);
        stream.Write(buffer, offset, size * count);
    }

    public void Write<T>(Func<T, byte[]> converter, T value, int size, bool ignoreByteOrder = false) =>
        Write(converter(value), 0, size, 1, ignoreByteOrder);

    public void Write<T>(Func<T, byte[]> converter, T[] values, int size, int count, bool ignoreByteOrder = false)
    {
        WriteCount(stream, count);
        foreach (var value in values.AsSpan(0, count))
            Write(converter, value, size, ignoreByteOrder);
    }

    static void WriteCount(Stream stream, int count)
    {
        if (count > short.MaxValue)
            throw new ArgumentException($"An array of {count} elements is too long for a file: {short.MaxValue} fit.");
        Write(stream, (short)count);
    }
}
