/// <summary>
/// Table of the first furniture in homes: in a player's new home, and in the one that can be visited before buying. Only the server loads
/// it.
/// </summary>
public sealed class MyRoomSampleData : DataParseAllListAbstract<int, MyRoomSampleElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, piece => piece.myroom_type);

    public List<MyRoomSampleElement> Find(int myroom_type) => FindInternal(myroom_type);
}

public sealed class MyRoomSampleElement : ITableRecord
{
    public int myroom_type;

    /// <summary>Number by which other rows of the same home refer to this piece.</summary>
    public int no;
    public int item_no;

    /// <summary>Upper left cell on the floor. On walls and ceiling, x is the number of the place.</summary>
    public int x, y;
    public int angle;

    /// <summary>Furniture below this piece, and the place on it; 0 for the room itself.</summary>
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
