using System.Collections;

/// <summary>The conversation window, in which NPCs talk to the player page by page.</summary>
public partial class PagedMessageWindow : UIPanel
{
    public const string UI_PATH = "GELM/PagedMessageWindow/PagedMessageWindow";

    /// <summary>Seconds for which the talk button of a pad must be held to end the conversation.</summary>
    const double LeaveTime = 1;

    static PagedMessageWindow? isntance;

    [Bound] AudioSource audioSource = null!;
    [Bound] Image canvasImage = null!;
    [Bound] SceneObject background = null!;
    [Bound] Text messageText = null!;
    [Bound] SceneObject npcNameWindowObj = null!;
    [Bound] Text npcNameText = null!;
    [Bound] Button backGroundButton = null!;
    [Bound] Button skipButton = null!;
    [Bound] Text skipButtonText = null!;
    Action? callBack;
    float waitSeconds;
    string defaultNpcName = "";
    string[] messageArray = [];
    FieldPlayerController? fromNPC;
    double talkPressedAt = double.PositiveInfinity;

    // Whether the first page has been shown long enough for the player to turn it.
    bool isInit;

    public static PagedMessageWindow Create(Action? callBack) => Create(callBack, 0);

    public static PagedMessageWindow Create(float waitSeconds) => Create(null, waitSeconds);

    public static PagedMessageWindow Create(Action? callBack, float waitSeconds)
    {
        DestroyWindow();
        isntance = UIUtil.CreatePanelUI<PagedMessageWindow>(UI_PATH, CanvasManager.Layer.SceneUI);
        isntance.callBack = callBack;
        isntance.waitSeconds = waitSeconds;
        return isntance;
    }

    public static bool IsCreated() => isntance.Exists();

    public static void DestroyWindow()
    {
        if (isntance.Exists())
            isntance.CloseTask();
    }

    /// <summary>Starts a conversation. An empty text closes the window.</summary>
    public void SetMessageInfo(string? msg, string? npcName, FieldPlayerController? npc)
    {
        isInit = false;
        if (string.IsNullOrEmpty(msg))
        {
            DestroyWindow();
            return;
        }
        messageArray = msg.Split(PagedMessageTags.NEXT_TAG);
        defaultNpcName = npcName ?? "";
        fromNPC = npc;
        StopAllTasks();
        StartTask(InitSetting());
    }

    public void CloseTask()
    {
        Object.Destroy();
        isntance = null;
        callBack?.Invoke();
    }

    public override bool OnBackKey()
    {
        // On a pad, the back button is also the talk button. It then turns the page instead of closing the window.
        if (this.GroupState.BlocksInput && !PadInput.GetButtonUp(PadInput.ActionType.Talk))
            DestroyWindow();
        return true;
    }

    public void OnBackGroundButton()
    {
        if (!isInit)
            return;
        ResetAutoStepTime();
        if (nowPage >= maxPageNum)
            autoStepTimeButton.Object.Active = false;
        UISoundManager.PlaySound(UISoundManager.SoundType.NpcText);
        if (isImageDrew && IsPossibleFadeOut())
        {
            isImageDrew = false;
            FadeCampusImage(ChangeNextPage, fadeIn: false);
        }
        else
            ChangeNextPage();
    }

    public void OnSkipButton() => DestroyWindow();

    protected override void OnCreate()
    {
        backGroundButton.OnClick.Add(() => Press(OnBackGroundButton));
        skipButton.OnClick.Add(() => Press(OnSkipButton));
        autoStepTimeButton.OnClick.Add(OnAutoStepTimeButton);
    }

    protected override void OnStart() => UISoundManager.PlaySound(UISoundManager.SoundType.NpcText);

    protected override void OnUpdate()
    {
        // Pauses the conversation while another window or a dialog covers it, because that window receives the keys.
        if (CanvasManager.instance.focusedUIPanel != this)
            return;
        var isTalkPressed = PadInput.GetButtonDown(PadInput.ActionType.Talk);
        if (isTalkPressed)
            talkPressedAt = Clock.Now;
        // Counts a press only once if the talk button is also the confirm button, as on some pads.
        if (isTalkPressed || PadInput.GetButtonUp(PadInput.ActionType.Submit) && !PadInput.GetButtonUp(PadInput.ActionType.Talk))
            Press(OnBackGroundButton);
        else if (Clock.Now > talkPressedAt + LeaveTime && PadInput.GetButton(PadInput.ActionType.Talk) && PadInput.GetButton(PadInput.ActionType.Cancel))
            Press(OnSkipButton);
        UpdateAutoStep();
    }

    // Catches further clicks for a moment after the last page, so that players who click quickly do not accidentally press one of the
    // choices that follow.
    void Press(Action act)
    {
        act();
        if (isntance != this)
            LateClicks.Catch();
    }

    protected override void OnDestroy()
    {
        DestroyModels();
        // Shows names and damage numbers on the map again, no matter how the conversation has ended.
        if (CanvasManager.instance.Exists())
            CanvasManager.instance.SetLayerVisible(true, CanvasManager.Layer.LifeBar);
        Services.UnloadResources(true);
    }

    IEnumerator InitSetting()
    {
        nowPage = 0;
        currectImagePath = "";
        messageText.Value = "";
        cellList.Clear();
        autoStepTimeButton.Object.Active = false;
        skipButtonText.Value = StringTable.GetStringTable(StringTable.TableData.PagedMessageWindowUI1);
        SetNPCName(defaultNpcName);
        // Makes the conversation window invisible while the picture for its blurred background is taken.
        this.GroupState.Alpha = 0;
        yield return ExtractingCell();
        if (bluerView.Exists())
            yield return EndOfFrame.Wait;
        this.GroupState.Alpha = 1;
        messageArray = [];
        ChangeNextPage();
        SetupAutoStep();
        yield return new Seconds(waitSeconds);
        isInit = true;
        autoStepTimeButton.Object.Active = true;
    }
}
