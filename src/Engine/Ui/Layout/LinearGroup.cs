namespace Engine;

/// <summary>Base class for groups that arrange their children in a row or a column.</summary>
public abstract class LinearGroup(int along) : LayoutGroup
{
    readonly List<LayoutSizes> _measured = [];

    /// <summary>Space between two children in canvas units.</summary>
    [field: Bound]
    public float Spacing
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Whether the group sets the widths of its children. Otherwise they keep their own.</summary>
    [field: Bound]
    public bool ControlsWidth
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Whether the group sets the heights of its children. Otherwise they keep their own.</summary>
    [field: Bound]
    public bool ControlsHeight
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Whether the children are stretched to fill the whole width.</summary>
    [field: Bound]
    public bool ExpandsWidth
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Whether the children are stretched to fill the whole height.</summary>
    [field: Bound]
    public bool ExpandsHeight
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>
    /// Whether the children are arranged in reverse order. This helps if earlier children must be drawn below later ones.
    /// </summary>
    [field: Bound]
    public bool IsReversed
    {
        get;
        set => Set(ref field, value);
    }

    public override void Measure(int axis)
    {
        base.Measure(axis);
        var min = 0f;
        var preferred = 0f;
        var flexible = 0f;
        _measured.Clear();
        foreach (var child in Items)
        {
            var wish = WishOf(child, axis);
            _measured.Add(wish);
            if (axis == along)
            {
                min = min + wish.Min + Spacing;
                preferred = preferred + wish.Preferred + Spacing;
                flexible += wish.Flexible;
            }
            else
            {
                min = Math.Max(min, wish.Min);
                preferred = Math.Max(preferred, wish.Preferred);
                flexible = Math.Max(flexible, wish.Flexible);
            }
        }
        var room = Padding.Both(axis) - (axis == along && Items.Count > 0 ? Spacing : 0);
        Wish(axis, min + room, Math.Max(min, preferred) + room, flexible);
    }

    public override void Apply(int axis)
    {
        if (axis == along)
            PlaceAlong(axis);
        else
            PlaceAcross(axis);
    }

    void PlaceAlong(int axis)
    {
        var size = Rect.Size[axis];
        var total = SizesOn(axis);
        var at = Padding.First(axis);
        var share = 0f;
        var surplus = size - total.Preferred;
        if (surplus > 0 && total.Flexible > 0)
            share = surplus / total.Flexible;
        else if (surplus > 0)
            at = StartOf(axis, total.Preferred - Padding.Both(axis));
        var towardsPreferred = total.Preferred > total.Min ? Math.Clamp((size - total.Min) / (total.Preferred - total.Min), 0, 1) : 0;
        for (var i = 0; i < Items.Count; i++)
        {
            var item = IsReversed ? Items.Count - 1 - i : i;
            var (child, wish) = (Items[item], MeasuredWish(item, axis));
            var room = float.Lerp(wish.Min, wish.Preferred, towardsPreferred) + wish.Flexible * share;
            if (Controls(axis))
                Place(child, axis, at, room);
            else
                Place(child, axis, at + (room - child.Size[axis]) * AlignmentOn(axis));
            at += room + Spacing;
        }
    }

    void PlaceAcross(int axis)
    {
        var inner = Rect.Size[axis] - Padding.Both(axis);
        for (var i = 0; i < Items.Count; i++)
        {
            var (child, wish) = (Items[i], MeasuredWish(i, axis));
            var room = Math.Clamp(inner, wish.Min, Math.Max(wish.Min, wish.Flexible > 0 ? inner : wish.Preferred));
            if (Controls(axis))
                Place(child, axis, StartOf(axis, room), room);
            else
                Place(child, axis, StartOf(axis, child.Size[axis]));
        }
    }

    // Measures children that keep their own size again, because their size may have changed in the meantime.
    LayoutSizes MeasuredWish(int item, int axis) => Controls(axis) ? _measured[item] : WishOf(Items[item], axis);

    LayoutSizes WishOf(LayoutRect child, int axis)
    {
        var wish = Controls(axis) ? LayoutWish.Of(child, axis) : new(child.Size[axis], child.Size[axis], 0);
        return Expands(axis) ? wish with { Flexible = Math.Max(1, wish.Flexible) } : wish;
    }

    bool Controls(int axis) => axis == 0 ? ControlsWidth : ControlsHeight;

    bool Expands(int axis) => axis == 0 ? ExpandsWidth : ExpandsHeight;
}

/// <summary>Arranges its children from left to right.</summary>
public class HorizontalGroup() : LinearGroup(0);

/// <summary>Arranges its children from top to bottom.</summary>
public class VerticalGroup() : LinearGroup(1);
