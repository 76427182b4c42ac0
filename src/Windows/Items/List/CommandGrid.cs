/// <summary>Places buttons in pairs. A single one has the row for itself, and whatever is no button parts the rows.</summary>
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

    // Answers with the height of all rows.
    float PlaceRows(bool isPlacing, int axis)
    {
        var (top, width) = (0f, Rect.Width);
        for (var i = 0; i < Items.Count; i++)
        {
            var isButton = IsButton(i);
            var isPair = isButton && i + 1 < Items.Count && IsButton(i + 1);
            var height = isButton ? _rowHeight : _gapHeight;
            for (var column = 0; isPlacing && column <= (isPair ? 1 : 0); column++)
            {
                var part = isPair ? (width - _spacing) / 2 : width;
                if (axis == 0)
                    Place(Items[i + column], axis, column * (part + _spacing), part);
                else
                    Place(Items[i + column], axis, top, height);
            }
            if (isPair)
                i++;
            top += height + _spacing;
        }
        return Math.Max(top - _spacing, 0);
    }

    bool IsButton(int index) => Items[index].Object.Get<Button>() is not null;
}
