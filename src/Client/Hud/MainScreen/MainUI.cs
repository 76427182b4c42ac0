namespace GELM;

/// <summary>The main screen of the field: so far who the player is, how it fares, and where.</summary>
public sealed partial class MainUI : UIPanel, IMainUI
{
    [Bound] private Text _nameText = null!;
    [Bound] private Image _hpFill = null!, _spFill = null!;
    [Bound] private Text _placeText = null!;
    [Bound] private Button _exitButton = null!;
    [Bound] private AutoHuntButton _autoHuntButton = null!;
    [Bound] private AutoGuideButton _autoGuideButton = null!;
    [Bound] private JobChangeGuideButton _jobChangeGuideButton = null!;
    [Bound] private SkillTouchButton[] _skillButtons = null!;

    string _mapName = "";
    int? _channel;

    public Component substance => this;

    public bool active { get => Object.Active; set => Object.Active = value; }
    public bool visible { get => Object.GroupState.Alpha > 0; set => Object.GroupState.Alpha = value ? 1 : 0; }
    public bool exitButtonExist => _exitButton.Object.Active;

    // Parts that are still to come remember whether they are to be shown.
    public bool pvpPanelActive { get; set; }
    public bool menuActive { get; set; } = true;
    public bool mainMenuActive { get; set; } = true;
    public bool chatActive { get; set; } = true;
    public bool skillActive { get; set; } = true;
    public bool stickActive { get; set; } = true;
    public bool touchScreenActive { get; set; } = true;
    public bool controlPadEnable { get; set; } = true;

    public AutoHuntButton autoHuntButton => _autoHuntButton;
    public AutoGuideButton autoGuideButton => _autoGuideButton;
    public JobChangeGuideButton jobChangeGuideButton => _jobChangeGuideButton;
    public SkillTouchButton[] skillTouchButtons => _skillButtons;

    public static MainUI Create() => UIUtil.CreatePanelUI<MainUI>("GELM/MainUI/MainUI", CanvasManager.Layer.MainUI);

    public void CreateExitButton(Action clickAction)
    {
        _exitButton.OnClick.Clear();
        _exitButton.OnClick.Add(clickAction);
        _exitButton.Object.Active = true;
    }

    public void DestroyExitButton() => _exitButton.Object.Active = false;

    public void UpdateMapName(string mapName)
    {
        _mapName = mapName;
        ShowPlace();
    }

    public void UpdateChannel(int? channel)
    {
        _channel = channel;
        ShowPlace();
    }

    public void RegistEvent()
    {
        if (PlayerController.inst is not { } player)
            return;
        player.playerStatus.onStatusUpdate += ShowStatus;
        ShowStatus(player.playerStatus, false);
    }

    public void UnregistEvent()
    {
        if (PlayerController.inst is { } player)
            player.playerStatus.onStatusUpdate -= ShowStatus;
    }

    public void SetTexts() { }
    public void DestroyEventIcon() { }
    public void DestroyPvpPanel() { }
    public void RegistEventIcon(EventIconGridType gridType, SceneObject icon) => icon.SetParent(Object, keepWorld: false);
    public void RegistPvpPanel(SceneObject panel) => panel.SetParent(Object, keepWorld: false);
    public void StartButterySafe() => NotOpenYet.Tell("saving the battery");
    public void EndButterySafe() { }
    public Vector2? GetMenuIconScreenPosition(MenuIconDatas.IconKind type) => null;
    public void UpdateControlScale(MainUIConfig.PadScaleType type) { }
    public void SetGuideFocus(object parameter) { }
    public void AddCategoryNotifyIcon(object categoryType, MainMenuExec.UIManagerKind menuType) { }
    public void DeleteCategoryNotifyIcon(MainMenuExec.UIManagerKind menuType) { }
    public void SetMainMenuVisible(byte mask) { }
    public void SetSubMenuVisible(int pageIndex, int mask) { }
    public void SetShopMenuVisible(int mask) { }
    public void SetMaintenanceText(DateTime? dateTime) { }
    public void SetMaintenanceText(string text) { }
    public void CheckMenuButtonEnable() { }
    public void UpdateSetting(Config.MainUIConfig setting) { }
    public void UpdateMap(SceneObject? mapObject) { }
    public void UpdateShowCombatPotential(bool enable) { }
    public void DestroyGuideFocus() { }
    public void LoadCharacterIcon() { }
    public SceneObject? GetFirstFocusObject() => exitButtonExist ? _exitButton.Object : null;

    void ShowStatus(PlayerStatus status, bool isNew)
    {
        _nameText.Value = $"{PlayerController.inst?.playerName}  Lv {status.level}";
        _hpFill.FillAmount = Part(status.hp, status.maxHp);
        _spFill.FillAmount = Part(status.sp, status.maxSp);
    }

    void ShowPlace() => _placeText.Value = _channel is { } channel ? $"{_mapName}  {channel}" : _mapName;

    static float Part(long value, long max) => max > 0 ? (float)value / max : 0;
}
