namespace Engine;

/// <summary>Places its children. A layout of its own kind overrides <see cref="Measure"/> and <see cref="Apply"/>.</summary>
public abstract class LayoutGroup : Component, ILayoutElement, ILayoutController
{
    readonly LayoutSizes[] _wishes = new LayoutSizes[2];

    /// <summary>The room between its edges and the children.</summary>
    [field: Bound]
    public Padding Padding
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Where the children go in room that they do not fill.</summary>
    [field: Bound]
    public Alignment ChildAlignment
    {
        get;
        set => Set(ref field, value);
    }

    public LayoutRect Rect => Object.Rect;

    /// <summary>The children that take part, in their order; collected when widths are measured.</summary>
    protected List<LayoutRect> Items { get; } = [];

    /// <summary>Collects the children (axis 0) and says what size the group itself wishes.</summary>
    public virtual void Measure(int axis)
    {
        if (axis == 0)
            CollectItems();
    }

    /// <summary>Places the children on one axis.</summary>
    public abstract void Apply(int axis);

    public LayoutSizes SizesOn(int axis) => _wishes[axis];

    /// <summary>Has the layout run again before the next drawing.</summary>
    public void MarkLayout() => LayoutPass.Mark(this);

    protected override void OnEnable() => LayoutPass.Watch(Rect);

    protected override void OnDisable() => LayoutPass.Unwatch(Rect);

    /// <summary>Stores what the group itself wishes.</summary>
    protected void Wish(int axis, float min, float preferred, float flexible) => _wishes[axis] = new(min, preferred, flexible);

    /// <summary>0, 0.5 or 1: from the left to the right, or from the top to the bottom.</summary>
    protected float AlignmentOn(int axis) => (axis == 0 ? (int)ChildAlignment % 3 : (int)ChildAlignment / 3) * 0.5f;

    /// <summary>Where children that need so much room begin, counted from the left or the top edge.</summary>
    protected float StartOf(int axis, float needed) =>
        Padding.First(axis) + (Rect.Size[axis] - Padding.Both(axis) - needed) * AlignmentOn(axis);

    /// <summary>Puts a child at a distance from the left or the top edge, with the size it has.</summary>
    protected static void Place(LayoutRect child, int axis, float distance) => child.SetFromEdge(axis, distance, child.Size[axis]);

    /// <summary>Puts a child at a distance from the left or the top edge and gives it a size.</summary>
    protected static void Place(LayoutRect child, int axis, float distance, float size) => child.SetFromEdge(axis, distance, size);

    /// <summary>Stores a setting and marks the layout when it is another one.</summary>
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
