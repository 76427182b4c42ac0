/// <summary>Table of the items that shops in towns sell.</summary>
public sealed class ShopItemData : DataParseRecordListAbstract<int, ShopItemElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, goods => goods.shopNo);

    /// <summary>Returns the IDs of all items that a shop sells.</summary>
    public List<int> Find(int shopNo) => FindInternal(shopNo).ConvertAll(goods => goods.shopItemNo);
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
