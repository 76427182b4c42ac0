using static UIUtil;

namespace GELM;

// What a finger can point at.
public partial class UIGuideFinger
{
    public abstract class FocusTargetAbstract
    {
        public virtual bool isTargeting => true;
        public virtual bool isVisible => true;

        /// <summary>On the screen.</summary>
        public abstract Vector2 focusPosition { get; }

        /// <summary>How far the hand is turned; at 0 it points up.</summary>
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
                var (lowerLeft, across, up) = (corners[0], corners[3] - corners[0], corners[1] - corners[0]);
                var (right, down) = ((int)dockType % 3 / 2f, (int)dockType / 3 / 2f);
                // The hand must not lie on what the control shows or says.
                if (dockType == DockType.Center)
                    (right, down) = (rect.Width > rect.Height * 2 ? 1 - rect.Height / rect.Width / 2 : 0.8f, 0.85f);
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

    /// <summary>A control whose press the finger hears of first.</summary>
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

        // Whoever was there before is called afterwards.
        public override void ResistCallbackAction() => button.ButtonUpExecEventHandler = OnPress + button.ButtonUpExecEventHandler;
        public override void UnResistCallbackAction() => button.ButtonUpExecEventHandler -= OnPress;
    }
}
