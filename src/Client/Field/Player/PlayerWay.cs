/// <summary>The route on which the player's character walks automatically after a tap, and the action at its end.</summary>
/// <param name="bodies">Positions of other characters, and the distance to keep from each of them.</param>
/// <param name="portals">Positions of portals, and the distance to keep from each of them, so that the character does not enter one by
/// mistake.</param>
public sealed class PlayerWay(Func<IEnumerable<(Vector3 Center, float Reach)>> bodies, Func<IEnumerable<(Vector3 Center, float Reach)>>? portals = null)
{
    public const float CornerDistance = 0.3f, Patience = 0.4f;
    const float LandingDistance = 0.8f, ArrivalDistance = 2;

    /// <summary>
    /// Metres by which each section of a long route must lead nearer to the destination. Long routes are searched section by section.
    /// </summary>
    const float LeastGain = 1;

    /// <summary>
    /// A character that gets stuck tries again from this many metres to the side. Other characters may have moved into the way, or an
    /// obstacle is too thin to be in the walk map.
    /// </summary>
    static readonly float[] Detours = [0, 0.7f, -0.7f];

    /// <summary>
    /// Directions, in degrees from the walking direction, in which a character jumps if it cannot even start its route. Fights can push it
    /// into gaps, or behind obstacles that are too thin for the walk map.
    /// </summary>
    static readonly float[] Leaps = [0, 90, -90, 180, 0, 45, -45];

    /// <summary>
    /// Duration in seconds of a jump that frees a stuck character; distance in metres from the start within which a route counts as not
    /// started.
    /// </summary>
    const float LeapTime = 1, NicheWidth = 2;

    readonly RouteFinder _routes = new();
    readonly Queue<Vector3> _corners = [];
    Action? _arrived;
    float _reach, _nearest, _left;
    double _lastProgress;
    int _detours, _leaps;
    Vector3 _start, _leap;
    double _leapBegin;

    /// <summary>Distance at which a corner of the route counts as reached.</summary>
    public float cornerDistance { get; init; } = CornerDistance;

    /// <summary>Seconds without progress after which the character tries another direction, and finally stops.</summary>
    public float patience { get; init; } = Patience;

    /// <summary>Destination of the route; null if the character does not walk automatically.</summary>
    public Vector3? goal { get; private set; }

    /// <summary>
    /// Whether the route leads to the destination. Otherwise it ends as near to it as possible, or at the beginning of the next section.
    /// </summary>
    public bool isComplete => _routes.IsComplete;

    /// <summary>Whether the route continues with a jump from this position.</summary>
    public bool NeedsJump(Vector3 position) =>
        _leap != Vector3.Zero && Clock.Now < _leapBegin + patience
        || landing is { } place && (NavMeshJumpArea.Current is { } area && area.CanJump(position, place) || WalkMap.IsLow(position, place));

    /// <summary>Position at which the next jump must end; null if the route does not continue with a jump.</summary>
    public Vector3? landing => _corners.TryPeek(out var next) && _routes.IsLanding(next) ? next : null;

    public void Go(Vector3 from, Vector3 to, float reach = CornerDistance, Action? arrived = null)
    {
        goal = to;
        _reach = reach;
        _arrived = arrived;
        _detours = _leaps = 0;
        _start = from;
        _leap = Vector3.Zero;
        FindWay(from, to);
    }

    /// <summary>
    /// Continues the route after a jump or a portal that is part of it. Stops it after any other sudden change of position.
    /// </summary>
    public void Arrive(Vector3 place)
    {
        if (goal is { } end && _corners.Any(corner => _routes.IsLanding(corner) && Distance(corner, place) < ArrivalDistance))
            FindWay(place, end);
        else
            Stop();
    }

    /// <summary>Restarts the time limit for progress, in a frame in which the character cannot walk.</summary>
    public void Wait() => _lastProgress = Clock.Now;

    public void Stop()
    {
        _corners.Clear();
        goal = null;
        _arrived = null;
        _leap = Vector3.Zero;
    }

    /// <summary>Direction in which to walk next; zero at the end of the route.</summary>
    public Vector3 Next(Vector3 position)
    {
        if (goal is not { } end)
            return Vector3.Zero;
        if (Distance(position, end) <= _reach)
        {
            var arrived = _arrived;
            Stop();
            arrived?.Invoke();
            return Vector3.Zero;
        }
        if (_leap != Vector3.Zero)
        {
            if (Clock.Now < _leapBegin + LeapTime)
                return _leap;
            _leap = Vector3.Zero;
            FindWay(position, end);
        }
        while (_corners.TryPeek(out var corner) && Distance(position, corner) <= (_routes.IsLanding(corner) ? LandingDistance : cornerDistance))
        {
            _corners.Dequeue();
            Progress(float.MaxValue);
        }
        if (_corners.Count == 0 && (Distance(position, end) < _left - LeastGain || _routes.IsUnfinished))
        {
            FindWay(position, end);
            if (_corners.Count == 0 && _routes.IsUnfinished)
                return Vector3.Zero;
        }
        if (_corners.TryPeek(out var next) && Distance(position, next) is var left)
        {
            if (left < _nearest - 0.05f)
                Progress(left);
            if (Clock.Now >= _lastProgress + patience)
                TryAnew(position, ((next - position) with { Y = 0 }).Normalised(), end);
            if (_leap != Vector3.Zero)
                return _leap;
            if (Clock.Now < _lastProgress + patience)
                return ((next - position) with { Y = 0 }).Normalised();
        }
        Stop();
        return Vector3.Zero;
    }

    void TryAnew(Vector3 position, Vector3 ahead, Vector3 end)
    {
        while (_detours < Detours.Length)
        {
            var aside = new Vector3(ahead.Z, 0, -ahead.X) * Detours[_detours++];
            // Leaves out a detour on a side where the character cannot stand, for example because of a wall.
            if (aside != Vector3.Zero && WalkMap.Stand(position + aside + ahead / 2) is null)
                continue;
            FindWay(position, end, aside);
            return;
        }
        if (_leaps >= Leaps.Length || !isComplete || Distance(position, _start) > NicheWidth)
            return;
        _leap = Vector3.Transform(ahead, Quaternion.CreateFromAxisAngle(Vector3.UnitY, float.DegreesToRadians(Leaps[_leaps++])));
        _leapBegin = Clock.Now;
    }

    void FindWay(Vector3 from, Vector3 to, Vector3 aside = default)
    {
        _corners.Clear();
        if (aside != Vector3.Zero)
            _corners.Enqueue(from + aside);
        foreach (var corner in FindCorners(from + aside, to))
            _corners.Enqueue(corner);
        _left = Distance(from, to);
        Progress(float.MaxValue);
    }

    // Searches routes around portals first. If that fails, routes through portals are allowed, because some positions cannot be reached
    // otherwise.
    List<Vector3> FindCorners(Vector3 from, Vector3 to)
    {
        (Vector3, float)[] around = [.. bodies(), .. portals?.Invoke() ?? []];
        var corners = _routes.Find(from, to, around);
        if (portals is null || _routes.IsComplete)
            return corners;
        var (gap, isUnfinished) = (_routes.Gap, _routes.IsUnfinished);
        corners = _routes.Find(from, to, bodies());
        // Uses a route through portals only if it leads clearly nearer to the destination. If the first search was incomplete, the route
        // must reach the destination, because the second search may only have known more of the walk map.
        return gap > _routes.Gap + ArrivalDistance && (_routes.IsComplete || !isUnfinished) ? corners : _routes.Find(from, to, around);
    }

    void Progress(float nearest)
    {
        _nearest = nearest;
        _lastProgress = Clock.Now;
    }

    static float Distance(Vector3 from, Vector3 to) => new Vector2(to.X - from.X, to.Z - from.Z).Length();
}
