/*
 * Loads what the character has, checks it against the conditions of a job and offers to unlock it.
 * Create and Fill bind the view, then UpdateContent gathers four server responses while the window
 * is hidden and hands them to SetContent. SetContent adds the condition rows, wires the buttons
 * and returns whether UnlockJob may run at once, before the window is shown. UnlockJob relies on
 * currentJobElement and jobStrageInfoList, so these have to be set before it starts. SetContent
 * can also be called directly with given data, as the preview does.
 */
using System.Collections;
using Bag = InventoryListResponsePacket.Bag;
using static StringTable.TableData;
using static StringTable;

/// <summary>
/// Shows the conditions of a locked job and unlocks it. If all conditions are met and nothing has to be paid, the job is unlocked without
/// showing the page.
/// </summary>
public partial class JobUnlockContentViewController : FrameContentViewControllerAbstract
{
    const string ViewPath = "GELM/JobChange/JobUnlockContentView";

    Action<bool>? resultAction;

    public JobUnlockContentView contentView { get; private set; } = null!;
    protected JobElement unlockJobElement { get; private set; } = null!;

    /// <summary>The character's current job, as soon as the server has sent it.</summary>
    public JobElement currentJobElement { get; protected set; } = null!;

    /// <summary>
    /// Filled by UpdateContentInternal. If SetContent is called without it, the list is empty and
    /// jobs that must be mastered count as not mastered.
    /// </summary>
    protected List<JobStrageRespons.JobStrageInfo> jobStrageInfoList { get; } = [];

    protected static GlobalResources Tables => GlobalResources.instance;

    public static JobUnlockContentViewController Create(Action<bool>? resultAction, JobElement unlockJobElement) =>
        Create<JobUnlockContentViewController>(resultAction, unlockJobElement);

    protected static T Create<T>(Action<bool>? resultAction, JobElement unlockJobElement) where T : JobUnlockContentViewController, new() =>
        Fill<T>(UIUtil.CreateUI<JobUnlockContentView>(ViewPath), resultAction, unlockJobElement);

    /// <summary>
    /// The type parameter lets derived controllers use the same view. SetTexts comes last because
    /// it reads the view and the job set just before.
    /// </summary>
    internal static T Fill<T>(JobUnlockContentView view, Action<bool>? resultAction, JobElement unlockJobElement) where T : JobUnlockContentViewController, new()
    {
        var page = view.Get<T>() ?? view.Object.Add<T>();
        page.contentView = view;
        page.resultAction = resultAction;
        page.unlockJobElement = unlockJobElement;
        page.SetTexts();
        return page;
    }

    public TaskHandle UpdateContent() => StartTask(UpdateContentInternal());

    IEnumerator UpdateContentInternal()
    {
        // Hidden at first, because the job may be unlocked without the page being needed.
        UIUtil.Visible(frameWindowController, false);
        // These start as null so that a response that never came can be told from an empty one.
        ChrStatResponsePacket? status = null;
        JobStrageRespons.JobStrageInfo[]? stored = null;
        Bag[]? garage = null, bag = null;
        yield return CommonUtilBase.WhileConnecting(CommonApi.GetCharaStatusStart(reply => status = reply));
        yield return CommonUtilBase.WhileConnecting(CommonApi.GetJobStrageList(list => stored = list));
        yield return CommonUtilBase.WhileConnecting(CommonApi.ListupGarageStart((items, _) => garage = items));
        yield return CommonUtilBase.WhileConnecting(CommonApi.GetInventoryItemListStart(reply => bag = reply.inBag));
        // Closes the window if any response is missing, because the window is still invisible and would block the player.
        if (status is null || stored is null || garage is null || bag is null || Tables.jobData.FindByJobID(status.inJobNo) is not { } job
            || Tables.secondFeatureSettingData.Find(unlockJobElement.id) is not { } setting)
        {
            yield return OkDialog.Tell(SecondJobChangeUnlockUI8);
            frameWindowController.Close();
            yield break;
        }
        // Must come before SetContent, which checks the mastered jobs against this list.
        jobStrageInfoList.AddRange(stored);
        contentView.avatarViewer.PreviewStart(JobChangeContentViewController.LookOf(unlockJobElement));
        // The garage and the bag are joined, so materials count wherever they are kept.
        if (SetContent(setting, job, status.inBaseLv, [.. garage, .. bag]))
            yield return UnlockJob(isStone: false);
        // UnlockJob may have closed the window. If it stopped early instead, the window appears
        // now with the conditions.
        if (frameWindowController.Exists())
            UIUtil.Visible(frameWindowController, true);
    }

    /// <summary>
    /// Lists all conditions. Returns true if the job can be unlocked without asking: all conditions are met, it costs no materials, and the
    /// change can be undone.
    /// </summary>
    public bool SetContent(SecondFeatureSettingElement setting, JobElement currentJob, int level, Bag[] owned)
    {
        // Set before the rows are made, because the check for ranks 6 and 7 and later UnlockJob
        // read it.
        currentJobElement = currentJob;
        var rank = unlockJobElement.jobRank;
        var hasAll = true;
        // A level below 1 means that there is no level condition, so no row is shown.
        if (setting.unlockLevel >= 1)
            Ask(JobConditions.Level(setting.unlockLevel), level >= setting.unlockLevel);
        foreach (var (text, isMet) in JobConditions.Mastered(setting, rank, jobStrageInfoList))
            Ask(text, isMet);
        foreach (var (no, count) in setting.unlockItemDict)
        {
            // Only unlocked items count towards the material.
            var had = Count(no, isLocked: false);
            var name = Tables.itemData.Find(no)?.fullName ?? "";
            // Pressing the row of a material opens its description, which also tells where to find it.
            Ask(GetStringTable(ThirdJobChangeUnlockMenuUI5, name, NeedText.Count(had, count)), had >= count,
                () => ItemPreviewListController.Create().UpdateContent(name, [no], frameWindowController.frameWindowNavigation));
            // With 10 needed, 6 free and 5 locked, the condition is not met although the character
            // owns 11. This extra row then tells the player about the 5 locked ones.
            if (had < count && Count(no, isLocked: true) is > 0 and var locked)
                CreateConditionText(string.Format(QuestItemsAreLocked, name, locked), false);
        }
        // Only these ranks have to follow on from the current job, so other ranks get no such row.
        if (rank is 6 or 7)
            Ask(GetStringTable(rank == 6 ? FifthJobChangeMenuUI8 : SeventhJobChangeMenuUI7), JobChangeUtil.FollowsOn(currentJobElement, unlockJobElement));
        // Null makes this a note without a mark, and it does not affect hasAll.
        if (Warning is { } warning)
            CreateConditionText($"<color=red>{warning}</color>", null);
        if (rank == 7)
            CreateCautionText(GetStringTable(SeventhJobChangeMenuUI6));

        contentView.unlockButton.Object.Active = true;
        contentView.unlockButton.Interactable = hasAll;
        // Removes the handlers of an earlier call, so that one press starts one task.
        contentView.unlockButton.OnClick.Clear();
        contentView.unlockButton.OnClick.Add(() => StartTask(UnlockJob(isStone: false)));
        // Stones are offered only if a condition is missing and the shop sells items for the jobs
        // that are needed.
        contentView.stoneButton.Object.Active = !hasAll && CheckUnlockItemBuy();
        contentView.stoneButton.OnClick.Clear();
        contentView.stoneButton.OnClick.Add(() => StartTask(UnlockJob(isStone: true)));
        // Ranks from 5 up are left out because their change cannot be undone. A rank 4 job with
        // all conditions met and no materials gives true; a rank 5 job gives false.
        return hasAll && setting.unlockItemDict.Count == 0 && rank < 5;

        // Adds a row and records the outcome. Because of the &=, one unmet condition keeps hasAll
        // false whatever follows.
        void Ask(string condition, bool isMet, Action? onPress = null)
        {
            CreateConditionText(condition, isMet, onPress);
            hasAll &= isMet;
        }

        // Adds up all stacks of the item with the given lock state: stacks of 5 and 31 give 36.
        // Entries without an item element are skipped.
        int Count(int no, bool isLocked) =>
            owned.Where(item => item.itemElement is { } element && element.itemNo == no && item.locked == isLocked).Sum(item => item.itemCount);
    }

    /// <summary>Warning that the change cannot be undone; null for jobs where it can.</summary>
    string? Warning => unlockJobElement.jobRank switch
    {
        5 => GetStringTable(FifthJobChangeMenuUI6),
        6 => GetStringTable(SixthJobChangeMenuUI5),
        7 => GetStringTable(SeventhJobChangeMenuUI5),
        _ => null,
    };

    /// <summary>Text before a fifth job that tells which skill the character keeps from earlier jobs; empty for other jobs.</summary>
    string Farewell => unlockJobElement.jobRank != 5 ? ""
        : Tables.skillItemData.Find(jobStrageInfoList.Select(job => job.master_skillitem_no).FirstOrDefault(no => no > 0)) is { } kept
            ? string.Format(SkillComesAlong, kept.fullName) + "\n" : NoSkillComesAlong + "\n";

    void CreateConditionText(string condition, bool? isClear, Action? onPress = null) => contentView.conditionText.AddCopy().Show(condition, isClear, onPress);

    void CreateCautionText(string caution)
    {
        // SetTexts hides this area, so it shows only if there is a caution.
        contentView.cautionTextsArea.Active = true;
        contentView.unlockCautionText.AddCopy().Value = caution;
    }

    void SetTexts()
    {
        SpritePackManager.instance.GetSprite(contentView.jobImage, SpritePackManager.AtlasType.FeatureButton, $"feature_button{unlockJobElement.id}");
        contentView.jobNameText.Value = unlockJobElement.name;
        contentView.messageText.Value = GetStringTable(SecondJobChangeUIUnlockUI5);
        contentView.conditionLabelText.Value = GetStringTable(ThirdJobChangeMenuUI2);
        contentView.unlockButtonText.Value = GetStringTable(SecondJobChangeUnlockUI6);
        contentView.stoneButtonText.Value = GetStringTable(SecondJobChangeUnlockUI13);
        // Both buttons stay hidden until SetContent has checked the conditions and given them
        // their handlers.
        contentView.unlockButton.Object.Active = false;
        contentView.stoneButton.Object.Active = false;
        contentView.cautionTextsArea.Active = false;
    }
}
