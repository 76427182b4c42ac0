namespace Engine;

/// <summary>
/// Sends interface events for mouse, fingers and keys. Subclasses can replace the keys for moving, confirming and cancelling.
/// </summary>
public partial class PointerModule : InputModule
{
    /// <summary>Greatest number of seconds between the two presses of a double click.</summary>
    const double MultiClickTime = 0.3;

    readonly Dictionary<int, PointerEvent> _fingers = [];
    readonly PointerEvent[] _buttons =
    [
        new() { PointerId = PointerEvent.Mouse, Button = PointerButton.Left },
        new() { PointerId = -2, Button = PointerButton.Right },
        new() { PointerId = -3, Button = PointerButton.Middle },
    ];
    Vector2 _mouse;

    /// <summary>Topmost object under the mouse.</summary>
    public SceneObject? UnderMouse => _buttons[0].Hit?.Object;

    /// <summary>Whether the interface ignores all input while the window has no focus, as usual on a desktop.</summary>
    public virtual bool IgnoresWithoutFocus => true;

    public override bool IsSupported => Input.HasMouse || Input.TouchSupported;

    public override void Deactivate()
    {
        LetGoOfAll();
        Events.Select(null);
    }

    public override void Process()
    {
        if (IgnoresWithoutFocus && !Screen.Main.IsFocused)
        {
            LetGoOfAll();
            return;
        }
        ProcessSelected();
        if (!ProcessTouches() && Input.HasMouse)
            ProcessMouse();
    }

    /// <summary>Sends the events of all fingers; returns false if none touches the screen.</summary>
    protected virtual bool ProcessTouches()
    {
        var isAny = false;
        for (var i = 0; i < Input.Touches.Count; i++)
        {
            var touch = Input.Touches[i];
            if (touch.IsIndirect)
                continue;
            if (!_fingers.TryGetValue(touch.Id, out var finger))
            {
                finger = new() { PointerId = touch.Id };
                _fingers[touch.Id] = finger;
            }
            var isPressed = touch.Phase == TouchPhase.Began;
            var isReleased = touch.Phase is TouchPhase.Ended or TouchPhase.Canceled;
            Take(finger, touch.Position, isPressed ? Vector2.Zero : touch.Movement, Events.FindTouched(touch.Position));
            if (touch.Phase == TouchPhase.Canceled)
                finger.IsEligibleForClick = false;
            if (isPressed)
                Enter(finger, finger.Hit?.Object);
            ProcessPress(finger, isPressed, isReleased);
            if (isReleased)
                Enter(finger, null);
            else
                ProcessMovement(finger);
            isAny |= !isReleased;
        }
        return isAny;
    }

    /// <summary>Sends the events of the three mouse buttons and the wheel.</summary>
    protected virtual void ProcessMouse()
    {
        var position = Input.MousePosition;
        var delta = Input.MousePosition - _mouse;
        _mouse = position;
        var hit = Input.IsMouseAway ? null : Events.FindHit(position);
        for (var i = 0; i < _buttons.Length; i++)
        {
            var button = _buttons[i];
            var key = KeyCode.Mouse0 + i;
            Take(button, position, delta, hit);
            var isReleased = Input.WentUp(key);
            ProcessPress(button, Input.WentDown(key), isReleased);
            if (i == 0)
            {
                if (isReleased && hit?.Object != button.Entered)
                    Enter(button, null);
                ProcessMovement(button);
            }
            else
                ProcessDrag(button);
        }
        if (Input.Scroll == Vector2.Zero)
            return;
        _buttons[0].ScrollDelta = Input.Scroll;
        EventKinds.Scroll.SendUp(hit?.Object, _buttons[0]);
    }

    static void Take(PointerEvent pointer, Vector2 position, Vector2 delta, PointerHit? hit)
    {
        pointer.Renew();
        pointer.Position = position;
        pointer.Delta = delta;
        pointer.Hit = hit;
        pointer.ScrollDelta = Vector2.Zero;
    }

    /// <summary>Ends all presses without a click.</summary>
    void LetGoOfAll()
    {
        foreach (var finger in _fingers.Values)
            LetGo(finger);
        foreach (var button in _buttons)
            LetGo(button);
    }

    void LetGo(PointerEvent pointer)
    {
        if (pointer.PressTarget is null && pointer.DragTarget is null && pointer.Entered is null)
            return;
        pointer.IsEligibleForClick = false;
        pointer.Hit = null;
        Release(pointer);
        Enter(pointer, null);
    }
}
