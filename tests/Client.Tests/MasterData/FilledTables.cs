/// <summary>Fills tables with the records of a test.</summary>
static class FilledTables
{
    public static void Fill(DataAbstract table, params ITableRecord[] records) => Assert.True(table.Create(TableFile.Write([.. records.Select(record =>
    {
        using var writer = new BinaryStreamWriter();
        record.Fields(new Writer(table, writer));
        return writer.ToBytes();
    })])));

    /// <summary>Leaves what is kept converted empty.</summary>
    sealed class Writer(DataAbstract table, BinaryStreamWriter writer) : RecordWriter(table, writer)
    {
        protected override string Text(string? value, bool isLong, string? refersTo, string name) => base.Text(value ?? "", isLong, refersTo, name);
    }
}
