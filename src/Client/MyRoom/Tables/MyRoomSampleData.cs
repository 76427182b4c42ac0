/// <summary>
/// Table of the furniture with which players' houses start. It is placed in a newly bought house, and in the show house that players can
/// visit before buying. Only the server loads this table.
/// </summary>
public sealed class MyRoomSampleData : DataParseAllListAbstract<int, MyRoomSampleElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, piece => piece.myroom_type);

    public List<MyRoomSampleElement> Find(int myroom_type) => FindInternal(myroom_type);
}

public sealed class MyRoomSampleElement : ITableRecord
{
    public int myroom_type;

    /// <summary>Number by which other rows of the same house refer to this piece of furniture.</summary>
    public int no;
    public int item_no;

    /// <summary>Column and row of the upper left floor cell. On walls and ceiling, x is the number of the slot.</summary>
    public int x, y;
    public int angle;

    /// <summary>Number of the piece of furniture below, and of the slot on it; 0 if this piece is placed directly in the room.</summary>
    public int parent, place;

    public void Fields(RecordCodec c)
    {
        c.I32(ref myroom_type, "MyRoomType");
        c.I32(ref no);
        c.I32(ref item_no, "Furnitures");
        c.I32(ref x);
        c.I32(ref y);
        c.I32(ref angle);
        c.I32(ref parent);
        c.I32(ref place);
    }
}
