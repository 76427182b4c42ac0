using System.Globalization;

/// <summary>Table of the dates on which alliances fight for forts.</summary>
public sealed class SiegeTimeTableData : DataAbstract<SiegeTimeTableElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, ReadElement);

    /// <summary>The siege that is taking place, or else the next one; null if none is planned.</summary>
    public SiegeTimeTableElement? FindMostRecent(DateTime dateTime)
    {
        var constants = tables.constData;
        if (constants.siegeHoldWeekday is { } weekday && constants.siegeHoldTime is { } hours)
            return FindWeekly(dateTime.Date, weekday, hours);
        SiegeTimeTableElement? found = null;
        foreach (var siege in elements)
        {
            if (siege.end < dateTime)
                continue;
            var hasBegun = siege.start <= dateTime;
            if (found is null || (hasBegun == found.start <= dateTime ? siege.end <= found.end : hasBegun))
                found = siege;
        }
        return found;
    }

    // Weekdays are counted from 1, which is Sunday.
    static SiegeTimeTableElement FindWeekly(DateTime today, int weekday, ConstElement hours)
    {
        var days = weekday - (int)today.DayOfWeek - 1;
        return new()
        {
            game_period = today.AddDays(days < 0 ? days + 7 : days),
            game_start_time = TimeOf(hours.value[0]),
            game_end_time = TimeOf(hours.value[1]),
        };
    }

    static TimeSpan TimeOf(string? text) => TimeSpan.Parse(text ?? "", CultureInfo.InvariantCulture);
}

public sealed class SiegeTimeTableElement : ITableRecord
{
    public DateTime game_period;
    public TimeSpan game_start_time, game_end_time;

    public DateTime start => game_period + game_start_time;
    public DateTime end => game_period + game_end_time;

    /// <summary>Whether the siege is taking place at this time. The period includes its first and last moment.</summary>
    public bool Holds(DateTime now) => start <= now && now <= end;

    public void Fields(RecordCodec c)
    {
        game_period = DataAbstract.ParseDateTime_yyyyMMdd(c.Str8(nameof(game_period)), DataAbstract.UnlimitStartDate);
        game_start_time = DataAbstract.ParseTimeSpan(c.Str8(nameof(game_start_time)), TimeSpan.Zero);
        game_end_time = DataAbstract.ParseTimeSpan(c.Str8(nameof(game_end_time)), TimeSpan.Zero);
    }
}
