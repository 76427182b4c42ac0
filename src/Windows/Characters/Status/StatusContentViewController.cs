using System.Collections;
using static StringTable.TableData;
using static StringTable;

/// <summary>Shows the stats of the player's character, and opens the window for spending points.</summary>
public sealed partial class StatusContentViewController : FrameContentViewControllerAbstract
{
    const string taskBlockKey = "StatusContentViewController";

    StatusContentView? _contentView;

    /// <summary>The server's data that are shown; null until they have arrived.</summary>
    public ChrStatResponsePacket? statusInfo { get; private set; }

    /// <summary>
    /// Whether the page shows the stats for fights against players instead of monsters. If these stats differ, the player can switch.
    /// </summary>
    public bool isShowPlayerMode { get; private set; } = true;

    public StatusContentView contentView => _contentView ??= Object.Get<StatusContentView>()!;

    static StatusUpTutorialTask? tutorialTask => TutorialTaskAbstract.Running<StatusUpTutorialTask>();

    string showPlayModeText => GetStringTable(isShowPlayerMode ? StatusMainUI49 : StatusMainUI50);

    static GlobalResources Tables => GlobalResources.instance;

    /// <summary>Creates the page. Call <see cref="UpddateContent"/> each time it is opened.</summary>
    public static StatusContentViewController Create()
    {
        var view = UIUtil.CreateUI<StatusContentView>(StatusContentView.templatePath);
        return view.Get<StatusContentViewController>() ?? view.Object.Add<StatusContentViewController>();
    }

    /// <summary>Fetches the character's stats and shows them.</summary>
    public TaskHandle UpddateContent() => StartTask(UpdateContent());

    /// <inheritdoc cref="UpddateContent"/>
    public IEnumerator UpdateContent()
    {
        ChrStatResponsePacket? status = null;
        yield return CommonUtilBase.WhileConnecting(CommonApi.GetCharaStatusStart(reply => status = reply));
        if (status is not null)
            SetContent(status);
    }

    protected override void OnCreate()
    {
        contentView.allocHeaderText.Value = GetStringTable(StatusMainUI45);
        contentView.collectHeaderText.Value = GetStringTable(StatusMainUI46);
        contentView.limitHeaderText.Value = GetStringTable(StatusMainUI47);
        contentView.cautionText.Value = GetStringTable(StatusMainUI48);
        contentView.cautionText.Object.Active = contentView.cautionText.Value.Length > 0;
        contentView.showModeChangeButton.Object.Active = Tables.constData.enableSplitEquipSpecialUpgrade;
        contentView.statusUpButton.OnClick.Add(() => StartTask(taskBlockGroup.Alone(OnStatusUpButton, taskBlockKey)));
        contentView.takeBackButton.OnClick.Add(() => StartTask(taskBlockGroup.Alone(OnStatusUpButton, taskBlockKey)));
        contentView.showModeChangeButtonText.Value = showPlayModeText;
        contentView.showModeChangeButton.OnClick.Add(OnShowModeChange);
        Follow(PlayerController.inst.playerStatus.onStatusUpdate, (status, _) => FollowFight(status));
    }

    protected override void OnDestroy()
    {
        tutorialTask?.SetStep(StatusUpTutorialTask.Step.EndTutorial);
        base.OnDestroy();
    }

    /// <summary>Lesson that leads newcomers to the button for spending points, and out of the window when they are spent.</summary>
    void Guide()
    {
        // After a new level, the page is filled again even while the window for spending points covers it, in which the lesson continues.
        if (tutorialTask is not { } lesson || frameWindowController.frameWindowNavigation.currentWindow != frameWindowController)
            return;
        if (lesson.CheckStep(StatusUpTutorialTask.Step.ToClose))
            lesson.SetCloseFocus(frameWindowController, null);
        else
            lesson.SetFocus(frameWindowController.frameWindow, contentView.statusUpButton, StatusUpTutorialTask.Step.SelectStatusUpButton);
    }

    void OnShowModeChange()
    {
        isShowPlayerMode = !isShowPlayerMode;
        contentView.showModeChangeButtonText.Value = showPlayModeText;
        if (statusInfo is not null)
            SetContent(statusInfo);
    }

    IEnumerator OnStatusUpButton()
    {
        if (SceneManager.inst.isStatusRestrictField)
            yield return OkDialog.Tell(OfficialPvMenuUI23);
        else
            frameWindowController.frameWindowNavigation.PushFrameWindow(
                StatusUpWindowController.Create(isStatusUp => StartTask(ResultAction(isStatusUp))), isOverlay: false);
    }

    IEnumerator ResultAction(bool isStatusUp)
    {
        if (!isStatusUp || taskBlockGroup.CheckBlock(taskBlockKey))
            yield break;
        using (taskBlockGroup.Block(taskBlockKey))
            yield return UpdateContent();
        // Without points there is nothing left to do here.
        var window = frameWindowController.frameWindow;
        yield return new Until(() => CanvasManager.instance.focusedUIPanel == window);
        if (statusInfo is { inStatPt: 0 })
            CanvasManager.instance.LeadTo(window.backButton);
    }
}
