/// <summary>Table of the items that replace items which no longer exist.</summary>
public sealed class ItemGarbageConvertData : DataParseRecordDicAbstract<int, ItemGarbageConvertElement>
{
    /// <summary>
    /// Records are keyed by targetItemNo, so a lookup goes by the ID of the item that is gone.
    /// </summary>
    public override bool Create(byte[]? bytes) =>
        Create(null, bytes, reader => reader.ReadInt(), ReadElement, conversion => conversion.targetItemNo);

    public ItemGarbageConvertElement? Find(int itemNo) => FindInternal(itemNo);
}

public sealed class ItemGarbageConvertElement : ITableRecord
{
    public int targetItemNo;
    public int convertItemNo;

    public void Fields(RecordCodec c)
    {
        // Only convertItemNo is tied to "Items"; the replaced ID is read as a plain number.
        c.I32(ref targetItemNo);
        c.I32(ref convertItemNo, "Items");
    }
}
