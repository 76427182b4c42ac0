/// <summary>A row of a master table.</summary>
public interface ITableRecord
{
    /// <summary>
    /// Lists the fields in the order of the file. The game uses this method to read records, the content tool to write them.
    /// </summary>
    void Fields(RecordCodec c);
}
