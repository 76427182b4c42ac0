/// <summary>What the draws of the paid shop hold. Only servers load it.</summary>
public sealed class ShopDrawPrizeData : DataParseRecordListAbstract<int, ShopDrawPrizeElement>
{
    public override bool Create(byte[]? bytes) => Create("ShopDrawPrizes", bytes, reader => reader.ReadInt(), ReadElement, prize => prize.draw);

    public List<ShopDrawPrizeElement> Find(int draw) => FindInternal(draw);
}

public sealed class ShopDrawPrizeElement : ITableRecord
{
    public int draw, item;

    /// <summary>How likely it is beside the others; in a box, how many of it there are.</summary>
    public short share;

    /// <summary>0 to 2, as the show of a draw knows it.</summary>
    public byte rare;

    public void Fields(RecordCodec c)
    {
        c.I32(ref draw);
        c.I32(ref item, "Items");
        c.I16(ref share);
        c.U8(ref rare);
    }
}
