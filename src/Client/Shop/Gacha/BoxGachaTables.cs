/// <summary>Table of the prize draws from boxes. Each box contains a limited number of prizes.</summary>
public sealed class BoxGameGachasData : DataParseAllDicAbstract<int, BoxGameGachasElement>
{
    public override bool Create(byte[]? bytes) => Create("BoxGameGachas", bytes, reader => reader.ReadInt(), ReadElement, gacha => gacha.id);

    public BoxGameGachasElement? Find(int id) => FindInternal(id);

    public BoxGameGachasElement? FindShopNo(int shopNo) => values.FirstOrDefault(gacha => gacha.shopNo == shopNo);
}

public sealed class BoxGameGachasElement : ITableRecord
{
    /// <summary>Inventories to which the prizes can be sent.</summary>
    public enum SendLocation : byte
    {
        GMMail, BagGarage,
    }

    public int id;
    public string title = "", name = "";

    /// <summary>Item with which a prize draw is paid, and the number of pieces that each draw costs.</summary>
    public int costItemNo, costItemAmount;
    public int shopNo;
    public bool isPetGacha;
    public SendLocation sendLocation;

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.Str8(ref title, id, column: 1);
        c.Str8(ref name, id, column: 2);
        c.I32(ref costItemNo, "Items");
        c.I32(ref costItemAmount);
        c.I32(ref shopNo);
        c.Bool(ref isPetGacha);
        c.U8(ref sendLocation);
    }
}

/// <summary>Table of the boxes of each prize draw, in the order in which the player gets them.</summary>
public sealed class BoxGachaGroupData : DataParseAllListAbstract<int, BoxGachaGroupElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, box => box.id);

    public List<BoxGachaGroupElement> FindAll(int id) => FindInternal(id);
}

public sealed class BoxGachaGroupElement : ITableRecord
{
    public int id, boxNo;

    /// <summary>ID of the next box; 0 for none.</summary>
    public int nextNo;

    public void Fields(RecordCodec c)
    {
        c.I32(ref id, "BoxGameGachas");
        c.I32(ref boxNo);
        c.I32(ref nextNo);
    }
}
