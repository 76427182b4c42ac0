/// <summary>Moves an item from the common case to the element case, where it protects from its element.</summary>
/// <param name="item_uid">Unique ID of the item.</param>
/// <param name="amount">Number of items to put in.</param>
/// <param name="targetIndex">Slot of the case; -1 for any free slot.</param>
public sealed class ElementCaseInRequest(long item_uid, int amount, int targetIndex = -1) : RequestPacket
{
    public long item_uid = item_uid;
    public int amount = amount;
    public InventoryType type = InventoryType.COMMON_CASE;
    public int targetIndex = targetIndex;

    public override void Body(Codec c)
    {
        c.I64(ref item_uid);
        c.I32(ref amount);
        c.U8(ref type);
        c.I32(ref targetIndex);
    }
}

public sealed class ElementCaseInResponse : ResultResponsePacket;

/// <summary>Moves an item from the element case to the common case or the bag.</summary>
public sealed class ElementCaseOutRequest(long item_uid, int amount, int dst_inventory) : RequestPacket
{
    public long item_uid = item_uid;
    public int amount = amount;
    public int dst_inventory = dst_inventory;

    public override void Body(Codec c)
    {
        c.I64(ref item_uid);
        c.I32(ref amount);
        c.U8(ref dst_inventory);
    }
}

public sealed class ElementCaseOutResponse : ResultResponsePacket;

public sealed class ElementCaseListRequest : EmptyRequestPacket;

public sealed class ElementCaseListResponse : ResponsePacket
{
    public int capacity;
    public InventoryListResponsePacket.Bag[] dataS = [];

    public override void Body(Codec c) => InventoryListResponsePacket.ShortList(c, ref capacity, ref dataS);
}

public sealed class ElementCaseByPageRequest(int page)
    : InventoryPageRequestAbstract(InventoryType.COMMON_CASE_ELE, page, version: 17);

public sealed class ElementCaseByPageResponsePacket : ItemPageResponsePacket;
