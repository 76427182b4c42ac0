/// <summary>
/// Days and weeks as the game counts them. A day begins at 4 o'clock in the morning, so playing past midnight still belongs to the day
/// before.
/// </summary>
public static class EventDay
{
    public static readonly TimeSpan Start = TimeSpan.FromHours(4);

    /// <param name="time">Time in the time zone of the game's events.</param>
    public static DateOnly Of(DateTime time) => time.TimeOfDay < Start && time > DateTime.MinValue.AddDays(1)
        ? DateOnly.FromDateTime(time).AddDays(-1)
        : DateOnly.FromDateTime(time);

    /// <summary>Whether an event is open on a weekday. Its table entry names a single weekday, or none if it is open every day.</summary>
    public static bool IsOn(Week open, DayOfWeek day) => open == Week.None || (int)open == (int)day + 1;

    /// <summary>
    /// Sunday with which the week of a day began. The first day of the calendar, which stands for "never played", is returned unchanged,
    /// because there is no Sunday before it.
    /// </summary>
    public static DateOnly WeekOf(DateOnly day) => DateOnly.FromDayNumber(Math.Max(0, day.DayNumber - (int)day.DayOfWeek));
}
