/// <summary>
/// Opens and closes the large map. Players who try to move or enlarge the map with their fingers do not press the button.
/// </summary>
public sealed class MapButton : Button, IDrag
{
    int holder;
    bool isPinched;

    // The button belongs to the first finger. A second one only enters it.
    public override void OnPointerDown(PointerEvent e)
    {
        (holder, isPinched) = (e.PointerId, false);
        base.OnPointerDown(e);
    }

    public override void OnPointerEnter(PointerEvent e)
    {
        isPinched |= e.PointerId != holder;
        base.OnPointerEnter(e);
    }

    // Handles drags, because only then does a click tell whether it ends one.
    public void OnDrag(PointerEvent e)
    {
    }

    public override void OnPointerClick(PointerEvent e)
    {
        if (!e.IsDragging && !isPinched)
            base.OnPointerClick(e);
    }
}
