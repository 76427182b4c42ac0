/// <summary>The finger that shows a new player where to press, and lets nothing else through.</summary>
public sealed partial class UIGuideModalFinger : Component
{
    static UIGuideModalFinger? _inst;

    public static bool isShowGuide => _inst.Exists() && _inst.Object.ActiveInHierarchy;

    protected override void OnCreate() => _inst = this;
}
