public abstract partial class DataAbstract
{
    /// <summary>Bytes in front of the steps between the elements.</summary>
    public const int HeaderSize = 14;

    public readonly record struct HeaderInfo(int elementCount, int major, int minor, int revision, int[] elementOffsets)
    {
        public int buildVersion => minor * 100 + revision;
        public Version version => new(major, minor, 0, revision);
    }

    /// <summary>What stands in front of the elements. A file that is too short for it has none.</summary>
    public static HeaderInfo ReadHeader(BinaryStreamReader reader)
    {
        if (reader.length < HeaderSize)
            return new(0, 0, 0, 0, []);
        reader.Skip(3);
        var (major, minor, revision) = (reader.ReadByte(), reader.ReadByte(), reader.ReadByte());
        var start = reader.ReadInt() + TypeSize.INT_SIZE;
        var count = reader.ReadInt();
        if (count < 0 || count > reader.length)
            throw new InvalidDataException($"The header names {count} elements, which {reader.length} bytes cannot hold.");

        var offsets = new int[count];
        for (var i = 0; i < count; i++)
            offsets[i] = i == 0 ? start : offsets[i - 1] + reader.ReadShort();
        return new(count, major, minor, revision, offsets);
    }

    public static byte[] ReadElementBytes(BinaryStreamReader reader, int[] offsets, int index)
    {
        var start = offsets[index];
        var end = index + 1 < offsets.Length ? offsets[index + 1] : (int)reader.length;
        if (start < 0 || end < start)
            throw new InvalidDataException($"Element {index} begins at {start} and ends at {end}.");
        var bytes = new byte[end - start];
        reader.Seek(start, SeekOrigin.Begin);
        reader.Read(bytes, 0, 1, bytes.Length, ignoreByteOrder: true);
        return bytes;
    }
}
