/// <summary>
/// Checks the conversions between DateTime and Unix timestamps, the event time zone, seconds
/// counted from 2000 and the game clock. The event offset is static, so Dispose sets it back to its
/// default for later tests.
/// </summary>
public class TimeTests : GameTest
{
    public override void Dispose()
    {
        CommonUtilBase.eventTimeOffset = default;
        base.Dispose();
    }

    [Fact]
    public void UnixTimestampsConvertToUtcAndLocalTime()
    {
        Assert.Equal(new DateTime(1970, 1, 1, 0, 0, 1, 500), CommonUtilBase.UnixTimeStampToUnivarsalDateTime_msec(1500));
        Assert.Equal(new DateTime(2027, 1, 1), CommonUtilBase.UnixTimeStampToUnivarsalDateTime(1798761600));
        // Both sides are converted to local time, so the test passes in any time zone.
        Assert.Equal(DateTime.UnixEpoch.ToLocalTime(), CommonUtilBase.UnixTimeStampToDateTime(0));
        Assert.Equal(DateTime.UnixEpoch, CommonUtilBase.UnixTimeStampToDateTime_msec(0).ToUniversalTime());
    }

    [Fact]
    public void EventTimesUseTheirOwnTimeZone()
    {
        CommonUtilBase.eventTimeOffset = new TimeSpan(9, 30, 0);
        // The Utc kind matters, because ToLocalTime below converts according to it.
        var utc = new DateTime(2024, 1, 1, 0, 0, 0, DateTimeKind.Utc);
        Assert.Equal(new DateTime(2024, 1, 1, 9, 30, 0), CommonUtilBase.GetUtcTimeOnLocale(utc));
        Assert.Equal(new DateTime(2024, 1, 1, 9, 30, 0), CommonUtilBase.GetTimeOnLocale(utc.ToLocalTime()));
    }

    /// <summary>
    /// The count starts at midnight on 2000-01-01, so 1 minute 40 seconds is 100, and earlier dates
    /// are negative. int.MaxValue is reached 68 years later.
    /// </summary>
    [Theory]
    [InlineData("2000-01-01T00:01:40", 100)]
    [InlineData("1999-12-31T23:59:59", -1)]
    [InlineData("2068-01-19T03:14:07", int.MaxValue)]
    public void DatesConvertToSecondsSinceYear2000AndBack(string date, int seconds)
    {
        Assert.Equal(seconds, CommonUtilBase.TimeToMeSec(DateTime.Parse(date)));
        Assert.Equal(DateTime.Parse(date), CommonUtilBase.TimeFromMeSec(seconds));
    }

    [Fact]
    public void DateConvertsToGameClockTime()
    {
        GameLoop.Step(2);
        var now = default(DateTime);
        // The call is used here for its ref argument, which it sets to the game's current time.
        CommonUtilBase.LogPastTime("", ref now);
        Assert.Equal(Clock.FixedNow + 5, CommonUtilBase.TimeToUniyFixedTime(now.AddSeconds(5)), 3);
    }
}
