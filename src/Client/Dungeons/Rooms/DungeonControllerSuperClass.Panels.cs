using System.Collections;
using static Morvik.AutoGuide.AutoGuidePlayerController;
using static PvController;

// Creates the room's parts of the main screen. This is attempted in every frame, so they appear as soon as the room's state allows it.
public abstract partial class DungeonControllerSuperClass
{
    const string CountPanelPath = "GELM/DungeonController/CountPanel";
    protected const string CountPanel2ndPath = "GELM/DungeonController/CountPanel2nd";
    const float EffectTime = 3, TimeToRead = 2;

    /// <summary>The same announcement is not repeated within this many seconds.</summary>
    const double TimeToRepeat = 10;
    const float Gap = 12;

    double countStartTime, countEndTime;
    string announced = "";
    double announcedAt;
    SceneObject? effect;
    CountPanel? countPanel, countPanel2nd;
    AutoButton? autoButton;

    /// <summary>Panel and text that show the remaining time. Rooms with their own panel override these properties.</summary>
    protected virtual SceneObject? countObj => countPanel.Exists() ? countPanel.Object : null;
    protected virtual Text? countLabel => countPanel?._countLabel;

    /// <summary>Caption of the remaining time, on panels that have one.</summary>
    protected virtual Text? countCaption => countPanel?._captionText;

    /// <summary>Second panel, for values such as the number of remaining monsters.</summary>
    protected virtual SceneObject? count2ndObj => countPanel2nd.Exists() ? countPanel2nd.Object : null;
    protected virtual Text? count2ndLabel => countPanel2nd?._countLabel;

    protected bool hasAutoButton => autoButton.Exists();

    /// <summary>Caption of the time during the fight.</summary>
    protected virtual string timeCaption => StringTable.GetStringTable(StringTable.TableData.CommonLabel_Rest);

    /// <summary>Starts the countdown.</summary>
    /// <param name="startTime">Start of the countdown on the engine's clock.</param>
    /// <param name="endTime">Length of the countdown in seconds.</param>
    protected void SetCountTime(double startTime, double endTime)
    {
        countStartTime = startTime;
        countEndTime = endTime;
    }

    /// <summary>Remaining seconds, at least 0.</summary>
    public int GetCountTime() => Math.Max(GetCountTimeRaw(), 0);

    /// <summary>Remaining seconds; negative after the time is up.</summary>
    public int GetCountTimeRaw() => (int)(countEndTime - (Clock.Now - countStartTime));

    protected void ShowCountTime() => countLabel?.Value = GetCountTimeMinutesText(GetCountTime(), includeHour: true);

    /// <summary>Shows a message with the seconds until the start, for as long as the room waits.</summary>
    protected void ShowTimeToStart(string message) => InformTextWindow.ShowCount(() => this.Exists() && state is (PvState.Create or PvState.Waiting)
        ? string.Format(message, GetCountTimeMinutesText(GetCountTime(), includeHour: false)) : null);

    // Shows a caption that says what the clock counts. After the end, the clock stops and keeps its caption.
    void ShowCaption()
    {
        if (state is PvState.Non or PvState.End)
            return;
        countCaption?.Value = state switch
        {
            PvState.Playing => timeCaption,
            PvState.ExitWait => StringTable.WayOutCloses,
            _ => StringTable.RoomBegins,
        };
    }

    protected virtual void CountUICreate()
    {
        if (!countPanel.Exists())
            countPanel = Register<CountPanel>(CountPanelPath);
    }

    /// <summary>Removes the clock and the buttons beside it from the screen.</summary>
    protected virtual void CountUIDelete()
    {
        Destroy(countObj);
        countPanel = null;
        StartButtonDelete();
        MemberCountUIDelete();
    }

    protected virtual void Count2ndUICreate()
    {
        if (countObj is not null && !countPanel2nd.Exists())
            countPanel2nd = Register<CountPanel>(CountPanel2ndPath);
    }

    protected virtual void Count2ndUIDelete()
    {
        Destroy(count2ndObj);
        countPanel2nd = null;
    }

    /// <summary>Shows the button that lets auto-play complete the quest. The map's own buttons are hidden in rooms.</summary>
    protected void AutoQuestButtonCreate() => AutoButtonCreate("GELM/MainUI/AutoGuideButton");

    /// <summary>Shows the auto-hunt button, if auto-hunt is allowed on the map.</summary>
    protected void AutoHuntButtonCreate()
    {
        if (SceneManager.inst.showAutoHuntButton)
            AutoButtonCreate("GELM/MainUI/AutoHuntButton");
    }

    /// <summary>Starts auto-hunt when the fight begins, if it is allowed on the map.</summary>
    protected void BeginHunt()
    {
        AutoHuntButtonCreate();
        // If auto-play has brought the player here in its "Guide me" mode, it switches to hunting.
        if (hasAutoButton && !PlayerController.inst.autoGuideController.CheckIsRunning(AutoType.Hunt))
            PlayerController.inst.autoGuideController.Begin(AutoType.Hunt);
    }

    /// <summary>Goal of the fight, announced at the start; null if the goal is simply to win.</summary>
    protected virtual string? aim => null;

    protected void BattleStartUICreate() => ShowEffect("battle_start", UISoundManager.SoundType.BattleStart, aim);
    protected void BattleFinishUICreate() => ShowEffect("battle_finish", UISoundManager.SoundType.BattleFinish);

    /// <summary>Removes a start or finish announcement, even if it is still waiting to be shown.</summary>
    protected void EffectUIDelete()
    {
        announced = "";
        Destroy(effect);
    }

    /// <summary>Waits until players have read the finish announcement, and then removes it, so that the result can open.</summary>
    protected IEnumerator WhileAnnounced()
    {
        yield return new Seconds(TimeToRead);
        EffectUIDelete();
        // Close the dialogs that the player has left open, because they would cover the result.
        UIManager.inst.AllUIDelete();
        UIManager.MainUIVisible = false;
    }

    void AutoButtonCreate(string path)
    {
        if (countObj is not null && !autoButton.Exists())
            autoButton = Register<AutoButton>(path);
    }

    void PutBeside(SceneObject piece) => piece.Rect.AnchoredPosition = new(countObj!.Rect.Size.X + Gap, 0);

    // Announcements are also shown above open windows, because players can be attacked while a window is open.
    void ShowEffect(string name, UISoundManager.SoundType sound, string? words = null)
    {
        // The start can be announced twice: by the first frame of the room and by the server's message. Ignore the second announcement.
        if (announced == name && Clock.Now - announcedAt < TimeToRepeat)
            return;
        announced = name;
        announcedAt = Clock.Now;
        // Play the sound immediately, even if the announcement itself has to wait until others are over.
        UISoundManager.PlaySound(sound);
        TweenMessageManager.Instance.AddBannerQueue(() =>
        {
            if (!this.Exists() || announced != name)
                return null;
            effect = UIUtil.CreateUI($"GELM/CountdownEffect/{name}", CanvasManager.Layer.UIEffect);
            effect?.Destroy(EffectTime);
            if (words is not null)
                effect?.GetBelow<Text>()?.Value = words;
            return effect;
        }, isUrgent: true);
    }

    /// <summary>Creates a part of the screen that is shown and hidden together with the main screen.</summary>
    protected static T Register<T>(string path) where T : Component
    {
        var piece = UIUtil.CreateUI<T>(path);
        UIManager.inst.mainUI?.RegistPvpPanel(piece.Object);
        return piece;
    }

    protected static void Destroy(SceneObject? piece)
    {
        if (piece.Exists())
            piece.Destroy();
    }
}
