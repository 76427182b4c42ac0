namespace GELM;

/// <summary>What the main screen is in every layout.</summary>
public abstract partial class MainUIAbstract : UIPanel, IMainUI
{
    [Bound] SceneObject _ignorePVPRoot = null!, _pvControllerRoot = null!, _myRoomIconRoot = null!;
    [Bound] ControlPad _controlPad = null!;
    [Bound] ChatLog _chatLog = null!;
    [Bound] ChatFilter _chatFilter = null!;
    [Bound] ChatMenuPanel _chatMenuPanel = null!;
    [Bound] StatusBar _status = null!;
    [Bound] StatusEffectIcons _statusEffect = null!;
    [Bound] StatusEffectDescView _statusEffectDescView = null!;
    [Bound] MenuIconPanel _menuIconPanel = null!;
    [Bound] MainMenuPanel _mainMenuPanel = null!;
    [Bound] ShortcutMenuPanel _shortcutMenuPanel = null!;
    [Bound] SceneObject _bagFullNotify = null!;
    [Bound] MiniMap _minimap = null!;
    [Bound] SystemIcon _systemIcon = null!;
    [Bound] ProgressPanel _progressPanel = null!;
    [Bound] WebViewDrawerControl _webView = null!;
    [Bound] Button _exitButton = null!;
    [Bound] Graphic[] _chatAlphaGraphics = [];
    [Bound] SceneObject _maintenanceArea = null!;
    [Bound] Text _maintenanceText = null!;

    public ControlPad controlPad => _controlPad;
    public ChatLog chatLog => _chatLog;
    public StatusBar status => _status;
    public StatusEffectIcons statusEffect => _statusEffect;
    public MenuIconPanel menuIconPanel => _menuIconPanel;
    public MainMenuPanel mainMenuPanel => _mainMenuPanel;
    public ShortcutMenuPanel shortcutMenuPanel => _shortcutMenuPanel;
    public WebViewDrawerControl webView => _webView;
    public MiniMap minimap => _minimap;
    public ProgressPanel progressPanel => _progressPanel;

    public Component substance => this;
    public AutoHuntButton autoHuntButton => _menuIconPanel.autoHuntButton;
    public AutoGuideButton autoGuideButton => _menuIconPanel.autoGuideButton;
    public JobChangeGuideButton jobChangeGuideButton => _menuIconPanel.jobChangeGuideButton;
    public SkillTouchButton[] skillTouchButtons => _controlPad.skillButtons;

    /// <summary>Raised when the back key finds nothing left to close.</summary>
    public GameEvent onBackMainUi { get; } = new();

    protected MainMenuCategoryAbstract category => _mainMenuPanel.categoryMenu;

    public void SetTexts()
    {
        _exitButton.Object.GetBelow<Text>()!.Value = StringTable.GetStringTable(StringTable.TableData.RenewalMainUI43);
        _shortcutMenuPanel.SetText();
        _chatFilter.SetText();
        _mainMenuPanel.SetText();
        _chatMenuPanel.SetText();
        autoHuntButton.SetTexts();
        autoGuideButton.SetTexts();
        jobChangeGuideButton.SetTexts();
        _systemIcon.SetText();
        if (GameSystem.inst.Exists())
            Chat_OnChatRemarkTypeChanged(GameSystem.inst.chatDatas.remarkType);
    }

    public void CheckMenuButtonEnable() => _shortcutMenuPanel.CheckMenuButtonEnable();
    public void LoadCharacterIcon() => _status.LoadCharacterIcon();
    public void UpdateMap(SceneObject? mapObject) => _minimap.OnUpdateMap(mapObject);
    public void UpdateMapName(string mapName) => _minimap.OnUpdateMapNameDisp(mapName);
    public void UpdateChannel(int? channel) => _minimap.OnUpdateChannelDisp(channel);
    public void UpdateShowCombatPotential(bool enable) => _systemIcon.UpdateShowCombatPotential(enable);

    public void OnBagFullStateChanged(bool isFull)
    {
        _bagFullNotify.Active = isFull;
        _shortcutMenuPanel.SetInformMarkDisplay(isFull);
    }

    protected override void OnCreate() => SetTexts();

    // A touch of the field closes the open part of the menu.
    protected override void OnStart() => category.SetCancelPanel(_controlPad.touchScreen);
}
