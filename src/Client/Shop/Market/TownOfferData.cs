/// <summary>Table of the items that NPCs of the town offer on the market, a few each day. Only servers load it.</summary>
public sealed class TownOfferData : DataParseRecordDicAbstract<int, TownOfferElement>
{
    public override bool Create(byte[]? bytes) => Create("ShopTownOffers", bytes, reader => reader.ReadInt(), ReadElement, offer => offer.item);
}

public sealed class TownOfferElement : ITableRecord
{
    public int item;
    public short count;

    /// <summary>Price in coins for all pieces of the offer.</summary>
    public int price;

    /// <summary>Upgrade level of the item.</summary>
    public short level;

    public void Fields(RecordCodec c)
    {
        c.I32(ref item, "Items");
        c.I16(ref count);
        c.I32(ref price);
        c.I16(ref level);
    }
}
