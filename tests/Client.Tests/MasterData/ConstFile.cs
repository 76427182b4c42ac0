/// <summary>A constants file of rows such as ["HeartBeatTimeout", "20000"].</summary>
public static class ConstFile
{
    public static byte[] Of(params string[][] rows) => TableFile.Write([.. rows.Select(row =>
    {
        var element = new ConstElement { const_name = row[0] };
        for (var i = 0; i < 3; i++)
            element.value[i] = row.ElementAtOrDefault(i + 1) ?? "";
        using var writer = new BinaryStreamWriter();
        element.Fields(new RecordWriter(new ConstData(), writer));
        return writer.ToBytes();
    })]);
}
