using SystemExtension.GameNumber;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM.Quest;

/// <summary>A quest and the progress of the player's own character in it.</summary>
public sealed class QuestInfo
{
    bool? _canDirectClear;

    // Text that shows the quest's progress; empty if it must be created again.
    string _progressText = "";
    string? _questDescription;

    public required QuestElement element { get; set; }

    /// <summary>Time by which the accepted quest must be finished; null if there is no limit.</summary>
    public DateTime? endOfTime { get; set; }
    public bool isNew { get; set; }

    /// <summary>
    /// Whether the player can complete the quest with an item now. In some categories, this is possible only in a fixed order.
    /// </summary>
    public bool isValidClearOrder { get; set; }

    /// <summary>Whether the player has marked the quest's category as a favourite.</summary>
    public bool isFavorite { get; set; }
    public AcceptStatus acceptStatus
    {
        get;
        set
        {
            field = value;
            _progressText = "";
        }
    } = AcceptStatus.NoAccept;

    /// <summary>Whether the quest is fulfilled and can be reported.</summary>
    public bool isWaitReport { get; set; }
    public bool isReserveAccept { get; set; }

    // Progress for each of the quest's targets, in the same order.
    public int[] defeatProgresses { get; } = new int[3];
    public int[] collectProgresses { get; } = new int[3];
    public bool[] achieveProgresses { get; } = new bool[3];

    public int worldQuestAcceptNum { get; set; }
    public bool forceStartRaid { get; set; }
    public int raidJoinNum { get; set; }
    public int raidProgress { get; set; }

    public bool isClear => acceptStatus == AcceptStatus.Reported;

    /// <summary>Whether the time for the accepted quest is up. The NPC who gave it tells the player so.</summary>
    public bool isOver => IsOver(SceneManager.serverTimeManager.EmulationTime);

    public bool IsOver(DateTime time) => acceptStatus == AcceptStatus.Accept && (endOfTime < time || element.endDate < time);

    /// <summary>Whether the player can use an item to complete the quest immediately.</summary>
    public bool canForceClear => !isClear && element.openItemInfo.isValid;
    public bool canForceClearWithOrder => canForceClear && isValidClearOrder;
    public bool canDirectClear => _canDirectClear ??= GlobalResources.instance.questDirectClearData.FindByQuestId(element.questId) is not null;

    /// <summary>Running campaign that increases the quest's rewards; null if there is none.</summary>
    public RoutineCampaignElement? campaignElement => RoutineCampaignUtil.FindActiveCampaign(element);

    public void QuestAccept() => acceptStatus = AcceptStatus.Accept;

    public void QuestAbort()
    {
        acceptStatus = AcceptStatus.NoAccept;
        Array.Clear(defeatProgresses);
        // The quest can no longer be reported, and the text must show the new counts.
        OnUpdateProgress();
    }

    public void QuestAcceptReserve()
    {
        acceptStatus = AcceptStatus.Accept;
        isReserveAccept = true;
    }
    public void QuestReport()
    {
        acceptStatus = AcceptStatus.Reported;
        isWaitReport = false;
    }

    public int targetTotalCount => element.targetMobs.Where(mob => mob.isValid).Sum(mob => mob.count)
        + element.targetItems.Where(item => item.isValid).Sum(item => item.count)
        + element.targetAchieves.Count(achievement => achievement.isValid);

    public int progressTotalCount => defeatProgresses.Sum()
        + element.targetItems.Select((item, i) => item.isValid ? Math.Min(collectProgresses[i], item.count) : 0).Sum()
        + achieveProgresses.Count(isDone => isDone);

    /// <summary>Progress from 0 to 1. It is above 0 as soon as there is any progress, and below 1 until everything is done.</summary>
    public double progressPercent
    {
        get
        {
            var done = progressTotalCount;
            var needed = targetTotalCount;
            return isClear || done <= 0 ? 0 : done >= needed ? 1 : Math.Clamp((double)done / needed, 0.01, 0.99);
        }
    }

    // The following methods return true if they have changed the quest's progress.
    public bool UpdateCollectDiff(int itemNo, int diffCount) => Collect((_, item, have) => item.itemNo == itemNo ? have + diffCount : have);
    public bool UpdateCollectCount(int itemNo, int count) => Collect((_, item, have) => item.itemNo == itemNo ? count : have);
    public bool UpdateCollectCount(int[] collectCounts) => Collect((i, _, have) => Math.Max(have, collectCounts[i]));

    /// <summary>Updates the progress from a list of items. Items that are missing in the list keep their old count.</summary>
    public bool UpdateCollectCount(IReadOnlyCollection<Bag> inventoryInfoList) => Collect((_, item, have) =>
        inventoryInfoList.Any(stack => stack.itemNo == item.itemNo) ? inventoryInfoList.Where(stack => stack.itemNo == item.itemNo).Sum(stack => stack.itemCount) : have);

    public bool UpdateDefeatDiff(int monsterNo, int diffCount) => Defeat((_, mob, have) => mob.monsterNo == monsterNo ? have + diffCount : have);
    public bool UpdateDefeatCount(int monsterNo, int count) => Defeat((_, mob, have) => mob.monsterNo == monsterNo ? count : have);
    public bool UpdateDefeatCount(int[] defeatCounts) => Defeat((i, _, have) => Math.Max(have, defeatCounts[i]));

    public bool UpdateAchieveClear(int achieveNo) => element.isTargetAchieve && Update(achieveProgresses, (i, isDone) =>
        isDone || element.targetAchieves[i] is { isValid: true } achievement && achievement.achieveNo == achieveNo);

    bool Collect(Func<int, ItemCountPair, int, int> count) => element.isTargetCollect && Update(collectProgresses, (i, have) =>
        element.targetItems[i] is { isValid: true } item ? count(i, item, have) : have);

    bool Defeat(Func<int, MonsterCountPair, int, int> count) => (element.isTargetDefeat || element.isTargetSpDefeat) && Update(defeatProgresses, (i, have) =>
        element.targetMobs[i] is { isValid: true } mob ? Math.Clamp(count(i, mob, have), 0, mob.count) : have);

    bool Update<T>(T[] progresses, Func<int, T, T> next)
    {
        var before = progresses.ToArray();
        for (var i = 0; i < progresses.Length; i++)
            progresses[i] = next(i, before[i]);
        if (progresses.SequenceEqual(before))
            return false;
        OnUpdateProgress();
        return true;
    }

    /// <summary>Whether the player could report the quest after unlocking some items.</summary>
    public bool isWithheld => acceptStatus == AcceptStatus.Accept && element.isTargetCollect && !isWaitReport && !isOver
        && (!element.isTargetDefeat || element.targetMobs.Zip(defeatProgresses).All(target => target.Second >= target.First.count))
        && Enumerable.Range(0, collectProgresses.Length).All(i => !LacksItem(i));

    /// <summary>Whether the player has too few of an item, even including those in locked stacks.</summary>
    public bool LacksItem(int target) => element.targetItems[target] is { isValid: true } item && collectProgresses[target] + LockedCount(item) < item.count;

    /// <summary>One text for each item that the quest still requires and that the player has in locked stacks.</summary>
    public IEnumerable<string> LockedTexts => element.isTargetCollect && !isClear
        ? element.targetItems.Where((item, i) => item.isValid && collectProgresses[i] < item.count && LockedCount(item) > 0)
            .Select(item => string.Format(StringTable.QuestItemsAreLocked, item.itemElement!.fullName, LockedCount(item)))
        : [];

    static int LockedCount(ItemCountPair item) => GameSystem.inst.questData.LockedCount(item.itemNo);

    void OnUpdateProgress()
    {
        _progressText = "";
        isWaitReport = progressPercent >= 1;
    }

    public string questDescription => _questDescription ??= element.isAccountType ? $"{element.description}\n\n{META.accountQuestAttention}" : element.description;

    /// <summary>Text with one line for each item to collect and each monster to defeat. Completed quests show the full numbers.</summary>
    public string progressText => _progressText.Length > 0 ? _progressText : _progressText = string.Join('\n', Lines()).TrimEnd();

    IEnumerable<string> Lines()
    {
        foreach (var (item, counted) in element.targetItems.Zip(collectProgresses))
        {
            var have = isClear ? item.count : counted;
            if (element.isTargetCollect && item.isValid)
                yield return $"{item.itemElement!.fullName} "
                    + $"(<color={(have < item.count ? "red" : "white")}>{Math.Min(have, item.count).DigitText()}</color>/{item.count.DigitText()})";
        }
        foreach (var (mob, done) in element.targetMobs.Zip(defeatProgresses))
        {
            if (element.isTargetDefeat && mob.isValid)
                yield return $"{mob.monsterElement!.monster_jname} ({(isClear ? mob.count : done).DigitText()}/{mob.count.DigitText()})";
        }
        if (element.isTargetSpDefeat)
            yield return META.spDefeatQuestAttention;
    }
}
