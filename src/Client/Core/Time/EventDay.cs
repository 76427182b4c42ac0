/// <summary>The days and weeks by which the game counts. Playing past midnight still belongs to the same day.</summary>
public static class EventDay
{
    public static readonly TimeSpan Start = TimeSpan.FromHours(4);

    /// <param name="time">By the zone of the game's events.</param>
    public static DateOnly Of(DateTime time) => time.TimeOfDay < Start && time > DateTime.MinValue.AddDays(1)
        ? DateOnly.FromDateTime(time).AddDays(-1)
        : DateOnly.FromDateTime(time);

    /// <summary>Whether something that a table opens on one day of the week, or on all, is open then.</summary>
    public static bool IsOn(Week open, DayOfWeek day) => open == Week.None || (int)open == (int)day + 1;

    /// <summary>The Sunday with which the week of a day began. The first day of all, on which nobody has played, had none.</summary>
    public static DateOnly WeekOf(DateOnly day) => DateOnly.FromDayNumber(Math.Max(0, day.DayNumber - (int)day.DayOfWeek));
}
