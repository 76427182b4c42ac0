/// <summary>Table of the texts and pictures with which the paid shop shows prize draws that are paid with items.</summary>
public sealed class PaidShopGameGachaData : DataParseRecordDicAbstract<int, PaidShopGameGachaElement>
{
    public override bool Create(byte[]? bytes) => Create("PaidShopGameGachas", bytes, reader => reader.ReadInt(), ReadElement, gacha => gacha.id);

    public PaidShopGameGachaElement? Find(int id) => FindInternal(id);
}

public sealed class PaidShopGameGachaElement : ITableRecord
{
    public int id;
    public string description = "", iconImage = "", ribbonImage = "", detailImage = "", probabilityUrl = "";

    public void Fields(RecordCodec c)
    {
        c.I32(ref id, "GameGachas");
        c.Str16(ref description, id, column: 1);
        c.Str8(ref iconImage, id, column: 2);
        c.Str8(ref ribbonImage, id, column: 3);
        c.Str8(ref detailImage, id, column: 4);
        c.Str8(ref probabilityUrl, id, column: 5);
    }
}
