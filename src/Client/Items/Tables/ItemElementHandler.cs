using SystemExtension.GameNumber;

/// <summary>The number of an item, with its record when it is needed.</summary>
public class ItemElementHandler : MasterDataHandlerInt<ItemElement>
{
    public ItemElementHandler()
    {
    }

    public ItemElementHandler(int itemNo) : base(itemNo)
    {
    }

    public int itemNo
    {
        get => key;
        set => key = value;
    }

    public ItemElement? itemElement => element;

    protected override ItemElement? masterElement => GlobalResources.instance.itemData.Find(itemNo);

    public override string ToString() => itemElement?.fullName ?? "";
}

/// <summary>A number of items of one kind.</summary>
public sealed class ItemCountPair(int itemNo, int count) : ItemElementHandler(itemNo)
{
    public int count { get; set; } = count;

    public ItemCountPair() : this(0, 0)
    {
    }

    public override bool isValid => base.isValid && count > 0;

    public override string ToString() => itemElement is { } item ? item.fullName.KeyCountText(count) : "";

    /// <summary>For records that name items and how many of them.</summary>
    public static void Fields(RecordCodec c, ref ItemCountPair pair)
    {
        var item = pair.itemNo;
        var count = pair.count;
        c.I32(ref item, "Items");
        c.I32(ref count);
        pair = new(item, count);
    }
}
