namespace Engine;

/// <summary>Rules for the number of columns or rows in a grid.</summary>
public enum GridConstraint
{
    /// <summary>The grid has as many columns as fit into its width.</summary>
    Flexible,
    Columns,
    Rows,
}

/// <summary>Arranges its children in a grid of cells of the same size.</summary>
public class GridGroup : LayoutGroup
{
    /// <summary>Size of all cells, regardless of the size that their content requests.</summary>
    [field: Bound]
    public Vector2 CellSize
    {
        get;
        set => Set(ref field, value);
    } = new(100);

    /// <summary>Space between the cells.</summary>
    [field: Bound]
    public Vector2 Spacing
    {
        get;
        set => Set(ref field, value);
    }

    [field: Bound]
    public GridConstraint Constraint
    {
        get;
        set => Set(ref field, value);
    }

    /// <summary>Fixed number of columns or rows, if the rule for the grid sets one.</summary>
    [field: Bound]
    public int ConstraintCount
    {
        get;
        set => Set(ref field, Math.Max(1, value));
    } = 2;

    /// <summary>Whether the grid is filled column by column instead of row by row.</summary>
    [field: Bound]
    public bool FillsColumns
    {
        get;
        set => Set(ref field, value);
    }

    public override void Measure(int axis)
    {
        base.Measure(axis);
        var count = Items.Count;
        var (least, preferred) = axis == 0 ? (Math.Min(Columns(1), count), Math.Min(Columns((int)MathF.Ceiling(MathF.Sqrt(count))), count)) : (Rows(), Rows());
        Wish(axis, Needed(axis, least) + Padding.Both(axis), Needed(axis, preferred) + Padding.Both(axis), -1);
    }

    public override void Apply(int axis)
    {
        var columns = Columns(ColumnsThatFit());
        var rows = Rows();
        var start = StartOf(axis, Needed(axis, axis == 0 ? Math.Min(columns, Items.Count) : Math.Min(rows, Items.Count)));
        for (var i = 0; i < Items.Count; i++)
        {
            var (column, row) = FillsColumns ? (i / rows, i % rows) : (i % columns, i / columns);
            Place(Items[i], axis, start + (axis == 0 ? column : row) * (CellSize[axis] + Spacing[axis]), CellSize[axis]);
        }
    }

    int Columns(int whenFlexible) => Math.Max(1, Constraint switch
    {
        GridConstraint.Columns => ConstraintCount,
        GridConstraint.Rows => Lines(ConstraintCount),
        _ => whenFlexible,
    });

    int Rows() => Math.Max(1, Constraint == GridConstraint.Rows ? ConstraintCount : Lines(Columns(ColumnsThatFit())));

    int ColumnsThatFit() =>
        Math.Max(1, (int)((Rect.Width - Padding.Both(0) + Spacing.X + 1e-3f) / Math.Max(1e-3f, CellSize.X + Spacing.X)));

    int Lines(int perLine) => (Items.Count + perLine - 1) / perLine;

    float Needed(int axis, int cells) => cells * (CellSize[axis] + Spacing[axis]) - Spacing[axis];
}
