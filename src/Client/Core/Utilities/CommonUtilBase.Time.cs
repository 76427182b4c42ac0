public partial class CommonUtilBase
{
    // Dates from which timestamps are counted. They have no time zone, so conversions to local time treat them as UTC.
    static readonly DateTime UnixBase = new(1970, 1, 1);
    static readonly DateTime MeSecBase = new(2000, 1, 1);

    /// <summary>Difference between UTC and the time zone of the game's events. It comes from the planner settings of the region.</summary>
    public static TimeSpan eventTimeOffset { get; set; }

    public static long timeLocalOffsetMinits
    {
        get => 0;
        set { }
    }

    public static DateTime UnixTimeStampToUnivarsalDateTime(double seconds) => UnixBase.AddSeconds(seconds);

    public static DateTime UnixTimeStampToDateTime(double seconds) =>
        UnixTimeStampToUnivarsalDateTime(seconds).ToLocalTime();

    public static DateTime UnixTimeStampToUnivarsalDateTime_msec(double milliseconds) => UnixBase.AddMilliseconds(milliseconds);

    public static DateTime UnixTimeStampToDateTime_msec(double milliseconds) =>
        UnixTimeStampToUnivarsalDateTime_msec(milliseconds).ToLocalTime();

    public static DateTime GetTimeOnLocale(DateTime localTIme) => GetUtcTimeOnLocale(localTIme.ToUniversalTime());

    public static DateTime GetUtcTimeOnLocale(DateTime localTIme) => Move(localTIme, eventTimeOffset);

    /// <summary>
    /// Moves a date by a time zone offset. Dates that would leave the calendar's range, such as those for "never", become its first or last
    /// day.
    /// </summary>
    public static DateTime Move(DateTime date, TimeSpan offset) =>
        new(Math.Clamp(date.Ticks + offset.Ticks, DateTime.MinValue.Ticks, DateTime.MaxValue.Ticks), date.Kind);

    public static int TimeToMeSec(DateTime x) => (int)((x - MeSecBase).Ticks / TimeSpan.TicksPerSecond);

    public static DateTime TimeFromMeSec(int x) => MeSecBase.AddSeconds(x);

    /// <summary>Converts a date to seconds of the engine's clock for fixed time steps.</summary>
    public static float TimeToUniyFixedTime(DateTime date) =>
        (float)(Clock.FixedNow + (date - Clock.LocalTime.LocalDateTime).TotalSeconds);

    /// <summary>Sets a time to now. In spite of its name, this method writes no log.</summary>
    public static void LogPastTime(string message, ref DateTime time) => time = Clock.LocalTime.LocalDateTime;
}
