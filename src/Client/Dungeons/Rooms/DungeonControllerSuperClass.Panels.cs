using System.Collections;
using static Morvik.AutoGuide.AutoGuidePlayerController;
using static PvController;

// Parts of the main screen that belong to the room. They are requested in every frame and appear as soon as the state allows it.
public abstract partial class DungeonControllerSuperClass
{
    const string CountPanelPath = "GELM/DungeonController/CountPanel";
    protected const string CountPanel2ndPath = "GELM/DungeonController/CountPanel2nd";
    const float EffectTime = 3, TimeToRead = 2;

    /// <summary>Seconds for which the same announcement is not repeated.</summary>
    const double TimeToRepeat = 10;
    const float Gap = 12;

    double countStartTime, countEndTime;
    string announced = "";
    double announcedAt;
    SceneObject? effect;
    CountPanel? countPanel, countPanel2nd;
    AutoButton? autoButton;

    /// <summary>Panel with the remaining time, and its text. Rooms with a panel of their own override these.</summary>
    protected virtual SceneObject? countObj => countPanel.Exists() ? countPanel.Object : null;
    protected virtual Text? countLabel => countPanel?._countLabel;

    /// <summary>Label of the time, on panels that have one.</summary>
    protected virtual Text? countCaption => countPanel?._captionText;

    /// <summary>Second panel, for values such as the number of remaining monsters.</summary>
    protected virtual SceneObject? count2ndObj => countPanel2nd.Exists() ? countPanel2nd.Object : null;
    protected virtual Text? count2ndLabel => countPanel2nd?._countLabel;

    protected bool hasAutoButton => autoButton.Exists();

    /// <summary>Label of the time during the fight.</summary>
    protected virtual string timeCaption => StringTable.GetStringTable(StringTable.TableData.CommonLabel_Rest);

    /// <summary>Starts the countdown. The first number is its start on the engine's clock, the second one its length in seconds.</summary>
    protected void SetCountTime(double startTime, double endTime)
    {
        countStartTime = startTime;
        countEndTime = endTime;
    }

    /// <summary>Remaining seconds, at least 0.</summary>
    public int GetCountTime() => Math.Max(GetCountTimeRaw(), 0);

    /// <summary>Remaining seconds, below zero when time is up.</summary>
    public int GetCountTimeRaw() => (int)(countEndTime - (Clock.Now - countStartTime));

    protected void ShowCountTime() => countLabel?.Value = GetCountTimeMinutesText(GetCountTime(), includeHour: true);

    /// <summary>Shows the time until the start, as long as the room waits for it.</summary>
    protected void ShowTimeToStart(string message) => InformTextWindow.ShowCount(() => this.Exists() && state is (PvState.Create or PvState.Waiting)
        ? string.Format(message, GetCountTimeMinutesText(GetCountTime(), includeHour: false)) : null);

    // Guests need the label, too, to know what they wait for. After the end the time stands still and keeps its label.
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

    /// <summary>Removes the time from the screen, with the buttons beside it.</summary>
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

    /// <summary>Shows the button that clears the quest by auto-play. The field's own buttons are hidden in rooms.</summary>
    protected void AutoQuestButtonCreate() => AutoButtonCreate("GELM/MainUI/AutoGuideButton");

    /// <summary>Shows the auto-hunt button, if the field allows auto-hunt.</summary>
    protected void AutoHuntButtonCreate()
    {
        if (SceneManager.inst.showAutoHuntButton)
            AutoButtonCreate("GELM/MainUI/AutoHuntButton");
    }

    /// <summary>Starts auto-hunt with the fight, if the field allows it.</summary>
    protected void BeginHunt()
    {
        AutoHuntButtonCreate();
        // Auto-play that has guided the player to the entrance ends here, and auto-hunt takes over.
        if (hasAutoButton && !PlayerController.inst.autoGuideController.CheckIsRunning(AutoType.Hunt))
            PlayerController.inst.autoGuideController.Begin(AutoType.Hunt);
    }

    /// <summary>Aim of the fight, announced at its start; null if it is only to win.</summary>
    protected virtual string? aim => null;

    protected void BattleStartUICreate() => ShowEffect("battle_start", UISoundManager.SoundType.BattleStart, aim);
    protected void BattleFinishUICreate() => ShowEffect("battle_finish", UISoundManager.SoundType.BattleFinish);

    /// <summary>Removes a start or finish announcement, also one that still waits for its turn.</summary>
    protected void EffectUIDelete()
    {
        announced = "";
        Destroy(effect);
    }

    /// <summary>Leaves time to read the finish announcement before the result opens, and then removes it.</summary>
    protected IEnumerator WhileAnnounced()
    {
        yield return new Seconds(TimeToRead);
        EffectUIDelete();
    }

    void AutoButtonCreate(string path)
    {
        if (countObj is not null && !autoButton.Exists())
            autoButton = Register<AutoButton>(path);
    }

    void PutBeside(SceneObject piece) => piece.Rect.AnchoredPosition = new(countObj!.Rect.Size.X + Gap, 0);

    // Announcements are urgent and also appear over open windows, since players can be attacked behind them.
    void ShowEffect(string name, UISoundManager.SoundType sound, string? words = null)
    {
        // Both the room's first frame and the server's message can announce the start.
        if (announced == name && Clock.Now - announcedAt < TimeToRepeat)
            return;
        announced = name;
        announcedAt = Clock.Now;
        // The sound plays at once, even if the announcement has to wait for its turn.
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

    /// <summary>Creates a part that is shown and hidden together with the main screen.</summary>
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
