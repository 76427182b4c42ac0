/// <summary>Writes files with a list of elements, the common format of master tables and translations.</summary>
public static class TableFile
{
    // Number of unused bytes at the start of a file.
    const int FirstBytes = 3;

    public static byte[] Write(IReadOnlyList<byte[]> elements)
    {
        using var writer = new BinaryStreamWriter();
        var start = DataAbstract.HeaderSize + TypeSize.SHORT_SIZE * Math.Max(0, elements.Count - 1);
        writer.stream.Write(new byte[FirstBytes]);
        writer.WriteByte((byte)RecordWriter.NewestLayout.major);
        writer.WriteByte((byte)RecordWriter.NewestLayout.minor);
        writer.WriteByte((byte)RecordWriter.NewestLayout.revision);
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
}
