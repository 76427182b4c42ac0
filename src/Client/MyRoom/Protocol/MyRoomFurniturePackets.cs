/// <summary>Requests the furniture layout of a character's house.</summary>
public sealed class MyRoomGetLayoutInfoRequestPacket(int character_no) : RequestPacket
{
    /// <summary>
    /// In this initializer the name means the constructor parameter, but in Body it means the
    /// field, so a later change to the field is what gets sent.
    /// </summary>
    public int character_no = character_no;

    public override void Body(Codec c) => c.I32(ref character_no);
}

public sealed class MyRoomGetLayoutInfoResponsePacket : ResponsePacket
{
    public ServerApiResult result;
    public MyRoomLayoutInfo[]? Infos = [];

    /// <summary>
    /// The list is handled whatever the result is, unlike in MyRoomGetBaseInfoResponsePacket, which
    /// stops after a failure.
    /// </summary>
    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.List32(ref Infos, (c, ref info) =>
        {
            c.I64(ref info.item_unique_id);
            c.I32(ref info.direction);
            c.I64(ref info.parent_item_unique_id);
            c.I32(ref info.placement_no);
            c.I32(ref info.item_no);
            c.I32(ref info.client_pos_x);
            c.I32(ref info.client_pos_y);
        });
    }
}

public sealed class MyRoomChangeLayoutRequestPacket(LayoutChange change_type, MyRoomLayoutInfo layout) : RequestPacket
{
    public LayoutChange change_type = change_type;

    /// <summary>Position of the furniture. The item ID is not sent, because the server knows it.</summary>
    public MyRoomLayoutInfo layout = layout;

    /// <summary>
    /// The order differs from MyRoomGetLayoutInfoResponsePacket: change_type comes second, right
    /// after the unique ID, so the two field lists cannot be merged into one routine.
    /// </summary>
    public override void Body(Codec c)
    {
        c.I64(ref layout.item_unique_id);
        c.I32(ref change_type);
        c.I32(ref layout.direction);
        c.I64(ref layout.parent_item_unique_id);
        c.I32(ref layout.placement_no);
        c.I32(ref layout.client_pos_x);
        c.I32(ref layout.client_pos_y);
    }
}

/// <summary>
/// Goes out as a 32-bit number taken from the order here, so Remove is 0, Place 1 and Move 2;
/// inserting or reordering names would change the meaning of requests.
/// </summary>
public enum LayoutChange { Remove, Place, Move }

/// <summary>Ends furnishing and publishes the new layout for visitors.</summary>
public sealed class MyRoomFinishLayoutChangeRequestPacket : EmptyRequestPacket;

/// <summary>Requests the furniture in the player's storeroom.</summary>
public sealed class MyRoomGetHouseGarageRequestPacket : EmptyRequestPacket;

/// <summary>
/// Has no result field, so MyRoomApiDebug reports success as soon as this reply reaches its
/// callback.
/// </summary>
public sealed class MyRoomGetHouseGarageResponsePacket : ResponsePacket
{
    public int Capaciy;
    public InventoryListResponsePacket.Bag[]? BagItems = [];

    public override void Body(Codec c)
    {
        c.I32(ref Capaciy);
        c.List32(ref BagItems, (c, ref item) =>
        {
            // The codec gets a local variable that starts with the item's current number.
            var itemNo = item.itemNo;
            c.I64(ref item.itemUniqueNo);
            c.I32(ref itemNo);
            c.I32(ref item.itemCount);
            // Stores the local back; without this, a number that the codec has read would be lost.
            item.itemNo = itemNo;
        });
    }
}

public sealed class MyRoomPurchaseFurniureRequestPacket(int product_id, int item_count) : RequestPacket
{
    public int product_id = product_id;
    public int item_count = item_count;

    public override void Body(Codec c)
    {
        c.I32(ref product_id);
        c.I32(ref item_count);
    }
}

public sealed class MyRoomSellFurniureRequestPacket(long item_unique_no) : RequestPacket
{
    public long item_unique_no = item_unique_no;

    /// <summary>
    /// Only the unique number is sent, with no count, whereas a purchase names a product and an
    /// amount.
    /// </summary>
    public override void Body(Codec c) => c.I64(ref item_unique_no);
}

public sealed class MyRoomChangeLayoutResponsePacket : ResultResponsePacket;
public sealed class MyRoomFinishLayoutChangeResponsePacket : ResultResponsePacket;
public sealed class MyRoomPurchaseFurniureResponsePacket : ResultResponsePacket;
public sealed class MyRoomSellFurniureResponsePacket : ResultResponsePacket;
