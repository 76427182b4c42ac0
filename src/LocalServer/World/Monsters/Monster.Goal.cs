namespace LocalServer;

// Monsters with a goal, as in sieges and defences. They follow a route, and players hold them up only for a while.
public sealed partial class Monster
{
    readonly Queue<Vector3> _route = [];
    double _anger, _angerAt;

    /// <summary>The target that the monster attacks when no player holds it up: a gate, a core or something that players defend.</summary>
    public Actor? Goal { get; set; }

    /// <summary>
    /// Time for which the monster chases players who hold it up. If it is null, the monster fights them until one side falls.
    /// </summary>
    public Temper? Temper { get; set; }

    /// <summary>Whether the monster cannot be thrown back or interrupted.</summary>
    public bool IsHeavy { get; set; }

    /// <summary>Sets a route of corners, which the monster follows before it goes straight to its goal.</summary>
    public void Lead(IEnumerable<Vector3> corners)
    {
        foreach (var corner in corners)
            _route.Enqueue(corner);
    }

    bool IsOnRoute(double now)
    {
        if (!_route.TryPeek(out var corner))
            return false;
        if (Walk(corner, now))
            _route.Dequeue();
        return true;
    }

    // Anger is measured in seconds, and decreases with time.
    double AngerNow => Temper is null ? 0 : Math.Max(_anger - Temper.Cooling * (Field.Server.Time - _angerAt), 0);

    bool HasForgiven() => Temper is not null && AngerNow <= 0;

    /// <summary>
    /// Adds to the anger against a player who has come near or attacked, and returns whether the monster turns on that player.
    /// </summary>
    bool Resents(int more)
    {
        if (Temper is null)
            return true;
        _anger = Math.Min(AngerNow + more, Temper.Most);
        _angerAt = Field.Server.Time;
        return _anger > 0;
    }
}

/// <summary>
/// Seconds for which a monster chases players before it returns to its goal: on noticing one, for each blow, and at most. Cooling is the
/// speed at which they run out.
/// </summary>
public sealed record Temper(int Sight, int Blow, int Cooling, int Most);
