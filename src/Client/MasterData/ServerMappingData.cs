/// <summary>Table of the server processes in each server group.</summary>
public sealed class ServerMappingData : DataAbstract<ServerMappingElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, ReadElement);
}

public sealed class ServerMappingElement : ITableRecord
{
    public int serverGroupNo;
    public string connect_url = "";
    public int connection_port;
    public int firstFlag;
    public int secondFlag;

    /// <summary>
    /// Also true for a new element, since both flags start at zero.
    /// </summary>
    public bool is_title_server => firstFlag == 0 && secondFlag == 0;

    /// <summary>
    /// The order of these calls is the file layout for reading and writing alike; moving one shifts
    /// all later fields.
    /// </summary>
    public void Fields(RecordCodec c)
    {
        c.I32(ref serverGroupNo);
        c.Str8(ref connect_url);
        c.I32(ref connection_port);
        // Steps over eight ints; RecordWriter puts zeros there.
        c.Skip(8 * TypeSize.INT_SIZE);
        c.I32(ref firstFlag);
        c.I32(ref secondFlag);
    }
}
