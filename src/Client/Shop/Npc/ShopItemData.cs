/// <summary>What the shops of the towns sell.</summary>
public sealed class ShopItemData : DataParseRecordListAbstract<int, ShopItemElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, goods => goods.shopNo);

    /// <summary>The numbers of all items of a shop.</summary>
    public List<int> Find(int shopNo) => FindInternal(shopNo).ConvertAll(goods => goods.shopItemNo);

    /// <summary>The number of the first shop that sells an item; 0 for none.</summary>
    public int FindShop(int itemNo) => FindInternal(goods => goods.shopItemNo == itemNo).shopNo;
}

public struct ShopItemElement : ITableRecord
{
    public int shopNo, shopItemNo;

    public void Fields(RecordCodec c)
    {
        c.I32(ref shopNo);
        c.I32(ref shopItemNo, "Items");
    }
}
