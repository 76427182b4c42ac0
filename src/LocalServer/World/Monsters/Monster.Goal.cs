namespace LocalServer;

// Some are sent: they come along a route for something, and are held up only for a while.
public sealed partial class Monster
{
    readonly Queue<Vector3> _route = [];
    double _anger, _angerAt;

    /// <summary>What it goes for as long as nobody is in its way: a gate, a core, something that is defended.</summary>
    public Actor? Goal { get; set; }

    /// <summary>How it takes players in its way; without, it hunts them until one of them falls.</summary>
    public Temper? Temper { get; set; }

    /// <summary>No blow throws it back.</summary>
    public bool IsHeavy { get; set; }

    /// <summary>Leads it around corners before it goes straight for its goal.</summary>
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

    // Anger is counted in seconds and fades.
    double AngerNow => Temper is null ? 0 : Math.Max(_anger - Temper.Cooling * (Field.Server.Time - _angerAt), 0);

    bool HasForgiven() => Temper is not null && AngerNow <= 0;

    /// <summary>Whether it minds a player who has come near or struck it.</summary>
    bool Resents(int more)
    {
        if (Temper is null)
            return true;
        _anger = Math.Min(AngerNow + more, Temper.Most);
        _angerAt = Field.Server.Time;
        return _anger > 0;
    }
}

/// <summary>For how many seconds a monster chases players before it remembers its goal: when it notices one, more with each blow, and at most.</summary>
public sealed record Temper(int Sight, int Blow, int Cooling, int Most);
