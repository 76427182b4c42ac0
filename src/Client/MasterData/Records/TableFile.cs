using System.Runtime.InteropServices;

/// <summary>Puts elements into the container that master tables and language files share.</summary>
public static class TableFile
{
    // The first three bytes of a file are free. A checksum of the others stands there; zero means none.
    const int ChecksumSize = 3;

    public static byte[] Write(IReadOnlyList<byte[]> elements)
    {
        using var writer = new BinaryStreamWriter();
        var start = DataAbstract.HeaderSize + TypeSize.SHORT_SIZE * Math.Max(0, elements.Count - 1);
        writer.stream.Write(new byte[ChecksumSize]);
        writer.WriteByte((byte)RecordWriter.NewestLayout.Major);
        writer.WriteByte((byte)RecordWriter.NewestLayout.Minor);
        writer.WriteByte((byte)RecordWriter.NewestLayout.Revision);
        writer.WriteInt(start - TypeSize.INT_SIZE);
        writer.WriteInt(elements.Count);
        for (var i = 0; i < elements.Count - 1; i++)
        {
            if (elements[i].Length > short.MaxValue)
                throw new InvalidDataException($"Element {i} has {elements[i].Length} bytes; only the last may have more than {short.MaxValue}.");
            writer.WriteShort((short)elements[i].Length);
        }
        foreach (var element in elements)
            writer.stream.Write(element);

        var bytes = writer.ToBytes();
        var checksum = Checksum(bytes);
        (bytes[0], bytes[1], bytes[2]) = ((byte)(checksum >> 16), (byte)(checksum >> 8), (byte)checksum);
        return bytes;
    }

    /// <summary>Refuses a file that was cut or damaged on its way.</summary>
    public static void Check(byte[] bytes)
    {
        if (bytes.Length < DataAbstract.HeaderSize)
            throw new InvalidDataException($"it has only {bytes.Length} bytes");
        var checksum = (uint)(bytes[0] << 16 | bytes[1] << 8 | bytes[2]);
        if (checksum != 0 && checksum != Checksum(bytes))
            throw new InvalidDataException("its checksum is wrong");

        using var reader = new BinaryStreamReader(bytes);
        if (DataAbstract.ReadHeader(reader).elementOffsets.Any(offset => offset < 0 || offset > bytes.Length))
            throw new InvalidDataException("it has records outside of itself");
    }

    static uint Checksum(byte[] bytes)
    {
        var content = bytes.AsSpan(ChecksumSize);
        var words = MemoryMarshal.Cast<byte, ulong>(content);
        var crc = ~0u;
        foreach (var word in words)
            crc = BitOperations.Crc32C(crc, word);
        foreach (var rest in content[(words.Length * sizeof(ulong))..])
            crc = BitOperations.Crc32C(crc, rest);
        return Math.Max(1, crc & 0xFFFFFF);
    }
}
