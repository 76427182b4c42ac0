using static StringTable.TableData;

// Schedules may come again every month or every few days. Each period runs from the daily start of its first day to the daily end of its last.
public partial class CommonUtil
{
    /// <summary>The period that runs now or comes next, from its first day to its last.</summary>
    public static string PeriodToCurrentText(ScheduleElement? scheduleElement, bool withLabel = true)
    {
        if (scheduleElement is null)
            return "";
        if (scheduleElement is { startDay: < 1, cycleDays: < 1 })
            return PeriodToText(scheduleElement.startDate, scheduleElement.endDate, withLabel);
        return TryGetCurrentPeriod(scheduleElement, SceneManager.serverTimeManager.EmulationTime, out var start, out var end)
            // What ends as a day begins had its last one before.
            ? PeriodToText(start, EventDay.Of(end.AddTicks(-1)).ToDateTime(TimeOnly.MinValue), withLabel)
            : "";
    }

    public static string PeriodToText(DateTime? startDate, DateTime? endDate, bool withLabel = true)
    {
        var start = Day(startDate);
        var end = Day(endDate);
        return (start, end) switch
        {
            ("", "") => "",
            (_, "") => Label(CommonLabel_PeriodStart) + start,
            ("", _) => Label(CommonLabel_PeriodEnd) + end,
            _ => $"{Label(CommonLabel_Period)}{start}～{end}",
        };

        string Label(StringTable.TableData label) => withLabel ? StringTable.GetStringTable(label) + ":" : "";

        static string Day(DateTime? date) =>
            date is { } day && day != DataAbstract.UnlimitStartDate && day != DataAbstract.UnlimitEndDate ? Morvik.DateUtil.DayText(day) : "";
    }

    /// <summary>The period in which a time lies, or the next one.</summary>
    public static bool TryGetCurrentPeriod(ScheduleElement scheduleElement, DateTime checkTime, out DateTime periodStartDate, out DateTime periodEndDate)
    {
        periodStartDate = default;
        periodEndDate = default;
        if (scheduleElement is not { startDate: { } first, endDate: { } last } || checkTime > last)
            return false;
        var time = checkTime < first ? first : checkTime;
        // A period that began last month may still run.
        for (var offset = -1; offset <= 1; offset++)
        {
            if (!TryGetCycleStartDate(scheduleElement, time, offset, out var day))
                return false;
            var start = day + first.TimeOfDay;
            var end = day.AddDays(scheduleElement.enableDays - 1) + last.TimeOfDay;
            if (time > end)
                continue;
            periodStartDate = start < first ? first : start;
            periodEndDate = end > last ? last : end;
            return start <= last;
        }
        return false;
    }

    /// <summary>The first day of the period to which a time belongs, or of one before or after it.</summary>
    public static bool TryGetCycleStartDate(ScheduleElement scheduleElement, DateTime baseTime, int cycleOffset, out DateTime cycleStartDate)
    {
        cycleStartDate = default;
        if (scheduleElement.startDay >= 1)
        {
            var month = new DateTime(baseTime.Year, baseTime.Month, 1).AddMonths(cycleOffset);
            cycleStartDate = month.AddDays(Math.Min(scheduleElement.startDay, DateTime.DaysInMonth(month.Year, month.Month)) - 1);
            return true;
        }
        if (scheduleElement is not { cycleDays: >= 1, startDate.Date: var first })
            return false;
        var cycle = Math.Max(0, (baseTime.Date - first).Days / scheduleElement.cycleDays + cycleOffset);
        cycleStartDate = first.AddDays(cycle * scheduleElement.cycleDays);
        return true;
    }
}
