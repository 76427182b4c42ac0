/// <summary>Puts elements into the container that master tables and language files share.</summary>
public static class TableFile
{
    public static byte[] Write(IReadOnlyList<byte[]> elements)
    {
        using var writer = new BinaryStreamWriter();
        var start = DataAbstract.HeaderSize + TypeSize.SHORT_SIZE * Math.Max(0, elements.Count - 1);
        var length = start + elements.Sum(element => element.Length);

        // The first three bytes are free; the file's length in them shows a cut file at once.
        writer.WriteByte((byte)(length >> 16));
        writer.WriteShort((short)length);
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
        return writer.ToBytes();
    }

    /// <summary>Says what is wrong with a file that was cut or damaged on its way, or null.</summary>
    public static string? FindDamage(byte[] bytes)
    {
        if (bytes.Length < DataAbstract.HeaderSize)
            return $"it has only {bytes.Length} bytes";
        var length = bytes[0] << 16 | bytes[1] << 8 | bytes[2];
        if (length != 0 && length != (bytes.Length & 0xFFFFFF))
            return $"it has {bytes.Length} bytes instead of {length}";

        using var reader = new BinaryStreamReader(bytes);
        var outside = DataAbstract.ReadHeader(reader).elementOffsets.Count(offset => offset < 0 || offset > bytes.Length);
        return outside > 0 ? $"{outside} of its elements lie outside" : null;
    }
}
