using OverheadPanel;

// Parts of the main screen that windows can control. Before the main screen exists, these calls do nothing.
public sealed partial class UIManager
{
    public IMainUI? mainUI { get; set; }
    public OverheadPanelRoot? overheadRoot { get; set; }

    /// <summary>
    /// Whether the main screen uses the layout for touch screens. This must be set before the game starts; it also works on desktops.
    /// </summary>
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

    /// <summary>
    /// Shows the exit button. If no action is given, the button leaves the room. Dead characters are told to get up first.
    /// </summary>
    public static void CreateExitButton(Action? clickAction = null)
    {
        clickAction ??= CommonApi.ExitRoomStart;
        screen?.CreateExitButton(() =>
        {
            if (!MainMenuExec.HasToGetUp())
                clickAction();
        });
    }

    public static void DestroyExitButton() => screen?.DestroyExitButton();

    /// <summary>Creates the main screen; an existing one is replaced. The new one stays hidden until the game shows it.</summary>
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

    /// <summary>Creates the layer for names above characters' heads, if it does not exist yet.</summary>
    public void CreateOverheadRoot()
    {
        if (!overheadRoot.Exists())
            overheadRoot = OverheadPanelRoot.Create();
    }

    /// <summary>Switches the pad between two modes: selecting buttons of the main screen, and controlling the character.</summary>
    public void SetMainUIMenuSelectMode(bool enable)
    {
        if (enable)
            mainUI?.Unfold();
        CanvasManager.instance.eventSystem.Select(enable ? mainUI?.GetFirstFocusObject() : null);
        mainUI?.controlPadEnable = !enable;
    }

    // The menu key starts and ends the selection of buttons. A press beside the buttons ends it as well, and so do the keys that only control
    // the character, because players may press the menu key by mistake in a fight.
    void CheckMenuKey()
    {
        if (mainUI is null || !MainUIFocused)
            return;
        var isPlaying = mainUI.controlPadEnable;
        var isSelected = CanvasManager.instance.eventSystem.Selected is not null;
        var mayReturn = !isPlaying && !SceneManager.invalidGamePlay;
        if (PadInput.GetButtonUp(PadInput.ActionType.Menu) && !SceneManager.invalidGamePlay)
            SetMainUIMenuSelectMode(isPlaying);
        else if (mayReturn && (WalksByKeys || !isSelected && GetTouchBegan(out _)))
            SetMainUIMenuSelectMode(false);
        else if (mayReturn && FindSlotPressedByKey() is { } slot)
        {
            SetMainUIMenuSelectMode(false);
            slot.PressExec(true);
        }
        else if (isPlaying == isSelected)
            SetMainUIMenuSelectMode(!isPlaying);
    }

    // Whether the player is walking with the keyboard. Unlike the stick of a pad, the walking keys do not select buttons.
    static bool WalksByKeys => !PadInput.inst.isPadUsed && PadInput.GetValue(PadInput.ActionStickType.Move) != Vector2.Zero;

    // Slot of the shortcut bar whose key was just pressed; null if the key also selects or presses buttons, as on a pad.
    TouchButton? FindSlotPressedByKey() =>
        PadInput.inst.isPadUsed || PadInput.GetButtonDown(PadInput.ActionType.Submit) || PadInput.GetButtonDown(PadInput.ActionType.Cancel)
            || PadInput.GetValue(PadInput.ActionStickType.Cursor) != Vector2.Zero
            ? null : Array.Find(mainUI!.skillTouchButtons, slot => slot.Object.ActiveInHierarchy && slot.WentDownByKey);
}
