// How the times of rooms are written.
public abstract partial class DungeonControllerSuperClass
{
    /// <summary>Minutes and seconds. Hours count as minutes, or are dropped.</summary>
    public static string GetCountTimeMinutesText(int in_time, bool includeHour) => Morvik.CommonUtil.TimeMinutesToText(in_time, includeHour);

    /// <summary>Minutes and seconds; a line where there is no time.</summary>
    public static string GetCountTimeMinutesText2(int in_time) => in_time < 1 ? "--:--" : GetCountTimeMinutesText(in_time, includeHour: false);

    /// <summary>Minutes, seconds and hundredths; a line where there is no time.</summary>
    public static string GetCountTimeText(float in_time)
    {
        var time = TimeSpan.FromSeconds(in_time);
        return in_time <= 0 ? "--:--.--" : $"{time.Minutes:00}:{time.Seconds:00}.{time.Milliseconds / 10:00}";
    }

    /// <summary>The same of thousandths.</summary>
    public static string GetCountTimeText(int in_milliseconds) => GetCountTimeText(in_milliseconds * 0.001f);

    /// <summary>Hours, minutes and seconds; whole days are dropped.</summary>
    public static string GetCountHoursTimeText(float in_time) => Hours(in_time, time => time.Hours);

    /// <summary>Hours, minutes and seconds, with the hours of whole days.</summary>
    public static string GetCountDayHoursTimeText(float in_time) => Hours(in_time, time => time.Days * 24 + time.Hours);

    static string Hours(float seconds, Func<TimeSpan, int> hours)
    {
        var time = TimeSpan.FromSeconds(seconds);
        return seconds <= 0 ? "" : $"{hours(time):00}:{time.Minutes:00}:{time.Seconds:00}";
    }
}
