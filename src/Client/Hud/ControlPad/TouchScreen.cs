/// <summary>
/// Area of the screen behind all controls. Dragging with one finger turns the camera, two fingers zoom, and a tap sends the character to
/// the tapped spot.
/// </summary>
[HookOrder(Update = -10)]
public sealed partial class TouchScreen : UIPanel, IPointerClick, IBeginDrag, IDrag, IEndDrag
{
    public delegate Vector2 StickInputEvent();
    public delegate float ZoomInputEvent();
    public delegate bool ResetInputEvent();

    const double DoubleTapTime = 0.3;

    /// <summary>
    /// Seconds during which taps are ignored after the area appears, because the player may still be clicking through a conversation.
    /// </summary>
    const double TimeToSee = 0.5;

    double? lastTouchTime;
    double shownAt;
    bool isDoubleTap;
    Vector2 prevInputPos;

    /// <summary>Events with which this area asks the pad and the keyboard for camera movements in every frame.</summary>
    public event StickInputEvent? stickInputEvent;
    public event ZoomInputEvent? zoomInputEvent;
    public event ResetInputEvent? resetInputEvent;

    /// <summary>Raised with the screen position of a tap.</summary>
    public GameEvent<Vector2> onTap { get; } = new();

    /// <summary>Whether taps reach the map; false while the player may still be pressing what has just closed.</summary>
    public bool TakesTaps => Clock.Now >= shownAt + TimeToSee;

    /// <summary>Time of the last press that has closed an explanation. It does nothing else.</summary>
    public static double closingPressAt { get; set; } = double.NegativeInfinity;

    public static TouchScreen Create() => UIUtil.CreatePanelUI<TouchScreen>("GELM/MainUI/TouchPanel", CanvasManager.Layer.TouchPanel);

    public override bool SetFocus(bool isOn) => false;

    public void OnPointerClick(PointerEvent e)
    {
        if (isTracking || e.Button != PointerButton.Left || !TakesTaps || e.ClickTime == closingPressAt)
            return;
        var isSecond = Clock.Now < lastTouchTime + DoubleTapTime;
        isDoubleTap |= isSecond;
        lastTouchTime = isSecond ? null : Clock.Now;
        onTap.Raise(e.Position);
    }

    protected override void OnUpdate()
    {
        if (NetManager.inst is not { isLogin: true })
        {
            if (isTracking)
                CancelTouch();
            return;
        }
        UpdatePinch();
        ReadPad();
        if (isDoubleTap)
            TouchButtonManager.SetNow((int)TouchButtonManager.ButtonType.CameraReset);
        isDoubleTap = false;
        if (dragValue != Vector2.Zero)
            TouchButtonManager.SetAnalogData((int)TouchButtonManager.StyckTipe.Styck1, dragValue);
        if (hasEnded)
        {
            dragValue = Vector2.Zero;
            hasEnded = false;
        }
        if (pinchDelta != 0)
            TouchButtonManager.SetAnalogData((int)TouchButtonManager.StyckTipe.Styck2, new(0, pinchDelta));
    }

    protected override void OnEnable() => shownAt = Clock.Now;

    protected override void OnDisable() => CancelTouch();

    void ReadPad()
    {
        var stick = stickInputEvent?.Invoke() ?? Vector2.Zero;
        if (stick != Vector2.Zero || prevInputPos != Vector2.Zero)
        {
            prevInputPos = stick;
            dragValue = stick;
        }
        // If the mouse is over a list, the wheel scrolls that list instead of zooming.
        var isWheelElsewhere = Input.Scroll != Vector2.Zero && CanvasManager.instance.eventSystem.Get<PointerModule>()?.UnderMouse != Object;
        if (!isWheelElsewhere && zoomInputEvent?.Invoke() is { } zoom and not 0)
            pinchDelta = zoom;
        isDoubleTap |= resetInputEvent?.Invoke() ?? false;
    }
}
