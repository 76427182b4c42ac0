namespace Engine.Sdl;

/// <summary>Passes the system's events to the game's input and loop, once a frame.</summary>
public sealed unsafe class SdlEvents : IDisposable
{
    readonly SdlWindow _window;
    readonly SdlSound? _sound;
    readonly SdlPads _pads = new();
    // Key code that was reported when each key was pressed. The release must report the same code, even if the keyboard layout has changed
    // in between.
    readonly KeyCode[] _pressed = new KeyCode[(int)SDL_Scancode.SDL_SCANCODE_COUNT];
    readonly SDL_FingerID[] _fingers = new SDL_FingerID[10];
    TextArea? _textArea;
    bool _isPadInHand, _isMouseHidden;

    public SdlEvents(SdlWindow window, SdlSound? sound)
    {
        _window = window;
        _sound = sound;
        SDL_SetHint(SDL_HINT_KEYCODE_OPTIONS, "french_numbers,latin_letters"u8);
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_GAMEPAD))
            Log.Warning("input", $"Game pads cannot be used: {SDL_GetError()}");
    }

    /// <summary>Handles all events that have arrived since the last call.</summary>
    public void Poll()
    {
        FollowTextField();
        FollowMouse();
        SDL_Event e;
        while (SDL_PollEvent(&e))
            Take(e);
    }

    public void Dispose()
    {
        _pads.Dispose();
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_GAMEPAD);
    }

    void Take(in SDL_Event e)
    {
        _sound?.Take(e);
        _isPadInHand = e.Type == SDL_EventType.SDL_EVENT_GAMEPAD_BUTTON_DOWN
            || _isPadInHand && e.Type is not (SDL_EventType.SDL_EVENT_KEY_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN);
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
                Log.Info("window", "The window was closed, or the system asked the game to end.");
                GameLoop.Quit();
                break;
            case SDL_EventType.SDL_EVENT_DID_ENTER_BACKGROUND:
                GameLoop.Pause(true);
                break;
            case SDL_EventType.SDL_EVENT_WILL_ENTER_FOREGROUND:
                GameLoop.Pause(false);
                break;
            case SDL_EventType.SDL_EVENT_LOW_MEMORY:
                Device.Main.RaiseLowMemory();
                break;
            case SDL_EventType.SDL_EVENT_KEYMAP_CHANGED:
                Device.Main.RaiseKeyboardChanged();
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                // A held key keeps its code while it repeats. Otherwise its first code would never be released.
                var key = e.key.repeat ? _pressed[(int)e.key.scancode] : KeyMap.Find(e.key.scancode, e.key.key);
                _pressed[(int)e.key.scancode] = key;
                Input.SetKey(key, true, KeyMap.Modifiers(e.key.mod));
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP:
                Input.SetKey(_pressed[(int)e.key.scancode], false);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                Input.Type(PtrToStringUTF8(e.text.text) ?? "");
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                Input.Compose(PtrToStringUTF8(e.edit.text) ?? "", Math.Max(0, e.edit.start), Math.Max(0, e.edit.length));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                Input.MoveMouse(_window.ToPixels(e.motion.x, e.motion.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                Input.MoveMouse(_window.ToPixels(e.button.x, e.button.y));
                Input.SetKey(MouseButton(e.button.button), e.button.down);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                Input.TurnWheel(new(e.wheel.x, e.wheel.y));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
                TakeFinger(e.tfinger, TouchPhase.Began);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
                TakeFinger(e.tfinger, TouchPhase.Moved);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_UP:
                TakeFinger(e.tfinger, TouchPhase.Ended);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                TakeFinger(e.tfinger, TouchPhase.Canceled);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                Input.ReleaseAll();
                Array.Clear(_fingers);
                _window.Measure();
                break;
            case >= SDL_EventType.SDL_EVENT_WINDOW_FIRST and <= SDL_EventType.SDL_EVENT_WINDOW_LAST:
                _window.Measure();
                break;
            default:
                _pads.Take(e);
                break;
        }
    }

    void TakeFinger(in SDL_TouchFingerEvent e, TouchPhase phase)
    {
        // Gives each finger the lowest free ID. The system's own IDs are long and never used again.
        var id = Array.IndexOf(_fingers, e.fingerID);
        if (id < 0)
        {
            if (phase != TouchPhase.Began)
                return;
            id = Array.IndexOf(_fingers, default);
            if (id < 0)
                return;
            _fingers[id] = e.fingerID;
        }
        if (phase is TouchPhase.Ended or TouchPhase.Canceled)
            _fingers[id] = default;
        Input.SetFinger(id, phase, new(e.x * _window.Width, (1 - e.y) * _window.Height));
    }

    void FollowTextField()
    {
        if (Input.IsCompositionTaken)
            SDL_ClearComposition(_window.Handle);
        Input.IsCompositionTaken = false;
        if (Input.TextArea == _textArea)
            return;
        if (Input.TextArea is { } area)
        {
            var place = _window.ToWindow(area.Position, area.Size);
            SDL_SetTextInputArea(_window.Handle, &place, (int)(area.Caret / _window.Density));
            if (_textArea is null)
            {
                // Players who use a game pad type with the on-screen keyboard, if the system has one. For all others, the system decides
                // whether to show it.
                SDL_SetHint(SDL_HINT_ENABLE_SCREEN_KEYBOARD, _isPadInHand ? "1"u8 : "auto"u8);
                SDL_StartTextInput(_window.Handle);
            }
        }
        else
        {
            SDL_StopTextInput(_window.Handle);
            Input.Compose("");
        }
        _textArea = Input.TextArea;
    }

    void FollowMouse()
    {
        if (Input.IsMouseAway == _isMouseHidden)
            return;
        _isMouseHidden = Input.IsMouseAway;
        if (_isMouseHidden)
            SDL_HideCursor();
        else
            SDL_ShowCursor();
    }

    static KeyCode MouseButton(int button) => button switch
    {
        SDL_BUTTON_LEFT => KeyCode.Mouse0,
        SDL_BUTTON_RIGHT => KeyCode.Mouse1,
        SDL_BUTTON_MIDDLE => KeyCode.Mouse2,
        SDL_BUTTON_X1 => KeyCode.Mouse3,
        SDL_BUTTON_X2 => KeyCode.Mouse4,
        _ => KeyCode.None,
    };
}
