/// <summary>Fills the game's tables with records for a test.</summary>
public static class FilledTables
{
    public static void Fill<T>(this DataAbstract table, params T[] records) where T : ITableRecord => Assert.True(table.Create(FileOf(table, records)));

    /// <summary>Fills the table of constants. Each row is a name with its values, such as ["HeartBeatTimeout", "20000"].</summary>
    public static void Fill(this ConstTable table, params string[][] rows) => table.Fill<ConstElement>([.. rows.Select(row =>
    {
        var constant = new ConstElement { const_name = row[0] };
        for (var i = 0; i < 3; i++)
            constant.value[i] = row.ElementAtOrDefault(i + 1) ?? "";
        return constant;
    })]);

    static byte[] FileOf<T>(DataAbstract table, T[] records) where T : ITableRecord => TableFile.Write([.. records.Select(record =>
    {
        using var writer = new BinaryStreamWriter();
        record.Fields(new Writer(table, writer));
        return writer.ToBytes();
    })]);

    /// <summary>
    /// Writes empty texts instead of null. Some records keep only the value that was parsed from a text, and not the text itself.
    /// </summary>
    sealed class Writer(DataAbstract table, BinaryStreamWriter writer) : RecordWriter(table, writer)
    {
        protected override string Text(string? value, bool isLong, string? refersTo, string name) => base.Text(value ?? "", isLong, refersTo, name);
    }
}
