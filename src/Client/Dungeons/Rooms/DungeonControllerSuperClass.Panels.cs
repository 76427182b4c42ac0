using System.Collections;
using static Morvik.AutoGuide.AutoGuidePlayerController;
using static PvController;

// What of the room lies on the main screen. Pieces are asked for in every frame and come as soon as they may.
public abstract partial class DungeonControllerSuperClass
{
    const string CountPanelPath = "GELM/DungeonController/CountPanel";
    protected const string CountPanel2ndPath = "GELM/DungeonController/CountPanel2nd";
    const float EffectTime = 3, TimeToRead = 2;

    /// <summary>Seconds in which the same announcement is no news.</summary>
    const double TimeToRepeat = 10;
    const float Gap = 12;

    double countStartTime, countEndTime;
    string announced = "";
    double announcedAt;
    SceneObject? effect;
    CountPanel? countPanel, countPanel2nd;
    AutoButton? autoButton;

    /// <summary>The panel with the time that is left, and its text. Kinds of rooms with a panel of their own say so here.</summary>
    protected virtual SceneObject? countObj => countPanel.Exists() ? countPanel.Object : null;
    protected virtual Text? countLabel => countPanel?._countLabel;

    /// <summary>What the time counts to, where the panel has room for it.</summary>
    protected virtual Text? countCaption => countPanel?._captionText;

    /// <summary>The panel below, with what is left to do.</summary>
    protected virtual SceneObject? count2ndObj => countPanel2nd.Exists() ? countPanel2nd.Object : null;
    protected virtual Text? count2ndLabel => countPanel2nd?._countLabel;

    protected bool hasAutoButton => autoButton.Exists();

    /// <summary>What the time is called that stands on the screen while one plays.</summary>
    protected virtual string timeCaption => StringTable.GetStringTable(StringTable.TableData.CommonLabel_Rest);

    /// <summary>Counts down: so many seconds from a moment on.</summary>
    protected void SetCountTime(double startTime, double endTime)
    {
        countStartTime = startTime;
        countEndTime = endTime;
    }

    /// <summary>The seconds that are left.</summary>
    public int GetCountTime() => Math.Max(GetCountTimeRaw(), 0);

    /// <summary>The same, below zero when the time is over.</summary>
    public int GetCountTimeRaw() => (int)(countEndTime - (Clock.Now - countStartTime));

    protected void ShowCountTime() => countLabel?.Value = GetCountTimeMinutesText(GetCountTime(), includeHour: true);

    /// <summary>Tells in how much time it begins, as long as that is so.</summary>
    protected void ShowTimeToStart(string message) => InformTextWindow.ShowCount(() => this.Exists() && state is (PvState.Create or PvState.Waiting)
        ? string.Format(message, GetCountTimeMinutesText(GetCountTime(), includeHour: false)) : null);

    // Also guests are told what they wait for. After the end the time stands still, and stays what it was.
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

    /// <summary>Takes the time from the screen, and what stands beside it.</summary>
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

    /// <summary>The button that lets the character clear the quest by itself. Those of the field are hidden in a room.</summary>
    protected void AutoQuestButtonCreate() => AutoButtonCreate("GELM/MainUI/AutoGuideButton");

    /// <summary>The button that lets the character hunt by itself, where the field allows that.</summary>
    protected void AutoHuntButtonCreate()
    {
        if (SceneManager.inst.showAutoHuntButton)
            AutoButtonCreate("GELM/MainUI/AutoHuntButton");
    }

    /// <summary>Lets the character hunt from the beginning, where the field allows that.</summary>
    protected void BeginHunt()
    {
        AutoHuntButtonCreate();
        // A guide that has led to the door ends behind it.
        if (hasAutoButton && !PlayerController.inst.autoGuideController.CheckIsRunning(AutoType.Hunt))
            PlayerController.inst.autoGuideController.Begin(AutoType.Hunt);
    }

    /// <summary>Says at the start what players have to do, where that is more than to fight.</summary>
    protected virtual string? aim => null;

    protected void BattleStartUICreate() => ShowEffect("battle_start", UISoundManager.SoundType.BattleStart, aim);
    protected void BattleFinishUICreate() => ShowEffect("battle_finish", UISoundManager.SoundType.BattleFinish);

    /// <summary>Clears the screen of such an announcement. One that still waits for its turn does not come any more.</summary>
    protected void EffectUIDelete()
    {
        announced = "";
        Destroy(effect);
    }

    /// <summary>Lets players read that it is over before the result comes, and not on top of it.</summary>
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

    // Whoever looks into his bag meanwhile is attacked all the same.
    void ShowEffect(string name, UISoundManager.SoundType sound, string? words = null)
    {
        // The first step of a room and the server's start may both call for it.
        if (announced == name && Clock.Now - announcedAt < TimeToRepeat)
            return;
        announced = name;
        announcedAt = Clock.Now;
        // The announcement may have to wait for its turn, its sound does not.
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

    /// <summary>Makes a piece that is shown and hidden with the main screen.</summary>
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
