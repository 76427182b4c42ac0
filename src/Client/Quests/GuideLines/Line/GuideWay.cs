/// <summary>A walking route, as points on the ground at equal distances.</summary>
public sealed class GuideWay
{
    public const float Step = 0.5f;
    public const int MostPlaces = 240;

    /// <summary>If the player is farther than this many metres from the route, a new one is searched.</summary>
    const float Stray = 3.5f;

    /// <summary>
    /// How far the destination must move before a new route is needed: in metres, or as a fraction of the remaining distance. The fraction
    /// applies far away, where small differences are not visible.
    /// </summary>
    const float Drift = 1.2f, FarDrift = 0.12f;

    const float PieceLength = 8;

    /// <summary>Number of points before and after a corner over which the corner is rounded.</summary>
    const int Rounding = 3;

    const int LookAhead = 24;

    /// <summary>Longest jump in metres. Points that are farther apart are connected by a portal, so the route ends before it.</summary>
    const float LongestJump = 12;

    const float GroundRange = 3;

    readonly RouteFinder _routes = new();
    readonly List<Vector3> _straight = [], _places = [];
    Vector3 _goal;

    public IReadOnlyList<Vector3> Places => _places;

    /// <summary>Index of the route's point that the player has reached.</summary>
    public int Reached { get; private set; }

    public void Clear() => _places.Clear();

    /// <summary>Whether the route ends at a destination. The farther away the destination is, the less precise this has to be.</summary>
    public bool LeadsTo(Vector3 goal, Vector3 from) => IsFor(goal, from) && Distance(_places[^1], goal) < Stray;

    /// <summary>Updates the player's progress along the route. Returns false if the route no longer leads to the destination.</summary>
    public bool Follow(Vector3 from, Vector3 to)
    {
        if (!IsFor(to, from))
            return false;
        var least = float.MaxValue;
        for (var i = Math.Max(0, Reached - LookAhead); i < Math.Min(_places.Count, Reached + LookAhead); i++)
        {
            if (Distance(_places[i], from) is var distance && distance < least)
            {
                Reached = i;
                least = distance;
            }
        }
        // Long routes are found piece by piece, so search for the next piece near the end of this one. Do not search again close to its
        // start, because the result would be the same.
        return least < Stray && (LeadsTo(to, from) || Reached + LookAhead < _places.Count || Distance(_places[0], from) < PieceLength);
    }

    public void Find(Vector3 from, Vector3 to)
    {
        _goal = to;
        Lay(from, to);
    }

    /// <summary>
    /// Connects the player's position to the existing route. This is faster than searching for a new one, but the result may be longer.
    /// </summary>
    public void Join(Vector3 from)
    {
        var at = Math.Min(Reached + LookAhead, _places.Count - 1);
        var rest = _places[(at + 1)..];
        Lay(from, _places[at]);
        _places.AddRange(rest);
    }

    void Lay(Vector3 from, Vector3 to)
    {
        Reached = 0;
        _straight.Clear();
        _straight.Add(from);
        foreach (var corner in _routes.Find(from, to))
        {
            var start = _straight[^1];
            var way = corner - _straight[^1];
            if (_routes.IsLanding(corner) && way.Length() > LongestJump)
                break;
            var steps = Math.Max(1, (int)MathF.Round(Distance(start, corner) / Step));
            for (var i = 1; i <= steps && _straight.Count < MostPlaces; i++)
                _straight.Add(start + way * i / steps);
        }
        _places.Clear();
        for (var i = 0; i < _straight.Count; i++)
        {
            var reach = Math.Min(Rounding, Math.Min(i, _straight.Count - 1 - i));
            var sum = Vector3.Zero;
            for (var near = i - reach; near <= i + reach; near++)
                sum += _straight[near];
            _places.Add(OnGround(sum / (2 * reach + 1), _places.Count > 0 ? _places[^1].Y : from.Y));
        }
    }

    /// <summary>Moves a position vertically to the ground, searching near the given height.</summary>
    public static Vector3 OnGround(Vector3 place, float height)
    {
        place.Y = height;
        return place with { Y = CommonUtilBase.GetGroundHeight(place, GroundRange) ?? height };
    }

    bool IsFor(Vector3 goal, Vector3 from) => _places.Count > 0 && Distance(_goal, goal) <= MathF.Max(Drift, FarDrift * Distance(from, goal));

    static float Distance(Vector3 from, Vector3 to) => new Vector2(to.X - from.X, to.Z - from.Z).Length();
}
