namespace Engine;

/// <summary>The player's input by keyboard, mouse, touch screen and game pad, updated once a frame.</summary>
public static partial class Input
{
    const int KeyCount = 512;

    /// <summary>
    /// Number of frames after which a press that is still waiting is dropped. The screen has changed since then, so the press might hit
    /// something that the player did not mean.
    /// </summary>
    const int MostFramesWaiting = 10;

    /// <summary>
    /// Seconds without mouse input after which a pressed key or a finger means that the player has switched to another device.
    /// </summary>
    const double MouseRest = 2;

    static readonly Queue<InputEvent> Waiting = new();
    static readonly bool[] Held = new bool[KeyCount], Downs = new bool[KeyCount], Ups = new bool[KeyCount];
    static bool _mouseButtonChanged;
    static Vector2 _pressPlace;
    static double _mouseUsed;

    /// <summary>Whether any key or button was pressed in this frame.</summary>
    public static bool AnyKeyDown { get; private set; }

    /// <summary>Time of the player's last input. Sticks do not count, because they always move a little.</summary>
    public static double LastUsed { get; private set; }

    /// <summary>Whether a mouse is connected.</summary>
    public static bool HasMouse { get; set; } = true;

    /// <summary>Whether the game is controlled by touch. This is false for a desktop computer, even if it has a touch screen.</summary>
    public static bool TouchSupported { get; set; }

    /// <summary>Position of the mouse in pixels from the lower left corner.</summary>
    public static Vector2 MousePosition { get; private set; }

    /// <summary>Position of the first finger on the screen, or else of the mouse, in pixels from the lower left corner.</summary>
    public static Vector2 PointerPosition => Fingers.Count > 0 ? Fingers[0].Position : MousePosition;

    /// <summary>
    /// Greatest distance in pixels that the mouse has moved away from where its left button was last pressed. It distinguishes a drag from
    /// a click.
    /// </summary>
    public static float MouseTravel { get; private set; }

    /// <summary>
    /// Whether the player has switched to keyboard, game pad or touch screen. The mouse pointer then has no effect until the mouse is used
    /// again.
    /// </summary>
    public static bool IsMouseAway { get; private set; }

    /// <summary>Movement of the mouse wheel in this frame: positive y is away from the player, positive x is to the right.</summary>
    public static Vector2 Scroll { get; private set; }

    public static bool IsHeld(KeyCode key) => Known(key) && Held[(int)key];

    /// <summary>Whether the key was pressed in this frame.</summary>
    public static bool WentDown(KeyCode key) => Known(key) && Downs[(int)key];

    /// <summary>Whether the key was released in this frame.</summary>
    public static bool WentUp(KeyCode key) => Known(key) && Ups[(int)key];

    /// <summary>Updates the state of all devices from the events since the last frame. Called once a frame.</summary>
    public static void Sample()
    {
        Array.Clear(Downs);
        Array.Clear(Ups);
        Array.Clear(TurnedAxes);
        AnyKeyDown = false;
        _mouseButtonChanged = false;
        Scroll = Vector2.Zero;
        Keystrokes.Clear();
        SettleTouches();

        // A press and its release are never handled in the same frame, and neither are a press and a later movement. Events that would
        // break this rule wait for the next frame. Quick taps are therefore noticed, and at the right position.
        while (Waiting.TryPeek(out var next) && (IsLate(next) || Fits(next)))
        {
            Waiting.Dequeue();
            if (!IsLate(next))
                Apply(next);
        }
        FollowTyping();
    }

    /// <summary>Resets all input, and forgets the connected game pads.</summary>
    public static void Reset()
    {
        TouchSupported = false;
        Waiting.Clear();
        Fingers.Clear();
        Pads.Clear();
        PadNames.Clear();
        Array.Clear(Held);
        Array.Clear(AxisValues);
        LastUsed = 0;
        MousePosition = Vector2.Zero;
        UseMouse();
        Composition = Composition.None;
        IsCompositionTaken = false;
        IsFieldMissed = false;
        TextArea = null;
        Sample();
    }

    /// <summary>Reports that a key or mouse button was pressed or released.</summary>
    public static void SetKey(KeyCode key, bool down, KeyModifiers modifiers = 0)
    {
        if (Known(key))
            Waiting.Enqueue(new(InputKind.Key, (int)modifiers, (int)key, down));
    }

    /// <summary>Releases all keys, buttons, sticks and fingers, for example when the window loses the focus.</summary>
    public static void ReleaseAll() => Waiting.Enqueue(new(InputKind.ReleaseAll));

    /// <summary>Reports the position of the mouse in pixels from the lower left corner.</summary>
    public static void MoveMouse(Vector2 position) => Waiting.Enqueue(new(InputKind.MouseMove, Position: position));

    /// <summary>Reports movement of the mouse wheel, in notches.</summary>
    public static void TurnWheel(Vector2 notches) => Waiting.Enqueue(new(InputKind.Scroll, Position: notches));

    static bool Known(KeyCode key) => key > KeyCode.None && (int)key < KeyCount;

    static bool IsMouse(int key) => key is >= (int)KeyCode.Mouse0 and <= (int)KeyCode.Mouse6;

    // Drops presses that have waited too long, except keys while the player is writing, so that no letter is lost.
    static bool IsLate(in InputEvent e) => e is { Kind: InputKind.Key or InputKind.PadButton, Flag: true }
        && Clock.Frame - e.Frame > MostFramesWaiting && (TextArea is null || IsMouse(e.Code));

    static bool Fits(in InputEvent e) => e.Kind switch
    {
        InputKind.Key => Held[e.Code] == e.Flag || !(Downs[e.Code] || Ups[e.Code]),
        InputKind.PadButton => Fits(e with { Kind = InputKind.Key }),
        InputKind.PadAxis => !(TurnedAxes[e.Code] && IsTurn(e)),
        InputKind.ReleaseAll => !AnyKeyDown && !Fingers.Exists(t => t.Phase == TouchPhase.Began),
        InputKind.MouseMove => !_mouseButtonChanged,
        InputKind.Finger => FingerFits(e),
        _ => true,
    };

    static void Apply(in InputEvent e)
    {
        if (e.Kind is not (InputKind.PadAxis or InputKind.ReleaseAll) && (e.Kind != InputKind.MouseMove || e.Position != MousePosition))
            LastUsed = Clock.Now;
        switch (e.Kind)
        {
            case InputKind.Key:
                Change(e.Code, e.Flag);
                // While an input method has unfinished text, keys affect only that text.
                if (e.Flag && e.Code < (int)KeyCode.Mouse0 && Composition.Text.Length == 0)
                    Keystrokes.Add(new((KeyCode)e.Code, (KeyModifiers)e.Id));
                break;
            case InputKind.ReleaseAll:
                for (var key = 0; key < KeyCount; key++)
                    Change(key, false);
                Array.Clear(AxisValues);
                CancelTouches();
                break;
            case InputKind.MouseMove:
                if (e.Position != MousePosition)
                    UseMouse();
                MousePosition = e.Position;
                MouseTravel = Math.Max(MouseTravel, Vector2.Distance(_pressPlace, MousePosition));
                break;
            case InputKind.Scroll:
                UseMouse();
                Scroll += e.Position;
                break;
            case InputKind.Finger:
                MoveFinger(e);
                break;
            case InputKind.Text:
                Keystrokes.Add(new(KeyCode.None, KeyModifiers.None, e.Text));
                break;
            case InputKind.Compose:
                Composition = new(e.Text!, e.Code, e.Length);
                break;
            default:
                ApplyPad(e);
                break;
        }
    }

    static void Change(int key, bool down)
    {
        if (Held[key] == down)
            return;
        Held[key] = down;
        (down ? Downs : Ups)[key] = true;
        AnyKeyDown |= down;
        _mouseButtonChanged |= IsMouse(key);
        if (IsMouse(key))
            UseMouse();
        else if (down)
            LeaveMouse();
        if (down && key == (int)KeyCode.Mouse0)
        {
            _pressPlace = MousePosition;
            MouseTravel = 0;
        }
    }

    static void UseMouse()
    {
        IsMouseAway = false;
        _mouseUsed = Clock.Now;
    }

    static void LeaveMouse() =>
        IsMouseAway |= Clock.Now - _mouseUsed > MouseRest && !IsHeld(KeyCode.Mouse0) && !IsHeld(KeyCode.Mouse1) && !IsHeld(KeyCode.Mouse2);
}
