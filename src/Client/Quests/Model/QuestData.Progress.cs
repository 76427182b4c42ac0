using Bag = InventoryListResponsePacket.Bag;

namespace GELM.Quest;

// What was collected, defeated and achieved since the list came.
public sealed partial class QuestData
{
    public void UpdateCollectDiff(ItemCountPair items) => UpdateCollectDiff(items.itemNo, items.count);

    /// <summary>To be called when items are given or taken: a quest may want them.</summary>
    public void UpdateCollectDiff(int itemNo, int diffCount)
    {
        // It may have come to lie on a pile that is locked.
        if (diffCount > 0 && LockedCount(itemNo) > 0)
            RecountItems();
        else
            UpdateCollect(quest => quest.UpdateCollectDiff(itemNo, diffCount), questInfoList);
    }

    public void UpdateCollectCount(int itemNo, int count) => UpdateCollect(quest => quest.UpdateCollectCount(itemNo, count), questInfoList);

    public void UpdateCollectCount(int questId, int[] collectCounts) => UpdateCollect(quest => quest.UpdateCollectCount(collectCounts), Only(questId));

    /// <summary>Counts anew what the player could hand in.</summary>
    public void UpdateCollectCount(IEnumerable<Bag> inventoryInfoList)
    {
        Bag[] items = [.. inventoryInfoList];
        NoteLocked(items);
        // What is kept counts as none. Of a thing that were left out nothing would be known.
        var free = Array.ConvertAll(items, item => item.locked || equipChecker?.CheckConsumable(item.itemUniqueNo) == true ? item with { itemCount = 0 } : item);
        UpdateCollect(quest => quest.UpdateCollectCount(free), questInfoList);
    }

    public void UpdateDefeatDiff(int monsterNo, int diffCount) => UpdateDefeat(quest => quest.UpdateDefeatDiff(monsterNo, diffCount), questInfoList);
    public void UpdateDefeatCount(int monsterNo, int count) => UpdateDefeat(quest => quest.UpdateDefeatCount(monsterNo, count), questInfoList);
    public void UpdateDefeatCount(int questId, int[] defeatCounts) => UpdateDefeat(quest => quest.UpdateDefeatCount(defeatCounts), Only(questId));
    public void UpdateAchieveClear(int achieveNo) => UpdateCollect(quest => quest.UpdateAchieveClear(achieveNo), questInfoList);

    // Items count before a quest is accepted, kills do not.
    void UpdateCollect(Func<QuestInfo, bool> updateFunc, IEnumerable<QuestInfo> targetInfos) =>
        Update(updateFunc, targetInfos.Where(quest => !quest.isClear));

    void UpdateDefeat(Func<QuestInfo, bool> updateFunc, IEnumerable<QuestInfo> targetInfos) =>
        Update(updateFunc, targetInfos.Where(quest => quest.acceptStatus == AcceptStatus.Accept));

    void Update(Func<QuestInfo, bool> updateFunc, IEnumerable<QuestInfo> targetInfos)
    {
        // A listener may fetch the list anew.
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
