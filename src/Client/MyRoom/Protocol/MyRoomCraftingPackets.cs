/// <summary>Requests the furniture that is being made in the player's house.</summary>
public sealed class MyRoomGetCreateInfoRequestPacket : EmptyRequestPacket;

public sealed class MyRoomGetCreateInfoResponsePacket : ResponsePacket
{
    public ServerApiResult result;
    public MyRoomCreateSlotInfo[]? ActiveSlotArray = [];
    public int[]? EmptySlotIndexArray = [];

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.List32(ref ActiveSlotArray, (c, ref slot) =>
        {
            c.I32(ref slot.slot_index);
            c.I32(ref slot.recipe_id);
            c.I32(ref slot.left_time);
        });
        c.List32(ref EmptySlotIndexArray, (c, ref slot) => c.I32(ref slot));
    }
}

public struct MyRoomCreateSlotInfo
{
    public int slot_index, recipe_id;

    /// <summary>Seconds until the piece of furniture is finished.</summary>
    public int left_time;
}

public sealed class MyRoomStartCreateRequestPacket(int recipe_id, int create_slot_index) : RequestPacket
{
    public int recipe_id = recipe_id;
    public int create_slot_index = create_slot_index;

    public override void Body(Codec c)
    {
        c.I32(ref recipe_id);
        c.I32(ref create_slot_index);
    }
}

/// <summary>Uses an item that allows one more piece of furniture to be made at the same time. The server does not respond.</summary>
public sealed class MyRoomOpenCreateSlotRequestPacket(long unique_item_id) : RequestPacket
{
    public long unique_item_id = unique_item_id;

    public override void Body(Codec c) => c.I64(ref unique_item_id);
}

/// <summary>Uses items to finish a piece of furniture earlier.</summary>
public sealed class MyRoomFurnitureBuildShorteningRequestPacket(int slotID, long itemID, int amount) : RequestPacket
{
    public int slotID = slotID;
    /// <summary>ID of the item, not the unique ID of a stack.</summary>
    public long itemID = itemID;
    public int amount = amount;

    public override void Body(Codec c)
    {
        c.I32(ref slotID);
        c.I64(ref itemID);
        c.I32(ref amount);
    }
}

public sealed class MyRoomReceiveCreateItemRequestpacket(int create_slot_index) : RequestPacket
{
    public int create_slot_index = create_slot_index;

    public override void Body(Codec c) => c.I32(ref create_slot_index);
}

/// <summary>Requests the materials that the player has already handed in for recipes.</summary>
public sealed class MyRoomGetDeliveryInfoRequestPacket : EmptyRequestPacket;

public sealed class MyRoomGetDeliveryInfoResponsePacket : ResponsePacket
{
    public ServerApiResult result;
    public MyRoomDeliveryInfo[]? DeliveryInfoArray = [];

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.List32(ref DeliveryInfoArray, (c, ref recipe) =>
        {
            c.I32(ref recipe.recipe_id);
            c.List32(ref recipe.amount_array, (c, ref amount) => c.I32(ref amount));
        });
    }
}

public struct MyRoomDeliveryInfo
{
    public int recipe_id;

    /// <summary>Amounts of the materials that were handed in, in the order of the recipe.</summary>
    public int[]? amount_array;
}

public sealed class MyRoomDeliveryItemRequestPacket(int recipe_id, MyRoomDeliveryItemInfo[] items) : RequestPacket
{
    public int recipe_id = recipe_id;
    public MyRoomDeliveryItemInfo[]? items = items;

    public override void Body(Codec c)
    {
        c.I32(ref recipe_id);
        c.List32(ref items, (c, ref item) =>
        {
            c.I64(ref item.unique_item_id);
            c.I32(ref item.count);
        });
    }
}

public struct MyRoomDeliveryItemInfo(long unique_item_id, int count = 1)
{
    public long unique_item_id = unique_item_id;
    public int count = count;
}

public sealed class MyRoomStartCreateResponsePacket : ResultResponsePacket;
public sealed class MyRoomFurnitureBuildShorteningResponsePacket : ResultResponsePacket;
public sealed class MyRoomReceiveCreateItemResponsePacket : ResultResponsePacket;
public sealed class MyRoomDeliveryItemResponsePacket : ResultResponsePacket;
