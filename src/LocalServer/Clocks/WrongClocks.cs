namespace LocalServer;

/// <summary>A day on which the world ran, and the last moment of it.</summary>
public sealed class DayRun : NumberedRecord
{
    public DateTimeOffset Seen;
}

/// <summary>
/// Notices when the machine's clock was set, and lets what players have for a while last as long as it was given for. A clock that jumps ahead
/// cannot be told from a world that nobody played in. One that is earlier than most of the last days is behind, and will jump to where it was.
/// </summary>
public sealed class WrongClocks : Feature
{
    /// <summary>A clock that is earlier than the game starts anew with an empty battery.</summary>
    public static readonly DateTimeOffset Earliest = new(2026, 1, 1, 0, 0, 0, TimeSpan.Zero);

    /// <summary>Clocks are put right by less all the time.</summary>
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

    // What was given while the clock was ahead has as much time left as it had then. What was given before keeps its end, as far as one can tell.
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
