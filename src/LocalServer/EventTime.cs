namespace LocalServer;

/// <summary>
/// Clock for all dates in tables, which defines when days and weeks begin. Server and clients use the same one: its time zone is that of
/// this machine when the server started, and clients read it from a file that the server provides.
/// </summary>
public sealed class EventTime(Server server)
{
    public TimeSpan Offset { get; } = server.Now.Offset;

    public DateTime Now => Of(server.Now);

    /// <summary>The current day, which begins at 04:00.</summary>
    public DateOnly Today => EventDay.Of(Now);

    /// <summary>The Sunday on which this week began.</summary>
    public DateOnly Week => EventDay.WeekOf(Today);

    /// <summary>ID of this week; it increases by one each week.</summary>
    public int WeekNo => Week.DayNumber / 7;

    public DateTime Of(DateTimeOffset moment) => CommonUtilBase.Move(new(moment.UtcTicks), Offset);

    /// <summary>Converts a date in a table to an exact time.</summary>
    public DateTimeOffset MomentOf(DateTime date) => new(DateTime.SpecifyKind(date, DateTimeKind.Unspecified), Offset);

    /// <summary>Whether something with this schedule takes place now. Things without a schedule always do.</summary>
    public bool Holds(ScheduleElementHandler schedule) =>
        // Some schedules contain their own dates. The others only name a row of the schedule table, which is looked up here because their
        // own method would use the client's tables.
        schedule is DummyScheduleElementHandler own ? own.CheckEnable(Now) : Holds(schedule.scheduleNo);

    /// <summary>Last whole day of a schedule that is active now; null if it has no end.</summary>
    public DateOnly? LastDayOf(int scheduleNo) =>
        server.Tables.scheduleData.Find(scheduleNo)?.EndOf(Now) is { } end ? DateOnly.FromDateTime(end).AddDays(-1) : null;

    /// <summary>Time at which an active schedule ends today; null if it does not end during the day.</summary>
    public DateTime? EndToday(int scheduleNo) =>
        server.Tables.scheduleData.Find(scheduleNo) is { endsByHour: true } schedule ? Now.Date + schedule.endTime : null;

    /// <summary>Whether a row of the schedule table is active now; ID 0 means always.</summary>
    public bool Holds(int scheduleNo) => server.Tables.scheduleData.Find(scheduleNo)?.CheckEnable(Now) ?? true;
}
