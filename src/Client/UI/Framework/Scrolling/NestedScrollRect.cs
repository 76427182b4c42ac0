/// <summary>
/// A scroll view that can be placed inside another one. Drags that are not in its own scroll direction are passed to the outer scroll
/// views.
/// </summary>
public class NestedScrollRect : ScrollRect_Fixed
{
    [field: Bound] public bool isNested { get; }

    /// <summary>Whether the current drag is passed to the outer scroll views.</summary>
    public bool routeToParent { get; set; }

    public override void OnPotentialDrag(PointerEvent e)
    {
        if (isNested)
            Transform.DoParentEventSystemHandler<IPotentialDrag>(above => above.OnPotentialDrag(e));
        base.OnPotentialDrag(e);
    }

    public override bool OnBeginDragExec(PointerEvent e)
    {
        var x = Math.Abs(e.Delta.X);
        var y = Math.Abs(e.Delta.Y);
        routeToParent = isNested && (!Horizontal && x > y || !Vertical && x < y);
        if (!routeToParent)
            return base.OnBeginDragExec(e);
        Transform.DoParentEventSystemHandler<IBeginDrag>(above => above.OnBeginDrag(e));
        return false;
    }

    public override bool OnDragExec(PointerEvent e)
    {
        if (!routeToParent)
            return base.OnDragExec(e);
        Transform.DoParentEventSystemHandler<IDrag>(above => above.OnDrag(e));
        return false;
    }

    public override bool OnEndDragExec(PointerEvent e)
    {
        if (!routeToParent)
            return base.OnEndDragExec(e);
        Transform.DoParentEventSystemHandler<IEndDrag>(above => above.OnEndDrag(e));
        return false;
    }
}
