// Converts times to text for the clocks of rooms.
public abstract partial class DungeonControllerSuperClass
{
    /// <summary>Converts seconds to minutes and seconds. Hours are either added to the minutes or left out.</summary>
    public static string GetCountTimeMinutesText(int in_time, bool includeHour) => Morvik.CommonUtil.TimeMinutesToText(in_time, includeHour);

    /// <summary>Converts seconds to minutes and seconds; dashes if there is no time.</summary>
    public static string GetCountTimeMinutesText2(int in_time) => in_time < 1 ? "--:--" : GetCountTimeMinutesText(in_time, includeHour: false);

    /// <summary>Converts seconds to minutes, seconds and hundredths; dashes if there is no time.</summary>
    public static string GetCountTimeText(float in_time)
    {
        var time = TimeSpan.FromSeconds(in_time);
        return in_time <= 0 ? "--:--.--" : $"{time.Minutes:00}:{time.Seconds:00}.{time.Milliseconds / 10:00}";
    }

    /// <summary>Converts milliseconds to minutes, seconds and hundredths.</summary>
    public static string GetCountTimeText(int in_milliseconds) => GetCountTimeText(in_milliseconds * 0.001f);

    /// <summary>Converts seconds to hours, minutes and seconds. Full days are left out.</summary>
    public static string GetCountHoursTimeText(float in_time) => Hours(in_time, time => time.Hours);

    /// <summary>Converts seconds to hours, minutes and seconds. Full days are added to the hours.</summary>
    public static string GetCountDayHoursTimeText(float in_time) => Hours(in_time, time => time.Days * 24 + time.Hours);

    static string Hours(float seconds, Func<TimeSpan, int> hours)
    {
        var time = TimeSpan.FromSeconds(seconds);
        return seconds <= 0 ? "" : $"{hours(time):00}:{time.Minutes:00}:{time.Seconds:00}";
    }
}
