using SystemExtension.GameNumber;

public class ValueRangeDouble(double minValue, double maxValue)
{
    public ValueRangeDouble() : this(0, 0)
    {
    }

    public double minValue { get; set; } = minValue;
    public double maxValue { get; set; } = maxValue;

    public bool isValid => minValue > 0 || maxValue > 0;

    public override string ToString() =>
        isValid ? GameNumberUtil.RangeNumberText(minValue, maxValue, true, false, false) : "";

    public bool CheckInValueRange(double value) => CommonUtilBase.CheckInValueRange(value, minValue, maxValue);

    public static explicit operator ValueRangeFloat(ValueRangeDouble range) =>
        new(int.CreateSaturating(range.minValue), int.CreateSaturating(range.maxValue));
}
