/// <summary>Finds walking routes around the obstacles on a map.</summary>
public sealed partial class RouteFinder
{
    const float Step = WalkMap.Step;

    /// <summary>
    /// Maximum number of grid points that a search visits, and of those that it tests for the first time. They keep a search below a
    /// millisecond.
    /// </summary>
    const int MostPlaces = 8000, MostLooks = 500;

    /// <summary>
    /// Factor for the estimated remaining distance. Above 1 the search prefers grid points nearer to the destination, and visits fewer of
    /// them.
    /// </summary>
    const float Greed = 1.2f;

    /// <summary>Cost of a jump when routes are compared: it counts as much as walking this many metres.</summary>
    const float JumpLength = 5;

    static int _search;

    /// <summary>
    /// Grid points to visit next, ordered by distance in whole centimetres, because integers are compared faster than floating-point
    /// numbers.
    /// </summary>
    readonly PriorityQueue<WalkPlace, int> _open = new();
    readonly List<(Vector3 Center, float Reach)> _bodies = [];
    readonly HashSet<Vector3> _landings = [];

    /// <summary>
    /// Links (such as jumps and portals) that lead nearer to the destination, with the distance that remains after using them. A search
    /// that always heads towards the destination would not find them.
    /// </summary>
    readonly List<(WalkPlace From, float Behind)> _shortcuts = [];
    WalkMap _map = null!;
    Vector3 _aim;

    /// <summary>Distance between the destination and the end of the most recently found route.</summary>
    public float Gap { get; private set; }

    /// <summary>Whether the most recently found route reaches its destination.</summary>
    public bool IsComplete => Gap < Step;

    /// <summary>Finds the waypoints of the route to a position, or to the nearest position that can be reached.</summary>
    /// <param name="bodies">Positions of other characters, and the distance to keep from each of them.</param>
    public List<Vector3> Find(Vector3 from, Vector3 to, IEnumerable<(Vector3 Center, float Reach)>? bodies = null)
    {
        // Ignores a character at the destination, because the route leads to it. If a character overlaps the start, the distance to keep
        // from it is reduced, because the route could not begin otherwise.
        _bodies.Clear();
        _landings.Clear();
        foreach (var (center, reach) in bodies ?? [])
        {
            if (Distance(center, to) > reach)
                _bodies.Add((center, Math.Min(reach, Distance(center, from))));
        }
        _map = WalkMap.Now;
        Gap = 0;
        IsUnfinished = false;
        _search++;
        var height = from.Y;
        if (IsStraight(from, to, ref height) && IsRoom(to, height))
            return [to];
        var landing = _map.Over(from, to);
        if ((landing ?? _map.Near(from) ?? _map.Below(from)) is not { } start)
        {
            Gap = Distance(from, to);
            return [];
        }
        start = landing ?? _map.WayOut(start) ?? start;
        var end = Search(start, to, landing is not null);
        if (end.DistanceTo(to) >= Step && !IsUnfinished && _map.WayDown(start, to) is { } foot)
        {
            _search++;
            end = Search(foot, to, isLanding: false);
        }
        var places = new List<WalkPlace>();
        for (var place = end; place is not null; place = place.Before)
            places.Add(place);
        places.Reverse();
        Gap = end.DistanceTo(to);
        var corners = Straighten(from, places);
        if (IsComplete && IsRoom(to, places[^1].Position.Y))
            corners.Add(to);
        return corners;
    }

    /// <summary>
    /// Whether the last search stopped because it had tested too many new grid points. The next search can reuse all points tested so far.
    /// </summary>
    public bool IsUnfinished { get; private set; }

    /// <summary>Whether the most recently found route can reach this waypoint only by a navmesh link or a jump.</summary>
    public bool IsLanding(Vector3 corner) => _landings.Contains(corner);

    WalkPlace Search(WalkPlace start, Vector3 to, bool isLanding)
    {
        // If everything that can be reached from the start is known, the search heads for the reachable position nearest to the
        // destination, because the destination itself may be out of reach.
        _aim = _map.IsKnown && start.Region > 0 && _map.Nearest(to, start.Region) is { } end ? end.Position : to;
        var nearest = start;
        var least = start.DistanceTo(_aim);
        var looks = _map.Looks + MostLooks;
        var jumps = _map.Jumps();
        _shortcuts.Clear();
        _shortcuts.AddRange(jumps.Select(jump => (jump.From, JumpLength + jump.To.DistanceTo(_aim))).Where(jump => jump.Item2 < jump.From.DistanceTo(_aim)));
        _open.Clear();
        Visit(null, start, 0, isLanding);
        for (var places = 0; places < MostPlaces && _map.Looks < looks && least >= Step && _open.TryDequeue(out var place, out _);)
        {
            if (place.IsDone)
                continue;
            place.IsDone = true;
            places++;
            if (place.DistanceTo(_aim) is var rest && rest < least)
            {
                nearest = place;
                least = rest;
            }
            var around = _map.Around(place);
            for (var i = 0; i < around.Length; i++)
            {
                if (around[i] is { } next)
                    Visit(place, next, place.Way + (i % 2 == 0 ? Step : Step * 1.4142f));
            }
            foreach (var (from, landing) in jumps)
            {
                if (from == place)
                    Visit(place, landing, place.Way + JumpLength, isLanding: true);
            }
        }
        IsUnfinished = least >= Step && _map.Looks >= looks;
        return nearest;
    }

    void Visit(WalkPlace? before, WalkPlace place, float way, bool isLanding = false)
    {
        Meet(place);
        if (place.Way <= way || place.IsDone || place.IsTaken && before is not null)
            return;
        place.Before = before;
        place.Way = way;
        place.IsLanding = isLanding;
        _open.Enqueue(place, (int)((way + RestOf(place) * Greed) * 100));
    }

    float RestOf(WalkPlace place)
    {
        var rest = place.DistanceTo(_aim);
        foreach (var (from, behind) in _shortcuts)
            rest = Math.Min(rest, place.DistanceTo(from.Position) + behind);
        return rest;
    }

    /// <summary>Clears the values that an earlier search has stored at a grid point.</summary>
    void Meet(WalkPlace place)
    {
        if (place.Search == _search)
            return;
        place.Search = _search;
        place.Before = null;
        place.Way = float.MaxValue;
        place.IsDone = false;
        place.IsLanding = false;
        place.IsTaken = IsTaken(place.Position);
    }

    List<Vector3> Straighten(Vector3 from, List<WalkPlace> places)
    {
        var straight = new List<Vector3>();
        for (var i = 0; i < places.Count; i++)
        {
            for (var height = from.Y; i + 1 < places.Count && !places[i + 1].IsLanding && IsStraight(from, places[i + 1].Position, ref height); height = from.Y)
                i++;
            from = places[i].Position;
            straight.Add(from);
            if (places[i].IsLanding)
                _landings.Add(from);
        }
        return straight;
    }
}
