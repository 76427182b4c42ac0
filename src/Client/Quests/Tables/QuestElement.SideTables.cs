// Values of a quest that come from other tables.
public sealed partial class QuestElement
{
    /// <summary>Position of the quest in the order in which players can complete a category with items; 0 if it has none.</summary>
    public int directClearOrder { get; private set; }

    /// <summary>IDs of the equipment that the player must wear to enter the quest's own map.</summary>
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
