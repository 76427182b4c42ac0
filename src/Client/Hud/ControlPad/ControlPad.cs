using static InputController;
using static PadInput;

/// <summary>Stick, camera area, skill buttons and page button. Keys and pad move the same controls, so that all devices take one way.</summary>
public sealed class ControlPad : Component
{
    const float Pale = 0.35f;

    /// <summary>A key knows no half way, and at full speed the view is lost.</summary>
    const float TurningPush = 0.4f;

    /// <summary>Metres a second by which a held key or button zooms. A notch of the wheel is a metre.</summary>
    const float ZoomSpeed = 10;

    static readonly InputSource_Key TurnLeft = new(KeyCode.Comma), TurnRight = new(KeyCode.Period), TiltUp = new(KeyCode.PageUp), TiltDown = new(KeyCode.PageDown);

    [Bound] SkillTouchButton[] _skillButtons = [];

    public TouchScreen touchScreen { get; set; } = null!;
    [field: Bound] public TouchStick touchStick { get; } = null!;
    [field: Bound] public ChangeTouchButton pageChangeButton { get; } = null!;
    public SkillTouchButton[] skillButtons => _skillButtons;
    [field: Bound] public SceneObject skillRoot { get; } = null!;

    /// <summary>Without it the buttons are pale: what they name now does something else.</summary>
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

    /// <summary>Shows as many buttons as a page has slots.</summary>
    public void ChangeDispSkillButtons(int value)
    {
        for (var i = 0; i < _skillButtons.Length; i++)
            _skillButtons[i].Object.Active = i < value;
    }

    /// <summary>Where pad and keys push.</summary>
    public static Vector2 ReadStick() => Upright(GetValue(ActionStickType.Move) + CursorKeys());

    protected override void OnCreate()
    {
        touchScreen = TouchScreen.Create();
        foreach (var button in _skillButtons)
            button.Initialized(ShortcutKind.Non, null);
    }

    protected override void OnStart()
    {
        touchStick.stickInputEvent += ReadStick;
        touchScreen.stickInputEvent += () => Upright(GetValue(ActionStickType.Camera) + TurningKeys()) * PlayerCamera.FullTurn;
        touchScreen.zoomInputEvent += () => -GetValue(ActionAxisType.CameraZoom) * (Input.Scroll != Vector2.Zero ? 1 : ZoomSpeed * (float)Clock.Delta);
        touchScreen.resetInputEvent += () => GetButtonDown(ActionType.CameraMoveForward);
        for (var i = 0; i < _skillButtons.Length; i++)
            Bind(_skillButtons[i], ActionType.Fire1 + i, new(KeyCode.Alpha1 + i));
        Bind(pageChangeButton, ActionType.ShortCutChange, null);
    }

    // It lies on a layer of its own.
    protected override void OnDestroy()
    {
        if (touchScreen.Exists())
            touchScreen.Object.Destroy();
    }

    // The number keys press the slots, too, as long as the player has nothing else in mind for them.
    static void Bind(TouchButton button, ActionType action, InputSource_Key? number)
    {
        var isHeld = false;
        button.ButtonDownEvent += () =>
        {
            var isDown = GetButtonDown(action) || number is { isDown: true } && !IsAssigned(number.key);
            isHeld |= isDown;
            return isDown;
        };
        // A text field that begins to take the keys hides their release.
        button.ButtonUpEvent += () =>
        {
            var isUp = isHeld && !GetButton(action) && number is not { isPress: true };
            isHeld &= !isUp;
            return isUp;
        };
    }

    // The keys that move between controls are free to walk as long as there is none to move from.
    static Vector2 CursorKeys() => EventSystem.Current?.Selected is null
        ? new(Held(ActionType.CursorRight) - Held(ActionType.CursorLeft), Held(ActionType.CursorDown) - Held(ActionType.CursorUp))
        : Vector2.Zero;

    // Small keyboards have no number pad to turn the view with.
    static Vector2 TurningKeys() => TurningPush * new Vector2(HeldIfFree(TurnRight) - HeldIfFree(TurnLeft), HeldIfFree(TiltDown) - HeldIfFree(TiltUp));

    static int HeldIfFree(InputSource_Key key) => key.isPress && !IsAssigned(key.key) ? 1 : 0;

    static int Held(ActionType action) => GetAssign(action, 0) is InputController.InputSource_Key { isPress: true } ? 1 : 0;

    static Vector2 Upright(Vector2 stick) => stick with { Y = -stick.Y };
}
