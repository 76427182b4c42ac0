/// <summary>Table of the furniture that is sold for gold.</summary>
public sealed class MyRoomShopItemData : DataParseAllDicAbstract<int, MyRoomShopItemElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, ReadKey, ReadElement, product => product.id);

    public MyRoomShopItemElement? Find(int id) => FindInternal(id);

    public List<MyRoomShopItemElement> FindAll(int category) => FindAllInternal(product => product.category == category);

    static int ReadKey(BinaryStreamReader reader)
    {
        for (var i = 0; i < 3; i++)
            reader.ReadInt();
        return reader.ReadInt();
    }
}

public sealed class MyRoomShopItemElement : TableSetMember, ITableRecord
{
    public int id, category, item_id, purchase_price;

    public ItemElement? item_element => tables.itemData.Find(item_id);

    public void Fields(RecordCodec c)
    {
        c.I32(ref category, "MyRoomShopItemCategory");
        c.I32(ref item_id, "Items");
        c.I32(ref purchase_price);
        c.I32(ref id);
    }
}
