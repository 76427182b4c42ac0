using System.Globalization;

public abstract partial class DataAbstract
{
    public const string TimeFormat_yyyyMMdd = "yyyyMMdd";
    public const string TimeFormat_yyyyMMddHHmm = "yyyyMMddHHmm";
    public const string TimeFormat_yyyyMMddHHmmss = "yyyyMMddHHmmss";
    public const string TimeFormat_usual = "yyyy/MM/dd HH:mm:ss";
    public const string TimeFormat_hyphen = "yyyy/MM/dd-HH:mm";

    /// <summary>Stand for the open ends of a period.</summary>
    public static readonly DateTime UnlimitStartDate = DateTime.MinValue;
    public static readonly DateTime UnlimitEndDate = new(9999, 12, 31, 23, 59, 59);

    public static DateTime ParseDateTime(string? dateString, DateTime defaultTime) =>
        TryParseDateTime(dateString) ?? defaultTime;

    public static DateTime ParseDateTime(string? dateString, DateTime dataEmptyTime, DateTime parseFailureTime) =>
        string.IsNullOrEmpty(dateString) ? dataEmptyTime : ParseDateTime(dateString, parseFailureTime);

    // Long tables write their dates in one form, which is read much faster when it is known.
    public static DateTime? TryParseDateTime(string? dateString) =>
        string.IsNullOrEmpty(dateString) ? null
        : DateTime.TryParseExact(dateString, TimeFormat_usual, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date)
            || DateTime.TryParse(dateString, out date) ? date : null;

    public static DateTime ParseDateTime_yyyyMMdd(string? dateString, DateTime defaultTime) =>
        ParseExact(dateString, TimeFormat_yyyyMMdd, defaultTime);

    /// <summary>An end of a period, "yyyyMMdd": none for an empty text, and the given one for a text that is no day.</summary>
    public static DateTime? ParseDay(string dateString, DateTime open) => dateString.Length == 0 ? null : ParseDateTime_yyyyMMdd(dateString, open);

    public static DateTime ParseDateTime_yyyyMMddHHmm(string? dateString, DateTime defaultTime) =>
        ParseExact(dateString, TimeFormat_yyyyMMddHHmm, defaultTime);

    public static DateTime ParseDateTime_yyyyMMddHHmmss(string? dateString, DateTime defaultTime) =>
        ParseExact(dateString, TimeFormat_yyyyMMddHHmmss, defaultTime);

    public static DateTime ParseDateTime_Hyphen(string? dateString, DateTime defaultTime) =>
        ParseExact(dateString, TimeFormat_hyphen, defaultTime);

    public static TimeSpan? TryParseTimeSpan(string? dateString) =>
        TimeSpan.TryParse(dateString, CultureInfo.InvariantCulture, out var span) ? span : null;

    public static TimeSpan ParseTimeSpan(string? dateString, TimeSpan defaultTime) =>
        TryParseTimeSpan(dateString) ?? defaultTime;

    /// <summary>A span of "[days.]hours:minutes[:seconds]" whose hours may go on past 23.</summary>
    public static TimeSpan? TryParseTimeSpanOver24(string? dateString)
    {
        var pieces = (dateString ?? "").Split(':', StringSplitOptions.RemoveEmptyEntries);
        if (pieces.Length < 2)
            return null;

        var dayAndHour = pieces[0].Split('.', StringSplitOptions.RemoveEmptyEntries);
        var (days, seconds) = (0, 0);
        if (dayAndHour.Length == 0
            || dayAndHour.Length > 1 && !TryWhole(dayAndHour[0], out days)
            || !TryWhole(dayAndHour[dayAndHour.Length > 1 ? 1 : 0], out var hours)
            || !TryWhole(pieces[1], out var minutes)
            || pieces.Length > 2 && !TryWhole(pieces[2], out seconds))
            return null;
        return new TimeSpan(days, hours, minutes, seconds);
    }

    static bool TryWhole(string text, out int value) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out value);

    static DateTime ParseExact(string? text, string format, DateTime defaultTime) =>
        DateTime.TryParseExact(text, format, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date) ? date : defaultTime;
}
