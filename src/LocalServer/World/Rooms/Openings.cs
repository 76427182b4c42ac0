namespace LocalServer;

/// <summary>Remembers which rooms have opened by the clock today.</summary>
sealed class Openings(Server server)
{
    readonly HashSet<(int row, DateTime time)> _opened = [];

    /// <summary>The rooms of a row that have to open now, each with the seconds for which it waits for players. A server that starts late still opens them.</summary>
    /// <param name="row">Its number.</param>
    /// <param name="times">At which times of the day they open.</param>
    /// <param name="wait">How long after that they begin.</param>
    public IEnumerable<double> Take(int row, IEnumerable<TimeSpan> times, TimeSpan wait)
    {
        var now = server.EventTime.Now;
        _opened.RemoveWhere(opened => opened.time.Date < now.Date);
        foreach (var opening in times.Select(time => now.Date + time))
        {
            var rest = opening + wait - now;
            if (now >= opening && rest > TimeSpan.Zero && _opened.Add((row, opening)))
                yield return rest.TotalSeconds;
        }
    }
}
