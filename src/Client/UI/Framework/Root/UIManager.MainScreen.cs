using OverheadPanel;

// What windows may switch on the main screen. Before there is one, nothing is shown and nothing happens.
public sealed partial class UIManager
{
    public IMainUI? mainUI { get; set; }
    public OverheadPanelRoot? overheadRoot { get; set; }

    /// <summary>Set before the game starts; a desktop can have it too.</summary>
    public static bool usesTouchLayout { get; set; } = CommonUtilBase.IsTouchDevice;

    public static bool menuActive => screen?.menuActive ?? false;

    public static bool mainMenuActive
    {
        get => screen?.mainMenuActive ?? false;
        set => screen?.mainMenuActive = value;
    }

    public static bool shortcutActive
    {
        get => screen?.skillActive ?? false;
        set => screen?.skillActive = value;
    }

    public static bool stickActive
    {
        get => screen?.stickActive ?? false;
        set => screen?.stickActive = value;
    }

    public static bool touchScreenActive
    {
        get => screen?.touchScreenActive ?? false;
        set => screen?.touchScreenActive = value;
    }

    public static bool chatActive
    {
        get => screen?.chatActive ?? false;
        set => screen?.chatActive = value;
    }

    public static bool pvpPanelActive
    {
        get => screen?.pvpPanelActive ?? false;
        set => screen?.pvpPanelActive = value;
    }

    public static bool existExitButton => screen?.exitButtonExist ?? false;

    static IMainUI? screen => inst.Exists() ? inst.mainUI : null;

    /// <summary>Without an action of its own the button leaves the room.</summary>
    public static void CreateExitButton(Action? clickAction = null)
    {
        clickAction ??= CommonApi.ExitRoomStart;
        screen?.CreateExitButton(() =>
        {
            if (PlayerController.inst is not { isDead: true })
                clickAction();
        });
    }

    public static void DestroyExitButton() => screen?.DestroyExitButton();

    /// <summary>Replaces the one there was. It stays hidden until the game shows it.</summary>
    public void CreateMainUI()
    {
        if (mainUI is { } old)
        {
            old.UnregistEvent();
            old.gameObject?.Destroy();
        }
        mainUI = usesTouchLayout ? MainUI.Create() : MainUI_Windows.Create();
        mainUI.RegistEvent();
        CreateOverheadRoot();
        MainUIVisible = false;
    }

    /// <summary>Makes room for names above heads, if there is none yet.</summary>
    public void CreateOverheadRoot()
    {
        if (!overheadRoot.Exists())
            overheadRoot = OverheadPanelRoot.Create();
    }

    /// <summary>Lets a pad walk through the menus of the main screen, or gives it back to the character.</summary>
    public void SetMainUIMenuSelectMode(bool enable)
    {
        if (enable)
            mainUI?.Unfold();
        CanvasManager.instance.eventSystem.Select(enable ? mainUI?.GetFirstFocusObject() : null);
        mainUI?.controlPadEnable = !enable;
    }

    void CheckMenuKey()
    {
        if (mainUI is null || !MainUIFocused)
            return;
        var isPlaying = mainUI.controlPadEnable;
        var isSelected = CanvasManager.instance.eventSystem.Selected is not null;
        if (PadInput.GetButtonUp(PadInput.ActionType.Menu) && !SceneManager.invalidGamePlay)
            SetMainUIMenuSelectMode(isPlaying);
        else if (isPlaying == isSelected)
            SetMainUIMenuSelectMode(!isPlaying);
        else if (!isPlaying && !SceneManager.invalidGamePlay && WalksByKeys)
            SetMainUIMenuSelectMode(false);
    }

    // Keys that walk choose nothing; a stick does both.
    static bool WalksByKeys => !PadInput.inst.isPadUsed && PadInput.GetValue(PadInput.ActionStickType.Move) != Vector2.Zero;
}
