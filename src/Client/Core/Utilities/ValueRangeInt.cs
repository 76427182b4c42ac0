using SystemExtension.GameNumber;

/// <summary>A range of whole numbers. A limit below 1 means that there is none.</summary>
public struct ValueRangeInt(int minValue, int maxValue)
{
    public int minValue { get; set; } = minValue;
    public int maxValue { get; set; } = maxValue;

    public readonly bool isValid => minValue >= 1 || maxValue >= 1;

    public readonly bool InRange(int value, bool includeMin, bool includeMax) =>
        (minValue < 1 || (includeMin ? value >= minValue : value > minValue)) &&
        (maxValue < 1 || (includeMax ? value <= maxValue : value < maxValue));

    public readonly bool InRange(ValueRangeInt range, bool includeMin, bool includeMax) =>
        !range.isValid ||
        (InRange(range.minValue, includeMin, includeMax) && InRange(range.maxValue, includeMin, includeMax));

    public override readonly string ToString() =>
        isValid ? GameNumberUtil.RangeNumberText(minValue, maxValue, true, false, false) : "";

    public static implicit operator ValueRangeLong(ValueRangeInt range) => new(range.minValue, range.maxValue);
}
