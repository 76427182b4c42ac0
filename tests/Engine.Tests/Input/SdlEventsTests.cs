using Engine.Sdl;
using SDL;
using static SDL.SDL3;

namespace Engine.Tests.Inputs;

/// <summary>Devices that the system simulates, read as the game reads real ones.</summary>
public unsafe class SdlEventsTests : EngineTest
{
    const int Width = 640, Height = 360;

    // Places of the buttons on a simulated game pad.
    const int South = 0, East = 1, Back = 4, Start = 6, LeftShoulder = 9, Up = 11, Left = 13;
    const int LeftTrigger = 4, RightTrigger = 5;

    readonly SdlWindow _window = new("test", (Width, Height), offscreen: true);
    readonly SdlEvents _events;

    public SdlEventsTests()
    {
        // Nobody gives the focus to a window that is out of sight.
        SDL_SetHint(SDL_HINT_JOYSTICK_ALLOW_BACKGROUND_EVENTS, "1"u8);
        _events = new(_window, null);
        Frame();
    }

    public override void Dispose()
    {
        _events.Dispose();
        _window.Dispose();
        base.Dispose();
        GC.SuppressFinalize(this);
    }

    // A make whose lower button is the A, one with a cross there, and one on which the A is to the right.
    [Theory]
    [InlineData(0x045E, 0x028E, "", KeyCode.JoystickButton0, KeyCode.JoystickButton1)]
    [InlineData(0x054C, 0x0CE6, Input.PadWithCross, KeyCode.JoystickButton0, KeyCode.JoystickButton1)]
    [InlineData(0x057E, 0x2009, Input.PadWithPlus, KeyCode.JoystickButton1, KeyCode.JoystickButton0)]
    public void GamepadButtonsMatchTheirLabelsForAllMakers(int maker, int product, string name, KeyCode south, KeyCode east)
    {
        var pad = Plug(maker, product);
        Assert.Equal([name], Input.JoystickNames);
        foreach (var (button, key) in new[]
                 {
                     (South, south), (East, east), (Back, KeyCode.JoystickButton6), (Start, KeyCode.JoystickButton7), (LeftShoulder, KeyCode.JoystickButton4),
                 })
        {
            Press(pad, button, true);
            Frame();
            Assert.Equal([key], HeldButtons());
            Press(pad, button, false);
            Frame();
            Assert.Empty(HeldButtons());
        }
    }

    [Fact]
    public void GamepadSticksTriggersAndDPadMoveTheirAxes()
    {
        var pad = Plug();
        Turn(pad, 0, -32768);
        Turn(pad, 1, 32767);
        Turn(pad, 2, 16384);
        Turn(pad, LeftTrigger, 32767);
        Press(pad, Up, true);
        Press(pad, Left, true);
        Frame();
        Assert.Equal([-1, 1, -1, 0.5f, 0, -1, 1], Axes().Select(value => MathF.Round(value, 2)));
        Turn(pad, LeftTrigger, -32768);
        Frame();
        Turn(pad, RightTrigger, 32767);
        Press(pad, Up, false);
        Frame();
        Assert.Equal([-1, 1, 1, 0.5f, 0, -1, 0], Axes().Select(value => MathF.Round(value, 2)));
    }

    [Fact]
    public void DisconnectedGamepadReleasesButtonsAndWorksAfterReconnect()
    {
        var first = Plug();
        var second = Plug();
        Press(first, South, true);
        Press(first, Left, true);
        Turn(first, 0, 32767);
        Press(second, Start, true);
        Frame();
        Assert.Equal([KeyCode.JoystickButton0], HeldButtons());
        SDL_DetachVirtualJoystick(first);
        Frame();
        Assert.Equal((1, 0, 0), (Input.JoystickNames.Count, HeldButtons().Length, Axes().Count(value => value != 0)));
        Press(second, East, true);
        Frame();
        Assert.Equal([KeyCode.JoystickButton1], HeldButtons());

        SDL_DetachVirtualJoystick(second);
        Frame();
        Assert.Empty(HeldButtons());
        Press(Plug(), South, true);
        Frame();
        Assert.Equal([KeyCode.JoystickButton0], HeldButtons());
    }

    [Fact]
    public void UnsupportedGamepadIsReportedInLog()
    {
        Plug(name: "Old wheel", type: SDL_JoystickType.SDL_JOYSTICK_TYPE_UNKNOWN);
        Assert.Empty(Input.JoystickNames);
        Assert.Contains("'Old wheel' cannot be used", Assert.Single(Logged, line => line.Level == LogLevel.Warning).Text);
    }

    [Fact]
    public void TouchesAreReportedAtTheirPositionAndNotAsMouse()
    {
        Touch(SDL_EventType.SDL_EVENT_FINGER_DOWN, 900, 0.25f, 0.25f);
        Touch(SDL_EventType.SDL_EVENT_FINGER_DOWN, 901, 0.5f, 1);
        Frame();
        Assert.Equal([(0, TouchPhase.Began, new(160, 270)), (1, TouchPhase.Began, new(320, 0))], Fingers());
        Touch(SDL_EventType.SDL_EVENT_FINGER_MOTION, 901, 0.75f, 0.5f);
        Touch(SDL_EventType.SDL_EVENT_FINGER_CANCELED, 900, 0.25f, 0.25f);
        Frame();
        Assert.Equal([(0, TouchPhase.Canceled, new(160, 270)), (1, TouchPhase.Moved, new(480, 180))], Fingers());
        Touch(SDL_EventType.SDL_EVENT_FINGER_DOWN, 902, 0, 0);
        Frame();
        Assert.Equal([(1, TouchPhase.Stationary, new(480, 180)), (0, TouchPhase.Began, new(0, 360))], Fingers());
        Assert.False(Input.IsHeld(KeyCode.Mouse0));
    }

    [Fact]
    public void AllInputIsReleasedWhenWindowLosesFocus()
    {
        var pad = Plug();
        Press(pad, South, true);
        Turn(pad, 0, 32767);
        Touch(SDL_EventType.SDL_EVENT_FINGER_DOWN, 900, 0.5f, 0.5f);
        Frame();
        Push(new() { type = (uint)SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST });
        Frame();
        Assert.Equal((0, 0), (HeldButtons().Length, Axes().Count(value => value != 0)));
        Assert.Equal(TouchPhase.Canceled, Assert.Single(Input.Touches).Phase);
        // The finger is still on the screen, and begins anew only when it touches again.
        Touch(SDL_EventType.SDL_EVENT_FINGER_MOTION, 900, 0.6f, 0.5f);
        Touch(SDL_EventType.SDL_EVENT_FINGER_UP, 900, 0.6f, 0.5f);
        Frame();
        Assert.Empty(Input.Touches);
    }

    [Fact]
    public void HeldKeyIsReleasedAfterKeyboardLayoutChanged()
    {
        Key(SDL_EventType.SDL_EVENT_KEY_DOWN, SDL_Keycode.SDLK_W);
        Key(SDL_EventType.SDL_EVENT_KEY_DOWN, SDL_Keycode.SDLK_Z, repeat: true);
        Frame();
        Assert.True(Input.IsHeld(KeyCode.W));
        Key(SDL_EventType.SDL_EVENT_KEY_UP, SDL_Keycode.SDLK_Z);
        Frame();
        Assert.Equal((false, false), (Input.IsHeld(KeyCode.W), Input.IsHeld(KeyCode.Z)));

        static void Key(SDL_EventType type, SDL_Keycode code, bool repeat = false) => Push(new()
        {
            key = new() { type = type, scancode = SDL_Scancode.SDL_SCANCODE_W, key = code, down = type == SDL_EventType.SDL_EVENT_KEY_DOWN, repeat = repeat },
        });
    }

    void Frame()
    {
        SDL_UpdateJoysticks();
        _events.Poll();
        Input.Sample();
    }

    SDL_JoystickID Plug(int maker = 0x045E, int product = 0x028E, string name = "Pad", SDL_JoystickType type = SDL_JoystickType.SDL_JOYSTICK_TYPE_GAMEPAD)
    {
        fixed (byte* letters = System.Text.Encoding.UTF8.GetBytes(name + '\0'))
        {
            var pad = new SDL_VirtualJoystickDesc
            {
                version = (uint)sizeof(SDL_VirtualJoystickDesc), type = (ushort)type, name = letters,
                vendor_id = (ushort)maker, product_id = (ushort)product, naxes = 6, nbuttons = 15,
            };
            var id = SDL_AttachVirtualJoystick(&pad);
            // Released triggers are at the end of their axes.
            SDL_OpenJoystick(id);
            Turn(id, LeftTrigger, -32768);
            Turn(id, RightTrigger, -32768);
            Frame();
            return id;
        }
    }

    static void Press(SDL_JoystickID pad, int button, bool down) => SDL_SetJoystickVirtualButton(SDL_GetJoystickFromID(pad), button, down);

    static void Turn(SDL_JoystickID pad, int axis, short value) => SDL_SetJoystickVirtualAxis(SDL_GetJoystickFromID(pad), axis, value);

    static void Touch(SDL_EventType type, ulong finger, float x, float y) =>
        Push(new() { tfinger = new() { type = type, touchID = (SDL_TouchID)1, fingerID = (SDL_FingerID)finger, x = x, y = y } });

    static void Push(SDL_Event e) => SDL_PushEvent(&e);

    static KeyCode[] HeldButtons() => [.. Enumerable.Range((int)KeyCode.JoystickButton0, 20).Select(key => (KeyCode)key).Where(Input.IsHeld)];

    static float[] Axes() =>
        [.. new[] { "1_X axis", "1_Y axis", "1_3rd axis", "1_4th axis", "1_5th axis", "1_6th axis", "1_7th axis" }.Select(Input.GetAxis)];

    static (int, TouchPhase, Vector2)[] Fingers() => [.. Input.Touches.Select(finger => (finger.Id, finger.Phase, finger.Position))];
}
