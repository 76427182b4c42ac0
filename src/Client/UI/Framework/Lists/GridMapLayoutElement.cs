/// <summary>Sets the cell of a grid in which an object is placed.</summary>
public class GridMapLayoutElement : Component, ILayoutIgnorer
{
    [Bound] bool _ignoreLayout;
    [Bound] bool _ignoreSizeControl;
    [Bound] Vector2 _position;
    [Bound] Alignment _anchor;

    bool ILayoutIgnorer.IgnoreLayout => ignoreLayout;

    public virtual bool ignoreLayout
    {
        get => _ignoreLayout;
        set => Set(ref _ignoreLayout, value);
    }

    /// <summary>Whether the object keeps its size and is placed at its cell's anchor. If not, it fills the cell.</summary>
    public virtual bool ignoreSizeControl
    {
        get => _ignoreSizeControl;
        set => Set(ref _ignoreSizeControl, value);
    }

    /// <summary>
    /// Column and row of the cell. They are counted from the corner or edge to which the grid is aligned; rows count downwards.
    /// </summary>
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

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        LayoutPass.Mark(this);
    }
}
