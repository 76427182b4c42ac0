/// <summary>
/// Covers the number helpers: version comparison, digit counting, clamping, sorting differences,
/// colour parsing and easing curves. The helpers are static and called directly, so no game loop or
/// server is set up.
/// </summary>
public class NumberTests
{
    /// <summary>
    /// 2.10 beats 2.9 because 10 is greater than 9 as a number. An additional part makes a version
    /// higher even when it is zero, and a part that is not a number gives false.
    /// </summary>
    [Theory]
    [InlineData("2.10", "2.9", true)]
    [InlineData("1.2.0", "1.2", true)]
    [InlineData("1.2", "1.2.0", false)]
    [InlineData("1.2", "1.2", false)]
    [InlineData("1.a", "1.0", false)]
    [InlineData("1..5", "1.0.4", false)]
    public void VersionPartsAreComparedAsNumbers(string ver1, string ver2, bool isUpper) => Assert.Equal(isUpper, CommonUtilBase.IsUpperVersion(ver1, ver2));

    /// <summary>
    /// The sign is not counted. int.MinValue has no positive int counterpart, yet its ten digits
    /// must be counted.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(-9, 1)]
    [InlineData(-10, 2)]
    [InlineData(int.MinValue, 10)]
    public void DigitsOfNumberAreCounted(int value, int digits) => Assert.Equal(digits, CommonUtilBase.GetNumberScale(value));

    [Fact]
    public void ClampAcceptsReversedLimits()
    {
        // Reversed limits are not swapped. The lower limit is tested first, so 5 is below 10 and
        // gives 10, while 20 passes that test, exceeds 1 and gives 1.
        Assert.Equal((10, 1, 5), (CommonUtilBase.Clamp(5, 10, 1), CommonUtilBase.Clamp(20, 10, 1), CommonUtilBase.Clamp(5, 1, 9)));
        Assert.True(double.IsNaN(CommonUtilBase.Clamp(double.NaN, 0, 1)));
    }

    [Fact]
    public void VeryDistantNumbersAreComparedWithoutOverflow() =>
        Assert.Equal((0, -1, 1), (CommonUtilBase.SortDiff(5, 5), CommonUtilBase.SortDiff(long.MinValue, 5), CommonUtilBase.SortDiff(long.MaxValue, -5)));

    /// <summary>
    /// Blanks, a plus sign and empty entries are tolerated, and the fourth number is alpha, 51 /
    /// 255 = 0.2. Fewer than three numbers or a value above 255 gives the fallback colour.
    /// </summary>
    public static TheoryData<string?, Color> Colors => new()
    {
        { "255,0,0", new(1, 0, 0) },
        { " 255,+128,0,51", new(1, 128 / 255f, 0, 0.2f) },
        { "10,,20,30,abc", new(10 / 255f, 20 / 255f, 30 / 255f) },
        { "255,0", Color.Clear },
        { "300,0,0", Color.Clear },
        { "", Color.Clear },
        { null, Color.Clear },
    };

    [Theory, MemberData(nameof(Colors))]
    public void ColourIsReadFromCommaSeparatedNumbers(string? text, Color color) => Assert.Equal(color, CommonUtilBase.ParseColor_RGBA(text, Color.Clear));

    [Fact]
    public void ExponentialEasingMatchesExpectedValues()
    {
        // The curves stop short of their ends by e^-5, about 0.006738, so they do not reach
        // exactly 0 or 1.
        Assert.Equal(0.99326f, EaseCurve.ExpOut(1), 5);
        Assert.Equal(0.006738f, EaseCurve.ExpIn(0), 5);
        Assert.Equal((0.003369f, 0.5f, 0.99663f), (
            MathF.Round(EaseCurve.ExpInOut(0), 6), EaseCurve.ExpInOut(0.5f), MathF.Round(EaseCurve.ExpInOut(1), 5)));
        // The combined curve jumps at the middle, from 0.49663 at 0.5 to 0.50337 just after it.
        Assert.Equal((0.49663f, 0.50337f), (
            MathF.Round(EaseCurve.ExpOutIn(0.5f), 5), MathF.Round(EaseCurve.ExpOutIn(0.500001f), 5)));
    }
}
