using static StringTable.TableData;

// Periods of schedules, which may repeat every month or every few days. Each period runs from the daily start time on its first day to the
// daily end time on its last day.
public partial class CommonUtil
{
    /// <summary>Text for the current or next period, with its first and last day.</summary>
    public static string PeriodToCurrentText(ScheduleElement? scheduleElement, bool withLabel = true)
    {
        if (scheduleElement is null)
            return "";
        if (scheduleElement is { startDay: < 1, cycleDays: < 1 })
            return PeriodToText(scheduleElement.startDate, scheduleElement.endDate, withLabel);
        return TryGetCurrentPeriod(scheduleElement, SceneManager.serverTimeManager.EmulationTime, out var start, out var end)
            // A period that ends exactly when a new day begins is shown with the day before as its last day.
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

    /// <summary>The period that contains a time, or else the next one.</summary>
    public static bool TryGetCurrentPeriod(ScheduleElement scheduleElement, DateTime checkTime, out DateTime periodStartDate, out DateTime periodEndDate)
    {
        periodStartDate = default;
        periodEndDate = default;
        if (scheduleElement is not { startDate: { } first, endDate: { } last } || checkTime > last)
            return false;
        var time = checkTime < first ? first : checkTime;
        // Begins the search one cycle earlier, because a period that began last month may still be running.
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

    /// <summary>
    /// First day of the period to which a time belongs, or of the period that is the given number of cycles later (earlier if negative).
    /// </summary>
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
