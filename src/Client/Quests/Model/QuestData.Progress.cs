using Bag = InventoryListResponsePacket.Bag;

namespace GELM.Quest;

// Progress of quests since the last list from the server: items, defeated monsters and deeds.
public sealed partial class QuestData
{
    public void UpdateCollectDiff(ItemCountPair items) => UpdateCollectDiff(items.itemNo, items.count);

    /// <summary>Updates the quests that need an item. Must be called whenever the player gets or loses items.</summary>
    public void UpdateCollectDiff(int itemNo, int diffCount)
    {
        // The new items may have been added to a locked stack, so only a new count is reliable.
        if (diffCount > 0 && LockedCount(itemNo) > 0)
            RecountItems();
        else
            UpdateCollect(quest => quest.UpdateCollectDiff(itemNo, diffCount), questInfoList);
    }

    public void UpdateCollectCount(int itemNo, int count) => UpdateCollect(quest => quest.UpdateCollectCount(itemNo, count), questInfoList);

    public void UpdateCollectCount(int questId, int[] collectCounts) => UpdateCollect(quest => quest.UpdateCollectCount(collectCounts), Only(questId));

    /// <summary>Sets the number of items that the player can hand in, from a complete list of them.</summary>
    public void UpdateCollectCount(IEnumerable<Bag> inventoryInfoList)
    {
        Bag[] items = [.. inventoryInfoList];
        NoteLocked(items);
        // Items that are locked or in use count as 0. They must stay in the list, since the count of a missing item would not change.
        var free = Array.ConvertAll(items, item => item.locked || equipChecker?.CheckConsumable(item.itemUniqueNo) == true ? item with { itemCount = 0 } : item);
        UpdateCollect(quest => quest.UpdateCollectCount(free), questInfoList);
    }

    public void UpdateDefeatDiff(int monsterNo, int diffCount) => UpdateDefeat(quest => quest.UpdateDefeatDiff(monsterNo, diffCount), questInfoList);
    public void UpdateDefeatCount(int monsterNo, int count) => UpdateDefeat(quest => quest.UpdateDefeatCount(monsterNo, count), questInfoList);
    public void UpdateDefeatCount(int questId, int[] defeatCounts) => UpdateDefeat(quest => quest.UpdateDefeatCount(defeatCounts), Only(questId));
    public void UpdateAchieveClear(int achieveNo) => UpdateCollect(quest => quest.UpdateAchieveClear(achieveNo), questInfoList);

    // Items are also counted before a quest is accepted, defeated monsters are not.
    void UpdateCollect(Func<QuestInfo, bool> updateFunc, IEnumerable<QuestInfo> targetInfos) =>
        Update(updateFunc, targetInfos.Where(quest => !quest.isClear));

    void UpdateDefeat(Func<QuestInfo, bool> updateFunc, IEnumerable<QuestInfo> targetInfos) =>
        Update(updateFunc, targetInfos.Where(quest => quest.acceptStatus == AcceptStatus.Accept));

    void Update(Func<QuestInfo, bool> updateFunc, IEnumerable<QuestInfo> targetInfos)
    {
        // A copy is used, since a listener may request the list again and change it.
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
