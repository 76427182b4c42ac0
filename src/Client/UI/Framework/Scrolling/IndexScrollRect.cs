/// <summary>
/// A scroll view that knows which of its children is at the beginning of the visible area. It can scroll to a child by its index.
/// </summary>
public class IndexScrollRect : NestedScrollRect
{
    public enum Axis { Horizontal, Vertical }

    public sealed class IndexChangeEvenet : GameEvent<int>;

    const float Near = 1;

    [Bound] float _smoothness = 10;
    [Bound] float _scrollWeight = 0.1f;
    Vector2? targetPosition;
    bool dragging;

    [field: Bound] public Axis axis { get; }

    public List<LayoutRect> children { get; set; } = [];

    public virtual IndexChangeEvenet onIndexChanged { get; } = new();

    public int pageIndex
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            onIndexChanged.Raise(value);
        }
    }

    public void ScrollTo(int index)
    {
        if (dragging)
            return;
        StopMovement();
        pageIndex = index;
        targetPosition = GetSnapPosition();
    }

    public void ScrollToImmediate(int index)
    {
        pageIndex = index;
        Content!.AnchoredPosition = GetSnapPosition();
        targetPosition = null;
        StopMovement();
    }

    public Vector2 GetSnapPosition()
    {
        var child = pageIndex >= 0 && pageIndex < children.Count ? StartOf(children[pageIndex]) : Vector2.Zero;
        var now = Content!.AnchoredPosition;
        return axis == Axis.Horizontal ? new(-child.X, now.Y) : new(now.X, -child.Y);
    }

    public override void OnPotentialDrag(PointerEvent e)
    {
        base.OnPotentialDrag(e);
        targetPosition = null;
    }

    public override void OnBeginDrag(PointerEvent e) => dragging |= OnBeginDragExec(e);

    public override void OnEndDrag(PointerEvent e) => dragging &= !OnEndDragExec(e);

    protected override void OnUpdate()
    {
        if (dragging || targetPosition is not { } target)
        {
            pageIndex = FindIndex();
            return;
        }
        if (!Approach(target, _smoothness, Near))
            return;
        SetContentPosition(target);
        targetPosition = null;
        StopMovement();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        dragging = false;
    }

    // Upper left corner of a child, wherever its pivot is.
    static Vector2 StartOf(LayoutRect child) => new(child.OffsetMin.X, child.OffsetMax.Y);

    // Index of the child at the beginning of the visible area: the last child that begins before a line slightly inside that area.
    int FindIndex()
    {
        // Lays out new children first, because their positions are not known yet.
        LayoutPass.Run();
        var (along, sign) = axis == Axis.Horizontal ? (0, 1) : (1, -1);
        var hidden = Content!.Size[along] - View.Size[along];
        var scrolled = hidden * (axis == Axis.Horizontal ? HorizontalNormalizedPosition : 1 - VerticalNormalizedPosition);
        var line = scrolled + _scrollWeight * View.Size[along];
        for (var i = 0; i < children.Count; i++)
        {
            if (line <= sign * StartOf(children[i])[along])
                return Math.Max(0, i - 1);
        }
        return children.Count - 1;
    }
}
