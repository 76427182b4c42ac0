/// <summary>Moves a piece of furniture from storage into the guild's hall, within the hall, or back into storage.</summary>
public sealed class GuildRoomHouseLayoutChangeRequestPacket(long item_no, GuildRoomLayoutChangeType change_type, Vector3 pos, int direction, long parent_item_no,
    int attach_point, int position_1, int position_2) : RequestPacket
{
    /// <summary>Unique ID of the piece of furniture.</summary>
    public long item_no = item_no;

    public GuildRoomLayoutChangeType change_type = change_type;
    public Vector3 pos = pos;
    public int direction = direction;
    public long parent_item_no = parent_item_no;
    public int attach_point = attach_point, position_1 = position_1, position_2 = position_2;

    public override void Body(Codec c)
    {
        c.I64(ref item_no);
        c.I32(ref change_type);
        c.Vector3(ref pos);
        c.I32(ref direction);
        c.I64(ref parent_item_no);
        c.I32(ref attach_point);
        c.I32(ref position_1);
        c.I32(ref position_2);
    }
}

/// <summary>Requests the guild's furniture that is not placed in the hall.</summary>
public sealed class GuildRoomHouseGarageGetRequestPacket : EmptyRequestPacket;

public sealed class GuildRoomHouseGarageGetResponsePacket : ResponsePacket
{
    public int capacity;
    public InventoryListResponsePacket.Bag[]? dataS = [];

    public override void Body(Codec c)
    {
        c.I32(ref capacity);
        c.List32(ref dataS, (c, ref item) =>
        {
            var itemNo = item.itemNo;
            c.I64(ref item.itemUniqueNo);
            c.I32(ref itemNo);
            c.I32(ref item.itemCount);
            item.itemNo = itemNo;
        });
    }
}

/// <summary>Requests the layout of the guild's hall.</summary>
public sealed class GuildRoomHouseLayoutGetRequestPacket : EmptyRequestPacket;

public sealed class GuildRoomHouseLayoutGetResponsePacket : ResponsePacket
{
    public GuildRoomLayoutInfo[]? info = [];

    public override void Body(Codec c)
    {
        c.List32(ref info, (c, ref piece) =>
        {
            c.I64(ref piece.item_unique_id);
            c.Vector3(ref piece.position);
            c.I32(ref piece.direction);
            c.I64(ref piece.parent_item_id);
            c.I32(ref piece.attach_point);
            c.I32(ref piece.item_no);
        });
        if (c.More())
            c.Each(info, (c, ref piece) =>
            {
                c.I32(ref piece.client_position_1);
                c.I32(ref piece.client_position_2);
            });
    }
}

/// <summary>Starts or ends furnishing the guild's hall. Changes only take effect at the end.</summary>
public sealed class GuildRoomHouseLayoutStartRequestPacket(bool bStart) : RequestPacket
{
    public bool bStart = bStart;

    public override void Body(Codec c) => c.Bool(ref bStart);
}

/// <summary>Sells a piece of furniture for guild points.</summary>
public sealed class GuildRoomFirnitureSelRequestPacket(long item_no) : RequestPacket
{
    /// <summary>Unique ID of the piece of furniture.</summary>
    public long item_no = item_no;

    public override void Body(Codec c) => c.I64(ref item_no);
}

public sealed class GuildRoomHouseLayoutChangeResponsePacket : ResultResponsePacket;
public sealed class GuildRoomHouseLayoutStartResponsePacket : ResultResponsePacket;
public sealed class GuildRoomFurnitureSelResponsePacket : ResultResponsePacket;
