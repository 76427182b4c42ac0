/// <summary>
/// Checks the range types, whose limits may be missing, in containment, conversion and text form.
/// What counts as a missing limit differs by type: below one for int, zero for long, float and
/// double, and null for time spans.
/// </summary>
public class ValueRangeTests
{
    /// <summary>
    /// With limits 5 and 0, 1000 is accepted because 0 means no maximum. With -5 and 0 even -10
    /// passes, since -5 is no minimum either. The two flags decide whether a value equal to a limit
    /// belongs to the range.
    /// </summary>
    [Theory]
    [InlineData(5, 10, 5, true, true, true)]
    [InlineData(5, 10, 5, false, true, false)]
    [InlineData(5, 10, 10, true, false, false)]
    [InlineData(5, 10, 100, true, true, false)]
    [InlineData(5, 0, 1000, true, true, true)]
    [InlineData(-5, 0, -10, true, true, true)]
    public void IntegerRangeIgnoresLimitsBelowOne(int min, int max, int value, bool includeMin, bool includeMax, bool inRange) =>
        Assert.Equal(inRange, new ValueRangeInt(min, max).InRange(value, includeMin, includeMax));

    /// <summary>
    /// Against 5 to 10, the range 0 to 9 fails on its lower limit, but 0 to 0 has no limits and is
    /// accepted.
    /// </summary>
    [Theory]
    [InlineData(6, 9, true)]
    [InlineData(0, 9, false)]
    [InlineData(0, 0, true)]
    public void RangeContainmentChecksBothLimits(int min, int max, bool inRange) =>
        Assert.Equal(inRange, new ValueRangeInt(5, 10).InRange(new ValueRangeInt(min, max), true, true));

    /// <summary>
    /// A negative limit is real here, unlike in the int range: a minimum of -5 refuses -10.
    /// </summary>
    [Theory]
    [InlineData(-5, 0, -10, false)]
    [InlineData(-5, 0, 10, true)]
    [InlineData(0, 5, 6, false)]
    [InlineData(0, 0, 7, true)]
    public void LongAndDecimalRangesIgnoreOnlyZeroLimits(int min, int max, int value, bool inRange)
    {
        Assert.Equal(inRange, new ValueRangeLong(min, max).CheckInValueRange(value));
        Assert.Equal(inRange, new ValueRangeFloat(min, max).CheckInValueRange(value));
        Assert.Equal(inRange, new ValueRangeDouble(min, max).CheckInValueRange(value));
    }

    [Fact]
    public void TimeRangeChecksOnlyItsDefinedLimits()
    {
        var one = TimeSpan.FromSeconds(1);
        var two = TimeSpan.FromSeconds(2);
        Assert.False(new ValueRangeTimeSpan(two, null).CheckInValueRange(one));
        Assert.False(new ValueRangeTimeSpan(null, one).CheckInValueRange(two));
        Assert.True(new ValueRangeTimeSpan(null, null).CheckInValueRange(two));
    }

    [Fact]
    public void RangeConversionIsLimitedToTargetType()
    {
        var whole = (ValueRangeInt)new ValueRangeLong(3_000_000_000, 0);
        // 3,000,000,000 does not fit into an int, so it stops at int.MaxValue instead of wrapping
        // round.
        Assert.Equal((int.MaxValue, 0), (whole.minValue, whole.maxValue));
        var single = (ValueRangeFloat)new ValueRangeDouble(1.9, double.NegativeInfinity);
        // Float limits pass through whole numbers: 1.9 loses its fraction, and negative infinity
        // stops at int.MinValue.
        Assert.Equal((1f, (float)int.MinValue), (single.minValue, single.maxValue));
        ValueRangeLong wide = new ValueRangeInt(1000, 0);
        // A missing maximum leaves a blank after the sign; with both limits missing the text is
        // empty.
        Assert.Equal("1,000～ ", wide.ToString());
        Assert.Equal("", new ValueRangeInt(-1, 0).ToString());
    }
}
