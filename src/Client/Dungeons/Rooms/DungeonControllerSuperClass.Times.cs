// Formats for the times of rooms.
public abstract partial class DungeonControllerSuperClass
{
    /// <summary>Text of a time in minutes and seconds. Hours are added to the minutes or left out.</summary>
    public static string GetCountTimeMinutesText(int in_time, bool includeHour) => Morvik.CommonUtil.TimeMinutesToText(in_time, includeHour);

    /// <summary>Text of a time in minutes and seconds; a dash for no time.</summary>
    public static string GetCountTimeMinutesText2(int in_time) => in_time < 1 ? "--:--" : GetCountTimeMinutesText(in_time, includeHour: false);

    /// <summary>Text of a time in minutes, seconds and hundredths; a dash for no time.</summary>
    public static string GetCountTimeText(float in_time)
    {
        var time = TimeSpan.FromSeconds(in_time);
        return in_time <= 0 ? "--:--.--" : $"{time.Minutes:00}:{time.Seconds:00}.{time.Milliseconds / 10:00}";
    }

    /// <summary>Text of a time in milliseconds, with minutes, seconds and hundredths.</summary>
    public static string GetCountTimeText(int in_milliseconds) => GetCountTimeText(in_milliseconds * 0.001f);

    /// <summary>Text of a time in hours, minutes and seconds, without its days.</summary>
    public static string GetCountHoursTimeText(float in_time) => Hours(in_time, time => time.Hours);

    /// <summary>Text of a time in hours, minutes and seconds, with days added to the hours.</summary>
    public static string GetCountDayHoursTimeText(float in_time) => Hours(in_time, time => time.Days * 24 + time.Hours);

    static string Hours(float seconds, Func<TimeSpan, int> hours)
    {
        var time = TimeSpan.FromSeconds(seconds);
        return seconds <= 0 ? "" : $"{hours(time):00}:{time.Minutes:00}:{time.Seconds:00}";
    }
}
