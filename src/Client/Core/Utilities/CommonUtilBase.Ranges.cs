public partial class CommonUtilBase
{
    /// <summary>Whether a value is within a range. A limit of 0 means that there is none.</summary>
    public static bool CheckInValueRange(long value, long min, long max) =>
        (min == 0 || value >= min) && (max == 0 || value <= max);

    /// <summary>Whether a value is within a range. A limit of 0 means that there is none.</summary>
    public static bool CheckInValueRange(double value, double min, double max) =>
        !(min != 0 && value < min) && (max == 0 || value <= max);

    public static bool CheckInValueRange(TimeSpan value, TimeSpan? min, TimeSpan? max) =>
        !(value < min) && !(value > max);
}
