/// <summary>Table of the equipment that players must wear to enter a quest's own map.</summary>
public sealed class QuestTransportRequestEquipData : DataParseAllListAbstract<int, QuestTransportRequestEquipElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, equip => equip.questId);

    public List<QuestTransportRequestEquipElement> Find(int questId) => FindInternal(questId);
}

public sealed class QuestTransportRequestEquipElement : ITableRecord
{
    public int questId;
    public List<int> itemNos = [];

    public void Fields(RecordCodec c)
    {
        c.I32(ref questId, "Quests");
        itemNos = QuestElement.Numbers(c.Str16(nameof(itemNos)), StringSplitOptions.None);
    }
}
