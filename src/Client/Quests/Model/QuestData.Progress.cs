using Bag = InventoryListResponsePacket.Bag;

namespace GELM.Quest;

// Updates the progress of quests after the server's list was loaded: items, defeated monsters and achievements.
public sealed partial class QuestData
{
    public void UpdateCollectDiff(ItemCountPair items) => UpdateCollectDiff(items.itemNo, items.count);

    /// <summary>Updates the quests that require an item. Must be called whenever the player gains or loses items.</summary>
    public void UpdateCollectDiff(int itemNo, int diffCount) => UpdateCollect(quest => quest.UpdateCollectDiff(itemNo, diffCount), questInfoList);

    public void UpdateCollectCount(int itemNo, int count) => UpdateCollect(quest => quest.UpdateCollectCount(itemNo, count), questInfoList);

    public void UpdateCollectCount(int questId, int[] collectCounts) => UpdateCollect(quest => quest.UpdateCollectCount(collectCounts), Only(questId));

    /// <summary>Updates how many items the player can hand in, from a complete list of the player's items.</summary>
    public void UpdateCollectCount(IEnumerable<Bag> inventoryInfoList)
    {
        Bag[] items = [.. inventoryInfoList];
        NoteLocked(items);
        // Locked items and equipment in use count as 0. They must stay in the list, because quests keep their old count for items that are
        // missing in it.
        var free = Array.ConvertAll(items, item => item.locked || equipChecker?.CheckConsumable(item.itemUniqueNo) == true ? item with { itemCount = 0 } : item);
        UpdateCollect(quest => quest.UpdateCollectCount(free), questInfoList);
    }

    public void UpdateDefeatDiff(int monsterNo, int diffCount) => UpdateDefeat(quest => quest.UpdateDefeatDiff(monsterNo, diffCount), questInfoList);
    public void UpdateDefeatCount(int monsterNo, int count) => UpdateDefeat(quest => quest.UpdateDefeatCount(monsterNo, count), questInfoList);
    public void UpdateDefeatCount(int questId, int[] defeatCounts) => UpdateDefeat(quest => quest.UpdateDefeatCount(defeatCounts), Only(questId));
    public void UpdateAchieveClear(int achieveNo) => UpdateCollect(quest => quest.UpdateAchieveClear(achieveNo), questInfoList);

    // Items count even before a quest is accepted; defeated monsters count only afterwards.
    void UpdateCollect(Func<QuestInfo, bool> updateFunc, IEnumerable<QuestInfo> targetInfos) =>
        Update(updateFunc, targetInfos.Where(quest => !quest.isClear));

    void UpdateDefeat(Func<QuestInfo, bool> updateFunc, IEnumerable<QuestInfo> targetInfos) =>
        Update(updateFunc, targetInfos.Where(quest => quest.acceptStatus == AcceptStatus.Accept));

    void Update(Func<QuestInfo, bool> updateFunc, IEnumerable<QuestInfo> targetInfos)
    {
        // Loop over a copy, because event handlers may reload the list.
        foreach (var quest in targetInfos.ToArray())
        {
            if (updateFunc(quest))
                OnUpdateProgress(quest);
        }
    }

    void OnUpdateProgress(QuestInfo quest)
    {
        var questId = quest.element.questId;
        onQuestProgress.Raise(questId);
        if (questId == trackingQuestId)
            onUpdateTrackingQuest.Raise(questId);
        AddNotifyReportReserveQuest(quest);
    }

    QuestInfo[] Only(int questId) => FindQuestInfo(questId) is { } quest ? [quest] : [];
}
