/// <summary>Table of the offers in exchange shops.</summary>
public sealed class ItemExchangeLineupData : DataParseAllDicAbstract<int, ItemExchangeLineupElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, offer => offer.id);

    public ItemExchangeLineupElement? Find(int id) => FindInternal(id);
    public List<ItemExchangeLineupElement> FindAll(int category_id) => FindAllInternal(offer => offer.category_id == category_id);
}

public sealed class ItemExchangeLineupElement : ITableRecord
{
    public int id, category_id;

    /// <summary>ID of the item that the player receives, one for each exchange.</summary>
    public int item_id;

    /// <summary>ID and amount of the item that the player has to give.</summary>
    public int cost_item_id, cost_item_count;

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.I32(ref category_id);
        c.I32(ref item_id, "Items");
        c.I32(ref cost_item_id, "Items");
        c.I32(ref cost_item_count);
    }
}
