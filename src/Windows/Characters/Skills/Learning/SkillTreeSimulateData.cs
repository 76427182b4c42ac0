/*
 * Keeps a trial state of the learned skills, the planned changes and two balances. RegistSkill
 * finds or appends the skill's row and hands the new state to RegistExec, which ignores a change
 * without effect, swaps the row, updates the plan and books the price in both balances.
 * currentStatus and GetRegistSkillItemElements choose by isLevelDown, so one planned give-up turns
 * the plan from a list of additions into a reset with relearning.
 */
using static InventoryListResponsePacket;
using static LearnSkillDatas;
using static SkillTreeRegistData;
using static SkillTreeRegistData.RegistInfo;

/// <summary>Simulation of learning and giving up skills, without any effect on the character.</summary>
public sealed class SkillTreeSimulateData(IEnumerable<RegistInfo> registInfoList, IEnumerable<LearnInfo> jobLearnInfoList, Status normalStatus, Status levelDownStatus)
{
    public List<RegistInfo> registInfoList { get; } = [.. registInfoList];
    public List<LearnInfo> jobLearnInfoList { get; } = [.. jobLearnInfoList];
    public Status normalStatus { get; } = normalStatus.Clone();

    /// <summary>Resources after a reset of all skills.</summary>
    public Status levelDownStatus { get; private set; } = levelDownStatus.Clone();

    /// <summary>Whether the plan gives up a skill that is really learned.</summary>
    public bool isLevelDown => registInfoList.Exists(change => change.levelKind == LevelKind.Down);

    public Status currentStatus => isLevelDown ? levelDownStatus : normalStatus;

    static SkillItemData skillItemData => GlobalResources.instance.skillItemData;

    /// <summary>
    /// Takes over the given object itself, unlike the constructor, which clones; later changes of
    /// the plan are booked in it.
    /// </summary>
    public void SetLevelDownStatus(Status status) => levelDownStatus = status;

    /// <summary>
    /// Learns or gives up a skill level. If that reverts an earlier change, neither of the two changes stays in the plan.
    /// </summary>
    public void RegistSkill(SkillItemElement skillItemElement, bool isLearn)
    {
        var series = skillItemData.FindSkillSeriesItems(skillItemElement);
        // A skill has one row whatever its level, so any level of the series matches: planning
        // level 2 replaces the row of level 1.
        var at = jobLearnInfoList.FindIndex(info => Array.Exists(series, level => level.skill_item_no == info.element.skill_item_no));
        if (at < 0)
        {
            at = jobLearnInfoList.Count;
            jobLearnInfoList.Add(new(false, skillItemElement));
        }
        RegistExec(at, jobLearnInfoList[at] with { isLearn = isLearn, element = skillItemElement });
    }

    /// <summary>Skills that the server has to learn: after a reset all of them, otherwise only the new ones.</summary>
    public SkillItemElement[] GetRegistSkillItemElements() =>
        isLevelDown ? [.. SkillTreeUtil.GetAllSkillItemElementList(jobLearnInfoList)] : [.. registInfoList.Select(change => change.nextLearnInfo.element)];

    void RegistExec(int jobLearnInfoIndex, LearnInfo next)
    {
        var change = new RegistInfo(jobLearnInfoList[jobLearnInfoIndex], next);
        if (change.preLearnInfo == next)
            return;
        jobLearnInfoList[jobLearnInfoIndex] = next;
        // Exact opposites cancel out: after a change from level 1 to 2, one from 2 to 1 removes
        // the first entry and adds none.
        var undone = registInfoList.FindIndex(earlier => earlier.preLearnInfo == next && earlier.nextLearnInfo == change.preLearnInfo);
        if (undone < 0)
            registInfoList.Add(change);
        else
            registInfoList.RemoveAt(undone);
        // Both balances follow the change, because the next one may switch currentStatus to the
        // other balance.
        AdjustStatusPoints(normalStatus, change, isNewRegist: undone < 0);
        AdjustStatusPoints(levelDownStatus, change, isNewRegist: undone < 0);
    }

    // A reset returns points, but no items.
    static void AdjustStatusPoints(Status status, RegistInfo change, bool isNewRegist)
    {
        if (change.levelKind == LevelKind.Down)
        {
            var skill = change.preLearnInfo.element;
            status.jobExp += skill.costPoint;
            status.skillPoint += skill.costSkillPoint;
            // Items return only if this undoes a planned learning, which took them from the
            // simulated lists. The garage gets them if the bag has no entry for them.
            if (!isNewRegist && skill is { costItemID: not 0, costItemNum: >= 1 } && !AddItemList(status.bagItemList, skill.costItemID, skill.costItemNum))
                AddItemList(status.garageItemList, skill.costItemID, skill.costItemNum);
        }
        else if (change.levelKind == LevelKind.Up)
        {
            var skill = change.nextLearnInfo.element;
            status.jobExp = Math.Max(0, status.jobExp - skill.costPoint);
            status.skillPoint = Math.Max(0, status.skillPoint - skill.costSkillPoint);
            // Relearning what the plan had given up costs no items, since giving up returned none.
            // A need of 0 makes both calls below do nothing.
            var need = isNewRegist && skill.costItemID != 0 ? skill.costItemNum : 0;
            SubItemList(status.bagItemList, skill.costItemID, ref need);
            SubItemList(status.garageItemList, skill.costItemID, ref need);
        }
    }

    /// <summary>
    /// Leaves the unmet rest in needNum for the next list. With a need of 5, 3 in the bag and 4 in
    /// the garage, the bag drops to 0 and the garage to 2.
    /// </summary>
    static void SubItemList(List<Bag> itemList, int itemNo, ref int needNum)
    {
        for (var i = 0; i < itemList.Count && needNum > 0; i++)
        {
            if (itemList[i].itemNo != itemNo)
                continue;
            var taken = Math.Min(itemList[i].itemCount, needNum);
            // An emptied entry stays in the list with 0, so that AddItemList can find it again.
            itemList[i] = itemList[i] with { itemCount = itemList[i].itemCount - taken };
            needNum -= taken;
        }
    }

    static bool AddItemList(List<Bag> itemList, int itemNo, int addNum)
    {
        var at = itemList.FindIndex(item => item.itemNo == itemNo);
        if (at >= 0)
            itemList[at] = itemList[at] with { itemCount = itemList[at].itemCount + addNum };
        return at >= 0;
    }
}
