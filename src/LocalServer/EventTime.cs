namespace LocalServer;

/// <summary>
/// The one time by which all dates of tables are meant, here and in the clients, and the days and weeks by which the world
/// counts. Its zone is that of this machine when the server started; clients read it in the planners' file.
/// </summary>
public sealed class EventTime(Server server)
{
    public TimeSpan Offset { get; } = server.Now.Offset;

    public DateTime Now => Of(server.Now);

    /// <summary>The day that began at 04:00.</summary>
    public DateOnly Today => EventDay.Of(Now);

    /// <summary>The Sunday with which this week began.</summary>
    public DateOnly Week => EventDay.WeekOf(Today);

    /// <summary>The number of this week. The next one has the next number.</summary>
    public int WeekNo => Week.DayNumber / 7;

    public DateTime Of(DateTimeOffset moment) => CommonUtilBase.Move(new(moment.UtcTicks), Offset);

    /// <summary>When a date of a table comes.</summary>
    public DateTimeOffset MomentOf(DateTime date) => new(DateTime.SpecifyKind(date, DateTimeKind.Unspecified), Offset);

    /// <summary>Whether something runs now. What has no schedule runs always.</summary>
    public bool Holds(ScheduleElementHandler schedule) =>
        // A handler looks its row up in the client's tables, except for one with dates of its own.
        schedule is DummyScheduleElementHandler own ? own.CheckEnable(Now) : Holds(schedule.scheduleNo);

    /// <summary>The last whole day of a row that runs now; none for what has no end.</summary>
    public DateOnly? LastDayOf(int scheduleNo) =>
        server.Tables.scheduleData.Find(scheduleNo)?.EndOf(Now) is { } end ? DateOnly.FromDateTime(end).AddDays(-1) : null;

    /// <summary>When a row that runs now stops today, if it does so by the clock and not with the day.</summary>
    public DateTime? EndToday(int scheduleNo) =>
        server.Tables.scheduleData.Find(scheduleNo) is { endsByHour: true } schedule ? Now.Date + schedule.endTime : null;

    /// <summary>Whether a row of the schedules runs now; 0 means always.</summary>
    public bool Holds(int scheduleNo) => server.Tables.scheduleData.Find(scheduleNo)?.CheckEnable(Now) ?? true;
}
