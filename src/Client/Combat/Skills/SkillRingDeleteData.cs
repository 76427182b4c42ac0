/// <summary>Table of the skill rings for which players get something in return when they throw them away.</summary>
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
