using System.Collections;

namespace GELM;

/// <summary>
/// A hand that points at one button and blocks all others. If the player presses anything else, the tutorial lesson is interrupted.
/// </summary>
public sealed class UIGuideModalFinger : UIGuideFinger
{
    const string Path = "GELM/Tutorial/UIGuideModalFinger";

    /// <summary>
    /// For this many seconds, presses beside the target are ignored, because the player may still be clicking through the dialogue before
    /// the hand.
    /// </summary>
    const double TimeToSee = 0.8;

    /// <summary>Seconds until the window for the lesson's next step has opened.</summary>
    const double TimeBetweenSteps = 1.5;

    static UIGuideModalFinger? _inst;

    [Bound] Unmask unmask = null!;
    [Bound] Text hintText = null!;
    [Bound] SceneObject ring = null!;

    readonly Dictionary<Selectable, bool> saveSelectableStateDic = [];
    SceneObject? rootObject;
    double shownAt, hiddenAt;

    public static UIGuideModalFinger share
    {
        get
        {
            if (_inst.Exists())
                return _inst;
            _inst = Create<UIGuideModalFinger>(Path, null);
            _inst.SetUnFocus();
            return _inst;
        }
    }

    public static bool isShowGuide => _inst.Exists() && _inst.Object.Active;

    /// <summary>Whether the hand is pointing at something, or will do so in a moment for the next step.</summary>
    public static bool isLeading => isShowGuide || _inst.Exists() && Clock.Now < _inst.hiddenAt + TimeBetweenSteps;

    /// <param name="rootObject">Part of the screen in which all other buttons are blocked.</param>
    /// <param name="target">A button of any type.</param>
    /// <param name="callback">Called before the button's own action.</param>
    /// <param name="dockType">Side of the target on which the hand appears.</param>
    public void SetFocus(SceneObject? rootObject, Component target, Action? callback, UIUtil.DockType dockType)
    {
        this.rootObject = rootObject;
        SetFocus(target, callback, dockType);
    }

    public override void SetUnFocus()
    {
        LoadSelectableState();
        base.SetUnFocus();
    }

    // How dark the screen around the target is. It is not darkened further if a dialog is open, which already does so, and windows must
    // remain readable.
    float Darkness => !rootObject.Exists() ? 1
        : rootObject.Get<DialogBase>() is not null ? 0
        : rootObject.Get<FrameWindow>() is not null ? 0.35f
        : 1;

    protected override void OnCreate()
    {
        unmask.onClick.Add(() => Interrupt(pressesBelow: true));
        GameLoop.Add(Phase.Input, LeaveToStick);
    }

    protected override void OnEnable() => NoticeEdge.lessonHeight = hintText.Object.Rect.Height + hintText.Object.Rect.AnchoredPosition.Y;

    protected override void OnDisable()
    {
        NoticeEdge.lessonHeight = 0;
        hiddenAt = Clock.Now;
    }

    /// <param name="pressesBelow">Whether the player has pressed another button, which is then triggered as well.</param>
    void Interrupt(bool pressesBelow)
    {
        if (Clock.Now <= shownAt + TimeToSee)
            return;
        SetUnFocus();
        // Find the button first, because the menu closes with the lesson.
        var point = Input.PointerPosition;
        var pressed = pressesBelow ? EventSystem.Current?.FindHit(point)?.Object : null;
        GameSystem.inst.tutorialFlowManager.AbortTutorial();
        EventKinds.PointerClick.SendUp(pressed, new() { PointerId = PointerEvent.Mouse, Button = PointerButton.Left, Position = point });
    }

    // A finger on the movement stick interrupts the lesson before the interface handles the press. The stick then follows this finger.
    void LeaveToStick()
    {
        if (!Object.Active || !UIManager.GetTouchBegan(out var point))
            return;
        List<PointerHit> hits = [];
        EventSystem.Current?.FindHits(point, hits);
        if (hits.Exists(hit => hit.Object.GetAbove<TouchStick>() is not null))
            Interrupt(pressesBelow: false);
    }

    protected override void SetFocus()
    {
        if (!Object.Active)
            shownAt = Clock.Now;
        base.SetFocus();
        // Skills on the shortcut bar have their own keys, so their hint differs from that for other buttons.
        var words = focusTarget is TouchButton ? StringTable.LessonOnSlot : StringTable.LessonByKeys;
        hintText.Value = UIManager.usesTouchLayout ? StringTable.LessonByTouch : TutorialUtil.ForDevice(words);
        unmask.Object.Active = focusTarget is Selectable;
        unmask.GroupState.Alpha = Darkness;
        if (Object.Active)
            StartTask(SaveSelectableState());
    }

    protected override void UpdatePosition()
    {
        base.UpdatePosition();
        if (focusTarget is not Selectable target)
            return;
        unmask.Fit(target.Object.Rect);
        // Hide the ring around the target if the keyboard or gamepad cursor already draws one there.
        ring.Active = CanvasManager.instance.cursor is not { Object.Active: true, selectObject: var marked } || marked != target.Object;
        // When a window comes to the front, it selects a button for the gamepad. Move the selection back to the target, unless something covers
        // the target's window, such as the pause.
        var selected = EventSystem.Current?.Selected;
        if (selected != target.Object && target.IsActive && (selected is not null || CanvasManager.instance.isButtonMode)
            && CanvasManager.instance.focusedUIPanel == target.Object.GetAbove<UIPanel>())
            target.Select();
    }

    protected override void OnDestroy()
    {
        GameLoop.Remove(Phase.Input, LeaveToStick);
        LoadSelectableState();
        base.OnDestroy();
    }

    IEnumerator SaveSelectableState()
    {
        LoadSelectableState();
        // Wait until the end of the frame, because the window may not be complete before.
        yield return EndOfFrame.Wait;
        if (!rootObject.Exists() || focusTarget is not Selectable target)
            yield break;
        LoadSelectableState();
        // A row of a long list may be outside of the visible part.
        SelectCursor.Reveal(target.Object);
        // Do not disable hidden buttons. They may be templates, and copies of a disabled template could not be pressed.
        foreach (var control in rootObject.GetAllBelow<Selectable>(withInactive: false))
        {
            if (control != target && saveSelectableStateDic.TryAdd(control, control.Enabled))
                control.Enabled = false;
        }
        if (CanvasManager.instance.isButtonMode)
            target.Select();
    }

    void LoadSelectableState()
    {
        foreach (var (control, isEnabled) in saveSelectableStateDic)
        {
            if (control.Exists())
                control.Enabled = isEnabled;
        }
        saveSelectableStateDic.Clear();
    }
}
