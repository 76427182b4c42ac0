public sealed class ScheduleElement : ITableRecord
{
    static readonly TimeSpan EndOfDay = new(0, 23, 59, 59, 99);

    public int id;
    public DateTime? startDate, endDate;

    /// <summary>Day of the month on which a monthly period begins; 0 if the schedule is not monthly.</summary>
    public int startDay;

    /// <summary>Number of days from the start of one period to the start of the next; 0 if the schedule has only one period.</summary>
    public int cycleDays;

    /// <summary>Length of each period in days.</summary>
    public int enableDays;

    /// <summary>Time of day from which and until which the schedule applies. The end may be after midnight.</summary>
    public TimeSpan startTime, endTime;

    /// <summary>Whether the schedule ends at a given time of day instead of at midnight.</summary>
    public bool endsByHour => endTime < EndOfDay;

    public void Fields(RecordCodec c)
    {
        c.I32(ref id);
        startDate = DataAbstract.ParseDateTime(c.Str8("startDate"), DateTime.MinValue);
        endDate = DataAbstract.ParseDateTime(c.Str8("endDate"), DateTime.MaxValue);
        c.I32(ref startDay);
        c.I32(ref cycleDays);
        c.I32(ref enableDays);
        startTime = DataAbstract.TryParseTimeSpanOver24(c.Str8("startTime")) ?? TimeSpan.Zero;
        endTime = DataAbstract.TryParseTimeSpanOver24(c.Str8("endTime")) ?? EndOfDay;
    }

    public bool CheckEnable(DateTime checkTime)
    {
        if (checkTime < startDate || checkTime > endDate)
            return false;
        if (startDay < 1 && cycleDays < 1)
            return true;
        var begin = FirstDay(checkTime) + (startDate?.TimeOfDay ?? default);
        return begin <= checkTime && checkTime <= EndOf(checkTime) && IsInDay(checkTime.TimeOfDay);
    }

    /// <summary>End of the period that contains the given time.</summary>
    public DateTime? EndOf(DateTime time) => startDay < 1 && cycleDays < 1
        ? endDate
        : FirstDay(time).AddDays(enableDays - 1) + (endDate?.TimeOfDay ?? default);

    /// <summary>Whether the two schedules overlap between their first and last day. Gaps between their periods are ignored.</summary>
    public bool CheckEnableOverlapping(ScheduleElement? schedule) =>
        schedule is null || !(schedule.startDate > endDate) && !(schedule.endDate < startDate);

    DateTime FirstDay(DateTime time) => startDay >= 1 ? DayOfMonth(time) : DayOfCycle(time);

    DateTime DayOfMonth(DateTime time) =>
        new(time.Year, time.Month, Math.Min(startDay, DateTime.DaysInMonth(time.Year, time.Month)));

    DateTime DayOfCycle(DateTime time)
    {
        var first = startDate?.Date ?? DateTime.MinValue;
        return first.AddDays((time.Date - first).Days / cycleDays * cycleDays);
    }

    bool IsInDay(TimeSpan time) => startTime <= endTime
        ? startTime <= time && time <= endTime
        : startTime <= time || time <= endTime;
}
