/// <summary>A row of a master table.</summary>
public interface ITableRecord
{
    /// <summary>Names the fields in the order of the file. The game reads by it, and the content tool writes by it.</summary>
    void Fields(RecordCodec c);
}
