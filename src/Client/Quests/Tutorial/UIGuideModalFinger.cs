namespace GELM;

/// <summary>The finger that lets nothing else be pressed than what it points at.</summary>
public sealed class UIGuideModalFinger : UIGuideFinger
{
    static UIGuideModalFinger? _inst;

    public static UIGuideModalFinger share => _inst.Exists() ? _inst : _inst = CreateShared();

    public static bool isShowGuide => _inst.Exists() && _inst.Object.ActiveInHierarchy;

    public void SetFocus(SceneObject? rootObject, Component target, Action? callBackAction, UIUtil.DockType dockType, Vector2 offset = default) =>
        SetFocus(target, callBackAction, dockType, offset);

    static UIGuideModalFinger CreateShared()
    {
        var made = new SceneObject(nameof(UIGuideModalFinger), isUi: true, isActive: false);
        made.KeepAcrossScenes();
        return made.Add<UIGuideModalFinger>();
    }
}
