/*
 * Holds the parts that the layouts of the main screen share, and passes calls from the rest of the
 * game on to them. OnCreate already writes texts into these parts, so the bound fields must be
 * filled before it runs. SwitchLargeMap and the setter of active share _inFrontSince, the time at
 * which the screen last came back to the front. Derived classes add what differs between the
 * layouts by overriding the abstract methods.
 */
namespace GELM;

/// <summary>Base class of the main screen for all layouts.</summary>
public abstract partial class MainUIAbstract : UIPanel, IMainUI
{
    [Bound] SceneObject _ignorePVPRoot = null!, _pvControllerRoot = null!, _myRoomIconRoot = null!;
    [Bound] ControlPad _controlPad = null!;
    [Bound] ChatFilter _chatFilter = null!;
    [Bound] ChatMenuPanel _chatMenuPanel = null!;
    [Bound] StatusBar _status = null!;
    [Bound] StatusEffectDescView _statusEffectDescView = null!;
    [Bound] SceneObject _bagFullNotify = null!;
    [Bound] SystemIcon _systemIcon = null!;
    [Bound] Button _exitButton = null!;
    /// <summary>
    /// UpdateSetting sets their opacity in steps of 0.2, so a chatLogAlphaType with the value 3
    /// gives 0.6.
    /// </summary>
    [Bound] Graphic[] _chatAlphaGraphics = [];
    [Bound] SceneObject _maintenanceArea = null!;
    [Bound] Text _maintenanceText = null!;

    public ControlPad controlPad => _controlPad;
    [field: Bound] public ChatLog chatLog { get; } = null!;
    public StatusBar status => _status;
    [field: Bound] public StatusEffectIcons statusEffect { get; } = null!;
    [field: Bound] public MenuIconPanel menuIconPanel { get; } = null!;
    [field: Bound] public MainMenuPanel mainMenuPanel { get; } = null!;
    [field: Bound] public ShortcutMenuPanel shortcutMenuPanel { get; } = null!;
    [field: Bound] public WebViewDrawerControl webView { get; } = null!;
    [field: Bound] public MiniMap minimap { get; } = null!;
    [field: Bound] public ProgressPanel progressPanel { get; } = null!;

    public Component substance => this;
    public AutoHuntButton autoHuntButton => menuIconPanel.autoHuntButton;
    public AutoGuideButton autoGuideButton => menuIconPanel.autoGuideButton;
    public JobChangeGuideButton jobChangeGuideButton => menuIconPanel.jobChangeGuideButton;
    public SkillTouchButton[] skillTouchButtons => _controlPad.skillButtons;

    /// <summary>Raised when the back key is pressed and everything that it could close or hide is already closed or hidden.</summary>
    public GameEvent onBackMainUi { get; } = new();

    protected MainMenuCategoryAbstract category => mainMenuPanel.categoryMenu;

    public void SetTexts()
    {
        _exitButton.Object.GetBelow<Text>()!.Value = StringTable.GetStringTable(StringTable.TableData.RenewalMainUI43);
        shortcutMenuPanel.SetText();
        _chatFilter.SetText();
        mainMenuPanel.SetText();
        _chatMenuPanel.SetText();
        autoHuntButton.SetTexts();
        autoGuideButton.SetTexts();
        jobChangeGuideButton.SetTexts();
        _systemIcon.SetText();
        // The remark type is read from GameSystem, so this step is left out while there is none.
        if (GameSystem.inst.Exists())
            Chat_OnChatRemarkTypeChanged(GameSystem.inst.chatDatas.remarkType);
    }

    public void CheckMenuButtonEnable()
    {
        mainMenuPanel.CheckMenuButtonEnable();
        shortcutMenuPanel.CheckMenuButtonEnable();
    }
    public void LoadCharacterIcon() => _status.LoadCharacterIcon();

    public void UpdateMap(SceneObject? mapObject)
    {
        minimap.OnUpdateMap(mapObject);
        menuIconPanel.CloseGaps();
    }

    public void UpdateMapName(string mapName) => minimap.OnUpdateMapNameDisp(mapName);
    public void UpdateChannel(int? channel) => minimap.OnUpdateChannelDisp(channel);
    public void UpdateShowCombatPotential(bool enable) => _systemIcon.UpdateShowCombatPotential(enable);

    public void SwitchLargeMap()
    {
        // OnClickButton would do nothing here, so the player gets a message instead. UpdateMinimap
        // clears the flag when there is no current field, or when the field hides the minimap or
        // forbids enlarging it.
        if (!minimap.enableLargeMap)
        {
            InformTextWindow.ShowText(StringTable.NoMapHere, isDuplicationCheck: true);
            return;
        }
        // The click below closes the open map, which counts as the screen coming back to the
        // front.
        if (minimap.isOpen)
            _inFrontSince = Clock.Now;
        // ShowSmallMap hides the minimap if the player has switched it off, but the large map can
        // still be opened, so the object is activated before the click.
        minimap.Object.Active = true;
        minimap.OnClickButton();
    }

    /// <summary>
    /// Does nothing while the large map is closed. Unlike SwitchLargeMap, it leaves _inFrontSince
    /// as it is.
    /// </summary>
    public void CloseLargeMap()
    {
        if (minimap.isOpen)
            minimap.CloseImmediate();
    }

    public void OnBagFullStateChanged(bool isFull)
    {
        _bagFullNotify.Active = isFull;
        shortcutMenuPanel.SetInformMarkDisplay(isFull);
    }

    protected override void OnCreate() => SetTexts();

    // A tap on the game world closes the open category of the menu.
    protected override void OnStart() => category.SetCancelPanel(_controlPad.touchScreen);
}
