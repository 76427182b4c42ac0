/// <summary>Lets the pad actions move, confirm and cancel in the interface; mouse and fingers work as everywhere.</summary>
public sealed class MorvikPadInputModule : PointerModule
{
    const double LookInterval = 0.2;

    /// <summary>Seconds within which two clicks may be a double click, as on most systems.</summary>
    const double DoubleClick = 0.5;

    /// <summary>Frames between both presses of a double click, however long they are: the release takes one.</summary>
    const int DoubleClickFrames = 2;

    bool _isSubmitDropped, _isCancelDropped, _isStickFree;
    double _nextLook;
    (SceneObject?, string?, string?) _pressed;
    long _pressedFrame;

    /// <summary>A control took the cancelling of this frame, so that it closes no window too.</summary>
    public bool isCancelTaken { get; private set; }

    public override bool WantsActivation() => true;

    protected override Vector2 MoveVector
    {
        get
        {
            var cursor = PadInput.GetValue(PadInput.ActionStickType.Cursor);
            var stick = PadInput.GetValue(PadInput.ActionStickType.Move);
            if (cursor == Vector2.Zero && stick != Vector2.Zero && IsStickFree)
                cursor = stick;
            return cursor * new Vector2(1, -1);
        }
    }

    // It may walk, push furniture, or bring nearer what stands on a stage. Looking for those in each frame would leave garbage.
    bool IsStickFree
    {
        get
        {
            if (PadInput.inst is not { isPadUsed: true } || Events.Selected is null)
                return false;
            if (Clock.Now >= _nextLook)
            {
                _nextLook = Clock.Now + LookInterval;
                _isStickFree = Scenes.FindComponent<GELM.Preview.PreviewPanel>() is null && !Scenes.FindComponents<TouchStick>().Exists(stick => stick.Enabled);
            }
            return _isStickFree;
        }
    }

    protected override bool MoveWentDown =>
        PadInput.GetButtonDown(PadInput.ActionType.CursorRight) || PadInput.GetButtonDown(PadInput.ActionType.CursorLeft)
        || PadInput.GetButtonDown(PadInput.ActionType.CursorUp) || PadInput.GetButtonDown(PadInput.ActionType.CursorDown);

    protected override (bool Down, bool Up) Submit => CanvasManager.instance.isDialogComing ? default :
        (PadInput.GetButtonDown(PadInput.ActionType.Submit), PadInput.GetButtonUp(PadInput.ActionType.Submit) && !_isSubmitDropped);

    protected override bool CancelWentUp => PadInput.GetButtonUp(PadInput.ActionType.Cancel) && !_isCancelDropped;

    public override void Process()
    {
        isCancelTaken = _isCancelDropped;
        base.Process();
        _isSubmitDropped &= PadInput.GetButton(PadInput.ActionType.Submit);
        _isCancelDropped &= PadInput.GetButton(PadInput.ActionType.Cancel);
    }

    /// <summary>A button that is held while another window comes forward must not answer there when it is let go.</summary>
    public void DropHeld()
    {
        _isSubmitDropped = PadInput.GetButton(PadInput.ActionType.Submit);
        _isCancelDropped = PadInput.GetButton(PadInput.ActionType.Cancel);
    }

    protected override void ProcessPress(PointerEvent pointer, bool isPressed, bool isReleased)
    {
        // What catches the last clicks of a talk has to hear of all of them.
        var isIgnored = (CanvasManager.instance.isDialogComing || isPressed && IsSecondHalf(pointer)) && pointer.Hit?.Object.Get<LateClicks>() is null;
        if (isIgnored)
            pointer.IsEligibleForClick = false;
        else if (isPressed)
        {
            _pressed = FaceOf(TargetOf(pointer));
            _pressedFrame = Clock.Frame;
        }
        base.ProcessPress(pointer, isPressed && !isIgnored, isReleased);
        // The press alone is ignored. A player who has answered a question may look around from there at once.
        if (isPressed && isIgnored && !CanvasManager.instance.isDialogComing)
        {
            pointer.PressHit = pointer.Hit;
            Grasp(pointer);
        }
    }

    // A double click is meant for what took its first half, and not for what has come in its place since. Where a page was only filled anew,
    // its buttons look as before, and somebody may press one again and again.
    bool IsSecondHalf(PointerEvent pointer) => pointer.LastPress is { } first
        && (Clock.Now - pointer.ClickTime < DoubleClick || Clock.Frame - _pressedFrame <= DoubleClickFrames)
        && Vector2.Distance(pointer.Position, pointer.PressPosition) < Events.DragThreshold
        && TargetOf(pointer) is { } target && target != first && FaceOf(target) != _pressed;

    static SceneObject? TargetOf(PointerEvent pointer) =>
        EventKinds.PointerDown.FindTarget(pointer.Hit?.Object) ?? EventKinds.PointerClick.FindTarget(pointer.Hit?.Object);

    // The way back leads through one window after the other, and looks the same in all of them.
    static (SceneObject?, string?, string?) FaceOf(SceneObject? target) =>
        (target == target?.GetAbove<FrameWindowAbstract>()?.backButton.Object ? null : target?.Parent, target?.Name, target?.GetBelow<Text>()?.Value);

    // While a text is edited its keys are silent here: this is the pad, which ends what it began and moves on from there.
    protected override bool SendUpdate()
    {
        if (InputField.Edited is not { } field || !PadInput.GetButtonUp(PadInput.ActionType.Submit) && !MoveWentDown)
            return base.SendUpdate();
        field.Deactivate();
        return !MoveWentDown;
    }

    protected override bool SendSubmit()
    {
        if (Submit.Down)
            CanvasManager.instance.LeaveTurnedSwitch();
        var isUsed = base.SendSubmit();
        isCancelTaken |= isUsed && CancelWentUp;
        return isUsed;
    }
}
