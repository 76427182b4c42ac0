namespace LocalServer;

/// <summary>Rooms that open at fixed times, and which of them have already opened today.</summary>
sealed class Openings(Server server)
{
    readonly HashSet<(int row, DateTime time)> _opened = [];

    /// <summary>
    /// Rooms that have to open now, each with the seconds for which it waits for players. A server that starts late still opens them.
    /// </summary>
    /// <param name="row">Number of the room's row in the tables.</param>
    /// <param name="times">Times of the day at which it opens.</param>
    /// <param name="wait">Time from the opening to the start.</param>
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
