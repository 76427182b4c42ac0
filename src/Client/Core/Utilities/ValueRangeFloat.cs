using SystemExtension.GameNumber;

public class ValueRangeFloat(float minValue, float maxValue)
{
    public ValueRangeFloat() : this(0, 0)
    {
    }

    public float minValue { get; set; } = minValue;
    public float maxValue { get; set; } = maxValue;

    public bool isValid => minValue > 0 || maxValue > 0;

    public override string ToString() =>
        isValid ? GameNumberUtil.RangeNumberText(minValue, maxValue, true, false, false) : "";

    public bool CheckInValueRange(float value) => CommonUtilBase.CheckInValueRange(value, minValue, maxValue);

    public static implicit operator ValueRangeDouble(ValueRangeFloat range) => new(range.minValue, range.maxValue);
}
