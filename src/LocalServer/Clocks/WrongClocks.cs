namespace LocalServer;

/// <summary>A day on which the server ran, with the last time at which it was running.</summary>
public sealed class DayRun : NumberedRecord
{
    public DateTimeOffset Seen;
}

/// <summary>
/// Detects changes of the system clock, and corrects the end of everything that players have for a limited time. A clock that jumps ahead
/// cannot be told from a time in which nobody played. A clock that shows an earlier time than most of the recent days is behind, and will
/// be corrected at some point.
/// </summary>
public sealed class WrongClocks : Feature
{
    /// <summary>Earliest plausible time. A machine with an empty clock battery starts with an older date.</summary>
    public static readonly DateTimeOffset Earliest = new(2026, 1, 1, 0, 0, 0, TimeSpan.Zero);

    /// <summary>Differences up to this one are ignored, because clocks are adjusted by small amounts all the time.</summary>
    public static readonly TimeSpan Precision = TimeSpan.FromMinutes(5);

    const int Kept = 9;

    readonly NumberedRecords<DayRun> _days;

    public WrongClocks(Server server) : base(server)
    {
        _days = new(server.Database, "days_run");
        server.World.Due += Look;
    }

    void Look()
    {
        var now = Server.Now;
        var last = _days.All.MaxBy(day => day.No);
        if (last is not null && (now - last.Seen).Duration() < Precision)
            return;
        Server.Database.Transact(() =>
        {
            if (last is not null)
                Mend(last.Seen, now);
            Note(last, now);
        });
    }

    void Mend(DateTimeOffset last, DateTimeOffset now)
    {
        if (now < last && !IsBehind(now))
            new Rights(Server, (end, length) => Shorten(end, length, last, now)).ChangeAll();
        else if (now < last || IsBehind(last) && !IsBehind(now))
            new Rights(Server, (end, _) => end + (now - last)).ChangeAll();
    }

    // Corrects the end of a time-limited right, such as a subscription, after the clock was ahead. A right that was granted in that time
    // keeps its remaining duration; one granted earlier keeps its end time, as far as the two can be told apart.
    static DateTimeOffset Shorten(DateTimeOffset end, TimeSpan length, DateTimeOffset last, DateTimeOffset now)
    {
        var latest = end < now + length ? end : now + length;
        var moved = end + (now - last);
        return end > last && moved > latest ? moved : latest;
    }

    /// <summary>Whether a time of the system clock is too early to be correct.</summary>
    public bool IsBehind(DateTimeOffset time) => time < Earliest || _days.All.Count(day => day.Seen > time) > Kept / 2;

    void Note(DayRun? last, DateTimeOffset now)
    {
        if (last is not null && DayOf(last.Seen) == DayOf(now))
        {
            last.Seen = now;
            _days.Save(last);
            return;
        }
        _days.Add(new() { Seen = now });
        if (_days.All.Count > Kept)
            _days.Remove(_days.All.MinBy(day => day.No)!);
    }

    DateOnly DayOf(DateTimeOffset time) => EventDay.Of(Server.EventTime.Of(time));
}
