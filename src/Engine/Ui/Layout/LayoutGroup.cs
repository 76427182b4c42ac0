namespace Engine;

/// <summary>
/// Base class for components that arrange their children. Subclasses override <see cref="Measure"/> and <see cref="Apply"/>.
/// </summary>
public abstract class LayoutGroup : Component, ILayoutElement, ILayoutController
{
    readonly LayoutSizes[] _wishes = new LayoutSizes[2];

    /// <summary>Space between the edges of the group and its children.</summary>
    [field: Bound]
    public Padding Padding
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Alignment of the children if they do not fill the group.</summary>
    [field: Bound]
    public Alignment ChildAlignment
    {
        get;
        set => Set(ref field, value);
    }

    public LayoutRect Rect => Object.Rect;

    /// <summary>Children that take part in the layout, in order. They are collected when widths are measured.</summary>
    protected List<LayoutRect> Items { get; } = [];

    /// <summary>Measures the size that the group needs on one axis. For widths (axis 0) it also collects the children.</summary>
    public virtual void Measure(int axis)
    {
        if (axis == 0)
            CollectItems();
    }

    /// <summary>Sets the positions and sizes of the children on one axis.</summary>
    public abstract void Apply(int axis);

    public LayoutSizes SizesOn(int axis) => _wishes[axis];

    /// <summary>Marks the layout as outdated, so that it is calculated again before the next frame is drawn.</summary>
    public void MarkLayout() => LayoutPass.Mark(this);

    protected override void OnEnable() => LayoutPass.Watch(Rect);

    protected override void OnDisable() => LayoutPass.Unwatch(Rect);

    /// <summary>Sets the sizes that the group requests on one axis.</summary>
    protected void Wish(int axis, float min, float preferred, float flexible) => _wishes[axis] = new(min, preferred, flexible);

    /// <summary>Alignment on one axis: 0 for left or top, 0.5 for the middle, 1 for right or bottom.</summary>
    protected float AlignmentOn(int axis) => (axis == 0 ? (int)ChildAlignment % 3 : (int)ChildAlignment / 3) * 0.5f;

    /// <summary>
    /// Returns the distance from the left or top edge at which the first child begins, given the total size of all children.
    /// </summary>
    protected float StartOf(int axis, float needed) =>
        Padding.First(axis) + (Rect.Size[axis] - Padding.Both(axis) - needed) * AlignmentOn(axis);

    /// <summary>Moves a child to a distance from the left or top edge; its size stays the same.</summary>
    protected static void Place(LayoutRect child, int axis, float distance) => child.SetFromEdge(axis, distance, child.Size[axis]);

    /// <summary>Moves a child to a distance from the left or top edge, and sets its size.</summary>
    protected static void Place(LayoutRect child, int axis, float distance, float size) => child.SetFromEdge(axis, distance, size);

    /// <summary>Sets a field, and marks the layout as outdated if the value has changed.</summary>
    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        MarkLayout();
    }

    void CollectItems()
    {
        Items.Clear();
        var children = Object.Children;
        for (var i = 0; i < children.Count; i++)
        {
            if (LayoutPass.TakesPart(children[i]) && !IsIgnored(children[i]))
                Items.Add(children[i].Rect);
        }
    }

    static bool IsIgnored(SceneObject child)
    {
        var components = child.Components;
        for (var i = 0; i < components.Count; i++)
        {
            if (components[i] is ILayoutIgnorer { IgnoreLayout: true } && components[i].IsActive)
                return true;
        }
        return false;
    }
}
