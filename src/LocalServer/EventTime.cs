namespace LocalServer;

/// <summary>
/// The one clock for all dates in tables, the same here and in clients, with the days and weeks by which the world counts. Its time zone is
/// that of this machine when the server started; clients read it from the planners' file.
/// </summary>
public sealed class EventTime(Server server)
{
    public TimeSpan Offset { get; } = server.Now.Offset;

    public DateTime Now => Of(server.Now);

    /// <summary>The current day, which begins at 04:00.</summary>
    public DateOnly Today => EventDay.Of(Now);

    /// <summary>The Sunday on which this week began.</summary>
    public DateOnly Week => EventDay.WeekOf(Today);

    /// <summary>Number of this week; numbers grow by one from week to week.</summary>
    public int WeekNo => Week.DayNumber / 7;

    public DateTime Of(DateTimeOffset moment) => CommonUtilBase.Move(new(moment.UtcTicks), Offset);

    /// <summary>Converts a date of a table to a moment in time.</summary>
    public DateTimeOffset MomentOf(DateTime date) => new(DateTime.SpecifyKind(date, DateTimeKind.Unspecified), Offset);

    /// <summary>Whether something with this schedule takes place now. Without a schedule it always does.</summary>
    public bool Holds(ScheduleElementHandler schedule) =>
        // Schedules with dates of their own are checked directly. The others would look up their row in the client's tables, so the
        // server's are asked instead.
        schedule is DummyScheduleElementHandler own ? own.CheckEnable(Now) : Holds(schedule.scheduleNo);

    /// <summary>Last whole day of a schedule that runs now; null if it has no end.</summary>
    public DateOnly? LastDayOf(int scheduleNo) =>
        server.Tables.scheduleData.Find(scheduleNo)?.EndOf(Now) is { } end ? DateOnly.FromDateTime(end).AddDays(-1) : null;

    /// <summary>Moment at which a current schedule ends today; null if it ends with the day and not by the clock.</summary>
    public DateTime? EndToday(int scheduleNo) =>
        server.Tables.scheduleData.Find(scheduleNo) is { endsByHour: true } schedule ? Now.Date + schedule.endTime : null;

    /// <summary>Whether a row of the schedules is valid now; 0 means always.</summary>
    public bool Holds(int scheduleNo) => server.Tables.scheduleData.Find(scheduleNo)?.CheckEnable(Now) ?? true;
}
