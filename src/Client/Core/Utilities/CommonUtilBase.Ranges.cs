public partial class CommonUtilBase
{
    /// <summary>A bound of zero is absent.</summary>
    public static bool CheckInValueRange(long value, long min, long max) =>
        (min == 0 || value >= min) && (max == 0 || value <= max);

    /// <summary>A bound of zero is absent.</summary>
    public static bool CheckInValueRange(double value, double min, double max) =>
        !(min != 0 && value < min) && (max == 0 || value <= max);

    public static bool CheckInValueRange(TimeSpan value, TimeSpan? min, TimeSpan? max) =>
        !(value < min) && !(value > max);
}
