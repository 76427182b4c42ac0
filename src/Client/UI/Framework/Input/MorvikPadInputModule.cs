/// <summary>
/// Lets players navigate in the interface (move, confirm, cancel) with the keys and buttons that they have assigned. Mouse and touch work
/// as usual.
/// </summary>
public sealed class MorvikPadInputModule : PointerModule
{
    const double LookInterval = 0.2;

    /// <summary>Maximum time in seconds between the two clicks of a double click, as on most systems.</summary>
    const double DoubleClick = 0.5;

    /// <summary>
    /// Number of frames within which two presses always count as a double click, even if the frames take long. The release between the
    /// presses takes one frame.
    /// </summary>
    const int DoubleClickFrames = 2;

    /// <summary>
    /// Seconds for which the confirm button must rest before it presses something that the player has not selected. Players who press it
    /// quickly would otherwise answer the next question as well, or buy the next item.
    /// </summary>
    const double SubmitRest = 0.3;

    bool _isSubmitDropped, _isCancelDropped, _isStickDropped, _isStickFree, _isSurprise;
    double _nextLook, _lastSubmit = double.MinValue, _restsUntil;
    (SceneObject?, string?, string?) _pressed;
    SceneObject? _clicked;
    long _pressedFrame;

    /// <summary>
    /// Whether a control has already handled the cancel button in this frame. If so, the button must not also close a window.
    /// </summary>
    public bool isCancelTaken { get; private set; }

    /// <summary>
    /// Whether the confirm button was released in this frame and was meant for a control. If so, the same key must not also do something on
    /// the main screen, such as opening the chat.
    /// </summary>
    public bool isSubmitTaken { get; private set; }

    public override bool WantsActivation() => true;

    protected override Vector2 MoveVector
    {
        get
        {
            var cursor = PadInput.GetValue(PadInput.ActionStickType.Cursor);
            var stick = PadInput.GetValue(PadInput.ActionStickType.Move);
            if (cursor == Vector2.Zero && stick != Vector2.Zero && !_isStickDropped && IsStickFree)
                cursor = stick;
            return IsWriting ? base.MoveVector * Vector2.UnitY : cursor * new Vector2(1, -1);
        }
    }

    // Whether the movement stick can move the selection. It cannot while it moves the character or furniture, or zooms a preview. The
    // result is cached, because searching for such objects in each frame would create garbage.
    bool IsStickFree
    {
        get
        {
            if (PadInput.inst is not { isPadUsed: true } || Events.Selected is null)
                return false;
            if (Clock.Now >= _nextLook)
            {
                _nextLook = Clock.Now + LookInterval;
                _isStickFree = (CanvasManager.instance.isStickInList || Scenes.FindComponent<GELM.Preview.PreviewPanel>() is null)
                    && (CanvasManager.instance.isStickInDialog || !Scenes.FindComponents<TouchStick>().Exists(stick => stick.Enabled));
            }
            return _isStickFree;
        }
    }

    // Whether the player is writing. Keys have no assigned actions then, but the up and down keys still lead out of a field with one line.
    static bool IsWriting => InputField.Edited is not null;

    protected override bool MoveWentDown => IsWriting ? base.MoveWentDown : IsMoveAssigned;

    static bool IsMoveAssigned =>
        PadInput.GetButtonDown(PadInput.ActionType.CursorRight) || PadInput.GetButtonDown(PadInput.ActionType.CursorLeft)
        || PadInput.GetButtonDown(PadInput.ActionType.CursorUp) || PadInput.GetButtonDown(PadInput.ActionType.CursorDown);

    protected override (bool Down, bool Up) Submit => CanvasManager.instance.isDialogComing ? default :
        (PadInput.GetButtonDown(PadInput.ActionType.Submit) && !_isSubmitDropped, PadInput.GetButtonUp(PadInput.ActionType.Submit) && !_isSubmitDropped);

    protected override bool CancelWentUp => PadInput.GetButtonUp(PadInput.ActionType.Cancel) && !_isCancelDropped;

    public override void Process()
    {
        DropHammered();
        if (_isSubmitDropped)
            ReleaseKeyPress();
        isCancelTaken = _isCancelDropped;
        isSubmitTaken = PadInput.GetButtonUp(PadInput.ActionType.Submit) && (_isSubmitDropped || Events.Selected is not null);
        base.Process();
        _isSubmitDropped &= PadInput.GetButton(PadInput.ActionType.Submit);
        _isCancelDropped &= PadInput.GetButton(PadInput.ActionType.Cancel);
        _isStickDropped &= PadInput.GetValue(PadInput.ActionStickType.Move) != Vector2.Zero;
    }

    /// <summary>
    /// Ignores input that was meant for something else, after the selection has moved by itself: the release of held buttons, a tilted
    /// stick, and further presses until the button has rested.
    /// </summary>
    /// <param name="isSurprise">
    /// Whether the player was controlling the character. Then nothing is answered at once, and the cancel button must rest as well.
    /// </param>
    public void DropHeld(bool isSurprise = false)
    {
        DropSubmit();
        _isCancelDropped = PadInput.GetButton(PadInput.ActionType.Cancel);
        _isStickDropped = PadInput.GetValue(PadInput.ActionStickType.Move) != Vector2.Zero;
        _isSurprise = isSurprise;
        if (isSurprise)
            _restsUntil = Clock.Now + SubmitRest;
    }

    /// <summary>
    /// Ignores presses of the confirm button that were meant for a control that has disappeared. The cancel button does the same in the
    /// whole window, so it still works.
    /// </summary>
    public void DropSubmit()
    {
        _isSubmitDropped = PadInput.GetButton(PadInput.ActionType.Submit);
        _restsUntil = _lastSubmit + SubmitRest;
    }

    void DropHammered()
    {
        var isSubmitHeld = PadInput.GetButton(PadInput.ActionType.Submit);
        if (isSubmitHeld)
            _lastSubmit = Clock.Now;
        if (Clock.Now < _restsUntil && CanvasManager.instance.focusedUIPanel is not { takesHammering: true } && (isSubmitHeld || _isSurprise && PadInput.GetButton(PadInput.ActionType.Cancel)))
            DropHeld(_isSurprise);
    }

    protected override void ProcessPress(PointerEvent pointer, bool isPressed, bool isReleased)
    {
        var isSecondHalf = isPressed && IsSecondHalf(pointer);
        // Counts the time of a double click from the last press, because players who click quickly in a fight do not stop after two.
        if (isSecondHalf)
            pointer.ClickTime = Clock.Now;
        // Never ignores presses on the area that catches late clicks after a conversation, because that area must receive all of them.
        var isIgnored = (CanvasManager.instance.isDialogComing || isSecondHalf) && pointer.Hit?.Object.Get<LateClicks>() is null;
        if (isIgnored)
            pointer.IsEligibleForClick = false;
        else if (isPressed)
        {
            _pressed = FaceOf(TargetOf(pointer));
            _pressedFrame = Clock.Frame;
        }
        base.ProcessPress(pointer, isPressed && !isIgnored, isReleased);
        if (isPressed)
            _clicked = Events.Selected;
        // The ignored press does not count as a click, but it can begin a drag, so that players can turn the camera right after they have
        // answered a question.
        if (isPressed && isIgnored && !CanvasManager.instance.isDialogComing)
        {
            pointer.PressHit = pointer.Hit;
            Grasp(pointer);
        }
    }

    // Whether a press is the second half of a double click, but would hit a new control that has just appeared at the same position. A
    // button that looks the same as before can be pressed repeatedly, because only its page was refilled.
    bool IsSecondHalf(PointerEvent pointer) => pointer.LastPress is { } first
        && (Clock.Now - pointer.ClickTime < DoubleClick || Clock.Frame - _pressedFrame <= DoubleClickFrames)
        && Vector2.Distance(pointer.Position, pointer.PressPosition) < (pointer.IsFinger ? 2 * Events.FingerThreshold : Events.DragThreshold)
        && TargetOf(pointer) is { } target && target != first && FaceOf(target) != _pressed;

    static SceneObject? TargetOf(PointerEvent pointer) =>
        EventKinds.PointerDown.FindTarget(pointer.Hit?.Object) ?? EventKinds.PointerClick.FindTarget(pointer.Hit?.Object);

    // Identifies a control by its parent, name and text. For back buttons the parent is left out, so that several windows can be closed
    // quickly: their back buttons count as the same control.
    static (SceneObject?, string?, string?) FaceOf(SceneObject? target) =>
        (target == target?.GetAbove<FrameWindowAbstract>()?.backButton.Object ? null : target?.Parent, target?.Name, target?.GetBelow<Text>()?.Value);

    // Ends the editing of a text field when the pad's confirm button or its stick is used. Keys trigger no actions during editing, so this
    // input can only come from a pad.
    protected override bool SendUpdate()
    {
        if (InputField.Edited is not { } field || !PadInput.GetButtonUp(PadInput.ActionType.Submit) && !IsMoveAssigned)
            return base.SendUpdate();
        field.Deactivate();
        return !IsMoveAssigned;
    }

    // Whether the selected button of a window was clicked with the mouse, and is therefore not marked. The confirm key must not press it
    // again unseen, but first marks it.
    bool IsClicked => CanvasManager.instance is { isTouchMode: true, focusedUIPanel: FrameWindowAbstract }
        && Events.Selected is { } selected && selected == _clicked && selected.Get<Button>() is not null;

    protected override bool SendMove()
    {
        var left = Events.Selected;
        var isUsed = base.SendMove();
        if (left is not null && Events.Selected is { } next && next != left && Math.Abs(MoveVector.X) > Math.Abs(MoveVector.Y))
            CanvasManager.instance.LeaveRow(left, next);
        return isUsed;
    }

    protected override bool SendSubmit()
    {
        if (Submit.Down && IsClicked)
        {
            _clicked = null;
            DropSubmit();
            return true;
        }
        if (Submit.Down)
            CanvasManager.instance.LeaveTurnedSwitch();
        var isUsed = base.SendSubmit();
        isCancelTaken |= isUsed && CancelWentUp;
        return isUsed;
    }
}
