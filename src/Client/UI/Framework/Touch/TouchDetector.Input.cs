public partial class TouchDetector
{
    /// <summary>What the followed pointer did in one frame. An empty one stands for no pointer.</summary>
    public readonly struct InputInfo(InputInfo.Phase phase, Vector3 position, int touchId)
    {
        public enum Phase { Non, Down, Drag, Up }

        public readonly Phase phase = phase;
        public readonly Vector3 position = position;
        public readonly float inputedTime = (float)Clock.Now;
        public readonly int touchId = touchId;

        public bool isEmpty => phase == Phase.Non;
        public float passedTime => (float)Clock.Now - inputedTime;
    }

    int? enableTouchId;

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

    /// <summary>The finger that is followed already, else the first that has just come down.</summary>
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
