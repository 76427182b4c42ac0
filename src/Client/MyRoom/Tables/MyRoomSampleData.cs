/// <summary>How rooms are furnished when nobody has done it yet: the first room of a player, and the one that can be looked at before. Only the server has it.</summary>
public sealed class MyRoomSampleData : DataParseAllListAbstract<int, MyRoomSampleElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, piece => piece.myroom_type);

    public List<MyRoomSampleElement> Find(int myroom_type) => FindInternal(myroom_type);
}

public sealed class MyRoomSampleElement : ITableRecord
{
    public int myroom_type;

    /// <summary>Counted in each room.</summary>
    public int no;
    public int item_no;

    /// <summary>The upper left cell, or the place on wall or ceiling in x alone.</summary>
    public int x, y;
    public int angle;

    /// <summary>The piece that carries it, and the place there; 0 for the room itself.</summary>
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
