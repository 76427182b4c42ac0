/// <summary>Table of the types of houses that players can buy.</summary>
public sealed class MyRoomTypeData : DataParseAllDicAbstract<int, MyRoomTypeElement>
{
    public override bool Create(byte[]? bytes) => Create("MyRoomType", bytes, reader => reader.ReadInt(), ReadElement, type => type.myroom_type_id);

    public MyRoomTypeElement? Find(int id) => FindInternal(id);
}

public sealed class MyRoomTypeElement : TableSetMember, ITableRecord
{
    public int myroom_type_id;
    public string type_name = "", description = "";

    /// <summary>ID of the house's map, and of the map on which the house is furnished.</summary>
    public int field_id, edit_field_id;

    /// <summary>Housing level that players need to buy this type of house.</summary>
    public int cost_level;
    public long cost_money;
    public int room_size_id;

    public MyRoomSizeElement? room_size_element => tables.myRoomSizeData.Find(room_size_id);

    public void Fields(RecordCodec c)
    {
        c.I32(ref myroom_type_id);
        c.Str8(ref type_name, myroom_type_id, column: 1);
        c.Str16(ref description, myroom_type_id, column: 2);
        c.I32(ref field_id, "Fields");
        c.I32(ref edit_field_id, "Fields");
        c.I32(ref cost_level);
        // Files before version 3 store the price in only four bytes.
        if (c.buildVersion >= 3)
            c.I64(ref cost_money);
        else
            c.I32(ref cost_money);
        c.I32(ref room_size_id, "MyRoomSize");
    }
}
