using System.Globalization;
using static StringTable.TableData;

namespace Morvik;

public static class DateUtil
{
    public static readonly DateTime unixEpoch = DateTime.UnixEpoch;

    /// <summary>The day of a moment, given in seconds since 1970, where the device is.</summary>
    public static string DateTextFromSeconds(long seconds) => DateTextFromSeconds(seconds, "yyyy/MM/dd");

    public static string DateTextFromSeconds(long seconds, string format) =>
        CommonUtilBase.UnixTimeStampToDateTime(seconds).ToString(format, CultureInfo.InvariantCulture);

    /// <summary>Some day within a year, as the language says it: 6 March, 3月6日.</summary>
    /// <param name="day">The day.</param>
    /// <param name="isShort">Cuts the names of months, where there is little room.</param>
    public static string DayText(DateTime day, bool isShort = false)
    {
        var culture = CommonUtilBase.GetDateCultureInfo();
        var pattern = culture.DateTimeFormat.MonthDayPattern;
        return day.ToString(isShort ? pattern.Replace("MMMM", "MMM") : pattern, culture);
    }

    /// <summary>Some day within a year, with the hour, as the language says it: 6 March 18:00, 3月6日 18:00.</summary>
    /// <param name="time">The moment.</param>
    /// <param name="isShort">Cuts the names of months, where there is little room.</param>
    public static string MomentText(DateTime time, bool isShort = false) =>
        $"{DayText(time, isShort)} {HourText(time)}";

    /// <summary>The time of a day that everybody knows: 18:00.</summary>
    public static string HourText(DateTime time) => time.ToString("t", CommonUtilBase.GetDateCultureInfo());

    /// <summary>The time that is left. Less than a second counts as one.</summary>
    public static string TimeSpanToText(TimeSpan time) =>
        time.TotalDays >= 1 ? StringTable.GetStringTable(CommonFormat_ddhhmmss, time.Days, time.Hours, time.Minutes, time.Seconds)
        : time.TotalHours >= 1 ? StringTable.GetStringTable(CommonFormat_hhmmss, time.Hours, time.Minutes, time.Seconds)
        : time.TotalSeconds >= 1 ? StringTable.GetStringTable(CommonFormat_mmss, time.Minutes, time.Seconds)
        : StringTable.GetStringTable(CommonFormat_ss, 1);
}
