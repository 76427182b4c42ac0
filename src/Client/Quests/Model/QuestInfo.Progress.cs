/*
 * Measures a quest's progress against its targets and applies updates to the stored counts. The
 * public update methods only supply a rule for a single target. Collect and Defeat apply it to the
 * valid targets, while UpdateAchieveClear brings its own check; all three pass through Update,
 * which stores the results. If a value has changed, OnUpdateProgress drops the cached text and
 * decides anew whether the quest can be reported.
 */
using Bag = InventoryListResponsePacket.Bag;

namespace GELM.Quest;

public sealed partial class QuestInfo
{
    public int targetTotalCount => element.targetMobs.Where(mob => mob.isValid).Sum(mob => mob.count)
        + element.targetItems.Where(item => item.isValid).Sum(item => item.count)
        + element.targetAchieves.Count(achievement => achievement.isValid);

    /// <summary>
    /// Surplus items of one kind don't make up for another: with 8 of 5 and 0 of 5, the sum is 5,
    /// not 8.
    /// </summary>
    public int progressTotalCount => defeatProgresses.Sum()
        + element.targetItems.Select((item, i) => item.isValid ? Math.Min(collectProgresses[i], item.count) : 0).Sum()
        + achieveProgresses.Count(isDone => isDone);

    /// <summary>From 0 to 1: neither bound as long as something is done and something is left.</summary>
    public double progressPercent
    {
        get
        {
            var (done, needed) = (progressTotalCount, targetTotalCount);
            // Testing for no progress first gives a quest without targets 0 instead of 1. The
            // clamp turns 1 of 500 (0.002) into 0.01, and 499 of 500 (0.998) into 0.99.
            return isClear || done <= 0 ? 0 : done >= needed ? 1 : Math.Clamp((double)done / needed, 0.01, 0.99);
        }
    }

    // Each tells whether anything changed.
    public bool UpdateCollectDiff(int itemNo, int diffCount) => Collect((_, item, have) => item.itemNo == itemNo ? have + diffCount : have);
    public bool UpdateCollectCount(int itemNo, int count) => Collect((_, item, have) => item.itemNo == itemNo ? count : have);
    /// <summary>
    /// The counts come in the order of the targets and can only raise the progress.
    /// </summary>
    public bool UpdateCollectCount(int[] collectCounts) => Collect((i, _, have) => Math.Max(have, collectCounts[i]));

    /// <summary>An item that the list lacks keeps its count.</summary>
    public bool UpdateCollectCount(IReadOnlyCollection<Bag> inventoryInfoList) => Collect((_, item, have) =>
        inventoryInfoList.Any(stack => stack.itemNo == item.itemNo) ? inventoryInfoList.Where(stack => stack.itemNo == item.itemNo).Sum(stack => stack.itemCount) : have);

    public bool UpdateDefeatDiff(int monsterNo, int diffCount) => Defeat((_, mob, have) => mob.monsterNo == monsterNo ? have + diffCount : have);
    public bool UpdateDefeatCount(int monsterNo, int count) => Defeat((_, mob, have) => mob.monsterNo == monsterNo ? count : have);
    public bool UpdateDefeatCount(int[] defeatCounts) => Defeat((i, _, have) => Math.Max(have, defeatCounts[i]));

    public bool UpdateAchieveClear(int achieveNo) => element.isTargetAchieve && Update(achieveProgresses, (i, isDone) =>
        isDone || element.targetAchieves[i] is { isValid: true } achievement && achievement.achieveNo == achieveNo);

    /// <summary>
    /// Counts above the demand are kept, so a player who needs 10 items and loses 3 of 12 is left
    /// with 9.
    /// </summary>
    bool Collect(Func<int, ItemCountPair, int, int> count) => element.isTargetCollect && Update(collectProgresses, (i, have) =>
        element.targetItems[i] is { isValid: true } item ? count(i, item, have) : have);

    /// <summary>
    /// Defeats stop at the demand: 9 of 10 plus 3 gives 10.
    /// </summary>
    bool Defeat(Func<int, MonsterCountPair, int, int> count) => element.isTargetDefeat && Update(defeatProgresses, (i, have) =>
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

    void OnUpdateProgress()
    {
        _progressText = "";
        // This also takes the readiness back if the count of an item has dropped below the demand.
        isWaitReport = progressPercent >= 1;
    }
}
