using SystemExtension.GameNumber;

public class ValueRangeTimeSpan(TimeSpan? minValue, TimeSpan? maxValue)
{
    public ValueRangeTimeSpan() : this(null, null)
    {
    }

    public TimeSpan? minValue { get; set; } = minValue;
    public TimeSpan? maxValue { get; set; } = maxValue;

    public bool isValid => minValue.HasValue || maxValue.HasValue;

    public override string ToString() =>
        isValid ? GameNumberUtil.RangeNumberText(minValue, maxValue, true, false, false) : "";

    public bool CheckInValueRange(TimeSpan value) => CommonUtilBase.CheckInValueRange(value, minValue, maxValue);
}
