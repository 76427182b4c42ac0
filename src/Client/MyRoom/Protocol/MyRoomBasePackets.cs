/// <summary>Requests the data of a character's house.</summary>
public sealed class MyRoomGetBaseInfoRequestPacket(int character_no) : RequestPacket
{
    public int character_no = character_no;

    public override void Body(Codec c) => c.I32(ref character_no);
}

public sealed class MyRoomGetBaseInfoResponsePacket : ResponsePacket
{
    public ServerApiResult result;

    /// <summary>Data of the house; all values are 0 if the character has none.</summary>
    public MyRoomBaseInfo Info = new();

    public override void Body(Codec c)
    {
        c.I32(ref result);
        if (result != ServerApiResult.GAMEAPIRESULT_OK)
            return;
        c.I32(ref Info.myroom_type);
        c.I32(ref Info.housing_level);
        c.I32(ref Info.housing_exp);
        c.I32(ref Info.max_obj_count);
        c.Bool(ref Info.friend_enter_room_flg);
        if (c.More())
            c.I32(ref Info.capacity);
    }
}

/// <summary>Buys the character's first house.</summary>
public sealed class MyRoomOpenRoomRequestPacket(int myroom_type) : RequestPacket
{
    public int myroom_type = myroom_type;

    public override void Body(Codec c) => c.I32(ref myroom_type);
}

/// <summary>Moves the character to another type of house. Buys that house if the character does not own it yet.</summary>
public sealed class MyRoomChangeTypeRequestPacket(int myroomType) : RequestPacket
{
    public int myroomType = myroomType;

    public override void Body(Codec c) => c.I32(ref myroomType);
}

/// <summary>Requests the types of houses that the character already owns.</summary>
public sealed class MyRoomGetSelectableTypeRequestPacket : EmptyRequestPacket;

public sealed class MyRoomGetSelectableTypeResponsePacket : ResponsePacket
{
    public ServerApiResult result;
    public int[]? TypeIds = [];

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.List32(ref TypeIds, (c, ref type) => c.I32(ref type));
    }
}

public sealed class MyRoomOpenRoomResponsePacket : ResultResponsePacket;
public sealed class MyRoomChangeTypeResponsePacket : ResultResponsePacket;
