namespace LocalServer;

public sealed class EventTimeTests
{
    static readonly TimeSpan Tokyo = TimeSpan.FromHours(9);

    [Theory]
    [InlineData("2027-01-03 03:59", "2027-01-02", "2026-12-27", "7 8 14 16 24")]
    [InlineData("2027-01-03 04:01", "2027-01-03", "2027-01-03", "1 8 11 15 24")]
    [InlineData("2027-01-04 03:59", "2027-01-03", "2027-01-03", "1 8 11 15 24")]
    [InlineData("2027-01-04 04:01", "2027-01-04", "2027-01-03", "2 11 15 24")]
    [InlineData("2027-02-28 04:01", "2027-02-28", "2027-02-28", "1 8 11 15 21")]
    public void DaysWeeksAndSchedulesChangeAtFourInServerTimeZone(string time, string day, string week, string schedules)
    {
        using var running = new RunningServer(isGame: true) { Now = new(2027, 1, 1, 0, 0, 0, Tokyo) };
        running.Restart();
        // The server's clock may use any time zone, because only the absolute time matters.
        running.Now = new DateTimeOffset(DateTime.Parse(time), Tokyo).ToUniversalTime();
        var events = running.Server.EventTime;
        Assert.Equal((DateOnly.Parse(day), DateOnly.Parse(week)), (events.Today, events.Week));
        Assert.Equal(schedules, string.Join(' ', running.Server.Tables.scheduleData.elements.Keys.Where(events.Holds).Order()));
        Assert.Equal(running.Now, events.MomentOf(events.Now));
    }
}
