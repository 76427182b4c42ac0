/*
 * Lets the game's day change from Saturday to Sunday once for each pair of time zone and culture,
 * and compares when client and server notice it. The theory itself only creates an Abroad, which
 * is the actual journey, because zone and culture have to be known before its base class is
 * constructed. Both sides are asked for the weekday through the same schedule rows, 1 for Sunday
 * to 7 for Saturday.
 */
using System.Globalization;

/// <summary>The game works in the same way in any time zone and with any number and date format.</summary>
public sealed class ZoneJourneyTests
{
    const int Saturday = 7, Sunday = 1;

    [Theory]
    [InlineData("America/New_York", "sv-SE")]
    [InlineData("Pacific/Kiritimati", "fa-IR")]
    [InlineData("Asia/Kathmandu", "th-TH")]
    [InlineData("Asia/Tokyo", "ja-JP")]
    public void GameDayChangesSimultaneouslyForClientAndServerInAnyTimeZone(string zone, string culture)
    {
        // The using statement restores the zone even if an assertion fails. That matters because
        // TZ belongs to the whole process and would carry over into later tests.
        using var journey = new Abroad(zone, culture);
        journey.SeeSundayBegin();
    }

    sealed class Abroad(string zone, string culture) : FieldJourney
    {
        /// <summary>
        /// Runs before the constructor of FieldJourney, so that one already sees the new zone.
        /// </summary>
        readonly string? _zone = SetZone(zone);

        // A Sunday at 03:59, a minute before the game's day begins.
        protected override DateTime Beginning => new(2027, 1, 3, 3, 59, 0);
        protected override CultureInfo Culture => CultureInfo.GetCultureInfo(culture);

        public override void Dispose()
        {
            base.Dispose();
            SetZone(_zone);
        }

        public void SeeSundayBegin()
        {
            EnterField();
            Assert.Equal((Saturday, Saturday), (OfClient(), OfServer()));
            var client = 0.0;
            var server = 0.0;
            Until(() =>
            {
                // Keeps the clock time of the first poll that finds Sunday; later polls leave it
                // alone.
                client = client == 0 && OfClient() == Sunday ? Clock.Now : client;
                server = server == 0 && OfServer() == Sunday ? Clock.Now : server;
                return client > 0 && server > 0;
            }, "Sunday");
            Assert.Equal(server, client, tolerance: 1.0);
        }

        static int OfClient() => DayOf(row => GlobalResources.instance.scheduleData.Find(row)!.CheckEnable(SceneManager.serverTimeManager.EmulationTime));

        int OfServer() => DayOf(Server.EventTime.Holds);

        /// <summary>
        /// Returns the lowest row that holds and throws if none does.
        /// </summary>
        static int DayOf(Func<int, bool> holds) => Enumerable.Range(1, 7).First(holds);

        static string? SetZone(string? name)
        {
            var before = Environment.GetEnvironmentVariable("TZ");
            Environment.SetEnvironmentVariable("TZ", name);
            TimeZoneInfo.ClearCachedData();
            return before;
        }
    }
}
