namespace LocalServer;

// Monsters with a goal, as in sieges and defence battles. They follow a route, and players can distract them only for a while.
public sealed partial class Monster
{
    readonly Queue<Vector3> _route = [];
    double _anger, _angerAt;

    /// <summary>
    /// The target that the monster attacks when no player distracts it: a gate, a fort's core or an object that players defend.
    /// </summary>
    public Actor? Goal { get; set; }

    /// <summary>
    /// Limits how long players can distract the monster from its goal. If it is null, the monster fights them until it or the players are
    /// defeated.
    /// </summary>
    public Temper? Temper { get; set; }

    /// <summary>Whether the monster cannot be knocked back or interrupted.</summary>
    public bool IsHeavy { get; set; }

    /// <summary>Sets a route of waypoints, which the monster follows before it goes straight to its goal.</summary>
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

    // Remaining seconds for which the monster chases players; they decrease with time.
    double AngerNow => Temper is null ? 0 : Math.Max(_anger - Temper.Cooling * (Field.Server.Time - _angerAt), 0);

    bool HasForgiven() => Temper is not null && AngerNow <= 0;

    /// <summary>
    /// Makes the monster angrier at a player who has come near or attacked. Returns whether it starts chasing that player.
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

/// <summary>Limits how long a monster chases players before it returns to its goal.</summary>
/// <param name="Sight">Seconds added when it notices a player.</param>
/// <param name="Blow">Seconds added for each hit.</param>
/// <param name="Cooling">How fast these seconds run out.</param>
/// <param name="Most">Maximum number of seconds.</param>
public sealed record Temper(int Sight, int Blow, int Cooling, int Most);
