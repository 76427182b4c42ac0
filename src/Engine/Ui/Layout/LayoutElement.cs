namespace Engine;

/// <summary>Says what size its object wishes in a layout, whatever its graphics say. A negative value is no wish.</summary>
public class LayoutElement : Component, ILayoutElement, ILayoutIgnorer
{
    /// <summary>Leaves the object out of its parent's layout.</summary>
    [field: Bound]
    public bool IgnoreLayout
    {
        get;
        set
        {
            field = value;
            LayoutPass.Mark(this);
        }
    }

    /// <summary>Canvas units; below 0 it wishes nothing.</summary>
    [field: Bound]
    public float MinWidth
    {
        get;
        set => Set(ref field, value);
    } = -1;

    [field: Bound]
    public float MinHeight
    {
        get;
        set => Set(ref field, value);
    } = -1;

    [field: Bound]
    public float PreferredWidth
    {
        get;
        set => Set(ref field, value);
    } = -1;

    [field: Bound]
    public float PreferredHeight
    {
        get;
        set => Set(ref field, value);
    } = -1;

    /// <summary>Its share of the room that is left when every preferred size is met.</summary>
    [field: Bound]
    public float FlexibleWidth
    {
        get;
        set => Set(ref field, value);
    } = -1;

    /// <summary>Its share of the room that is left when every preferred size is met.</summary>
    [field: Bound]
    public float FlexibleHeight
    {
        get;
        set => Set(ref field, value);
    } = -1;

    public LayoutSizes SizesOn(int axis) =>
        axis == 0 ? new(MinWidth, PreferredWidth, FlexibleWidth) : new(MinHeight, PreferredHeight, FlexibleHeight);

    public int LayoutPriority => 1;

    void Set(ref float field, float value)
    {
        if (field == value)
            return;
        field = value;
        LayoutPass.Mark(this);
    }
}
