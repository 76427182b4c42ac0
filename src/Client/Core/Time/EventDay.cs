/// <summary>
/// Days and weeks as the game counts them. A day begins at 4 o'clock, so that playing past midnight still belongs to the same day.
/// </summary>
public static class EventDay
{
    public static readonly TimeSpan Start = TimeSpan.FromHours(4);

    /// <param name="time">Time in the time zone of the game's events.</param>
    public static DateOnly Of(DateTime time) => time.TimeOfDay < Start && time > DateTime.MinValue.AddDays(1)
        ? DateOnly.FromDateTime(time).AddDays(-1)
        : DateOnly.FromDateTime(time);

    /// <summary>Whether something is open on a weekday, if its table entry names one weekday or all of them.</summary>
    public static bool IsOn(Week open, DayOfWeek day) => open == Week.None || (int)open == (int)day + 1;

    /// <summary>
    /// Sunday with which the week of a day began. The first day of the calendar, which stands for "never played", has no Sunday before it
    /// and is returned itself.
    /// </summary>
    public static DateOnly WeekOf(DateOnly day) => DateOnly.FromDayNumber(Math.Max(0, day.DayNumber - (int)day.DayOfWeek));
}
