/// <summary>Table of the order in which players can complete the quests of a category immediately by using items.</summary>
public sealed class QuestDirectClearData : DataParseAllListAbstract<int, QuestDirectClearElement>
{
    public override bool Create(byte[]? bytes) => Create(nameof(QuestDirectClearData), bytes, reader => reader.ReadInt(), ReadElement, clear => clear.id);

    public QuestDirectClearElement? FindByQuestId(int questId) => FindInternal(clear => clear.questId == questId);
}

public sealed class QuestDirectClearElement : ITableRecord
{
    public int id;
    public string categoryName = "";
    public int clearOrder;
    public int questId;

    /// <summary>Whether the player can complete the quest with an item at any time, regardless of the order.</summary>
    public bool ignoreCategoryClearOrder;

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        c.Str8(ref categoryName, id, column: 1);
        c.I32(ref clearOrder);
        c.I32(ref questId, "Quests");
        c.Bool(ref ignoreCategoryClearOrder);
    }
}
