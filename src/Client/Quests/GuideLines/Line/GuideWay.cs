/// <summary>A way on foot, as places at equal steps on the ground.</summary>
public sealed class GuideWay
{
    public const float Step = 0.5f;
    public const int MostPlaces = 240;

    /// <summary>This far off the way a new one is needed.</summary>
    const float Stray = 3.5f;

    /// <summary>So does a goal that has moved by this much, or by this share of what is left to walk: from afar nobody sees where exactly it is.</summary>
    const float Drift = 1.2f, FarDrift = 0.12f;

    const float PieceLength = 8;

    /// <summary>Corners are rounded over this many steps to each side.</summary>
    const int Rounding = 3;

    const int LookAhead = 24;

    /// <summary>Nobody jumps this far: there a portal leads on, and the way ends before it.</summary>
    const float LongestJump = 12;

    const float GroundRange = 3;

    readonly RouteFinder _routes = new();
    readonly List<Vector3> _straight = [], _places = [];
    Vector3 _goal;

    public IReadOnlyList<Vector3> Places => _places;

    /// <summary>The place that the player has reached.</summary>
    public int Reached { get; private set; }

    public void Clear() => _places.Clear();

    /// <summary>Whether it ends at a goal, as far as somebody can see from where he stands.</summary>
    public bool LeadsTo(Vector3 goal, Vector3 from) => IsFor(goal, from) && Distance(_places[^1], goal) < Stray;

    /// <summary>Goes on with somebody who walks. False when the way no longer leads him to his goal.</summary>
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
        // Long ways are found piece by piece. Where nothing leads to the goal, looking again from the same place would not help.
        return least < Stray && (LeadsTo(to, from) || Reached + LookAhead < _places.Count || Distance(_places[0], from) < PieceLength);
    }

    public void Find(Vector3 from, Vector3 to)
    {
        _goal = to;
        Lay(from, to);
    }

    /// <summary>Leads back to the way from beside it: sooner found than another one, but perhaps longer.</summary>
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

    /// <summary>Puts a place on the ground, which lies about as high as another one.</summary>
    public static Vector3 OnGround(Vector3 place, float height)
    {
        place.Y = height;
        return place with { Y = CommonUtilBase.GetGroundHeight(place, GroundRange) ?? height };
    }

    bool IsFor(Vector3 goal, Vector3 from) => _places.Count > 0 && Distance(_goal, goal) <= MathF.Max(Drift, FarDrift * Distance(from, goal));

    static float Distance(Vector3 from, Vector3 to) => new Vector2(to.X - from.X, to.Z - from.Z).Length();
}
