namespace LocalServer;

/// <summary>A day on which the world ran, with the last moment at which it did.</summary>
public sealed class DayRun : NumberedRecord
{
    public DateTimeOffset Seen;
}

/// <summary>
/// Notices when the machine's clock was set, and corrects the ends of everything that players have for a limited time. A clock that jumps
/// ahead cannot be told from a time in which nobody played. A clock that is earlier than most of the last days is behind, and will be set
/// right again.
/// </summary>
public sealed class WrongClocks : Feature
{
    /// <summary>Earliest plausible time. A machine with an empty battery starts with an older date.</summary>
    public static readonly DateTimeOffset Earliest = new(2026, 1, 1, 0, 0, 0, TimeSpan.Zero);

    /// <summary>Differences up to this one are ignored, since clocks are adjusted by small amounts all the time.</summary>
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

    // Rights that were given while the clock was ahead keep the time that they had left. Rights given before keep their end, as far as it
    // can be told.
    static DateTimeOffset Shorten(DateTimeOffset end, TimeSpan length, DateTimeOffset last, DateTimeOffset now)
    {
        var latest = end < now + length ? end : now + length;
        var moved = end + (now - last);
        return end > last && moved > latest ? moved : latest;
    }

    /// <summary>Whether a time is too early to be right.</summary>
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
