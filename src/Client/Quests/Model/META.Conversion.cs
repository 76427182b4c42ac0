using System.Collections;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM.Quest;

// Combines the server's quest data with the quest table.
public static partial class META
{
    const int LongestWork = 999;

    /// <summary>Creates the client's records of all quests. There may be thousands, so the work is spread over several frames.</summary>
    public static IEnumerator Convert(IReadOnlyCollection<QuestElement> quests, QuestAcceptListResponse? accepted, QuestClearListResponse? cleared,
        IEnumerable<Bag> items, Action<List<QuestInfo>>? dest)
    {
        var result = new List<QuestInfo>(quests.Count);
        var have = CommonUtil.MargeInventoryInfoToItemElement(items);
        var states = new Dictionary<int, QuestAcceptInfo>();
        foreach (var state in accepted?.acceptInfos ?? [])
            states.TryAdd(state.questId, state);
        var clears = (cleared?.infoS ?? []).Select(clear => clear.questId).ToHashSet();

        var work = Stopwatch.StartNew();
        foreach (var quest in quests)
        {
            result.Add(Convert(quest, states.TryGetValue(quest.questId, out var state) ? state : null, clears.Contains(quest.questId), have));
            if (work.ElapsedMilliseconds <= LongestWork)
                continue;
            yield return null;
            work.Restart();
        }
        dest?.Invoke(result);
    }

    public static QuestInfo Convert(QuestElement element, QuestAcceptInfo? accepted, bool isClear, IReadOnlyCollection<ItemCountPair> items)
    {
        var quest = new QuestInfo { element = element, acceptStatus = isClear ? AcceptStatus.Reported : accepted is null ? AcceptStatus.NoAccept : AcceptStatus.Accept };
        if (isClear)
            return quest;

        var state = accepted ?? default;
        int[] defeats = [state.defeatCount1, state.defeatCount2, state.defeatCount3];
        int[] collects = [state.worldCollectCount1, state.worldCollectCount2, state.worldCollectCount3];
        for (var i = 0; i < defeats.Length; i++)
        {
            var mob = element.targetMobs[i];
            var item = element.targetItems[i];
            var achievement = element.targetAchieves[i];
            quest.defeatProgresses[i] = mob.isValid ? Math.Min(mob.count, defeats[i]) : 0;
            quest.collectProgresses[i] = element.isWorldType ? collects[i]
                : item.isValid ? items.FirstOrDefault(have => have.itemNo == item.itemNo)?.count ?? 0 : 0;
            quest.achieveProgresses[i] = achievement.isValid && GameSystem.inst.achieveData.CheckAchieveClear(achievement.achieveNo);
        }
        quest.isReserveAccept = state.isReserveAccept;
        quest.endOfTime = state.endDate == default ? null : CommonUtilBase.GetTimeOnLocale(state.endDate);
        quest.raidProgress = state.raidProgress;
        quest.isWaitReport = state.isWaitReport || quest.progressPercent >= 1;
        return quest;
    }

    /// <summary>Accepted quests whose time is up.</summary>
    public static List<QuestInfo> AutoAbortQuestList(IEnumerable<QuestInfo> quests, DateTime time) =>
        [.. quests.Where(quest => quest.IsOver(time))];
}
