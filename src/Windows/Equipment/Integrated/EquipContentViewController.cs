/*
 * Builds the equipment page, puts it into a window and cleans up after it. Create joins the view,
 * the controller and the data, and SetUp then connects the buttons and categories. Open also makes
 * the window and starts UpdateContent, which selects the first group. The commands for
 * recommending and taking off run as tasks that change what is worn through data, then refresh the
 * avatar preview and the group.
 */
using System.Collections;
using static StringTable.TableData;

namespace GELM.IntegrateEquip;

/// <summary>
/// The equipment screen: groups on the left, the character between the slots of the chosen group, and the description of the worn item on
/// the right.
/// </summary>
public sealed partial class EquipContentViewController : FrameContentViewControllerAbstract
{
    const string ViewPath = "GELM/IntegrateEquip/EquipContentView";

    /// <summary>
    /// Both stay null until Create assigns them, which is after the component has been added, so
    /// code that runs during Add cannot use them.
    /// </summary>
    EquipContentView contentView = null!;
    EquipData data = null!;
    /// <summary>
    /// The first is the group to open with and is not changed after Create. The second is the one
    /// that commands such as recommending and stripping work on.
    /// </summary>
    EquipGroup firstSelectedEquipGroup, selectedEquipGroup;
    EquipPart selectedEquipPart = EquipPart.None;

    /// <summary>
    /// Neither selects a group nor sets frameWindowController. A caller that does not use Open has
    /// to do both, because the buff list opens through that window.
    /// </summary>
    public static EquipContentViewController Create(EquipGroup firstSelectedEquipGroup)
    {
        var view = UIUtil.CreateUI<EquipContentView>(ViewPath);
        var page = view.Object.Add<EquipContentViewController>();
        page.contentView = view;
        page.data = EquipData.Create();
        page.firstSelectedEquipGroup = firstSelectedEquipGroup;
        // Comes last because it reads contentView, and the callbacks that it adds use data.
        page.SetUp();
        return page;
    }

    public static FrameWindowSingleView Open(EquipGroup firstSelectedEquipGroup)
    {
        var page = Create(firstSelectedEquipGroup);
        var window = FrameWindowSingleView.Create(StringTable.GetStringTable(IntegrateEquip_Title), page.contentView, UiWindowNameEnum.EquipMainWindow);
        page.frameWindowController = window;
        window.frameWindowNavigation.PushFrameWindow(window, isOverlay: false);
        page.UpdateContent();
        return window;
    }

    /// <summary>
    /// Goes back to the group that the page was opened with, even if the player has chosen another
    /// one since.
    /// </summary>
    public TaskHandle UpdateContent() => StartTask(UpdateContentInternal());

    protected override void OnDestroy()
    {
        // The var pattern also matches null, and the type test after it then fails. Lessons of
        // other types go on when the page closes.
        if (TutorialTaskAbstract.Running<TutorialTaskAbstract>() is var lesson
            && lesson is RecommendEquipTutorialTask or RecommendAutoEquipTutorialTask or EquipUpgradeTutorialTaskBase)
            lesson.SetStep(TutorialTaskAbstract.BaseStep.EndTutorial);
        base.OnDestroy();
        data.Object.Destroy();
        UIManager.MainUIVisible = true;
        // Started through CommonUtilBase and not with StartTask, because this page is being
        // destroyed. The method is static, so it does not need the data object destroyed above.
        CommonUtilBase.StartCoroutine(EquipData.ShowInField());
    }

    void SetUp()
    {
        Prepare(contentView.equipButton, contentView.equipButtonText, IntegrateEquipUI1, OnSelectEquip);
        Prepare(contentView.unEquipButton, contentView.unEquipButtonText, IntegrateEquipUI2, OnSelectUnEquip);
        Prepare(contentView.equipUpgradeButton, contentView.equipUpgradeButtonText, IntegrateEquipUI7, OnSelectEquipUpgrade);
        Prepare(contentView.buffStatusButton, contentView.buffStatusButtonText, IntegrateEquipUI3, OnSelectBuffStatus);
        Prepare(contentView.recommendButton, contentView.recommendButtonText, IntegrateEquipUI4, OnSelectRecommended);
        Prepare(contentView.allStripButton, contentView.allStripButtonText, IntegrateEquipUI5, OnSelectAllStrip);
        var viewer = contentView.avatarViewer;
        viewer.previewSetting.defaultZoomValue = 1.25f;
        viewer.previewSetting.defaultCameraPos = new(0, 1.1f, -3);
        viewer.PreviewStart();
        contentView.petViewer.PreviewStart(PlayerController.inst.TakePetNo);
        contentView.nameText.Value = "";
        contentView.descriptionText.Value = "";
        contentView.playerRankText.Value = "";
        // Uses |= so that a later notification with another key does not clear a mark that is
        // already set.
        Follow(NetManager.onNotified, key => isOutdated |= key == "notify_lent_time_over");
        contentView.equipSetViewController.onLoadSet.Add(() => viewer.PreviewUpdate(data.CurrentEquipAvatarDisplay()));
        // IsShown is asked once, while the page is built, so a group that is unlocked later gets
        // its cell when the page is next created.
        foreach (var group in META.showEquipGroups)
        {
            if (group == EquipGroup.Blank)
                contentView.AddCategoryBlank();
            else if (IsShown(group))
                contentView.AddCategoryCell(group).button.OnClick.Add(() => EnterGroup(group));
        }
        foreach (var cell in contentView.equipItemCells)
        {
            cell.slotState = EquipSlotState.None;
            cell.button.GetOrAddComponent<PressedByFocus>().next = contentView.equipButton;
        }
        // The number of a CellPosition is the index of its cell, so equipItemCells must keep the
        // order of the enum. Moving right from these three cells leads to the equip button.
        foreach (var position in (CellPosition[])[CellPosition.PositionRT, CellPosition.PositionRC, CellPosition.PositionRB])
            contentView.equipItemCells[(int)position].button.Navigation.Right = contentView.equipButton;
    }

    IEnumerator UpdateContentInternal()
    {
        // A group that IsShown left out has no cell. Then nothing is selected, and the slots and
        // buttons stay hidden as SetUp left them.
        if (contentView.categoryCells.Find(cell => cell.equipGroup == firstSelectedEquipGroup) is not { } first)
            yield break;
        if (firstSelectedEquipGroup != EquipGroup.Armor)
        {
            // Waits one frame, so that the cells just added have been laid out before the scroll
            // position is worked out from them.
            yield return null;
            Morvik.Util.GelmUtil.ScrollToChil(contentView.categoryScrollRect, first.Object, 1);
        }
        yield return SelectGroup(firstSelectedEquipGroup);
        if (TutorialTaskAbstract.Running<RecommendAutoEquipTutorialTask>() is { } lesson)
            yield return TutorialAllRecommendedEquip(lesson);
    }

    /// <summary>Lists all bonuses of the character, from equipment and other sources.</summary>
    void OnSelectBuffStatus()
    {
        var page = CorrectionEffectCellListContentViewController.Create();
        var window = FrameWindowSingleView.Create(StringTable.GetStringTable(CorrectionEffectUI1), page.contentView, helpBookElement: null);
        page.UpdateContent();
        frameWindowController.frameWindowNavigation.PushFrameWindow(window, isOverlay: false);
    }

    /// <summary>
    /// The button starts hidden and has to be shown by the code that selects a group or slot. The
    /// action is added, not replaced, so a second call for the same button would run it twice.
    /// </summary>
    static void Prepare(Button button, Text label, StringTable.TableData text, Action action)
    {
        label.Value = StringTable.GetStringTable(text);
        button.Object.Active = false;
        button.OnClick.Add(action);
    }

    static bool IsShown(EquipGroup group)
    {
        var constants = GlobalResources.instance.constData;
        // On maps where equipment cannot be changed, only the groups of costumes are shown.
        if (SceneManager.inst.isStatusRestrictField && !META.IsAvatar(group))
            return false;
        // Both conditions must hold. For example, the pet group stays hidden while
        // enableIntegratePet is true if its release is checked and all its slots are locked. One
        // valid slot is enough to pass the first condition.
        return (!META.ToMeta(group).isCheckRelease || Array.Exists(META.FindByEquipGroup(group), part => META.CheckSlotValid(part.equipPart))) && group switch
        {
            EquipGroup.JobRing => META.isReleaseJobRing,
            EquipGroup.Arousal or EquipGroup.LimitOver or EquipGroup.Refine => constants.enableSplitEquipSpecialUpgrade,
            EquipGroup.Pet => constants.enableIntegratePet,
            EquipGroup.SoulOrb or EquipGroup.SoulOrbEx => constants.enableSoulOrbCase,
            _ => true,
        };
    }
}
