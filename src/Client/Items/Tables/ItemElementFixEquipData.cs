/// <summary>Table of equipment whose element cannot be changed.</summary>
public sealed class ItemElementFixEquipData : DataParseAllDicAbstract<int, ItemElementFixEquipElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, item => item.item_no);

    public ItemElementFixEquipElement? Find(int item_no) => FindInternal(item_no);
}

public sealed class ItemElementFixEquipElement : TableSetMember, ITableRecord
{
    public int item_no;

    /// <summary>ID of the buff that gives the equipment its element.</summary>
    public short buff_id;

    public ElementType GetElementType() => CommonUtilBase.GetElement(tables.buffExData.Find(buff_id));
    public string GetElementIconPath() => CommonUtilBase.GetElementIconName(GetElementType());

    public void Fields(RecordCodec c)
    {
        c.I32(ref item_no, "Items");
        c.I16(ref buff_id, "BuffEx");
    }
}
