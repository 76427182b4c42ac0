using SystemExtension.GameNumber;

/// <summary>ID of an item, with access to its record in the item table.</summary>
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

public sealed class ItemCountPair(int itemNo, int count) : ItemElementHandler(itemNo)
{
    public int count { get; set; } = count;

    public ItemCountPair() : this(0, 0)
    {
    }

    public override bool isValid => base.isValid && count > 0;

    public override string ToString() => itemElement is { } item ? item.fullName.KeyCountText(count) : "";

    /// <summary>Reads or writes an item ID and an amount, in records of tables.</summary>
    public static void Fields(RecordCodec c, ref ItemCountPair pair)
    {
        var item = pair.itemNo;
        var count = pair.count;
        c.I32(ref item, "Items");
        c.I32(ref count);
        pair = new(item, count);
    }
}
