namespace Engine.Sdl;

/// <summary>
/// Game pads of every make, with the same numbering of buttons and axes. They can be connected and disconnected at any time.
/// </summary>
sealed unsafe class SdlPads : IDisposable
{
    const float Full = short.MaxValue;

    readonly Dictionary<SDL_JoystickID, Pad> _pads = [];

    sealed class Pad(SDL_Gamepad* handle)
    {
        public readonly SDL_Gamepad* Handle = handle;
        /// <summary>The four large buttons, in the order of the system's positions.</summary>
        public readonly PadButton[] Lettered = [.. Enumerable.Range(0, 4).Select(place => FindButton(handle, (SDL_GamepadButton)place))];
        public float LeftTrigger, RightTrigger;
        public readonly bool[] Cross = new bool[4];
    }

    public void Take(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_JOYSTICK_ADDED when !SDL_IsGamepad(e.jdevice.which):
                Log.Warning("input", $"'{SDL_GetJoystickNameForID(e.jdevice.which)}' cannot be used, because the places of its buttons are unknown. "
                    + "The environment variable SDL_GAMECONTROLLERCONFIG can name them.");
                break;
            case SDL_EventType.SDL_EVENT_GAMEPAD_ADDED:
                Attach(e.gdevice.which);
                break;
            case SDL_EventType.SDL_EVENT_GAMEPAD_REMOVED when _pads.Remove(e.gdevice.which, out var gone):
                SDL_CloseGamepad(gone.Handle);
                Input.DetachPad((int)e.gdevice.which);
                break;
            case SDL_EventType.SDL_EVENT_GAMEPAD_BUTTON_DOWN or SDL_EventType.SDL_EVENT_GAMEPAD_BUTTON_UP
                when _pads.TryGetValue(e.gbutton.which, out var pad):
                Press((int)e.gbutton.which, pad, (SDL_GamepadButton)e.gbutton.button, e.gbutton.down);
                break;
            case SDL_EventType.SDL_EVENT_GAMEPAD_AXIS_MOTION when _pads.TryGetValue(e.gaxis.which, out var pad):
                Move((int)e.gaxis.which, pad, (SDL_GamepadAxis)e.gaxis.axis, e.gaxis.value / Full);
                break;
        }
    }

    public void Dispose()
    {
        foreach (var pad in _pads.Values)
            SDL_CloseGamepad(pad.Handle);
        _pads.Clear();
    }

    void Attach(SDL_JoystickID id)
    {
        if (_pads.ContainsKey(id))
            return;
        var handle = SDL_OpenGamepad(id);
        if (handle is null)
        {
            Log.Warning("input", $"A game pad was plugged in but cannot be used: {SDL_GetError()}");
            return;
        }
        _pads[id] = new(handle);
        Log.Info("input", $"Game pad: {SDL_GetGamepadName(handle)}");
        // Tells only which signs the buttons have. For the name of some makes, the settings would choose another numbering, but here it is the
        // same for all game pads.
        Input.AttachPad((int)id, SDL_GetGamepadType(handle) switch
        {
            SDL_GamepadType.SDL_GAMEPAD_TYPE_PS3 or SDL_GamepadType.SDL_GAMEPAD_TYPE_PS4 or SDL_GamepadType.SDL_GAMEPAD_TYPE_PS5 => Input.PadWithCross,
            >= SDL_GamepadType.SDL_GAMEPAD_TYPE_NINTENDO_SWITCH_PRO and <= SDL_GamepadType.SDL_GAMEPAD_TYPE_NINTENDO_SWITCH_JOYCON_PAIR => Input.PadWithPlus,
            _ => "",
        });
    }

    // On some makes, A and B have changed places, and so have X and Y. The letters decide, because the game names the buttons by them.
    static PadButton FindButton(SDL_Gamepad* handle, SDL_GamepadButton place) => SDL_GetGamepadButtonLabel(handle, place) switch
    {
        SDL_GamepadButtonLabel.SDL_GAMEPAD_BUTTON_LABEL_A => PadButton.South,
        SDL_GamepadButtonLabel.SDL_GAMEPAD_BUTTON_LABEL_B => PadButton.East,
        SDL_GamepadButtonLabel.SDL_GAMEPAD_BUTTON_LABEL_X => PadButton.West,
        SDL_GamepadButtonLabel.SDL_GAMEPAD_BUTTON_LABEL_Y => PadButton.North,
        _ => (PadButton)place,
    };

    static void Press(int id, Pad pad, SDL_GamepadButton button, bool down)
    {
        if (button is >= SDL_GamepadButton.SDL_GAMEPAD_BUTTON_DPAD_UP and <= SDL_GamepadButton.SDL_GAMEPAD_BUTTON_DPAD_RIGHT)
        {
            pad.Cross[button - SDL_GamepadButton.SDL_GAMEPAD_BUTTON_DPAD_UP] = down;
            Input.SetPad(id, PadAxis.CrossX, (pad.Cross[3] ? 1 : 0) - (pad.Cross[2] ? 1 : 0));
            Input.SetPad(id, PadAxis.CrossY, (pad.Cross[0] ? 1 : 0) - (pad.Cross[1] ? 1 : 0));
            return;
        }
        PadButton? known = button switch
        {
            >= SDL_GamepadButton.SDL_GAMEPAD_BUTTON_SOUTH and <= SDL_GamepadButton.SDL_GAMEPAD_BUTTON_NORTH => pad.Lettered[(int)button],
            SDL_GamepadButton.SDL_GAMEPAD_BUTTON_LEFT_SHOULDER => PadButton.LeftShoulder,
            SDL_GamepadButton.SDL_GAMEPAD_BUTTON_RIGHT_SHOULDER => PadButton.RightShoulder,
            SDL_GamepadButton.SDL_GAMEPAD_BUTTON_BACK => PadButton.Back,
            SDL_GamepadButton.SDL_GAMEPAD_BUTTON_START => PadButton.Start,
            SDL_GamepadButton.SDL_GAMEPAD_BUTTON_LEFT_STICK => PadButton.LeftStick,
            SDL_GamepadButton.SDL_GAMEPAD_BUTTON_RIGHT_STICK => PadButton.RightStick,
            _ => null,
        };
        if (known is { } place)
            Input.SetPad(id, place, down);
    }

    static void Move(int id, Pad pad, SDL_GamepadAxis axis, float value)
    {
        switch (axis)
        {
            case SDL_GamepadAxis.SDL_GAMEPAD_AXIS_LEFTX:
                Input.SetPad(id, PadAxis.LeftX, value);
                break;
            case SDL_GamepadAxis.SDL_GAMEPAD_AXIS_LEFTY:
                Input.SetPad(id, PadAxis.LeftY, value);
                break;
            case SDL_GamepadAxis.SDL_GAMEPAD_AXIS_RIGHTX:
                Input.SetPad(id, PadAxis.RightX, value);
                break;
            case SDL_GamepadAxis.SDL_GAMEPAD_AXIS_RIGHTY:
                Input.SetPad(id, PadAxis.RightY, value);
                break;
            case SDL_GamepadAxis.SDL_GAMEPAD_AXIS_LEFT_TRIGGER:
                pad.LeftTrigger = value;
                Input.SetPad(id, PadAxis.Triggers, pad.RightTrigger - pad.LeftTrigger);
                break;
            case SDL_GamepadAxis.SDL_GAMEPAD_AXIS_RIGHT_TRIGGER:
                pad.RightTrigger = value;
                Input.SetPad(id, PadAxis.Triggers, pad.RightTrigger - pad.LeftTrigger);
                break;
        }
    }
}
