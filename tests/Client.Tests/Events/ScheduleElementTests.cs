public class ScheduleElementTests
{
    static DateTime At(string time) => DateTime.Parse(time, System.Globalization.CultureInfo.InvariantCulture);

    static readonly ScheduleElement Monthly = new()
    {
        startDate = At("2027-01-01 06:00"), endDate = At("2027-12-31 18:00"), startDay = 31,
        enableDays = 2, endTime = new(23, 59, 59),
    };
    static readonly ScheduleElement Weekly = new()
    {
        startDate = At("2027-01-04"), endDate = At("2027-12-31 23:59"), cycleDays = 7, enableDays = 2,
        startTime = new(22, 0, 0), endTime = new(2, 0, 0),
    };

    [Theory]
    [InlineData("2027-02-28 05:59", false)]
    [InlineData("2027-02-28 06:00", true)]
    [InlineData("2027-03-30 12:00", false)]
    [InlineData("2027-03-31 12:00", true)]
    [InlineData("2026-12-31 12:00", false)]
    public void MonthlyPeriodStartsOnItsDayOrLastDayOfMonth(string time, bool isOn) => Assert.Equal(isOn, Monthly.CheckEnable(At(time)));

    [Theory]
    [InlineData("2027-01-04 21:59", false)]
    [InlineData("2027-01-04 22:00", true)]
    [InlineData("2027-01-05 01:30", true)]
    [InlineData("2027-01-06 23:59", false)]
    [InlineData("2027-01-11 23:00", true)]
    public void WeeklyPeriodCanContinuePastMidnight(string time, bool isOn) => Assert.Equal(isOn, Weekly.CheckEnable(At(time)));

    [Fact]
    public void StartAndEndDatesApplyIfEventHasNoScheduleRecord()
    {
        var schedule = ScheduleElementHandler.CreateScheduleHandler(0, At("2027-01-01"), null);
        Assert.False(schedule.CheckEnable(At("2026-12-31")));
        Assert.True(schedule.CheckEnable(At("2030-01-01")));
        Assert.True(new ScheduleElementHandler().CheckEnable(default));
    }
}
