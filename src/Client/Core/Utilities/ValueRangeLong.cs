using SystemExtension.GameNumber;

public class ValueRangeLong(long minValue, long maxValue)
{
    public ValueRangeLong() : this(0, 0)
    {
    }

    public long minValue { get; set; } = minValue;
    public long maxValue { get; set; } = maxValue;

    public bool isValid => minValue >= 1 || maxValue >= 1;

    public override string ToString() =>
        isValid ? GameNumberUtil.RangeNumberText(minValue, maxValue, true, false, false) : "";

    public virtual bool CheckInValueRange(int value) => CommonUtilBase.CheckInValueRange(value, minValue, maxValue);

    public static explicit operator ValueRangeInt(ValueRangeLong range) =>
        new(int.CreateSaturating(range.minValue), int.CreateSaturating(range.maxValue));
}
