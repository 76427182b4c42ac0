using System.Collections;
using GELM.Quest;
using static InventoryListResponsePacket;
using static ServerApiResult;
using static SkillLevelUpData;
using static SkillMenuListData;
using static SkillTreeRegistData;
using static StringTable.TableData;
using static StringTable;

/// <summary>Sends the planned changes of skills to the server.</summary>
public static class SkillMenuMethod
{
    /// <param name="isSuccess">Whether all skills were learned.</param>
    /// <param name="isUpdate">Whether any request was sent, so that the data must be fetched again.</param>
    public readonly record struct AllLearnResult(bool isSuccess, bool isUpdate);

    /// <summary>Learns all planned skills of a job. If the plan gives up any skill, all skills are reset first.</summary>
    /// <param name="isAgreed">Whether the player has already agreed to learn them. Only a reset still needs a question then.</param>
    public static IEnumerator StartAllLearn(Action<AllLearnResult>? callBack, SkillTreeRegistData skillTreeRegistData,
        FrameWindowNavigation? frameWindowNavigation, bool isAgreed = false)
    {
        var isReset = skillTreeRegistData.IsUseSkillReset();
        if (skillTreeRegistData.GetRegistInfoCount() == 0)
        {
            yield return Tell(SkillDetailUI47);
            callBack?.Invoke(default);
            yield break;
        }
        var isReady = !isReset;
        var resetItem = 0L;
        if (isReset)
            yield return PrepareReset((ready, item) => (isReady, resetItem) = (ready, item), skillTreeRegistData, frameWindowNavigation);
        if (isReady && (isReset || !isAgreed))
            yield return YesNoDialog.Create(yes => isReady = yes, GetStringTable(SkillDetailUI15),
                (isReset ? CostOfReset(skillTreeRegistData) : "") + GetStringTable(SkillDetailUI42));
        if (!isReady)
        {
            callBack?.Invoke(default);
            yield break;
        }
        var isSuccess = !isReset;
        if (isReset)
            yield return CommonUtilBase.WhileConnecting(Reset(done => isSuccess = done, skillTreeRegistData.targetJobNo, resetItem));
        if (isSuccess)
            yield return LearnTask(done => isSuccess = done, skillTreeRegistData.targetJobNo, skillTreeRegistData.GetRegistSkillItemElements());
        else
            yield return OkDialog.Tell(Common_Error_Title, SkillDetailUI43);
        callBack?.Invoke(new(isSuccess, isUpdate: true));
    }

    /// <summary>
    /// Sends all pending changes. The callback receives true if anything may have changed; it is not called if there was nothing to send.
    /// </summary>
    public static IEnumerator ApplyRegistDataTask(Action<bool>? onChanged, RegistData registData, FrameWindowNavigation? frameWindowNavigation, bool isAgreed = false)
    {
        var (type, count) = registData.GetProcessState();
        if (count == 0)
        {
            yield return Tell(SkillDetailUI47);
            yield break;
        }
        var changed = (type & ~ProcessState.Type.SkillLearn) != 0;
        if (type.HasFlag(ProcessState.Type.SkillLearn))
            yield return StartAllLearn(result => changed |= result.isUpdate, registData.skillRegistData, frameWindowNavigation, isAgreed);
        if (type.HasFlag(ProcessState.Type.SkillBoost))
            yield return registData.skillBoostContents!.current switch
            {
                SKILLBOOST_STATE.NONE => SkillBoostExec.CancelSkillBoostExec(null),
                SKILLBOOST_STATE.VALID => SkillBoostExec.UseSkillBoostExec(null),
                _ => null,
            };
        if (type.HasFlag(ProcessState.Type.UsePlanning))
            yield return CommonUtilBase.WhileConnecting(SwitchPlanned(registData.planningContentsList.FindAll(change => change.isChange)));
        onChanged?.Invoke(changed);
    }

    /// <summary>
    /// Asks whether to save the plan before the player leaves it. Calls back with the answer and whether anything may have changed.
    /// </summary>
    public static IEnumerator ChangingConfirmationTask(
        Action<YesNoCancelDialog.Result, bool>? callBack, RegistData registData, FrameWindowNavigation? frameWindowNavigation)
    {
        var answer = YesNoCancelDialog.Result.Yes;
        var changed = false;
        if (registData.GetProcessState().count > 0)
        {
            yield return YesNoCancelDialog.Create(result => answer = result, GetStringTable(SkillDetailUI69));
            if (answer == YesNoCancelDialog.Result.Yes)
                yield return ApplyRegistDataTask(isChanged => changed = isChanged, registData, frameWindowNavigation, isAgreed: true);
        }
        callBack?.Invoke(answer, changed);
    }

    /// <summary>
    /// Text that names the skills that a reset removes, and the items that are used up by learning the other skills again.
    /// </summary>
    static string CostOfReset(SkillTreeRegistData plan)
    {
        string[] lost = [.. plan.GetLostSkills().Select(skill => skill.fullName)];
        string[] things = [.. plan.GetRegistSkillItemElements().SelectMany(skill => GetItemPossessionNumList(skill, null, null))
            .GroupBy(cost => cost.Item1, cost => cost.Item2.need).Select(cost => $"{cost.Key.fullName} x{cost.Sum()}")];
        return (lost.Length == 0 ? "" : string.Format(SkillsAreForgotten, Enumerate(lost)) + "\n\n")
            + (things.Length == 0 ? "" : string.Format(LearningUsesUp, Enumerate(things)) + "\n\n");
    }

    static IEnumerator SwitchPlanned(List<PlanningContents> changes)
    {
        foreach (var change in changes)
            yield return CommonApi.LerningSkillUseStart(_ => { }, change.skillItemNo, change.current);
    }

    /// <summary>Tells the price of a reset, and lets the player choose the item that pays for it.</summary>
    static IEnumerator PrepareReset(Action<bool, long> callBack, SkillTreeRegistData plan, FrameWindowNavigation? navigation)
    {
        if (plan.skillResetType == SkillResetType.CanNot)
        {
            callBack(false, 0);
            yield break;
        }
        var price = plan.skillResetType == SkillResetType.Free ? SkillDetailUI58 : SkillDetailUI59;
        yield return OkDialog.Create(null, "", $"{GetStringTable(SkillDetailUI57)}\n{GetStringTable(price)}", GetStringTable(TableData.OkUI1));
        if (plan.skillResetType == SkillResetType.Free)
        {
            callBack(true, 0);
            yield break;
        }
        InventoryListResponsePacket.Bag? chosen = null;
        var picker = TargetItemSelectController.Create(item => chosen = item, [.. plan.skillResetItemList], GetStringTable(SkillDetailUI39), new(false, false, -1));
        navigation?.PushFrameWindow(picker, false);
        yield return picker;
        callBack(chosen is not null, chosen?.itemUniqueNo ?? 0);
    }

    static TaskHandle Reset(Action<bool> callBack, int jobNo, long item) => item == 0
        ? CommonApi.LerningSkillResetStart(result => callBack(result == GAMEAPIRESULT_OK), jobNo)
        : CommonApi.InventoryUseStart(result => callBack(result == InventoryUseResponsePacket.Result.OK), item, option: jobNo);

    static OkDialog Tell(TableData message) => Tell(GetStringTable(message));

    static OkDialog Tell(string message) => OkDialog.Create(null, GetStringTable(SkillDetailUI15), message);

    // Conditions of a skill, and texts for those that are not met.

    /// <summary>Amounts of an item: needed for a skill level, owned by the player, and owned but locked.</summary>
    public readonly record struct ItemPossessionNum(int need, int possession, int locked);

    static GlobalResources Tables => GlobalResources.instance;

    public static List<(ItemElement, ItemPossessionNum)> GetItemPossessionNumList(
        SkillItemElement skillItemElement, IReadOnlyList<Bag>? bagItems, IReadOnlyList<Bag>? garageItems)
    {
        var no = skillItemElement.costItemID;
        var need = skillItemElement.costItemNum;
        return no == 0 || need < 1 || Tables.itemData.Find(no) is not { } item ? [] : [(item, new(need, Count(isLocked: false), Count(isLocked: true)))];

        // Locked items are counted separately, because they cannot be used up.
        int Count(bool isLocked) =>
            (bagItems ?? []).Concat(garageItems ?? []).Where(pile => pile.itemNo == no && pile.locked == isLocked).Sum(pile => pile.itemCount);
    }

    public static List<(SkillItemElement, bool)> GetPreconditionSkillLearnList(SkillItemElement skillItemElement, LearnSkillDatas learnSkillDatas) =>
        [.. Find(skillItemElement.precondition_skill_item_no, skillItemElement).Select(skill => (skill, learnSkillDatas.GetIsLearn(skill)))];

    public static List<(SkillItemElement, bool)> GetExclusiveSkillLearnList(SkillItemElement skillItemElement, LearnSkillDatas learnSkillDatas) =>
        [.. Find(skillItemElement.banSkillItemNos, skillItemElement).Select(skill => (skill, learnSkillDatas.GetIsLearn(skill)))];

    /// <summary>
    /// Tells why a skill cannot be given up: another skill would have to be learned again, and the player cannot pay its price.
    /// </summary>
    public static OkDialog TellWhatStays(SkillLevelUpData other) => Tell(string.Format(LearnedAgain, other.selectSkill.fullName) + "\n\n"
        + string.Join('\n', other.itemPossessionNumList.Select(cost => $"{cost.item.fullName} {NeedText.Count(cost.count.possession, cost.count.need)}")));

    /// <summary>Tells the player which condition is not met. The callback receives true if all conditions are met.</summary>
    public static IEnumerator ConfirmPreconditionFailedResultTask(Action<bool>? callBack, SkillLevelUpData levelUpData, bool isPreview,
        FrameWindowControllerAbstract? frameWindowController)
    {
        var failed = levelUpData.GetPreconditionFailedResult(false, isPreview);
        var message = failed switch
        {
            PreconditionFailedResult.None => "",
            PreconditionFailedResult.JobExp => GetStringTable(SkillDetailUI14),
            PreconditionFailedResult.LearnLevel => GetStringTable(SkillDetailUI12),
            PreconditionFailedResult.SkillPoint => GetStringTable(SkillDetailUI29),
            PreconditionFailedResult.ItemPossessionNum => string.Join('\n', levelUpData.itemPossessionNumList
                .Where(cost => cost.count.locked > 0).Select(cost => string.Format(QuestItemsAreLocked, cost.item.fullName, cost.count.locked))
                .Prepend(GetStringTable(SkillDetailUI30))),
            PreconditionFailedResult.PreconditionSkill =>
                GetStringTable(SkillDetailUI13, levelUpData.preconditionSkillLearnList.Find(before => !before.isLearn).skill.fullName),
            PreconditionFailedResult.ExclusiveSkill => GetStringTable(SkillDetailUI35, levelUpData.exclusiveSkillLearnList.Find(other => other.isLearn).skill.fullName),
            _ => Tables.questData.Find(levelUpData.preconditionQuestNo) is { } quest ? GetStringTable(SkillDetailUI32, quest.name) : "",
        };
        if (failed == PreconditionFailedResult.PreconditionQuest
            && Tables.questData.Find(levelUpData.preconditionQuestNo) is { } missing && GELM.Quest.META.FindGiver(missing) is { } giver)
            yield return OfferQuest(missing, giver, message, frameWindowController?.frameWindowNavigation);
        else if (message.Length > 0)
            yield return Tell(message);
        callBack?.Invoke(failed == PreconditionFailedResult.None);
    }

    static IEnumerable<SkillItemElement> Find(IEnumerable<int> numbers, SkillItemElement asking) =>
        numbers.Where(no => no > 0).Select(no => Tables.skillItemData.Find(no, asking.representLearnJobNo)).OfType<SkillItemElement>();

    /// <summary>Learns skills one after the other and updates the skill bar. The callback receives true if all were learned.</summary>
    public static IEnumerator LearnTask(Action<bool>? callBack, int jobNo, SkillItemElement[] elements)
    {
        var result = GAMEAPIRESULT_OK;
        SceneManager.invalidGamePlay = true;
        try
        {
            var player = PlayerController.inst;
            player.StopSkill(false);
            yield return new Until(() => !player.skillContoroler.isAttacking());
            if (elements.Length < 2)
                yield return CommonUtilBase.WhileConnecting(LearnAll(last => result = last, jobNo, elements, null));
            else
            {
                var progress = WindowDialog.Create("", "");
                try
                {
                    yield return LearnAll(last => result = last, jobNo, elements, progress);
                }
                finally
                {
                    progress.Object.Destroy();
                }
            }
            var isSuccess = result == GAMEAPIRESULT_OK;
            if (isSuccess)
                UISoundManager.PlaySound(UISoundManager.SoundType.SkillLearn);
            yield return OkDialog.Create(null, GetStringTable(SkillDetailUI15),
                isSuccess ? GetStringTable(SkillDetailUI18) + WhereOnTheBar(elements) : GetStringTable(SkillDetailUI19));
        }
        finally
        {
            SceneManager.invalidGamePlay = false;
        }
        callBack?.Invoke(result == GAMEAPIRESULT_OK);
    }

    /// <summary>Text that tells on which pages of the skill bar the learned skills are. Leaves out those on the first page.</summary>
    public static string WhereOnTheBar(SkillItemElement[] learned)
    {
        if (ShortCutManager.m_inst?.currentShortcuts is not { } bar)
            return "";
        var pages = learned.GroupBy(skill => bar.GetIndexs_NodeSkillItemElementList([skill]) is [var place, ..] ? place.page : 0, skill => skill.fullName)
            .Where(page => page.Key > 0).OrderBy(page => page.Key);
        return string.Concat(pages.Select(page => $"\n\n{TutorialUtil.ForDevice(string.Format(SkillLiesOnPage, page.Key + 1, Enumerate(page)))}"));
    }

    static IEnumerator LearnAll(Action<ServerApiResult> callBack, int jobNo, SkillItemElement[] elements, WindowDialog? progress)
    {
        var result = GAMEAPIRESULT_OK;
        var told = double.NegativeInfinity;
        for (var i = 0; i < elements.Length && result == GAMEAPIRESULT_OK; i++)
        {
            if (progress is not null && Clock.Now - told >= 1)
            {
                progress.SetMessage($"{GetStringTable(SkillDetailUI44)}\n{i}/{elements.Length}");
                told = Clock.Now;
            }
            result = GAMEAPIRESULT_FAIL;
            yield return CommonApi.LerningSkillLernStart(answer => result = answer, elements[i].skill_item_no);
            if (result != GAMEAPIRESULT_OK)
                break;
            yield return KeepMaster(jobNo, elements[i]);
            if (ShortCutManager.m_inst is { } slots)
                yield return slots.ReplaceSameTreeNodeSkill(elements[i], isLearned: true);
        }
        if (ShortCutManager.m_inst is { } bar)
            yield return bar.FollowLearning();
        callBack(result);
    }

    /// <summary>If the level below was kept as master skill for later jobs, the new level replaces it.</summary>
    static IEnumerator KeepMaster(int jobNo, SkillItemElement learned)
    {
        var lower = Tables.skillItemData.FindTargetLevelSkill(learned, learned.skill_level - 1);
        if (lower.Count == 0)
            yield break;
        JobStrageRespons.JobStrageInfo[] jobs = [];
        yield return CommonApi.GetJobStrageList(list => jobs = list);
        if (Array.Exists(jobs, job => job.job_no == jobNo && lower.Exists(skill => skill.skill_item_no == job.master_skillitem_no)))
            yield return CommonApi.ModifyJobStrageInfo(_ => { }, jobNo, learned.skill_item_no);
    }

    // If a skill requires a quest, the player can be shown the NPC who gives it.

    static IEnumerator OfferQuest(QuestElement quest, NPCElement giver, string message, FrameWindowNavigation? navigation)
    {
        var isWanted = false;
        yield return YesNoDialog.Create(yes => isWanted = yes, "", message, GetStringTable(QuestNpcUI3), GetStringTable(TableData.CloseUI1));
        if (!isWanted)
            yield break;
        if (quest.triggerQuestIds.Exists(trigger => trigger > 0 && !LearnSkillDatas.IsClearQuest(trigger)))
        {
            yield return Tell(message);
            yield break;
        }
        var window = META.CreateMainWindow(giver, quest.questId, navigation);
        yield return Until.Gone(window);
    }
}
