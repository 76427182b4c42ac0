/// <summary>Table of the rings with skills that players can destroy once their character's job has reached a certain rank.</summary>
public sealed class SkillRingDeleteData : DataParseRecordDicAbstract<int, SkillRingDeleteElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, ring => ring.itemNo);

    public bool Contain(int itemNo) => FindInternal(itemNo) is not null;
}

public sealed class SkillRingDeleteElement : ITableRecord
{
    public int itemNo;

    public void Fields(RecordCodec c) => c.I32(ref itemNo, "Items");
}
