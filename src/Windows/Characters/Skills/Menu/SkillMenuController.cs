using System.Collections;
using System.Runtime.CompilerServices;
using static StringTable.TableData;
using static StringTable;
using static TutorialTaskAbstract;

/// <summary>The skills of the own character by where they come from, its bar, and the bars that it has put aside.</summary>
public sealed class SkillMenuController : FrameWindowController
{
    public const int ShortcutEditCategoryId = int.MaxValue, ShortcutSaveCategoryId = int.MaxValue - 1;

    readonly SkillMenuDataController dataCon = new();

    /// <summary>The plan of the page that is shown, if it has one.</summary>
    SkillMenuListData? latestSkillListData;

    /// <summary>Under which the page that is shown runs its tasks.</summary>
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
        // It has a window of its own, and is what one comes for.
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

    /// <summary>Goes on once the player has said what shall become of the plan, unless that was to stay.</summary>
    IEnumerator SkillListChangingConfirmationTask(Action onAgreement, bool isReset)
    {
        var list = latestSkillListData!;
        using (dataCon.taskBlockGroup.Block(blockKey))
        {
            var answer = YesNoCancelDialog.Result.Cancel;
            yield return SkillMenuMethod.ChangingConfirmationTask((result, _) => answer = result, list.registData, frameWindowNavigation);
            if (answer == YesNoCancelDialog.Result.Cancel)
                yield break;
            if (isReset)
                yield return CommonUtilBase.WhileConnecting(list.UpdateInfoTask(isResetRegistData: true));
        }
        onAgreement();
    }

    // The bar lies on the main screen, so the menu steps aside.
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

    /// <summary>Something else may have changed the skills.</summary>
    IEnumerator OnReturnedFromOutsideTask()
    {
        if (isBusy || latestSkillListData is not { } list)
            yield break;
        using (dataCon.taskBlockGroup.Block(blockKey))
            yield return CommonUtilBase.WhileConnecting(list.UpdateInfoTask(isResetRegistData: true));
        list.externalReDisplayEvent.Raise();
    }

    /// <summary>Removes the tabs of sources that have nothing any more, and adds those of new ones. The sets of the bar come last.</summary>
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

    /// <summary>Whether the skills of a source are learned in a tree, which has a window of its own.</summary>
    static bool IsSkillTree(int id) => GlobalResources.instance.jobData.FindByJobID(id) is { isSkillTree: true };

    // Only a tab with a path is a page to which the shoulders of a pad lead.
    void AddMissing(int id, string name, string icon, string? path = "")
    {
        if (!ExistsCategory(id))
            AddCategory(id, name, path, IsSkillTree(id) ? UiWindowNameEnum.SkillTreeWindow : UiWindowNameEnum.SkillMenuWindow).categoryView.SetIcon(icon);
    }

    string NameOf(int id) =>
        id == GameConstants.FEATURE_ID_NOVICE ? dataCon.JobRankedWordings(PlayerController.inst.jobElement) : LearnSkillDatas.GetSourceName(id);

    // Leads to the bar of a player who has something new for it, and out again.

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
