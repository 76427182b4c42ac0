namespace Engine;

/// <summary>
/// Sets the size that its object requests in a layout, in place of the size of the object's graphics. Negative numbers mean no preference.
/// </summary>
public class LayoutElement : Component, ILayoutElement, ILayoutIgnorer
{
    /// <summary>Whether the object is excluded from the layout of its parent.</summary>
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

    /// <summary>Least and preferred sizes in canvas units. Negative numbers mean no preference.</summary>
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

    /// <summary>Share of the remaining width that the object gets after all objects have got their preferred widths.</summary>
    [field: Bound]
    public float FlexibleWidth
    {
        get;
        set => Set(ref field, value);
    } = -1;

    /// <summary>Share of the remaining height that the object gets after all objects have got their preferred heights.</summary>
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
