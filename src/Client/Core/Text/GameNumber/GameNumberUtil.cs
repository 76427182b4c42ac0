namespace SystemExtension.GameNumber;

public static class GameNumberUtil
{
    internal const string rangeSign = "～";

    /// <summary>
    /// Text for a range of numbers. A limit of 0 means that there is no limit; without a lower limit, the range begins at 1.
    /// </summary>
    public static string RangeNumberText(long min, long max, bool isDigit, bool isShrink, bool isColor) =>
        RangeText(min, max, bound => bound.Decoration(isDigit, isShrink, isColor));

    public static string RangeNumberText(double min, double max, bool isDigit, bool isShrink, bool isColor) =>
        RangeText(min, max, bound => bound.Decoration(isDigit, isShrink, isColor));

    public static string RangeNumberText(TimeSpan? min, TimeSpan? max, bool isDigit, bool isShrink, bool isColor)
    {
        if (max is null)
            return min is null ? "" : $"{min}{rangeSign} ";
        return min == max ? $"{max}" : $"{min ?? TimeSpan.Zero}{rangeSign}{max}";
    }

    static string RangeText<T>(T min, T max, Func<T, string> decorate) where T : INumber<T>
    {
        if (min == max)
            return T.IsZero(max) ? "" : decorate(max);
        if (T.IsZero(max))
            return decorate(min) + rangeSign + " ";
        return (T.IsZero(min) ? "1" : decorate(min)) + rangeSign + decorate(max);
    }
}
