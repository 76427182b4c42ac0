using System.Collections;

namespace GELM;

/// <summary>A hand that blocks all controls except the one that it points at. A press beside that one leaves the lesson.</summary>
public sealed class UIGuideModalFinger : UIGuideFinger
{
    const string Path = "GELM/Tutorial/UIGuideModalFinger";

    /// <summary>
    /// Seconds during which a press beside the target is ignored, since it may still belong to the talk before the hand appeared.
    /// </summary>
    const double TimeToSee = 0.8;

    /// <summary>Seconds until the window of a lesson's next step is open.</summary>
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

    /// <summary>Whether the hand is pointing at something, or about to do so for the next step.</summary>
    public static bool isLeading => isShowGuide || _inst.Exists() && Clock.Now < _inst.hiddenAt + TimeBetweenSteps;

    /// <param name="rootObject">Part of the screen in which all other controls are blocked.</param>
    /// <param name="target">A button of any kind.</param>
    /// <param name="callback">Called before the button's own action.</param>
    /// <param name="dockType">Side of the target at which the hand appears.</param>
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

    // Darkness around the target. A dialog already darkens the rest of the screen, and a window must stay readable.
    float Darkness => !rootObject.Exists() ? 1
        : rootObject.Get<DialogBase>() is not null ? 0
        : rootObject.Get<FrameWindow>() is not null ? 0.35f
        : 1;

    protected override void OnCreate() => unmask.onClick.Add(() =>
    {
        if (Clock.Now <= shownAt + TimeToSee)
            return;
        SetUnFocus();
        GameSystem.inst.tutorialFlowManager.AbortTutorial();
        PressBelow(Input.Touches.Count > 0 ? Input.Touches[0].Position : Input.MousePosition);
    });

    protected override void OnEnable() => NoticeEdge.lessonHeight = hintText.Object.Rect.Height + hintText.Object.Rect.AnchoredPosition.Y;

    protected override void OnDisable()
    {
        NoticeEdge.lessonHeight = 0;
        hiddenAt = Clock.Now;
    }

    // A press on another button leaves the lesson and presses that button at the same time.
    static void PressBelow(Vector2 point)
    {
        if (EventSystem.Current is { } events)
            EventKinds.PointerClick.SendUp(events.FindHit(point)?.Object, new() { PointerId = PointerEvent.Mouse, Button = PointerButton.Left, Position = point });
    }

    protected override void SetFocus()
    {
        if (!Object.Active)
            shownAt = Clock.Now;
        base.SetFocus();
        // Skills on the bar have keys of their own, so the hint differs from that for other buttons.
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
        // The cursor of keyboard and pad draws its own ring around the control.
        ring.Active = CanvasManager.instance.cursor is not { Object.Active: true, selectObject: var marked } || marked != target.Object;
        // Windows that come to the front select a control for the pad, so the selection is moved back to the target.
        var selected = EventSystem.Current?.Selected;
        if (selected != target.Object && target.IsActive && (selected is not null || CanvasManager.instance.isButtonMode))
            target.Select();
    }

    protected override void OnDestroy()
    {
        LoadSelectableState();
        base.OnDestroy();
    }

    IEnumerator SaveSelectableState()
    {
        LoadSelectableState();
        // The window may not be complete before the end of the frame.
        yield return EndOfFrame.Wait;
        if (!rootObject.Exists() || focusTarget is not Selectable target)
            yield break;
        LoadSelectableState();
        // Hidden controls are left alone, since they may be templates, and copies of a disabled template could not be pressed.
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
