namespace GELM;

/// <summary>What the main screen is in every layout.</summary>
public abstract partial class MainUIAbstract : UIPanel, IMainUI
{
    [Bound] private SceneObject _ignorePVPRoot = null!, _pvControllerRoot = null!, _myRoomIconRoot = null!;
    [Bound] private ControlPad _controlPad = null!;
    [Bound] private ChatLog _chatLog = null!;
    [Bound] private ChatFilter _chatFilter = null!;
    [Bound] private ChatMenuPanel _chatMenuPanel = null!;
    [Bound] private StatusBar _status = null!;
    [Bound] private StatusEffectIcons _statusEffect = null!;
    [Bound] private StatusEffectDescView _statusEffectDescView = null!;
    [Bound] private MenuIconPanel _menuIconPanel = null!;
    [Bound] private MainMenuPanel _mainMenuPanel = null!;
    [Bound] private ShortcutMenuPanel _shortcutMenuPanel = null!;
    [Bound] private SceneObject _bagFullNotify = null!;
    [Bound] private MiniMap _minimap = null!;
    [Bound] private SystemIcon _systemIcon = null!;
    [Bound] private ProgressPanel _progressPanel = null!;
    [Bound] private WebViewDrawerControl _webView = null!;
    [Bound] private Button _exitButton = null!;
    [Bound] private Graphic[] _chatAlphaGraphics = [];
    [Bound] private SceneObject _maintenanceArea = null!;
    [Bound] private Text _maintenanceText = null!;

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
