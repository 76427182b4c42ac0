/// <summary>Finds ways on foot around whatever stands in a field, on a grid that lies over its ground.</summary>
public sealed class RouteFinder
{
    const float Step = 0.5f, BodyRadius = 0.5f, KneeHeight = 0.35f, SteepestStep = 0.7f;
    const int MostCells = 3000;

    /// <summary>A jump takes as long as so many metres on foot.</summary>
    const float JumpLength = 5;

    static readonly int WallMask = Layers.Mask("Ground", "MoveFloor", "Background");

    static readonly (int X, int Z, float Length)[] Neighbours =
        [(1, 0, 1), (-1, 0, 1), (0, 1, 1), (0, -1, 1), (1, 1, 1.414f), (1, -1, 1.414f), (-1, 1, 1.414f), (-1, -1, 1.414f)];

    sealed record Cell(int X, int Z, Vector3 Place, Cell? Before, float Way, bool IsLanding = false);

    readonly PriorityQueue<Cell, float> _open = new();
    readonly Dictionary<(int, int), float> _ways = [];
    readonly Dictionary<(int, int), float?> _heights = [];
    readonly List<(Vector3 Center, float Reach)> _bodies = [];
    readonly HashSet<Vector3> _landings = [];
    Vector3 _from, _to;

    /// <summary>The corners of the way to a place; where that cannot be reached, to the nearest place that can.</summary>
    /// <param name="bodies">Where others stand, and how near one may come to each of them.</param>
    public List<Vector3> Find(Vector3 from, Vector3 to, IEnumerable<(Vector3 Center, float Reach)>? bodies = null)
    {
        // Whoever stands at the end is the one to go to, and whoever stands in somebody may leave.
        _bodies.Clear();
        _landings.Clear();
        foreach (var (center, reach) in bodies ?? [])
        {
            if (Distance(center, to) > reach)
                _bodies.Add((center, Math.Min(reach, Distance(center, from))));
        }
        if (IsFree(from, to))
            return [to];
        _open.Clear();
        _ways.Clear();
        _heights.Clear();
        (_from, _to) = (from, to);
        var corners = new List<Vector3>();
        for (var cell = Search(); cell.Before is not null; cell = cell.Before)
        {
            corners.Insert(0, cell.Place);
            if (cell.IsLanding)
                _landings.Add(cell.Place);
        }
        if (corners.Count > 0 && IsFree(corners[^1], to))
            corners.Add(to);
        return Straighten(from, corners);
    }

    Cell Search()
    {
        var nearest = new Cell(0, 0, _from, null, 0);
        var least = Distance(_from, _to);
        _open.Enqueue(nearest, least);
        for (var cells = 0; cells < MostCells && _open.TryDequeue(out var cell, out _); cells++)
        {
            if (Distance(cell.Place, _to) is var rest && rest < least)
                (nearest, least) = (cell, rest);
            if (least < Step)
                return nearest;
            foreach (var (x, z, length) in Neighbours)
                Visit(cell, cell.X + x, cell.Z + z, cell.Place.Y, cell.Way + length * Step);
            foreach (var link in NavMeshLink.Live)
            {
                if (link.EndFrom(cell.Place, Step) is { } end)
                    Visit(cell, (int)MathF.Round((end.X - _from.X) / Step), (int)MathF.Round((end.Z - _from.Z) / Step), end.Y, cell.Way + JumpLength, isLanding: true);
            }
        }
        return nearest;
    }

    /// <summary>Goes on to a cell if one can stand there at about that height.</summary>
    void Visit(Cell before, int x, int z, float height, float way, bool isLanding = false)
    {
        if (_ways.TryGetValue((x, z), out var known) && known <= way)
            return;
        var place = new Vector3(_from.X + x * Step, height, _from.Z + z * Step);
        if (!_heights.TryGetValue((x, z), out var stand))
            _heights[(x, z)] = stand = Stand(place);
        if (stand is not { } ground || MathF.Abs(ground - height) > SteepestStep)
            return;
        place.Y = ground;
        _ways[(x, z)] = way;
        _open.Enqueue(new(x, z, place, before, way, isLanding), way + Distance(place, _to));
    }

    /// <summary>Whether one only gets to a corner of the last way by a link.</summary>
    public bool IsLanding(Vector3 corner) => _landings.Contains(corner);

    List<Vector3> Straighten(Vector3 from, List<Vector3> corners)
    {
        var straight = new List<Vector3>();
        for (var i = 0; i < corners.Count; i++)
        {
            while (i + 1 < corners.Count && IsFree(from, corners[i + 1]))
                i++;
            straight.Add(from = corners[i]);
        }
        return straight;
    }

    bool IsFree(Vector3 from, Vector3 to)
    {
        var way = (to - from) with { Y = 0 };
        var steps = (int)MathF.Ceiling(way.Length() / Step);
        var height = from.Y;
        for (var i = 1; i <= steps; i++)
        {
            if (Stand((from + way * i / steps) with { Y = height }) is not { } ground || MathF.Abs(ground - height) > SteepestStep)
                return false;
            height = ground;
        }
        return true;
    }

    /// <summary>The height on which somebody can stand at a place; none where there is no ground or no room.</summary>
    float? Stand(Vector3 place) =>
        !IsTaken(place) && CommonUtilBase.GetGroundHeight(place, SteepestStep) is { } ground
        && !Physics.Touches(place with { Y = ground + KneeHeight + BodyRadius }, BodyRadius, WallMask) ? ground : null;

    bool IsTaken(Vector3 place)
    {
        foreach (var (center, reach) in _bodies)
        {
            if (Distance(center, place) < reach)
                return true;
        }
        return false;
    }

    static float Distance(Vector3 from, Vector3 to) => new Vector2(to.X - from.X, to.Z - from.Z).Length();
}
