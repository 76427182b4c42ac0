/// <summary>A scroll view with pages that are arranged in a row or column. After a drag it always stops at a whole page.</summary>
public class SnapScrollRect : NestedScrollRect
{
    public sealed class PageChangeEvenet : GameEvent<int, int>;

    const float Near = 10;

    [Bound] int _hPageNum = 3;
    [Bound] int _vPageNum;
    [Bound] float _smoothness = 10;
    [Bound] float _scrollWeight = 0.1f;
    Vector2? targetPosition;
    Vector2 beginDragPosition;
    bool dragging;

    // Raised with the previous and the new page when the page changes.
    public virtual PageChangeEvenet onPageChangedH { get; } = new();
    public virtual PageChangeEvenet onPageChangedV { get; } = new();

    public int hIndex
    {
        get;
        set => Change(ref field, value, onPageChangedH);
    }

    public int vIndex
    {
        get;
        set => Change(ref field, value, onPageChangedV);
    }

    /// <summary>Number of pages in a row; 0 if the view does not stop at pages in this direction.</summary>
    public int hPageNum
    {
        get => _hPageNum;
        set => _hPageNum = value;
    }

    public int vPageNum
    {
        get => _vPageNum;
        set => _vPageNum = value;
    }

    /// <summary>Whether the player cannot drag the content further to the left than it was at the beginning of the drag.</summary>
    public bool isBlockSnapLeft { get; set; }
    public bool isBlockSnapRight { get; set; }

    public float hPerPage => View.Width;
    public float vPerPage => View.Height;

    public bool animationing => targetPosition is not null || dragging;

    bool snapsAcross => Horizontal && hPageNum > 0;
    bool snapsUpright => Vertical && vPageNum > 0;

    public void ScrollTo(int x, int y, bool force)
    {
        if (dragging && !force)
            return;
        if (dragging)
            DropDrag();
        dragging = false;
        StopMovement();
        hIndex = x;
        vIndex = y;
        targetPosition = GetSnapPosition();
    }

    public void ScrollToImmediate(int x, int y)
    {
        hIndex = x;
        vIndex = y;
        Content!.AnchoredPosition = GetSnapPosition();
        targetPosition = null;
        StopMovement();
    }

    public Vector2 GetSnapPosition()
    {
        var now = Content!.AnchoredPosition;
        return new(snapsAcross ? hIndex * -hPerPage : now.X, snapsUpright ? vIndex * -vPerPage : now.Y);
    }

    /// <summary>Determines the page after a drag. It is at most one page away from the previous page.</summary>
    public void UpdateIndex()
    {
        var position = Content!.AnchoredPosition;
        if (snapsAcross)
            hIndex = PageAfterDrag(hIndex, hPageNum, position.X, hPerPage);
        if (snapsUpright)
            vIndex = PageAfterDrag(vIndex, vPageNum, position.Y, vPerPage);
    }

    public override void OnBeginDrag(PointerEvent e)
    {
        if (OnBeginDragExec(e))
        {
            targetPosition = null;
            dragging = true;
            beginDragPosition = e.Position;
        }
    }

    public override void OnDrag(PointerEvent e)
    {
        if (isBlockSnapRight && e.Position.X > beginDragPosition.X || isBlockSnapLeft && e.Position.X < beginDragPosition.X)
            e.Position = beginDragPosition;
        base.OnDrag(e);
    }

    public override void OnEndDrag(PointerEvent e)
    {
        if (OnEndDragExec(e) && dragging)
            SnapAfterDrag();
    }

    protected override void OnUpdate()
    {
        if (dragging || targetPosition is not { } target || !Approach(target, _smoothness, Near))
            return;
        Content!.AnchoredPosition = target;
        targetPosition = null;
    }

    // Jumps to a whole page if the view is hidden during a drag, so that it does not reappear between two pages.
    protected override void OnDisable()
    {
        base.OnDisable();
        if (dragging)
            SnapAfterDrag();
    }

    void SnapAfterDrag()
    {
        UpdateIndex();
        targetPosition = GetSnapPosition();
        dragging = false;
        StopMovement();
    }

    int PageAfterDrag(int page, int count, float position, float pageSize)
    {
        var moved = position / -pageSize - page;
        if (moved >= _scrollWeight)
            return Math.Min(page + 1, count - 1);
        return moved <= -_scrollWeight ? Math.Max(page - 1, 0) : page;
    }

    static void Change(ref int page, int value, PageChangeEvenet changed)
    {
        if (page == value)
            return;
        var before = page;
        page = value;
        changed.Raise(before, value);
    }
}
