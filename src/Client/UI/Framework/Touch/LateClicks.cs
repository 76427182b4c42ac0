/// <summary>
/// Catches clicks that were meant for something else, after the screen has changed by itself: the last page of a conversation has closed,
/// for example, or the character has died in a fight. Players who click quickly would otherwise press a button that they have not seen. The
/// catching ends as soon as the player stops clicking. Drags reach what is below, so that players can walk or turn the camera at once.
/// </summary>
public sealed class LateClicks : InvisibleGraphic, IPointerDown
{
    /// <summary>Seconds without a click after which the player has probably noticed that the screen has changed.</summary>
    const double Pause = 0.35;

    double _last = Clock.Now;

    public static void Catch() =>
        new SceneObject(nameof(LateClicks), CanvasManager.instance.GetLayer(CanvasManager.Layer.ConnectDialog), isUi: true).Add<LateClicks>();

    public void OnPointerDown(PointerEvent e)
    {
        _last = Clock.Now;
        // The drag goes to the object that the pointer hits.
        List<PointerHit> hits = [];
        EventSystem.Current?.FindHits(e.Position, hits);
        hits.RemoveAll(hit => hit.Graphic is LateClicks);
        e.Hit = e.PressHit = hits.Count > 0 ? hits[0] : null;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        Object.Rect.Fill();
        Object.Add<IgnoreSafeArea>();
        EventSystem.Current?.SendsNavigation = false;
    }

    protected override void OnUpdate()
    {
        // Counts holding the confirm key as clicking, because a key takes effect only when it is released.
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
