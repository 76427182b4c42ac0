// Names the cell of a grid map in which its object stands.
public class GridMapLayoutElement : Component, ILayoutIgnorer
{
    [Bound] private bool _ignoreLayout;
    [Bound] private bool _ignoreSizeControl;
    [Bound] private Vector2 _position;
    [Bound] private Alignment _anchor;

    bool ILayoutIgnorer.IgnoreLayout => ignoreLayout;

    public virtual bool ignoreLayout
    {
        get => _ignoreLayout;
        set => Set(ref _ignoreLayout, value);
    }

    // The object keeps its size and sits at the anchor of its cell.
    public virtual bool ignoreSizeControl
    {
        get => _ignoreSizeControl;
        set => Set(ref _ignoreSizeControl, value);
    }

    // Counted from the cell at the group's alignment; rows count downwards.
    public virtual Vector2 position
    {
        get => _position;
        set => Set(ref _position, value);
    }

    public virtual Alignment anchor
    {
        get => _anchor;
        set => Set(ref _anchor, value);
    }

    private void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        LayoutPass.Mark(this);
    }
}
