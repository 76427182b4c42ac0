/// <summary>A way on foot, as points on the ground at equal distances.</summary>
public sealed class GuideWay
{
    public const float Step = 0.5f;
    public const int MostPlaces = 240;

    /// <summary>Distance from the way in metres at which a new one is searched.</summary>
    const float Stray = 3.5f;

    /// <summary>
    /// Movement of the destination that requires a new way: in metres, or as a share of the remaining distance, since nobody sees small
    /// differences from afar.
    /// </summary>
    const float Drift = 1.2f, FarDrift = 0.12f;

    const float PieceLength = 8;

    /// <summary>Number of points on each side over which a corner is rounded.</summary>
    const int Rounding = 3;

    const int LookAhead = 24;

    /// <summary>Longest jump in metres. Where two points are farther apart, a portal connects them, and the way ends before it.</summary>
    const float LongestJump = 12;

    const float GroundRange = 3;

    readonly RouteFinder _routes = new();
    readonly List<Vector3> _straight = [], _places = [];
    Vector3 _goal;

    public IReadOnlyList<Vector3> Places => _places;

    /// <summary>Index of the point that the player has reached.</summary>
    public int Reached { get; private set; }

    public void Clear() => _places.Clear();

    /// <summary>Whether the way ends at a destination, as precisely as the player can see from the present position.</summary>
    public bool LeadsTo(Vector3 goal, Vector3 from) => IsFor(goal, from) && Distance(_places[^1], goal) < Stray;

    /// <summary>Updates the player's progress on the way. Returns false if the way no longer leads to the destination.</summary>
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
        // Long ways are found piece by piece. If no way leads to the destination, another search from the same position would not help.
        return least < Stray && (LeadsTo(to, from) || Reached + LookAhead < _places.Count || Distance(_places[0], from) < PieceLength);
    }

    public void Find(Vector3 from, Vector3 to)
    {
        _goal = to;
        Lay(from, to);
    }

    /// <summary>
    /// Connects the player's position with the existing way. This is faster than a new search, but the way may be longer.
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

    /// <summary>Moves a position to the ground near a height.</summary>
    public static Vector3 OnGround(Vector3 place, float height)
    {
        place.Y = height;
        return place with { Y = CommonUtilBase.GetGroundHeight(place, GroundRange) ?? height };
    }

    bool IsFor(Vector3 goal, Vector3 from) => _places.Count > 0 && Distance(_goal, goal) <= MathF.Max(Drift, FarDrift * Distance(from, goal));

    static float Distance(Vector3 from, Vector3 to) => new Vector2(to.X - from.X, to.Z - from.Z).Length();
}
