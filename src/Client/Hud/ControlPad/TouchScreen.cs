/// <summary>The part of the screen behind everything. A finger turns the camera there, two zoom, and a tap sends the character on its way.</summary>
[HookOrder(Update = -10)]
public sealed partial class TouchScreen : UIPanel, IPointerClick, IBeginDrag, IDrag, IEndDrag
{
    public delegate Vector2 StickInputEvent();
    public delegate float ZoomInputEvent();
    public delegate bool ResetInputEvent();

    const double DoubleTapTime = 0.3;

    /// <summary>A click that goes on through a talk means no place behind it.</summary>
    const double TimeToSee = 0.5;

    double? lastTouchTime;
    double shownAt;
    bool isDoubleTap;
    Vector2 prevInputPos;

    /// <summary>What pads and keys say of the camera.</summary>
    public event StickInputEvent? stickInputEvent;
    public event ZoomInputEvent? zoomInputEvent;
    public event ResetInputEvent? resetInputEvent;

    /// <summary>Raised with the place of the screen that was tapped.</summary>
    public GameEvent<Vector2> onTap { get; } = new();

    public static TouchScreen Create() => UIUtil.CreatePanelUI<TouchScreen>("GELM/MainUI/TouchPanel", CanvasManager.Layer.TouchPanel);

    public override bool SetFocus(bool isOn) => false;

    public void OnPointerClick(PointerEvent e)
    {
        if (isTracking || e.Button != PointerButton.Left || Clock.Now < shownAt + TimeToSee)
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
        // A wheel that turns over a list is the list's.
        var isWheelElsewhere = Input.Scroll != Vector2.Zero && CanvasManager.instance.eventSystem.Get<PointerModule>()?.UnderMouse != Object;
        if (!isWheelElsewhere && zoomInputEvent?.Invoke() is { } zoom and not 0)
            pinchDelta = zoom;
        isDoubleTap |= resetInputEvent?.Invoke() ?? false;
    }
}
