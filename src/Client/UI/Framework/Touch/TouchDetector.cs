/// <summary>
/// Recognises taps, drags and flicks of one finger, or of the mouse if there is no touch screen. The owner must call its update method once
/// per frame.
/// </summary>
public class TouchDetector
{
    public sealed class TouchEvent : GameEvent<TouchInfo>;
    public sealed class DragEvent : GameEvent<DragInfo>;
    public sealed class FlickEvent : GameEvent<FlickInfo>;

    readonly Func<InputInfo> updateFunc;
    InputInfo prevInput, touchStartInput, dragStartInput, flickStartInput;
    int? enableTouchId;

    public TouchDetector()
    {
        updateFunc = Input.TouchSupported ? CheckTouchInput : CheckMouseInput;
        flickEnableDistance = Screen.Main.Width * 0.1f;
        flickEnableSpeed = flickEnableDistance * 10;
    }

    public virtual TouchEvent onTouchStart { get; } = new();
    public virtual TouchEvent onTouchEnd { get; } = new();
    public virtual DragEvent onDragBegin { get; } = new();
    public virtual DragEvent onDrag { get; } = new();
    public virtual DragEvent onDragEnd { get; } = new();

    /// <summary>
    /// Raised for a flick: the finger leaves the screen while it is still moving fast, and far enough from the point at which it became
    /// fast.
    /// </summary>
    public virtual FlickEvent onFlick { get; } = new();

    /// <summary>Minimum speed of a flick in pixels per second; minimum distance of a flick in pixels.</summary>
    public float flickEnableSpeed { get; set; }
    public float flickEnableDistance { get; set; }

    public virtual void Reset()
    {
        prevInput = default;
        touchStartInput = default;
        dragStartInput = default;
        flickStartInput = default;
        enableTouchId = null;
    }

    public virtual void Update()
    {
        var input = updateFunc();
        switch (input.phase)
        {
            case InputInfo.Phase.Down:
                touchStartInput = input;
                onTouchStart.Raise(new(input.position, Vector3.Zero, input.position, 0, input.touchId));
                break;
            case InputInfo.Phase.Drag:
                Drag(input);
                FollowSpeed(input);
                break;
            case InputInfo.Phase.Up:
                Release(input);
                break;
            default:
                Reset();
                return;
        }
        prevInput = input;
    }

    void Drag(in InputInfo input)
    {
        if (!dragStartInput.isEmpty)
        {
            onDrag.Raise(DragOf(input, touchStartInput.touchId));
            return;
        }
        var threshold = EventSystem.Current?.DragThreshold ?? 0;
        if (Vector3.DistanceSquared(touchStartInput.position, input.position) <= threshold * threshold)
            return;
        dragStartInput = input;
        onDragBegin.Raise(DragOf(input, touchStartInput.touchId));
    }

    void FollowSpeed(in InputInfo input)
    {
        var isFast = Vector3.Distance(prevInput.position, input.position) >= flickEnableSpeed * (float)Clock.Delta;
        if (!isFast)
            flickStartInput = default;
        else if (flickStartInput.isEmpty)
            flickStartInput = input;
    }

    void Release(in InputInfo input)
    {
        var start = touchStartInput.position;
        var previous = prevInput.position;
        var now = input.position;
        var time = touchStartInput.passedTime;
        if (!touchStartInput.isEmpty)
            onTouchEnd.Raise(new(start, previous, now, time, input.touchId));
        if (!dragStartInput.isEmpty)
            onDragEnd.Raise(DragOf(input, input.touchId));
        if (!flickStartInput.isEmpty && Vector3.Distance(flickStartInput.position, now) > flickEnableDistance)
        {
            var speed = Vector3.Distance(previous, now) / (float)Clock.Delta;
            onFlick.Raise(new(start, previous, now, time, input.touchId, flickStartInput.position, speed, flickStartInput.passedTime));
        }
        touchStartInput = default;
        dragStartInput = default;
        flickStartInput = default;
    }

    DragInfo DragOf(in InputInfo input, int touchId) =>
        new(touchStartInput.position, prevInput.position, input.position, touchStartInput.passedTime, dragStartInput.passedTime, touchId);

    /// <summary>State of the tracked finger or mouse in one frame. The default value means that there is no finger.</summary>
    public readonly struct InputInfo(InputInfo.Phase phase, Vector3 position, int touchId)
    {
        public enum Phase { Non, Down, Drag, Up }

        public readonly Phase phase = phase;
        public readonly Vector3 position = position;
        public readonly double inputedTime = Clock.Now;
        public readonly int touchId = touchId;

        public bool isEmpty => phase == Phase.Non;
        public float passedTime => (float)(Clock.Now - inputedTime);
    }

    protected virtual InputInfo CheckTouchInput()
    {
        if (GetEnableTouch() is not { } touch)
            return default;
        var phase = touch.Phase switch
        {
            TouchPhase.Began => InputInfo.Phase.Down,
            TouchPhase.Moved or TouchPhase.Stationary => InputInfo.Phase.Drag,
            _ => InputInfo.Phase.Up,
        };
        return new(phase, new(touch.Position, 0), touch.Id);
    }

    /// <summary>The finger that is already being tracked, or else the first finger that has just touched the screen.</summary>
    protected virtual Touch? GetEnableTouch()
    {
        if (Input.Touches.Count == 0)
            return null;
        foreach (var touch in Input.Touches)
        {
            if (enableTouchId is { } followed ? touch.Id != followed : touch.Phase != TouchPhase.Began)
                continue;
            enableTouchId = touch.Phase is TouchPhase.Ended or TouchPhase.Canceled ? null : touch.Id;
            return touch;
        }
        enableTouchId = null;
        return null;
    }

    protected virtual InputInfo CheckMouseInput()
    {
        var phase = Input.WentDown(KeyCode.Mouse0) ? InputInfo.Phase.Down
            : Input.WentUp(KeyCode.Mouse0) ? InputInfo.Phase.Up
            : Input.IsHeld(KeyCode.Mouse0) ? InputInfo.Phase.Drag
            : InputInfo.Phase.Non;
        return phase == InputInfo.Phase.Non ? default : new(phase, new(Input.MousePosition, 0), 0);
    }
}
