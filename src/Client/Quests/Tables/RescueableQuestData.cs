/// <summary>Table of the quests in which players can ask others for help.</summary>
public sealed class RescueableQuestData : DataParseAllDicAbstract<int, RescueableQuestElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, quest => quest.questId);

    public RescueableQuestElement? Find(int questId) => FindInternal(questId);
}

public sealed class RescueableQuestElement : ITableRecord
{
    public int questId;

    public void Fields(RecordCodec c) => c.I32(ref questId, "Quests");
}
