using System.Globalization;

namespace LocalServer;

/// <summary>The event calendar has entries for years ahead, without gaps.</summary>
public class CalendarTests : TownTest
{
    [Fact]
    public void EveryDayThrough2036HasOwnNewsAndAtLeastTwoEvents()
    {
        var tables = Server.Tables;
        var news = tables.popupMessageData.values.ToLookup(row => At(row.startDate).Date);
        var events = tables.pickupEventData.elements.ToLookup(row => row.locale);
        var before = "";
        for (var day = new DateTime(2027, 1, 1, 12, 0, 0); day.Year <= 2036; day = day.AddDays(1))
        {
            var today = news[day.Date].First().message;
            Assert.True(today != before && news[day.Date].All(row => At(row.startDate) <= day && day <= At(row.endDate)), $"{day}");
            before = today;
            Assert.All(["en", "jp"], locale => Assert.True(events[locale].Count(row => row.startDate <= day && day <= row.endDate) >= 2, $"{locale} {day}"));
        }
    }

    [Fact]
    public void EveryWeekThrough2036HasAllWeeklyEventsAndOffers()
    {
        var tables = Server.Tables;
        for (var noon = new DateTime(2027, 1, 2, 12, 0, 0); noon.Year <= 2036; noon = noon.AddDays(7))
        {
            var cup = Assert.Single(tables.officialPvData.values, cup => cup.InTournament(noon));
            Assert.True(tables.officialPvTournamentData.Find(cup.tournament_no) is not null, $"the last battles of cup {cup.tournament_no}");
            Assert.All([noon.AddDays(-3).AddHours(7), noon.AddHours(9)], evening => Assert.Single(tables.siegeTimeTableData.elements, siege => siege.Holds(evening)));
            Assert.True(tables.totalPointRankingEventData.FindFromTime(noon) is not null, $"Tombola's rooms on {noon}");
            var bargains = tables.recycleShopData.FindAll(noon).Where(piece => piece.isLimitedTime).ToLookup(piece => piece.isSale);
            Assert.True(bargains[true].Count() == 1 && bargains[false].Count() == 1, $"Rummage's bargains on {noon}");
            Assert.True(tables.questData.FindAll(quest => quest.questTotallyType == QuestElement.TotallyType.Event && quest.isDuringPeriod(noon)).Count > 0, $"the season's quest on {noon}");
        }
    }

    static DateTime At(string date) => DateTime.Parse(date, CultureInfo.InvariantCulture);
}
