namespace Engine;

public partial class PointerModule
{
    /// <summary>Deflection of a stick below which it has no effect, 0 to 1.</summary>
    const float DeadZone = 0.6f;

    readonly UiEvent _event = new();
    double _lastMoveTime;
    Vector2 _lastMove;
    int _movesInARow;

    /// <summary>Steps per second while a direction key is held.</summary>
    [field: Bound]
    public float MovesPerSecond { get; set; } = 10;

    /// <summary>Seconds between the first step and the second while a direction key is held.</summary>
    [field: Bound]
    public float RepeatDelay { get; set; } = 0.5f;

    /// <summary>Control that is pressed with the confirm key; null if there is none.</summary>
    public SceneObject? PressedByKey { get; set; }

    /// <summary>Direction that the player is pressing; y points up.</summary>
    protected virtual Vector2 MoveVector => new(
        Held(KeyCode.RightArrow) - Held(KeyCode.LeftArrow), Held(KeyCode.UpArrow) - Held(KeyCode.DownArrow));

    /// <summary>Whether a direction key was pressed in this frame.</summary>
    protected virtual bool MoveWentDown =>
        Input.WentDown(KeyCode.RightArrow) || Input.WentDown(KeyCode.LeftArrow) || Input.WentDown(KeyCode.UpArrow) || Input.WentDown(KeyCode.DownArrow);

    /// <summary>Whether the confirm key was pressed in this frame (first value), and whether it was released (second value).</summary>
    protected virtual (bool Down, bool Up) Submit =>
        (Input.WentDown(KeyCode.Return) || Input.WentDown(KeyCode.KeypadEnter), Input.WentUp(KeyCode.Return) || Input.WentUp(KeyCode.KeypadEnter));

    /// <summary>Whether the cancel key was released in this frame.</summary>
    protected virtual bool CancelWentUp => Input.WentUp(KeyCode.Escape);

    void ProcessSelected()
    {
        var isUsed = SendUpdate();
        if (!Events.SendsNavigation || isUsed)
            return;
        if (!SendMove())
            SendSubmit();
    }

    /// <summary>Notifies the selected control once a frame. Returns true if the control handles the keys itself.</summary>
    protected virtual bool SendUpdate()
    {
        if (Events.Selected is not { } selected)
            return false;
        _event.Renew();
        EventKinds.UpdateSelected.Send(selected, _event);
        return _event.IsUsed;
    }

    /// <summary>
    /// While a direction key is held, sends steps to the selected control: one at once, the next after a delay, then more at regular
    /// intervals. Returns true if the control handled a step.
    /// </summary>
    protected virtual bool SendMove()
    {
        var vector = MoveVector;
        if (vector == Vector2.Zero)
        {
            _movesInARow = 0;
            return false;
        }
        var isSimilar = Vector2.Dot(vector, _lastMove) > 0;
        var pause = isSimilar && _movesInARow == 1 ? RepeatDelay : 1 / MovesPerSecond;
        if (!MoveWentDown && Clock.Now <= _lastMoveTime + pause)
            return false;
        var direction = MoveEvent.DirectionOf(vector, DeadZone);
        if (direction == MoveDirection.None)
        {
            _movesInARow = 0;
            return false;
        }
        ReleaseKeyPress();
        var move = new MoveEvent(direction) { IsRepeated = isSimilar && _movesInARow > 0 && !MoveWentDown };
        EventKinds.Move.Send(Events.Selected, move);
        _movesInARow = isSimilar ? _movesInARow + 1 : 1;
        _lastMoveTime = Clock.Now;
        _lastMove = vector;
        return move.IsUsed;
    }

    /// <summary>
    /// Shows the selected control as pressed while the confirm key is held. Confirms or cancels when the key is released.
    /// </summary>
    protected virtual bool SendSubmit()
    {
        if (Events.Selected is not { } selected)
            return false;
        _event.Renew();
        var (isDown, isUp) = Submit;
        if (isDown && (EventKinds.PointerDown.FindTarget(selected) ?? EventKinds.PointerUp.FindTarget(selected)) is not null)
        {
            EventKinds.PointerDown.Send(selected, new PointerEvent());
            PressedByKey = selected;
        }
        if (isUp)
        {
            ReleaseKeyPress();
            EventKinds.Submit.Send(selected, _event);
        }
        if (CancelWentUp)
            EventKinds.Cancel.Send(selected, _event);
        return _event.IsUsed;
    }

    /// <summary>Shows the control as released that is pressed with the confirm key, without confirming.</summary>
    protected void ReleaseKeyPress()
    {
        if (PressedByKey is not { } pressed)
            return;
        PressedByKey = null;
        EventKinds.PointerUp.Send(pressed, new PointerEvent());
    }

    static int Held(KeyCode key) => Input.IsHeld(key) ? 1 : 0;
}
