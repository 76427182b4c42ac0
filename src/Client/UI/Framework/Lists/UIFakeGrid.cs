/// <summary>
/// A grid that needs only as many cells as fit into its panel. A scroll bar selects the first visible row. The range of the scroll bar
/// comes from a separate object that has the size of the whole list.
/// </summary>
public class UIFakeGrid : Component
{
    public enum Arrangement { Horizontal, Vertical }

    [Bound] Arrangement _arrangement;
    [Bound] int _maxPerLine;
    [Bound] Vector2 _cellSize = new(200);
    [Bound] bool _sorted;
    [Bound] bool _hideInactive = true;
    [Bound] Transform? _barSpace;
    [Bound] ScrollBar? scrollBar;
    float viewBarCount, panelSize;
    bool isStarted;

    public Arrangement arrangement
    {
        get => _arrangement;
        set => _arrangement = value;
    }

    /// <summary>Object that determines the range of the scroll bar. Its scale is the size of the whole list.</summary>
    public Transform barSpace
    {
        set => _barSpace = value;
    }

    public int topIndex { get; private set; }

    int axis => (int)_arrangement;

    float listSize => ScaleOf(_barSpace!);

    /// <summary>Sets the scroll bar. The scale of its object must be the size of the panel.</summary>
    public void SetScrollBar(ScrollBar bar)
    {
        scrollBar = bar;
        panelSize = ScaleOf(bar.Transform);
        viewBarCount = MathF.Ceiling(panelSize / _cellSize[axis]);
    }

    /// <summary>Distance that the scroll bar moves for one row.</summary>
    public float CalculateBarSizeOnScroll() => (listSize - panelSize) / _cellSize[axis] is not 0 and var hidden ? 1 / hidden : 1;

    public int CalculateViewIndex()
    {
        topIndex = 0;
        if (_barSpace is not { Object.ActiveInHierarchy: true } || !scrollBar.Exists())
            return topIndex;
        var last = Math.Max(listSize / _cellSize[axis] - viewBarCount - 1, 0);
        return topIndex = (int)MathF.Floor(Math.Clamp(scrollBar.Value / CalculateBarSizeOnScroll(), 0, last));
    }

    /// <summary>Places the cells of the grid. If the component has not started yet, they are placed when it starts.</summary>
    public void Reposition()
    {
        if (!isStarted)
            return;
        var (line, place) = _arrangement == Arrangement.Horizontal ? (CalculateViewIndex(), 0) : (0, CalculateViewIndex());
        var bars = Object.Children.Where(child => !child.IsDying && (child.Active || !_hideInactive));
        foreach (var bar in _sorted ? bars.OrderBy(static bar => bar.Name, StringComparer.Ordinal) : bars)
        {
            if (bar.Transform == _barSpace)
            {
                Place(bar, _cellSize * (_arrangement == Arrangement.Horizontal ? new Vector2(0.5f, -0.5f) : new(-0.5f, 0.5f)));
                continue;
            }
            Place(bar, _cellSize * (_arrangement == Arrangement.Horizontal ? new Vector2(place, -line) : new(line, -place)));
            if (++place < _maxPerLine || _maxPerLine <= 0)
                continue;
            place = 0;
            line++;
        }
    }

    protected override void OnStart()
    {
        isStarted = true;
        if (scrollBar.Exists())
            SetScrollBar(scrollBar);
        Reposition();
    }

    float ScaleOf(Transform thing) => axis == 0 ? thing.LocalScale.X : thing.LocalScale.Y;

    static void Place(SceneObject thing, Vector2 at) => thing.Transform.LocalPosition = new(at, thing.Transform.LocalPosition.Z);
}
