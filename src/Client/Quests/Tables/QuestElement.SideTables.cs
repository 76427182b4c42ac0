// What other tables add to a quest.
public sealed partial class QuestElement
{
    /// <summary>Its place in the order in which a category is cleared; 0 without one.</summary>
    public int directClearOrder { get; private set; }

    /// <summary>What is to be worn on the way to the quest's own field.</summary>
    public List<int> transfarEquipItemNos { get; private set; } = [];
    public int acceptGroupNo { get; private set; }
    public bool canRescue { get; private set; }

    internal void Complete()
    {
        if (tables.questDirectClearData.FindByQuestId(questId) is { ignoreCategoryClearOrder: false } clear)
            directClearOrder = clear.clearOrder;
        transfarEquipItemNos = [.. tables.questTransportRequestEquipData.Find(questId).SelectMany(equip => equip.itemNos)];
        acceptGroupNo = tables.questGroupData.Find(questId)?.groupNo ?? 0;
        canRescue = tables.rescueableQuestData.Find(questId) is not null;
    }
}
