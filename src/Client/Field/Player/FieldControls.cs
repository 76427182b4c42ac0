/// <summary>Carries what the player does with keys, pad and mouse to the character and its camera, until the main screen has a stick of its own.</summary>
[HookOrder(Update = -10)]
public sealed class FieldControls : Component
{
    /// <summary>
    /// PadTurn scales the pad's stick before it shares a slot with drags, which arrive as fractions
    /// of the screen.
    /// </summary>
    const float PadTurn = 0.2f, ZoomStep = 0.6f;

    readonly TouchDetector _pointer = new();
    /// <summary>
    /// Decided once when a touch starts and kept until the next one, so a drag that begins on the
    /// UI never turns the camera, even if it later leaves the UI.
    /// </summary>
    bool _isOnField;

    /// <summary>Where the player wants the character to go; none once it is there or steers it otherwise.</summary>
    public Vector3? goal
    {
        get => Player.goal;
        set => Player.goal = value;
    }

    PlayerController Player => Get<PlayerController>()!;

    protected override void OnCreate()
    {
        // No hit in the event system means the touch began on the field. Without an event system,
        // the touch counts as on the field, too.
        _pointer.onTouchStart.Add(touch => _isOnField = EventSystem.Current?.FindHit(new(touch.touchStartPositon.X, touch.touchStartPositon.Y)) is null);
        _pointer.onTouchEnd.Add(Tap);
        _pointer.onDrag.Add(Turn);
    }

    protected override void OnUpdate()
    {
        // Returning here also skips the pointer, so drags and taps are not handled before login or
        // while the player types.
        if (!NetManager.inst.Exists() || !NetManager.inst.isLogin || Typed())
            return;
        var stick = PadInput.GetValue(PadInput.ActionStickType.Move) * new Vector2(1, -1);
        // Only a stick longer than 1 is shortened: (1, 1) becomes about (0.71, 0.71), while (0.5,
        // 0) stays and keeps its slower push.
        TouchButtonManager.SetAnalogData((int)TouchButtonManager.StyckTipe.Styck0, stick / Math.Max(1, stick.Length()));
        var camera = PadInput.GetValue(PadInput.ActionStickType.Camera);
        if (camera != Vector2.Zero)
            TouchButtonManager.SetAnalogData((int)TouchButtonManager.StyckTipe.Styck1, new Vector2(camera.X, -camera.Y) * PadTurn);
        _pointer.Update();
        var zoom = -PadInput.GetValue(PadInput.ActionAxisType.CameraZoom);
        if (zoom != 0)
            TouchButtonManager.SetAnalogData((int)TouchButtonManager.StyckTipe.Styck2, new(0, zoom * ZoomStep));
        if (PadInput.GetButtonDown(PadInput.ActionType.CameraMoveForward))
            TouchButtonManager.SetNow((int)TouchButtonManager.ButtonType.CameraReset);
    }

    static bool Typed()
    {
        if (EventSystem.Current?.Selected?.Get<InputField>() is null)
            return false;
        TouchButtonManager.Reset();
        return true;
    }

    void Turn(DragInfo drag)
    {
        // Measured in shares of the screen, so turning does not depend on resolution: 192 pixels
        // on a screen 1920 wide give 0.1.
        var travel = drag.dragDirection / new Vector3(Screen.Main.Width, Screen.Main.Height, 1);
        if (_isOnField)
            TouchButtonManager.SetAnalogData((int)TouchButtonManager.StyckTipe.Styck1, new(travel.X, travel.Y));
    }

    void Tap(TouchInfo touch)
    {
        // A touch that travelled further than the drag threshold was a drag and must not count as
        // a tap. Without an event system, only a touch that did not move counts.
        if (_isOnField && touch.touchDistance <= (EventSystem.Current?.DragThreshold ?? 0))
            Player.TapPanel(new(touch.currentPositon.X, touch.currentPositon.Y));
    }
}
