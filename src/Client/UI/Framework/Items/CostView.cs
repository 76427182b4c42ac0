/*
 * Writes a price and the player's amount as formatted text and keeps the colour of the amount up
 * to date. Both setters store their number and go through Write, which compares the two stored
 * numbers each time, so they can be called in either order.
 */
using System.Globalization;
using static StringTable;

/// <summary>Shows a price and the amount that the player has. The amount is red if it is too low.</summary>
public class CostView : Component
{
    [Bound] Text _costNameText = null!;
    [Bound] Text _costValueText = null!;
    [Bound] Text _haveCostNameText = null!;
    [Bound] Text _haveCostValueText = null!;
    [Bound] Color _lackingColor = new(1, 0, 0);
    string _valueFormat = "{0}";
    long _costValue, _haveCostValue;

    public void DefaultSetting() =>
        SetText(GetStringTable(TableData.EquipArousalUI23), GetStringTable(TableData.EquipArousalUI24), "{0:#,0} G");

    public void SetText(string costName, string haveCostName, string valueFormat, long costValue = 0, long haveCostValue = 0)
    {
        _costNameText.Value = costName;
        _haveCostNameText.Value = haveCostName;
        // Has to be stored before the setters run, as they format with it. The format of
        // DefaultSetting turns 12500 into "12,500 G".
        _valueFormat = valueFormat;
        SetCostValue(costValue);
        SetHaveCostValue(haveCostValue);
    }

    public void SetCostValue(long value)
    {
        _costValue = value;
        Write(_costValueText, value);
    }

    public void SetHaveCostValue(long value)
    {
        _haveCostValue = value;
        Write(_haveCostValueText, value);
    }

    void Write(Text label, long value)
    {
        label.Value = string.Format(CultureInfo.InvariantCulture, _valueFormat, value);
        // An equal amount is enough: for a cost of 100, 99 is red and 100 is white.
        _haveCostValueText.Color = _haveCostValue < _costValue ? _lackingColor : Color.White;
    }
}
