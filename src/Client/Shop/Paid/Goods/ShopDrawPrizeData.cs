/// <summary>Table of the prizes of the paid shop's prize draws. Only servers load it.</summary>
public sealed class ShopDrawPrizeData : DataParseRecordListAbstract<int, ShopDrawPrizeElement>
{
    public override bool Create(byte[]? bytes) => Create("ShopDrawPrizes", bytes, reader => reader.ReadInt(), ReadElement, prize => prize.draw);

    public List<ShopDrawPrizeElement> Find(int draw) => FindInternal(draw);
}

public sealed class ShopDrawPrizeElement : ITableRecord
{
    public int draw, item;

    /// <summary>
    /// Weight of the prize when one is selected at random. In boxes with a limited number of prizes, how often the box contains this prize.
    /// </summary>
    public short share;

    /// <summary>Rarity from 0 to 2, which determines the animation that presents the prize.</summary>
    public byte rare;

    public void Fields(RecordCodec c)
    {
        c.I32(ref draw);
        c.I32(ref item, "Items");
        c.I16(ref share);
        c.U8(ref rare);
    }
}
