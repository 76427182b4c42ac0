using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

public sealed partial class BinaryStreamReader
{
    /// <summary>One big-endian number; zero when the stream ends within it.</summary>
    public static T Read<T>(Stream stream) where T : unmanaged, IConvertible
    {
        Span<byte> bytes = stackalloc byte[Unsafe.SizeOf<T>()];
        if (stream.ReadAtLeast(bytes, bytes.Length, throwOnEndOfStream: false) < bytes.Length)
            return default;
        bytes.Reverse();
        return MemoryMarshal.Read<T>(bytes);
    }

    /// <summary>A 16-bit count and as many big-endian numbers; those that the stream no longer holds are zero.</summary>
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
}
