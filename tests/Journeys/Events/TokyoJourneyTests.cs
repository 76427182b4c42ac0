/// <summary>Far from universal time, on a machine whose own clock shows that.</summary>
public sealed class TokyoJourneyTests : FieldJourney
{
    const int Saturday = 7, Sunday = 1;

    /// <summary>
    /// A field initializer runs before the base constructor, so the zone is already set when the
    /// base class starts up. The field keeps the former value for Dispose.
    /// </summary>
    readonly string? _zone = SetZone("Asia/Tokyo");

    // A Sunday, shortly before its day begins.
    protected override DateTimeOffset Beginning => new(2027, 1, 3, 3, 59, 0, TimeSpan.FromHours(9));

    public override void Dispose()
    {
        // The base class is taken down while the zone still applies; only then does the process
        // get its former zone back.
        base.Dispose();
        SetZone(_zone);
    }

    [Fact]
    public void TheDayChangesForBothSidesInTheSameMoment()
    {
        EnterField();
        // At 03:59 it is Sunday by the calendar, but still Saturday in the game.
        Assert.Equal((Saturday, Saturday), (OfClient(), OfServer()));
        var client = 0.0;
        var server = 0.0;
        Until(() =>
        {
            // Zero means "not seen yet", so the time of the first sighting is kept.
            client = client == 0 && OfClient() == Sunday ? Clock.Now : client;
            server = server == 0 && OfServer() == Sunday ? Clock.Now : server;
            return client > 0 && server > 0;
        }, "Sunday");
        Assert.Equal(server, client, tolerance: 1.0);
    }

    static int OfClient() => DayOf(row => GlobalResources.instance.scheduleData.Find(row)!.CheckEnable(SceneManager.serverTimeManager.EmulationTime));

    int OfServer() => DayOf(Server.EventTime.Holds);

    static int DayOf(Func<int, bool> holds) => Enumerable.Range(1, 7).First(holds);

    static string? SetZone(string? name)
    {
        var before = Environment.GetEnvironmentVariable("TZ");
        Environment.SetEnvironmentVariable("TZ", name);
        // Without this, TimeZoneInfo would go on using the local zone it has cached.
        TimeZoneInfo.ClearCachedData();
        return before;
    }
}
