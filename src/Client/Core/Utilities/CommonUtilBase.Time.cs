public partial class CommonUtilBase
{
    // Of unspecified kind: conversions to local time read it as UTC.
    static readonly DateTime UnixBase = new(1970, 1, 1);
    static readonly DateTime MeSecBase = new(2000, 1, 1);

    /// <summary>How far the zone of the game's events lies from UTC. The planner setting decides it.</summary>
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

    /// <summary>A date as a zone has it that lies so far away. What would leave the calendar there, as "never" does, stays at its edge.</summary>
    public static DateTime Move(DateTime date, TimeSpan offset) =>
        new(Math.Clamp(date.Ticks + offset.Ticks, DateTime.MinValue.Ticks, DateTime.MaxValue.Ticks), date.Kind);

    public static int TimeToMeSec(DateTime x) => (int)((x - MeSecBase).Ticks / TimeSpan.TicksPerSecond);

    public static DateTime TimeFromMeSec(int x) => MeSecBase.AddSeconds(x);

    /// <summary>The moment at which the fixed steps of the engine will reach a date.</summary>
    public static float TimeToUniyFixedTime(DateTime date) =>
        (float)(Clock.FixedNow + (date - Clock.LocalTime.LocalDateTime).TotalSeconds);

    /// <summary>Sets a time to the present, and writes nothing.</summary>
    public static void LogPastTime(string message, ref DateTime time) => time = Clock.LocalTime.LocalDateTime;
}
