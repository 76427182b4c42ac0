namespace LocalServer;

/// <summary>Rooms that open at fixed times, and which of them have already opened today.</summary>
sealed class Openings(Server server)
{
    readonly HashSet<(int row, DateTime time)> _opened = [];

    /// <summary>
    /// Returns the rooms that have to open now: for each, the seconds for which it waits for players. If the server starts late, they still
    /// open.
    /// </summary>
    /// <param name="row">ID of the room's row in the tables.</param>
    /// <param name="times">Times of the day at which the room opens.</param>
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
