/// <summary>Lists the values of an item, with gains over the worn one in green and losses in red.</summary>
public sealed class EquipValueView : Component
{
    [Bound] EquipValueLine _line = null!;

    /// <summary>
    /// Copies of _line, made on demand and kept for later calls.
    /// </summary>
    readonly List<EquipValueLine> lines = [];

    public void Show(IEnumerable<EquipValue> values)
    {
        var count = 0;
        foreach (var value in values)
        {
            // With 3 copies and 5 values, the fourth and the fifth value each add a copy.
            if (count == lines.Count)
                lines.Add(_line.AddCopy());
            lines[count].Show(value);
            lines[count++].Object.Active = true;
        }
        // Lines left from a longer list would otherwise still show their old values.
        foreach (var line in lines.Skip(count))
            line.Object.Active = false;
        Object.Active = count > 0;
    }
}

public sealed class EquipValueLine : Component
{
    [Bound] Text _nameText = null!, _valueText = null!, _differenceText = null!;
    [Bound] Color _betterColor, _worseColor;

    public void Show(EquipValue value)
    {
        _nameText.Value = StringTable.GetStringTable(value.name);
        _valueText.Value = $"{value.now:#,0}";
        _differenceText.Object.Active = value.before is not null;
        // 1200 becomes +1,200, and a loss of 50 gets a minus sign. Without a worn value the
        // difference is 0, so the text is empty.
        _differenceText.Value = value.difference == 0 ? "" : $"{value.difference:+#,0;\u2212#,0}";
        _differenceText.Color = value.difference > 0 ? _betterColor : _worseColor;
    }
}
