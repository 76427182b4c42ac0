/// <summary>An item and an amount. If somebody owns the item, the unique ID of its stack is set as well.</summary>
public struct MinimumItemInfo(long uid, int item_no, int item_amount)
{
    public long item_uid = uid;
    public int item_no = item_no, item_amount = item_amount;

    public MinimumItemInfo(int item_no, int item_amount) : this(0, item_no, item_amount)
    {
    }
}

/// <summary>An item ID and an amount.</summary>
public struct AmountItemInfo(int item_no, int item_amount)
{
    public int item_no = item_no, item_amount = item_amount;
}

/// <summary>A stack that somebody owns, and an amount of items from it.</summary>
public struct AmountStackInfo(long item_uid, int item_amount)
{
    public long item_uid = item_uid;
    public int item_amount = item_amount;
}

/// <summary>An item that is offered, for example in a shop, and that nobody owns yet.</summary>
public struct CatalogItemInfo
{
    public int item_no, item_amount;
    public int build_lv;
    public int slot_amount, slot_capcity;
    public byte? arousal_count;

    public readonly FullItemInfo ToFullItem() => new()
    {
        item_no = item_no,
        item_amount = item_amount,
        build_lv = build_lv,
        slot_amount = slot_amount,
        slot_capcity = slot_capcity,
        arousal_count = arousal_count,
    };
}
