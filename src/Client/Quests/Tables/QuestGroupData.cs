/// <summary>Table of quests that are accepted together.</summary>
public sealed class QuestGroupData : DataAbstract<QuestGroupElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, ReadElement);

    public QuestGroupElement? Find(int questId) => FindInternal(group => group.questId == questId);
}

public sealed class QuestGroupElement : ITableRecord
{
    public int questId;
    public int groupNo;

    public void Fields(RecordCodec c)
    {
        c.I32(ref questId, "Quests");
        c.I32(ref groupNo);
    }

    public override string ToString() => $"questID:{questId} groupNo:{groupNo}";
}
