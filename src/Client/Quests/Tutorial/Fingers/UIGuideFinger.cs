namespace GELM;

/// <summary>A hand that points at a control. It hides when the control is pressed, or is there no longer.</summary>
[HookOrder(Late = 905)]
public partial class UIGuideFinger : Component
{
    const string Path = "GELM/Tutorial/UIGuideFinger";

    [Bound] LayoutRect guideTransform = null!;

    List<Tween>? _tweeners;

    public FocusTargetAbstract? targetingModule { get; private set; }

    /// <summary>What is pointed at, as long as it is.</summary>
    public Component? focusTarget => Object.Active ? (targetingModule as UIFocusTarget)?.target : null;

    List<Tween> tweeners => _tweeners ??= Object.GetAllBelow<Tween>();

    public static UIGuideFinger Create(Transform? owner) => Create<UIGuideFinger>(Path, owner);

    protected static T Create<T>(string path, Transform? owner) where T : UIGuideFinger => owner is null
        ? UIUtil.CreateUI<T>(path, CanvasManager.Layer.TutorialFinger)
        : UIUtil.CreateUI<T>(path, owner.Object);

    /// <param name="target">A button of any kind, or a part that is only shown.</param>
    /// <param name="callback">Called before the button does what it always does.</param>
    /// <param name="dockType">From which side.</param>
    public void SetFocus(Component target, Action? callback, UIUtil.DockType dockType) => SetFocus(target switch
    {
        Button button => new ButtonFocusTarget(this, button, callback, dockType),
        RepeatButton button => new RepeatButtonFocusTarget(this, button, callback, dockType),
        TouchButton button => new TouchButtonFocusTarget(this, button, callback, dockType),
        _ => new ObjectFocusTarget(target.Object, dockType),
    });

    public void SetFocus(Vector2 screenPosition) => SetFocus(new PositionFocusTarget(screenPosition));

    public void SetFocus(FocusTargetAbstract target)
    {
        (targetingModule as UIFocusTarget)?.UnResistCallbackAction();
        targetingModule = target;
        SetFocus();
    }

    public virtual void SetUnFocus()
    {
        (targetingModule as UIFocusTarget)?.UnResistCallbackAction();
        Object.Active = false;
    }

    protected virtual void SetFocus()
    {
        Object.Active = true;
        (targetingModule as UIFocusTarget)?.ResistCallbackAction();
        UpdatePosition();
        tweeners.ForEach(tween => tween.Sample(0));
    }

    protected override void OnLateUpdate() => UpdatePosition();

    protected override void OnDestroy() => (targetingModule as UIFocusTarget)?.UnResistCallbackAction();

    protected virtual void UpdatePosition()
    {
        if (targetingModule is not { isTargeting: true, isVisible: true } target)
        {
            SetUnFocus();
            return;
        }
        if (ScreenSpace.TryGetLocal(guideTransform.Parent!, target.focusPosition, CanvasManager.instance.uiCamera, out var place))
            guideTransform.LocalPosition = new(place, 0);
        guideTransform.LocalAngles = new(0, 0, target.focusAngle);
    }
}
