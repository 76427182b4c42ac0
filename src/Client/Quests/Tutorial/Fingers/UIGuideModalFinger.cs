using System.Collections;

namespace GELM;

/// <summary>The finger that lets nothing else be pressed than what it points at. A press beside it means "not now".</summary>
public sealed class UIGuideModalFinger : UIGuideFinger
{
    const string Path = "GELM/Tutorial/UIGuideModalFinger";

    /// <summary>A click that goes on through a talk comes before the finger was seen.</summary>
    const double TimeToSee = 0.8;

    /// <summary>Until then the window of the next step is open.</summary>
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

    /// <summary>It points at something, or is on its way to the next step.</summary>
    public static bool isLeading => isShowGuide || _inst.Exists() && Clock.Now < _inst.hiddenAt + TimeBetweenSteps;

    /// <param name="rootObject">Below it everything else is out of reach.</param>
    /// <param name="target">A button of any kind.</param>
    /// <param name="callback">Called before the button does what it always does.</param>
    /// <param name="dockType">From which side.</param>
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

    // Around a dialog it is dark already. What a window says has to be read before its button is pressed.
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

    // Pressing another button means that button, at the first click.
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
        // A slot of the bar has a key of its own; Return belongs to the list beside it.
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
        // Keys and pad bring a ring of their own.
        ring.Active = CanvasManager.instance.cursor is not { Object.Active: true, selectObject: var marked } || marked != target.Object;
        // Windows that come forward choose where a pad begins, also when only one control is left.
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
        // The window may still be under construction.
        yield return EndOfFrame.Wait;
        if (!rootObject.Exists() || focusTarget is not Selectable target)
            yield break;
        LoadSelectableState();
        // A hidden one may be a template. What is made of it meanwhile has to work.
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
