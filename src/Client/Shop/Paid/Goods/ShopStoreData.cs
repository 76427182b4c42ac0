/// <summary>Table of the products that the app store sells for real money: coins and subscriptions. Only servers load it.</summary>
public sealed class ShopStoreData : DataParseRecordDicAbstract<int, ShopStoreElement>
{
    public override bool Create(byte[]? bytes) => Create("ShopStore", bytes, reader => reader.ReadInt(), ReadElement, product => product.id);

    public ShopStoreElement? Find(string productId) => values.FirstOrDefault(product => product.productId == productId);
}

public sealed class ShopStoreElement : ITableRecord
{
    const string Package = "morvik_";

    public int id;

    /// <summary>ID of the product in the app store, which is also the name of its picture. Clients know the IDs of subscriptions.</summary>
    public string key = "";

    /// <summary>Name of the product that players see.</summary>
    public string name = "";
    public int price;

    /// <summary>Number of coins in the product; 0 for a subscription.</summary>
    public int coins;

    public string productId => Package + key;
    public bool isCourse => coins == 0;

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.Str8(ref key);
        c.Str8(ref name, id, column: 1);
        c.I32(ref price);
        c.I32(ref coins);
    }
}
