using System.Collections;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>
/// Data about idle runs ("While you sleep"), which are dungeon runs that continue while the player is away, and about what the player has
/// to pay for them with. It is deleted together with the window that uses it.
/// </summary>
public sealed class LeavingDungeonData : Component
{
    List<Contents>? contentsList;
    List<Bag>? bagItemList;
    (int dp, int power)? status;
    AchieveClearInfo[]? achieveClearInfos;

    public static LeavingDungeonData Create(SceneObject? caller = null) => (caller ?? new(nameof(LeavingDungeonData))).Add<LeavingDungeonData>();

    /// <summary>Passes all idle runs to the callback, those in progress first.</summary>
    public IEnumerator GetContentsListTask(Action<List<Contents>>? callBack, bool isForceUpdate)
    {
        if (isForceUpdate || contentsList is null)
        {
            // Two requests may run at the same time, so each fills its own list.
            List<Contents> list = [];
            yield return Morvik.ServerAPI.GetLeavingDungeonInfo(reply => list.AddRange(Merge(reply)), new());
            yield return UpdateSelectDataTask(list);
            contentsList = [.. list.OrderBy(run => !run.isExecDungeon).ThenBy(run => run.element.dungeonID)];
        }
        callBack?.Invoke(contentsList);
    }

    /// <summary>Reloads the list of idle runs. Called when one of them is over.</summary>
    public IEnumerator UpdateContentsListTask()
    {
        if (contentsList is not null)
            yield return GetContentsListTask(null, isForceUpdate: true);
    }

    /// <summary>Determines again which conditions of the given idle runs the player does not meet.</summary>
    public IEnumerator UpdateSelectDataTask(IReadOnlyCollection<Contents> selectDatas)
    {
        yield return GetDPTask(null, isForceUpdate: false);
        yield return GetBagItemListTask(null, isForceUpdate: false);
        yield return GetClearAchievementClearInfosTask(null, isForceUpdate: false);
        foreach (var run in selectDatas)
            run.failedResult = Contents.Check(run.element, status ?? default, bagItemList ?? [], achieveClearInfos ?? [], GameSystem.inst.questData.CheckQuestClear);
    }

    public IEnumerator GetBagItemListTask(Action<List<Bag>>? callBack, bool isForceUpdate)
    {
        if (isForceUpdate || bagItemList is null)
            yield return CommonApi.GetInventoryItemListStart(reply => bagItemList = [.. reply.inBag]);
        callBack?.Invoke(bagItemList ?? []);
    }

    public IEnumerator GetDPTask(Action<int>? callBack, bool isForceUpdate)
    {
        if (isForceUpdate || status is null)
            yield return CommonApi.GetCharaStatusStart(reply => status = (reply.inAdventurePoint, reply.inspection));
        callBack?.Invoke(status?.dp ?? 0);
    }

    public IEnumerator GetClearAchievementClearInfosTask(Action<AchieveClearInfo[]>? callBack, bool isForceUpdate)
    {
        if (isForceUpdate || achieveClearInfos is null)
            yield return CommonApi.AchieveGetClearInfoListStart(deeds => achieveClearInfos = deeds);
        callBack?.Invoke(achieveClearInfos ?? []);
    }

    public IEnumerator LeavingStartTask(Action<LeavingDungeonStartResponsePacket> callBack, int dungeonID, int leavingTime)
    {
        yield return Morvik.ServerAPI.LeavingDungeonStart(callBack, new(dungeonID, leavingTime));
    }

    public IEnumerator LeavingFinishTask(Action<LeavingDungeonFinishResponsePacket> callBack, int dungeonID)
    {
        yield return Morvik.ServerAPI.LeavingDungeonFinish(callBack, new(dungeonID));
    }

    static IEnumerable<Contents> Merge(LeavingDungeonInfoResponsePacket reply)
    {
        foreach (var element in GlobalResources.instance.leavingSystemData.values)
        {
            var index = Array.FindIndex(reply.dungeons!, open => open.release_dungeon_id == element.dungeonID);
            yield return new(element)
            {
                isRelease = index >= 0,
                execData = index >= 0 && reply.dungeons![index] is { exec_dungeon_flg: true } run ? new(run.leaving_time) : null,
            };
        }
    }

    /// <summary>An idle run, its state, and the conditions that the player does not meet.</summary>
    public sealed class Contents(LeavingSystemElement element)
    {
        /// <summary>Conditions for starting an idle run that the player does not meet.</summary>
        [Flags]
        public enum FailedResult { None = 0, DP = 1, Item = 2, Acheive = 4, Quest = 8, Power = 16 }

        /// <summary>An idle run that was started and whose rewards have not been claimed yet.</summary>
        public sealed record ExecData(int remainingTime);

        public LeavingSystemElement element { get; } = element;
        public ItemElement? admissionItem { get; } = GlobalResources.instance.itemData.Find(element.admissionItemNo);
        public AchievementElement? consumedAcheive { get; } = GlobalResources.instance.achievementData.Find(element.consumedAcheiveID);
        public QuestElement? consumedQuest { get; } = GlobalResources.instance.questData.Find(element.consumedQuestID);

        public bool isRelease { get; init; }
        public ExecData? execData { get; init; }
        public bool isExecDungeon => execData is not null;
        public FailedResult failedResult { get; set; }

        public static FailedResult Check(LeavingSystemElement element, (int dp, int power) own, IEnumerable<Bag> bag, IEnumerable<AchieveClearInfo> deeds,
            Func<int, bool> isQuestDone)
        {
            var result = FailedResult.None;
            if (own.dp < element.consumptionDP)
                result |= FailedResult.DP;
            if (own.power < element.inspection)
                result |= FailedResult.Power;
            if (element.admissionItemNo != 0
                && bag.Where(item => !item.locked && item.itemNo == element.admissionItemNo).Sum(item => item.itemCount) < element.admissionItemNeedNum)
                result |= FailedResult.Item;
            if (element.consumedAcheiveID != 0 && !deeds.Any(deed => deed.achive_no == element.consumedAcheiveID))
                result |= FailedResult.Acheive;
            if (element.consumedQuestID != 0 && !isQuestDone(element.consumedQuestID))
                result |= FailedResult.Quest;
            return result;
        }
    }
}
