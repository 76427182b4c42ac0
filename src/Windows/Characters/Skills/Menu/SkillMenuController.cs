using System.Collections;
using System.Runtime.CompilerServices;
using static StringTable.TableData;
using static StringTable;
using static TutorialTaskAbstract;

/// <summary>Window with the character's skills grouped by their source, the skill bar, and saved skill bars.</summary>
public sealed class SkillMenuController : FrameWindowController
{
    public const int ShortcutEditCategoryId = int.MaxValue, ShortcutSaveCategoryId = int.MaxValue - 1;

    readonly SkillMenuDataController dataCon = new();

    /// <summary>Plan of the visible page; null if the page has none.</summary>
    SkillMenuListData? latestSkillListData;

    /// <summary>Key under which the visible page runs its coroutines.</summary>
    string blockKey = "";

    public override string frameTitle => GetStringTable(SkillMenuUI1);

    bool isBusy => dataCon.taskBlockGroup.CheckBlock(blockKey);

    [ModuleInitializer]
    internal static void AddToMenu() => MainMenuExec.AddEntry(MainMenuExec.UIManagerKind.SKILL, () => Create().Object);

    public static SkillMenuController Create(FrameWindowNavigation? navigation = null) => Create<SkillMenuController>(navigation);

    protected override IEnumerator StartWindow()
    {
        dataCon.controllerUpdateCategoryAction = UpdateCategory;
        yield return CommonUtilBase.WhileConnecting(dataCon.Update());
        UpdateCategory();
        frameWindowNavigation.PushFrameWindow(this, false);
        Guide();
        // Opens the skill tree of the current job at once, because most players come for it. Lessons need this menu instead.
        if (IsSkillTree(dataCon.jobNo) && Running<SkillShortcutTutorialTask>() is null && Running<SkillLearnTutorialTask>() is null)
            OpenSkillTree(dataCon.jobNo);
    }

    protected override void OnDestroy()
    {
        Running<SkillShortcutTutorialTask>()?.SetStep(BaseStep.EndTutorial);
        Running<SkillLearnTutorialTask>()?.SetStep(BaseStep.EndTutorial);
        dataCon.controllerUpdateCategoryAction = null;
        dataCon.taskBlockGroup.Dispose();
        base.OnDestroy();
    }

    public override FrameContentViewAbstract? CreateContent(CategoryInfo info)
    {
        if (info.id == ShortcutSaveCategoryId)
        {
            blockKey = ShortcutSaveContentViewController.blockKey;
            return ShortcutSaveContentViewController.Create(dataCon).contentView;
        }
        dataCon.selectedJobNo = info.id;
        blockKey = SkillMenuContentViewController.blockKey;
        latestSkillListData = new(dataCon);
        return SkillMenuContentViewController.Create(latestSkillListData).contentView;
    }

    public override bool ChangeContent(CategoryInfo? prev, CategoryInfo? next)
    {
        if (isBusy || next is null || prev?.id == next.id)
            return false;
        if (HasPlan)
        {
            StartTask(SkillListChangingConfirmationTask(() => ChangeContent(prev, next), isReset: true));
            return false;
        }
        if (next.id == ShortcutEditCategoryId)
        {
            EditShortcuts();
            return false;
        }
        if (IsSkillTree(next.id))
        {
            OpenSkillTree(next.id);
            return false;
        }
        latestSkillListData = null;
        return base.ChangeContent(prev, next);
    }

    public override void OnClickBackButton()
    {
        if (!isBusy)
            StartTask(ConfirmLeaving(base.OnClickBackButton));
    }

    public override IEnumerator ConfirmLeaving(Action onAgreement) =>
        HasPlan ? SkillListChangingConfirmationTask(onAgreement, isReset: false) : base.ConfirmLeaving(onAgreement);

    bool HasPlan => latestSkillListData?.registData.GetProcessState().count >= 1;

    /// <summary>Asks whether to save the plan, and then continues. If the player cancels, everything stays as it is.</summary>
    IEnumerator SkillListChangingConfirmationTask(Action onAgreement, bool isReset)
    {
        var list = latestSkillListData!;
        using (dataCon.taskBlockGroup.Block(blockKey))
        {
            var answer = YesNoCancelDialog.Result.Cancel;
            var isChanged = false;
            yield return SkillMenuMethod.ChangingConfirmationTask((result, changed) => (answer, isChanged) = (result, changed), list.registData, frameWindowNavigation);
            // A player who agreed, but then refused the reset that the plan needs, keeps the plan.
            if (answer == YesNoCancelDialog.Result.Cancel || answer == YesNoCancelDialog.Result.Yes && !isChanged)
                yield break;
            if (isReset)
                yield return CommonUtilBase.WhileConnecting(list.UpdateInfoTask(isResetRegistData: true));
        }
        onAgreement();
    }

    // Hides the menu while the player edits the skill bar, because the bar is on the main screen.
    void EditShortcuts()
    {
        UIUtil.Visible(frameWindow, false);
        ShortcutEditControl.Create(() =>
        {
            if (!this.Exists())
                return;
            UIUtil.Visible(frameWindow, true);
            Guide();
            StartTask(OnReturnedFromOutsideTask());
        }, ShortcutMode.Normal, dataCon.learnSkillDatas);
    }

    void OpenSkillTree(int jobNo)
    {
        var tree = SkillTreeController.Create(jobNo, dataCon.learnSkillDatas, isPreview: false);
        frameWindowNavigation.PushFrameWindow(tree, false);
        tree.onCloseWindowEvent.Add(() =>
        {
            if (this.Exists())
                StartTask(OnReturnedFromOutsideTask());
        });
    }

    /// <summary>Fetches the skills again after another window was closed, which may have changed them.</summary>
    IEnumerator OnReturnedFromOutsideTask()
    {
        if (isBusy || latestSkillListData is not { } list)
            yield break;
        using (dataCon.taskBlockGroup.Block(blockKey))
            yield return CommonUtilBase.WhileConnecting(list.UpdateInfoTask(isResetRegistData: true));
        list.externalReDisplayEvent.Raise();
    }

    /// <summary>
    /// Removes the tabs of sources that have no skills any more, and adds tabs for new ones. The tab for saved bars comes last.
    /// </summary>
    void UpdateCategory()
    {
        var current = currentCategoryInfo?.id;
        var sources = dataCon.learnSkillDatas.datas;
        foreach (var info in categoryInfoArray)
        {
            if (info.id == ShortcutEditCategoryId || sources.GetValueOrDefault(info.id) is { Count: > 0 })
                continue;
            if (info == currentCategoryInfo)
                latestSkillListData = null;
            RemoveCategory(info.id);
        }
        AddMissing(ShortcutEditCategoryId, GetStringTable(ShortcutChangeUI1), "set-controls", path: null);
        var isNewTree = false;
        foreach (var (id, skills) in sources)
        {
            if (skills.Count == 0)
                continue;
            isNewTree |= IsSkillTree(id) && !ExistsCategory(id);
            AddMissing(id, NameOf(id), IsSkillTree(id) ? "menu-skills" : "act-attack", IsSkillTree(id) ? null : "");
        }
        AddMissing(ShortcutSaveCategoryId, GetStringTable(ShortcutSaveUI1), "item-scroll");
        if (sources.Count == 0)
            return;
        if (current is { } kept && ExistsCategory(kept))
            SelectCategoryById(kept);
        else if (isNewTree)
            SelectCategoryById(GameConstants.FEATURE_ID_NOVICE);
        else
            SelectCategoryByIndex(1);
    }

    /// <summary>Whether the skills of a source form a tree, which opens in a window of its own.</summary>
    static bool IsSkillTree(int id) => GlobalResources.instance.jobData.FindByJobID(id) is { isSkillTree: true };

    // Tabs without a path open other windows, so the shoulder buttons of a gamepad skip them.
    void AddMissing(int id, string name, string icon, string? path = "")
    {
        if (!ExistsCategory(id))
            AddCategory(id, name, path, IsSkillTree(id) ? UiWindowNameEnum.SkillTreeWindow : UiWindowNameEnum.SkillMenuWindow).categoryView.SetIcon(icon);
    }

    string NameOf(int id) =>
        id == GameConstants.FEATURE_ID_NOVICE ? dataCon.JobRankedWordings(PlayerController.inst.jobElement) : LearnSkillDatas.GetSourceName(id);

    // Lesson that leads newcomers with a new skill to the skill bar, and then out of the menu.

    void Guide()
    {
        if (Running<SkillShortcutTutorialTask>() is not { } lesson)
            return;
        if (lesson.CheckStep(BaseStep.ToClose))
            lesson.SetCloseFocus(this, BaseStep.EndTutorial);
        else
            lesson.SetFocus(frameWindow, FindCategoryInfoById(ShortcutEditCategoryId)!.categoryView.button, null);
    }
}
