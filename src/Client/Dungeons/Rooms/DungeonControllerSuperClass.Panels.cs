// What of the room lies on the main screen. Pieces are asked for in every frame and come as soon as they may.
public abstract partial class DungeonControllerSuperClass
{
    const string CountPanelPath = "GELM/DungeonController/CountPanel", CountPanel2ndPath = "GELM/DungeonController/CountPanel2nd";
    const float EffectTime = 3;
    const float Gap = 12;

    double countStartTime, countEndTime;
    SceneObject? startButton;
    string announced = "";
    AutoButton? autoButton;

    protected CountPanel? countPanel { get; private set; }
    protected CountPanel? countPanel2nd { get; private set; }

    /// <summary>Counts down: so many seconds from a moment on.</summary>
    protected void SetCountTime(double startTime, double endTime) => (countStartTime, countEndTime) = (startTime, endTime);

    /// <summary>The seconds that are left.</summary>
    public int GetCountTime() => Math.Max(GetCountTimeRaw(), 0);

    /// <summary>The same, below zero when the time is over.</summary>
    public int GetCountTimeRaw() => (int)(countEndTime - (Clock.Now - countStartTime));

    protected void ShowCountTime() => countPanel?._countLabel.Value = Morvik.CommonUtil.TimeMinutesToText(GetCountTime(), includeHour: true);

    protected virtual void CountUICreate()
    {
        if (!countPanel.Exists())
            countPanel = Register<CountPanel>(CountPanelPath);
    }

    protected virtual void CountUIDelete()
    {
        Destroy(countPanel?.Object);
        countPanel = null;
        StartButtonDelete();
    }

    protected virtual void Count2ndUICreate()
    {
        if (countPanel.Exists() && !countPanel2nd.Exists())
            countPanel2nd = Register<CountPanel>(CountPanel2ndPath);
    }

    protected virtual void Count2ndUIDelete()
    {
        Destroy(countPanel2nd?.Object);
        countPanel2nd = null;
    }

    /// <summary>The button with which the leader starts the room.</summary>
    protected virtual void StartButtonCreate()
    {
        if (!countPanel.Exists() || startButton.Exists() || !IsFirst && !isCreateButtonForMaxMember)
            return;
        var button = Register<Button>("GELM/DungeonController/GameStartButton");
        button.Object.GetBelow<Text>()!.Value = StringTable.GetStringTable(StringTable.TableData.PvControllerUI1);
        button.OnClick.Add(OnStartButtonClick);
        button.Object.Rect.AnchoredPosition = new(countPanel.Object.Rect.Size.X + Gap, 0);
        startButton = button.Object;
    }

    /// <summary>The button that lets the character clear the quest by itself. That of the field is hidden in a room.</summary>
    protected virtual void AutoQuestButtonCreate()
    {
        if (!countPanel.Exists() || autoButton.Exists())
            return;
        autoButton = Register<AutoButton>("GELM/MainUI/AutoGuideButton");
        autoButton.Object.Rect.AnchoredPosition = new(countPanel.Object.Rect.Size.X + Gap, 0);
    }

    protected void StartButtonDelete()
    {
        Destroy(startButton);
        startButton = null;
    }

    protected void BattleStartUICreate() => ShowEffect("battle_start");
    protected void BattleFinishUICreate() => ShowEffect("battle_finish");

    void ShowEffect(string name)
    {
        announced = name;
        TweenMessageManager.Instance.AddBannerQueue(() =>
        {
            if (!this.Exists() || announced != name)
                return null;
            var effect = UIUtil.CreateUI($"GELM/CountdownEffect/{name}", CanvasManager.Layer.UIEffect);
            effect?.Destroy(EffectTime);
            return effect;
        });
    }

    static T Register<T>(string path) where T : Component
    {
        var piece = UIUtil.CreateUI<T>(path);
        UIManager.inst.mainUI?.RegistPvpPanel(piece.Object);
        return piece;
    }

    static void Destroy(SceneObject? piece)
    {
        if (piece.Exists())
            piece.Destroy();
    }
}
