/// <summary>What the people of the town bring to the market, some of it each day. Only servers load it.</summary>
public sealed class TownOfferData : DataParseRecordDicAbstract<int, TownOfferElement>
{
    public override bool Create(byte[]? bytes) => Create("ShopTownOffers", bytes, reader => reader.ReadInt(), ReadElement, offer => offer.item);
}

public sealed class TownOfferElement : ITableRecord
{
    public int item;
    public short count;

    /// <summary>In coins, for all of them.</summary>
    public int price;

    /// <summary>How far it was upgraded.</summary>
    public short level;

    public void Fields(RecordCodec c)
    {
        c.I32(ref item, "Items");
        c.I16(ref count);
        c.I32(ref price);
        c.I16(ref level);
    }
}
