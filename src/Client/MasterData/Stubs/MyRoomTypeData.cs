/// <summary>
/// Declares the table that links house types to room sizes by ID; Create loads nothing and returns
/// false.
/// </summary>
public sealed class MyRoomTypeData : DataParseAllDicAbstract<int, MyRoomTypeElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class MyRoomTypeElement
{
    public int myroom_type_id, room_size_id;
}
