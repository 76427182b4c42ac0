using System.Globalization;
using static StringTable.TableData;

namespace Morvik;

public static class DateUtil
{
    public static readonly DateTime unixEpoch = DateTime.UnixEpoch;

    /// <summary>Date for a time in seconds since 1970, in the time zone of the device.</summary>
    public static string DateTextFromSeconds(long seconds) => DateTextFromSeconds(seconds, "yyyy/MM/dd");

    public static string DateTextFromSeconds(long seconds, string format) =>
        CommonUtilBase.UnixTimeStampToDateTime(seconds).ToString(format, CultureInfo.InvariantCulture);

    /// <summary>Day and month in the format of the player's language: 6 March, 3月6日.</summary>
    /// <param name="day">The day.</param>
    /// <param name="isShort">Whether to shorten the names of months, for narrow columns.</param>
    public static string DayText(DateTime day, bool isShort = false)
    {
        var culture = CommonUtilBase.GetDateCultureInfo();
        var pattern = culture.DateTimeFormat.MonthDayPattern;
        return day.ToString(isShort ? pattern.Replace("MMMM", "MMM") : pattern, culture);
    }

    /// <summary>Day, month and time in the format of the player's language: 6 March 18:00, 3月6日 18:00.</summary>
    /// <param name="time">The time.</param>
    /// <param name="isShort">Whether to shorten the names of months, for narrow columns.</param>
    public static string MomentText(DateTime time, bool isShort = false) =>
        $"{DayText(time, isShort)} {HourText(time)}";

    /// <summary>Time of day in hours and minutes: 18:00.</summary>
    public static string HourText(DateTime time) => time.ToString("t", CommonUtilBase.GetDateCultureInfo());

    /// <summary>Text for a remaining time. Less than a second is shown as one second.</summary>
    public static string TimeSpanToText(TimeSpan time) =>
        time.TotalDays >= 1 ? StringTable.GetStringTable(CommonFormat_ddhhmmss, time.Days, time.Hours, time.Minutes, time.Seconds)
        : time.TotalHours >= 1 ? StringTable.GetStringTable(CommonFormat_hhmmss, time.Hours, time.Minutes, time.Seconds)
        : time.TotalSeconds >= 1 ? StringTable.GetStringTable(CommonFormat_mmss, time.Minutes, time.Seconds)
        : StringTable.GetStringTable(CommonFormat_ss, 1);
}
