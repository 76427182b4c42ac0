/// <summary>
/// Request to put an item into the rune case, where it strengthens the character. Until then, the item is only stored in the common case,
/// where it has no effect.
/// </summary>
public sealed class CrystalCaseCrystallizeRequest(long item_uid, int amount, long cost_item_uid, int targetIndex = -1) : RequestPacket
{
    public long item_uid = item_uid, cost_item_uid = cost_item_uid;
    public int amount = amount;

    /// <summary>Slot in the rune case; -1 for any free slot.</summary>
    public int targetIndex = targetIndex;
    InventoryType source = InventoryType.COMMON_CASE;

    public override void Body(Codec c)
    {
        c.I64(ref item_uid);
        c.I32(ref amount);
        c.U8(ref source);
        c.I64(ref cost_item_uid);
        c.I32(ref targetIndex);
    }
}

public sealed class CrystalCaseCrystallizeResponse : ResultResponsePacket;

public sealed class CrystalCaseRestoreRequest(long item_uid, int amount, InventoryType dst_inventory, long cost_item_uid) : RequestPacket
{
    public long item_uid = item_uid, cost_item_uid = cost_item_uid;
    public int amount = amount;
    public InventoryType dst_inventory = dst_inventory;

    public override void Body(Codec c)
    {
        c.I64(ref item_uid);
        c.I32(ref amount);
        c.U8(ref dst_inventory);
        c.I64(ref cost_item_uid);
    }
}

public sealed class CrystalCaseRestoreResponse : ResultResponsePacket;

public sealed class CrystalCaseListRequest : EmptyRequestPacket;

public sealed class CrystalCaseListResponse : ResponsePacket
{
    public int capacity;
    public InventoryListResponsePacket.Bag[] dataS = [];

    public override void Body(Codec c) => InventoryListResponsePacket.ShortList(c, ref capacity, ref dataS);
}

public sealed class CrystalCaseByPageRequest(int page)
    : InventoryPageRequestAbstract(InventoryType.COMMON_CASE_CRY, page, version: 17);

public sealed class CrystalCaseByPageResponsePacket : ItemPageResponsePacket;
