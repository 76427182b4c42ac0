/// <summary>Orders a piece of furniture at a workbench that the player has reserved.</summary>
public sealed class GuildRoomHouseCreateRequestPacket(int slot_index, int category, int use_guild_point, int use_key_item, bool use_key_from_bag) : RequestPacket
{
    public int slot_index = slot_index, category = category, use_guild_point = use_guild_point, use_key_item = use_key_item;

    /// <summary>
    /// Some furniture can only be ordered with a special item. True to take this item from the bag, false to take it from storage.
    /// </summary>
    public bool use_key_from_bag = use_key_from_bag;

    public override void Body(Codec c)
    {
        c.I32(ref slot_index);
        c.I32(ref category);
        c.I32(ref use_guild_point);
        c.I32(ref use_key_item);
        c.Bool(ref use_key_from_bag);
    }
}

public sealed class GuildRoomHouseSlotInfoRequestPacket : EmptyRequestPacket;

public sealed class GuildRoomHouseSlotInfoResponsePacket : ResponsePacket
{
    public GuildRoomHouseSlotInfo[]? info = [];

    public override void Body(Codec c)
    {
        c.List32(ref info, (c, ref slot) =>
        {
            c.I32(ref slot.slot_index);
            c.I32(ref slot.recipe_no);
            c.I32(ref slot.left_time);
        });
        if (c.More())
            c.Each(info, (c, ref slot) => c.I32(ref slot.state));
    }
}

/// <summary>Requests the kinds of furniture that can be made now.</summary>
public sealed class GuildRoomHouseCreateCategoryGetRequestPacket : EmptyRequestPacket;

public sealed class GuildRoomHouseCreateCategoryGetResponsePacket : ResponsePacket
{
    public int[]? category_list = [];

    public override void Body(Codec c) => c.List32(ref category_list, (c, ref category) => c.I32(ref category));
}

public sealed class GuildRoomHouseSlotOpenRequestPacket(int slot_id) : RequestPacket
{
    public int slot_id = slot_id;

    public override void Body(Codec c) => c.I32(ref slot_id);
}

/// <summary>Uses an item that shortens the time until a piece of furniture is finished.</summary>
public sealed class GuildRoomHouseTimeItemRequestPacket(int slot_id, long item_unique_id) : RequestPacket
{
    public int slot_id = slot_id;
    public long item_unique_id = item_unique_id;

    public override void Body(Codec c)
    {
        c.I32(ref slot_id);
        c.I64(ref item_unique_id);
    }
}

/// <summary>Reserves a workbench while the player chooses a recipe, or releases it.</summary>
public sealed class GuildRoomHouseSlotLockRequestPacket(int slot_index, bool lock_start) : RequestPacket
{
    public int slot_index = slot_index;
    public bool lock_start = lock_start;

    public override void Body(Codec c)
    {
        c.I32(ref slot_index);
        c.Bool(ref lock_start);
    }
}

public sealed class GuildRoomHouseLevelGetRequestPacket : EmptyRequestPacket;

public sealed class GuildRoomHouseLevelGetResponsePacket : ResponsePacket
{
    public int level, exp;

    public override void Body(Codec c)
    {
        c.I32(ref level);
        c.I32(ref exp);
    }
}

public sealed class GuildRoomHouseCreateResponsePacket : ResultResponsePacket;
public sealed class GuildRoomHouseSlotOpenResponsePacket : ResultResponsePacket;
public sealed class GuildRoomHouseTimeItemResponsePacket : ResultResponsePacket;
public sealed class GuildRoomHouseSlotLockResponsePacket : ResultResponsePacket;
