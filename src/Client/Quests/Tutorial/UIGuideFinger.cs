namespace GELM;

/// <summary>Shows a new player where to press. There is no hand to be seen yet: it only knows at what it would point.</summary>
public class UIGuideFinger : Component
{
    public Component? focusTarget { get; private set; }

    public static UIGuideFinger Create(Transform? owner) => new SceneObject(nameof(UIGuideFinger), owner?.Object, isUi: true).Add<UIGuideFinger>();

    public void SetFocus(Component target, Action? callBackAction, UIUtil.DockType dockType, Vector2 offset = default) => focusTarget = target;

    public virtual void SetUnFocus() => focusTarget = null;
}
