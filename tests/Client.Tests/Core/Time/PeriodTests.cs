/// <summary>
/// Checks how a recurring schedule yields the period that is running or comes next, and how periods
/// are written as text. The schedules repeat either by a cycle in days or by a day of the month.
/// Expected periods are compared as formatted text, with null meaning that none was found.
/// </summary>
public class PeriodTests : EngineTest
{
    /// <summary>
    /// Periods start on March 1, 8, 15, 22 and 29 and end at 22:00 on their second day. After March
    /// 30 the next start would be April 5, beyond endDate, so nothing is found.
    /// </summary>
    static readonly ScheduleElement Weekly = new() { startDate = new(2027, 3, 1, 10, 0, 0), endDate = new(2027, 3, 31, 22, 0, 0), cycleDays = 7, enableDays = 2 };
    /// <summary>
    /// Day 31 is cut to the month's length, which gives January 31 and February 28. The period from
    /// June 30 would run into July but is cut at endDate.
    /// </summary>
    static readonly ScheduleElement MonthsEnd = new() { startDate = new(2027, 1, 5, 10, 0, 0), endDate = new(2027, 6, 30, 22, 0, 0), startDay = 31, enableDays = 3 };

    public static TheoryData<ScheduleElement, string, string?> Periods => new()
    {
        { Weekly, "3/9 12:00", "3/8 10:00 - 3/9 22:00" },
        { Weekly, "3/10 12:00", "3/15 10:00 - 3/16 22:00" },
        { Weekly, "2/1 0:00", "3/1 10:00 - 3/2 22:00" },
        { Weekly, "3/31 12:00", null },
        { Weekly, "3/31 23:00", null },
        { MonthsEnd, "2/1 12:00", "1/31 10:00 - 2/2 22:00" },
        { MonthsEnd, "2/3 12:00", "2/28 10:00 - 3/2 22:00" },
        { MonthsEnd, "1/1 0:00", "1/31 10:00 - 2/2 22:00" },
        { MonthsEnd, "6/30 12:00", "6/30 10:00 - 6/30 22:00" },
        { new() { startDate = new(2027, 1, 1), endDate = new(2027, 2, 1) }, "1/5 0:00", null },
    };

    [Theory, MemberData(nameof(Periods), DisableDiscoveryEnumeration = true)]
    public void CurrentOrNextSchedulePeriodIsFound(ScheduleElement schedule, string time, string? period)
    {
        var isFound = CommonUtil.TryGetCurrentPeriod(schedule, DateTime.Parse("2027/" + time), out var start, out var end);
        Assert.Equal(period, isFound ? $"{start:M/d H:mm} - {end:M/d H:mm}" : null);
    }

    [Fact]
    public void PeriodsAreShownAsDates()
    {
        StringTable.SetStringTable(StringTable.TableData.CommonLabel_Period, "Period");
        StringTable.SetStringTable(StringTable.TableData.CommonLabel_PeriodEnd, "Until");
        var first = new DateTime(2027, 3, 1);
        var last = new DateTime(2027, 4, 2);
        // The expected dates use the same culture as the code, so the test does not depend on the
        // machine's language.
        var march = first.ToString("M", CommonUtilBase.GetDateCultureInfo());
        var april = last.ToString("M", CommonUtilBase.GetDateCultureInfo());
        Assert.Equal($"Period:{march}～{april}", CommonUtil.PeriodToText(first, last));
        // UnlimitStartDate counts as no start, so the text names just the end.
        Assert.Equal($"Until:{april}", CommonUtil.PeriodToText(DataAbstract.UnlimitStartDate, last));
        Assert.Equal(april, CommonUtil.PeriodToText(null, last, withLabel: false));
        Assert.Equal("", CommonUtil.PeriodToText(null, null));
        Assert.Equal("", CommonUtil.PeriodToCurrentText(null));
    }
}
