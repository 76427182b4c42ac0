/// <summary>
/// Catches what was meant for something that has just gone. Whoever turns pages quickly would press what opens behind the last one; he can as soon
/// as he has stopped for a moment.
/// </summary>
public sealed class LateClicks : InvisibleGraphic, IPointerDown
{
    /// <summary>Seconds between two clicks of somebody who looks at what he presses.</summary>
    const double Pause = 0.35;

    double _last = Clock.Now;

    public static void Catch() =>
        new SceneObject(nameof(LateClicks), CanvasManager.instance.GetLayer(CanvasManager.Layer.ConnectDialog), isUi: true).Add<LateClicks>();

    public void OnPointerDown(PointerEvent e) => _last = Clock.Now;

    protected override void OnCreate()
    {
        base.OnCreate();
        Object.Rect.Fill();
        Object.Add<IgnoreSafeArea>();
        EventSystem.Current?.SendsNavigation = false;
    }

    protected override void OnUpdate()
    {
        // A key presses what is selected when it is let go.
        if (PadInput.GetButton(PadInput.ActionType.Submit) || PadInput.GetButtonUp(PadInput.ActionType.Submit))
            _last = Clock.Now;
        if (Clock.Now > _last + Pause)
            Object.Destroy();
    }

    protected override void OnDestroy()
    {
        EventSystem.Current?.SendsNavigation = true;
        base.OnDestroy();
    }
}
