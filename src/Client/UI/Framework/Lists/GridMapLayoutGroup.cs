/// <summary>
/// Divides its area into a grid, and places each child in the cell that is set for the child. A cell may be empty or contain several
/// children.
/// </summary>
public class GridMapLayoutGroup : LayoutGroup
{
    [Bound] Vector2 _cellCount = new(100);
    [Bound] Vector2 _spacing;

    public Vector2 cellCount
    {
        get => _cellCount;
        set => Set(ref _cellCount, value);
    }

    public Vector2 spacing
    {
        get => _spacing;
        set => Set(ref _spacing, value);
    }

    public virtual Vector2 requiredSpace => Rect.Size - new Vector2(Padding.Both(0), Padding.Both(1));
    public virtual Vector2 spacingSize => spacing * (cellCount - Vector2.One);
    public virtual Vector2 availableSpace => requiredSpace - spacingSize;
    public virtual Vector2 cellSize => availableSpace / cellCount;

    public override void Apply(int axis)
    {
        var size = cellSize[axis];
        var start = GetStartOriginOnAxis(axis);
        foreach (var child in Items)
        {
            if (child.Object.Get<GridMapLayoutElement>() is not { } element)
                continue;
            var cell = MathF.Floor(start * cellCount[axis] + element.position[axis]);
            var at = Padding.First(axis) + (size + spacing[axis]) * cell;
            if (element.ignoreSizeControl)
                Place(child, axis, at + (start + GetAlignmentOnAxis(axis, element.anchor)) * (size - child.SizeDelta[axis]));
            else
                Place(child, axis, at, size);
        }
    }

    // Origin of the cell positions on an axis, from 0 for the first cell to 1 for the end of the last cell.
    float GetStartOriginOnAxis(int axis) => AlignmentOn(axis);

    static float GetAlignmentOnAxis(int axis, Alignment anchor) => ((axis == 0 ? (int)anchor % 3 : (int)anchor / 3) - 1) * 0.5f;
}
