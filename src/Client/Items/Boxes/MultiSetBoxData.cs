/// <summary>Table of boxes with any number of fixed items. Only the server loads this table.</summary>
public sealed class MultiSetBoxData : DataParseRecordListAbstract<int, MultiSetBoxElement>
{
    public override bool Create(byte[]? bytes) => Create("SetBoxLineup", bytes, reader => reader.ReadInt(), ReadElement, entry => entry.id);

    public List<MultiSetBoxElement> Find(int boxId) => FindInternal(boxId);
}

public sealed class MultiSetBoxElement : ITableRecord
{
    public int id, itemNo, itemCount;

    public void Fields(RecordCodec c)
    {
        c.I32(ref id, "Items");
        c.I32(ref itemNo, "Items");
        c.I16(ref itemCount);
    }
}
