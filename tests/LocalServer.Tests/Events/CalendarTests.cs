using System.Globalization;

namespace LocalServer;

/// <summary>What is written down for years ahead.</summary>
public class CalendarTests : TownTest
{
    [Fact]
    public void EachDayUntilTheEndOf2036HasNewsOfItsOwnAndSomethingGoesOn()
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

    static DateTime At(string date) => DateTime.Parse(date, CultureInfo.InvariantCulture);
}
