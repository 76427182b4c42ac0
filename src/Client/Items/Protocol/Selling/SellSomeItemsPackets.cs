public record struct ItemUidAndAmount
{
    public long itemUid;
    public int amount;
}

public sealed class SellSomeItemsRequestPacket(ItemUidAndAmount[] items) : RequestPacket
{
    public ItemUidAndAmount[]? items = items;

    public SellSomeItemsRequestPacket(long[] item_uids, int[] amounts)
        : this([.. item_uids.Zip(amounts, (uid, amount) => new ItemUidAndAmount { itemUid = uid, amount = amount })])
    {
    }

    public override void Body(Codec c) => c.List32(ref items, (c, ref item) =>
    {
        c.I64(ref item.itemUid);
        c.I32(ref item.amount);
    });
}

public sealed class SellSomeItemsResponsePacket : ResponsePacket
{
    public ServerApiResult result = ServerApiResult.GAMEAPIRESULT_FAIL;
    public SellItemData[]? successSellItems = [];

    public override void Body(Codec c)
    {
        c.I32(ref result);
        c.List32(ref successSellItems, (c, ref item) =>
        {
            c.I64(ref item.itemUid);
            c.I32(ref item.itemNo);
            c.I32(ref item.amount);
        });
    }
}

/// <summary>A sold item and its amount.</summary>
public record struct SellItemData
{
    public long itemUid;
    public int itemNo;
    public int amount;
}
