/// <summary>A number of items of one kind, or of one stack that somebody owns.</summary>
public struct MinimumItemInfo(long uid, int item_no, int item_amount)
{
    public long item_uid = uid;
    public int item_no = item_no, item_amount = item_amount;

    public MinimumItemInfo(int item_no, int item_amount) : this(0, item_no, item_amount)
    {
    }
}

/// <summary>A number of items of one kind.</summary>
public struct AmountItemInfo(int item_no, int item_amount)
{
    public int item_no = item_no, item_amount = item_amount;
}

/// <summary>A number of items from a stack that somebody owns.</summary>
public struct AmountStackInfo(long item_uid, int item_amount)
{
    public long item_uid = item_uid;
    public int item_amount = item_amount;
}

/// <summary>An item on offer that nobody owns yet.</summary>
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
