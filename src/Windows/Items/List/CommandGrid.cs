/// <summary>
/// Arranges buttons in rows of two. If their number is odd, the first row has three; a single button has a row for itself. Other elements
/// separate the rows.
/// </summary>
public sealed class CommandGrid : LayoutGroup
{
    [Bound] float _rowHeight = 60;
    [Bound] float _gapHeight = 20;
    [Bound] float _spacing = 12;

    public override void Measure(int axis)
    {
        base.Measure(axis);
        var size = axis == 0 ? 0 : PlaceRows(isPlacing: false, axis);
        Wish(axis, size, size, -1);
    }

    public override void Apply(int axis) => PlaceRows(isPlacing: true, axis);

    // Returns the height of all rows.
    float PlaceRows(bool isPlacing, int axis)
    {
        var top = 0f;
        var width = Rect.Width;
        for (var i = 0; i < Items.Count;)
        {
            var columns = ColumnsAt(i);
            var height = columns > 0 ? _rowHeight : _gapHeight;
            var part = (width - _spacing * (columns - 1)) / Math.Max(columns, 1);
            for (var column = 0; column < Math.Max(columns, 1); column++, i++)
            {
                if (isPlacing && axis == 0)
                    Place(Items[i], axis, column * (part + _spacing), columns > 0 ? part : width);
                else if (isPlacing)
                    Place(Items[i], axis, top, height);
            }
            top += height + _spacing;
        }
        return Math.Max(top - _spacing, 0);
    }

    int ColumnsAt(int first)
    {
        var count = 0;
        while (first + count < Items.Count && IsButton(first + count))
            count++;
        return count % 2 == 1 ? Math.Min(count, 3) : Math.Min(count, 2);
    }

    bool IsButton(int index) => Items[index].Object.Get<Button>() is not null;
}
