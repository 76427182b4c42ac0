using static InputController;
using static PadInput;

/// <summary>
/// Touch controls: movement stick, camera area, skill buttons and page button. Keyboard and pad operate the same controls, so that all
/// devices behave alike.
/// </summary>
public sealed class ControlPad : Component
{
    const float Pale = 0.35f;

    /// <summary>
    /// Speed at which keys turn the camera, as a fraction of the full speed. A key cannot be pressed halfway, and full speed would be too
    /// fast.
    /// </summary>
    const float TurningPush = 0.4f;

    /// <summary>Zoom speed of a held key or button in metres per second. A step of the mouse wheel is one metre.</summary>
    const float ZoomSpeed = 10;

    /// <summary>Seconds after the last window has closed in which the buttons that close windows use no skills and items.</summary>
    const double RestAfterWindow = 0.3;

    static readonly InputSource_Key TurnLeft = new(KeyCode.Comma), TurnRight = new(KeyCode.Period), TiltUp = new(KeyCode.PageUp), TiltDown = new(KeyCode.PageDown);

    [Bound] SkillTouchButton[] _skillButtons = [];

    public TouchScreen touchScreen { get; set; } = null!;
    [field: Bound] public TouchStick touchStick { get; } = null!;
    [field: Bound] public ChangeTouchButton pageChangeButton { get; } = null!;
    public SkillTouchButton[] skillButtons => _skillButtons;
    [field: Bound] public SceneObject skillRoot { get; } = null!;

    /// <summary>
    /// Whether the controls react to input. If not, the buttons are pale, because their keys have another function at the moment.
    /// </summary>
    public bool inputEnable
    {
        get => Enabled || touchScreen.Enabled || touchStick.Enabled || pageChangeButton.Enabled || Array.TrueForAll(_skillButtons, button => button.Enabled);
        set
        {
            Enabled = value;
            touchScreen.Enabled = value;
            touchStick.Enabled = value;
            pageChangeButton.Enabled = value;
            foreach (var button in _skillButtons)
                button.Enabled = value;
            skillRoot.GroupState.Alpha = value ? 1 : Pale;
            if (!value)
                TouchButtonManager.Reset();
        }
    }

    /// <summary>Shows as many skill buttons as a page of the shortcut bar has slots.</summary>
    public void ChangeDispSkillButtons(int value)
    {
        for (var i = 0; i < _skillButtons.Length; i++)
            _skillButtons[i].Object.Active = i < value;
    }

    /// <summary>Direction in which the pad's stick or the keys push the character.</summary>
    public static Vector2 ReadStick() => Upright(GetValue(ActionStickType.Move) + CursorKeys());

    protected override void OnCreate()
    {
        touchScreen = TouchScreen.Create();
        foreach (var button in _skillButtons)
            button.Initialized(ShortcutKind.Non, null);
    }

    protected override void OnStart()
    {
        touchStick.stickInputEvent += () => CanvasManager.instance.isStickInDialog ? Vector2.Zero : ReadStick();
        touchScreen.stickInputEvent += () => Upright(GetValue(ActionStickType.Camera) + TurningKeys()) * PlayerCamera.FullTurn;
        touchScreen.zoomInputEvent += () => -GetValue(ActionAxisType.CameraZoom) * (Input.Scroll != Vector2.Zero ? 1 : ZoomSpeed * (float)Clock.Delta);
        touchScreen.resetInputEvent += () => GetButtonDown(ActionType.CameraMoveForward);
        for (var i = 0; i < _skillButtons.Length; i++)
            Bind(_skillButtons[i], ActionType.Fire1 + i, new(KeyCode.Alpha1 + i));
        Bind(pageChangeButton, ActionType.ShortCutChange, null);
    }

    // Destroys the camera area separately, because it lies on another layer.
    protected override void OnDestroy()
    {
        if (touchScreen.Exists())
            touchScreen.Object.Destroy();
    }

    // Lets a key and a pad button press an on-screen button. The number keys also press the slots of the shortcut bar, unless the player
    // has assigned them to other actions.
    static void Bind(TouchButton button, ActionType action, InputSource_Key? number)
    {
        var isHeld = false;
        button.ButtonDownEvent += () =>
        {
            var isDown = GetButtonDown(action) && !IsForWindow() || number is { isDown: true } && !IsAssigned(number.key);
            isHeld |= isDown;
            return isDown;
        };
        // If a text field takes over the keyboard, the release of a key is never reported. The button therefore counts as released when its
        // key is no longer held.
        button.ButtonUpEvent += () =>
        {
            var isUp = isHeld && !GetButton(action) && number is not { isPress: true };
            isHeld &= !isUp;
            return isUp;
        };
    }

    // Whether a button that has just been pressed is meant for a window. While a question lies over the main screen, the pad's buttons do
    // nothing else. When it has closed, the buttons for confirming and cancelling rest for a moment, because players may press them too often.
    // After a conversation, they rest until the player stops pressing them.
    static bool IsForWindow()
    {
        var isAnswer = GetButtonDown(ActionType.Submit) || GetButtonDown(ActionType.Cancel);
        if (!UIManager.MainUIFocused)
            return isAnswer || inst.isPadUsed;
        return isAnswer && (Clock.Now < CanvasManager.instance.focusedSince + RestAfterWindow || Scenes.FindComponent<LateClicks>() is not null);
    }

    // Direction of the keys with which the player selects controls. While no control is selected, these keys move the character.
    static Vector2 CursorKeys() => EventSystem.Current?.Selected is null
        ? new(Held(ActionType.CursorRight) - Held(ActionType.CursorLeft), Held(ActionType.CursorDown) - Held(ActionType.CursorUp))
        : Vector2.Zero;

    // Direction from additional keys that turn the camera, because small keyboards have no number pad.
    static Vector2 TurningKeys() => TurningPush * new Vector2(HeldIfFree(TurnRight) - HeldIfFree(TurnLeft), HeldIfFree(TiltDown) - HeldIfFree(TiltUp));

    static int HeldIfFree(InputSource_Key key) => key.isPress && !IsAssigned(key.key) ? 1 : 0;

    static int Held(ActionType action) => GetAssign(action, 0) is InputController.InputSource_Key { isPress: true } ? 1 : 0;

    static Vector2 Upright(Vector2 stick) => stick with { Y = -stick.Y };
}
