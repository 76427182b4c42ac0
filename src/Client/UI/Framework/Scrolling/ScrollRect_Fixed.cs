/// <summary>A scroll view that follows only the finger that began a drag. Other fingers have no effect until the drag has ended.</summary>
public class ScrollRect_Fixed : ScrollView
{
    public virtual int? enablePointerId { get; set; }

    public override void OnBeginDrag(PointerEvent e) => OnBeginDragExec(e);

    public override void OnDrag(PointerEvent e) => OnDragExec(e);

    public override void OnEndDrag(PointerEvent e) => OnEndDragExec(e);

    /// <summary>
    /// Handles the beginning of a drag. Like the methods for the movement and the end of a drag, it returns whether this view has handled
    /// the event.
    /// </summary>
    public virtual bool OnBeginDragExec(PointerEvent e)
    {
        enablePointerId = e.PointerId;
        base.OnBeginDrag(e);
        return true;
    }

    public virtual bool OnDragExec(PointerEvent e)
    {
        if (enablePointerId != e.PointerId)
            return false;
        base.OnDrag(e);
        return true;
    }

    public virtual bool OnEndDragExec(PointerEvent e)
    {
        if (enablePointerId != e.PointerId)
            return false;
        base.OnEndDrag(e);
        enablePointerId = null;
        return true;
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        enablePointerId = null;
    }

    /// <summary>Ends the current drag while the finger is still on the screen.</summary>
    protected void DropDrag()
    {
        base.OnEndDrag(new PointerEvent { PointerId = enablePointerId ?? PointerEvent.Mouse });
        enablePointerId = null;
        StopMovement();
    }

    /// <summary>
    /// Scrolls a part of the way to a position. The movement is faster over long distances, and does not go beyond the ends of the content.
    /// Returns true when the position is nearly reached.
    /// </summary>
    protected bool Approach(Vector2 target, float smoothness, float near)
    {
        var now = Content!.AnchoredPosition;
        var reachable = target - Beyond(target - now);
        SetContentPosition(Vector2.Lerp(now, reachable, Math.Clamp(smoothness * (float)Clock.Delta, 0, 1)));
        return Vector2.DistanceSquared(Content.AnchoredPosition, target) < near * near;
    }
}
