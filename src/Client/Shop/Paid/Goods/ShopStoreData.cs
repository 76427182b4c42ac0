/// <summary>What the store sells for money: coins, or some days of a plan. Only servers load it.</summary>
public sealed class ShopStoreData : DataParseRecordDicAbstract<int, ShopStoreElement>
{
    public override bool Create(byte[]? bytes) => Create("ShopStore", bytes, reader => reader.ReadInt(), ReadElement, product => product.id);

    public ShopStoreElement? Find(string productId) => values.FirstOrDefault(product => product.productId == productId);
}

public sealed class ShopStoreElement : ITableRecord
{
    const string Package = "morvik_";

    public int id;

    /// <summary>Its name in the store, and that of its picture. The plans are those that clients know.</summary>
    public string key = "";

    /// <summary>What players read.</summary>
    public string name = "";
    public int price;

    /// <summary>How many coins it brings; 0 for a plan.</summary>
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
