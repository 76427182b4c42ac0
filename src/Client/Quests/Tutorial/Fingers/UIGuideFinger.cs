using static UIUtil;

namespace GELM;

/// <summary>
/// A hand that points at a button or another part of the screen. It disappears when that part is pressed or no longer exists.
/// </summary>
[HookOrder(Late = 905)]
public class UIGuideFinger : Component
{
    const string Path = "GELM/Tutorial/UIGuideFinger";

    [Bound] LayoutRect guideTransform = null!;

    List<Tween>? _tweeners;

    public FocusTargetAbstract? targetingModule { get; private set; }

    /// <summary>Part of the screen at which the hand points; null while the hand is hidden.</summary>
    public Component? focusTarget => Object.Active ? (targetingModule as UIFocusTarget)?.target : null;

    List<Tween> tweeners => _tweeners ??= Object.GetAllBelow<Tween>();

    public static UIGuideFinger Create(Transform? owner) => Create<UIGuideFinger>(Path, owner);

    protected static T Create<T>(string path, Transform? owner) where T : UIGuideFinger => owner is null
        ? UIUtil.CreateUI<T>(path, CanvasManager.Layer.TutorialFinger)
        : UIUtil.CreateUI<T>(path, owner.Object);

    /// <param name="target">A button of any type, or a part of a window that cannot be pressed.</param>
    /// <param name="callback">Called before the button's own action.</param>
    /// <param name="dockType">Side of the target on which the hand appears.</param>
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

    // Types of targets at which the hand can point.

    public abstract class FocusTargetAbstract
    {
        public virtual bool isTargeting => true;
        public virtual bool isVisible => true;

        /// <summary>Position of the target on the screen.</summary>
        public abstract Vector2 focusPosition { get; }

        /// <summary>Rotation of the hand in degrees; at 0 it points up.</summary>
        public virtual float focusAngle => 0;
    }

    public sealed class PositionFocusTarget(Vector2 targetPosition) : FocusTargetAbstract
    {
        public override Vector2 focusPosition => targetPosition;
    }

    public class ObjectFocusTarget(SceneObject targetingObject, DockType dockType) : FocusTargetAbstract
    {
        public LayoutRect rect => targetingObject.Rect;

        public override bool isTargeting => targetingObject.Exists();
        public override bool isVisible => targetingObject.ActiveInHierarchy;

        public override Vector2 focusPosition
        {
            get
            {
                Span<Vector3> corners = stackalloc Vector3[4];
                rect.GetWorldCorners(corners);
                var lowerLeft = corners[0];
                var across = corners[3] - corners[0];
                var up = corners[1] - corners[0];
                var right = (int)dockType % 3 / 2f;
                var down = (int)dockType / 3 / 2f;
                // Move the hand aside, so that it does not cover the button's icon or text.
                if (dockType == DockType.Center)
                {
                    right = rect.Width > rect.Height * 2 ? 1 : 0.8f;
                    down = 0.85f;
                }
                return ScreenSpace.FromWorld(lowerLeft + across * right + up * (1 - down), CanvasManager.instance.uiCamera);
            }
        }

        public override float focusAngle => dockType switch
        {
            DockType.TopLeft => 225,
            DockType.Top => 180,
            DockType.TopRight => 135,
            DockType.Left => 270,
            DockType.Right => 90,
            DockType.BottomLeft => 315,
            DockType.BottomRight => 45,
            _ => 0,
        };
    }

    /// <summary>A button that reports a press to the hand before it runs its own action.</summary>
    public abstract class UIFocusTarget(UIGuideFinger ownerFinger, Component target, Action? callbackAction, DockType dockType)
        : ObjectFocusTarget(target.Object, dockType)
    {
        public Component target { get; } = target;

        public abstract void ResistCallbackAction();
        public abstract void UnResistCallbackAction();

        protected void OnPress()
        {
            ownerFinger.SetUnFocus();
            callbackAction?.Invoke();
        }
    }

    public abstract class SelectableFocusTargetAbstract(UIGuideFinger ownerFinger, Selectable control, GameEvent onClick, Action? callbackAction, DockType dockType)
        : UIFocusTarget(ownerFinger, control, callbackAction, dockType)
    {
        public override bool isVisible => base.isVisible && control.Interactable;

        public override void ResistCallbackAction() => onClick.AddFirst(OnPress);
        public override void UnResistCallbackAction() => onClick.Remove(OnPress);
    }

    public sealed class ButtonFocusTarget(UIGuideFinger ownerFinger, Button button, Action? callbackAction, DockType dockType)
        : SelectableFocusTargetAbstract(ownerFinger, button, button.OnClick, callbackAction, dockType);

    public sealed class RepeatButtonFocusTarget(UIGuideFinger ownerFinger, RepeatButton button, Action? callbackAction, DockType dockType)
        : SelectableFocusTargetAbstract(ownerFinger, button, button.onClick, callbackAction, dockType);

    public sealed class TouchButtonFocusTarget(UIGuideFinger ownerFinger, TouchButton button, Action? callbackAction, DockType dockType)
        : UIFocusTarget(ownerFinger, button, callbackAction, dockType)
    {
        public override bool isVisible => base.isVisible && button.Enabled;

        // Insert the hand's action before the button's own action.
        public override void ResistCallbackAction() => button.ButtonUpExecEventHandler = OnPress + button.ButtonUpExecEventHandler;
        public override void UnResistCallbackAction() => button.ButtonUpExecEventHandler -= OnPress;
    }
}
