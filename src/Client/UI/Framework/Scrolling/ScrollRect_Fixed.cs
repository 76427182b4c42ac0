/// <summary>A drag belongs to the pointer that began it: other fingers move nothing until they begin one of their own.</summary>
public class ScrollRect_Fixed : ScrollView
{
    public virtual int? enablePointerId { get; set; }

    public override void OnBeginDrag(PointerEvent e) => OnBeginDragExec(e);

    public override void OnDrag(PointerEvent e) => OnDragExec(e);

    public override void OnEndDrag(PointerEvent e) => OnEndDragExec(e);

    /// <summary>These three tell whether this view handled the event.</summary>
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

    /// <summary>Takes the content away from the finger that holds it.</summary>
    protected void DropDrag()
    {
        base.OnEndDrag(new PointerEvent());
        enablePointerId = null;
        StopMovement();
    }

    /// <summary>Goes a part of the way to a position, the faster the farther it is. Where the content ends it waits. True when it is near enough.</summary>
    protected bool Approach(Vector2 target, float smoothness, float near)
    {
        var now = Content!.AnchoredPosition;
        var reachable = target - Beyond(target - now);
        SetContentPosition(Vector2.Lerp(now, reachable, Math.Clamp(smoothness * (float)Clock.Delta, 0, 1)));
        return Vector2.DistanceSquared(Content.AnchoredPosition, target) < near * near;
    }
}
