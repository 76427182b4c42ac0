/// <summary>Finds ways on foot around whatever stands in a field, on a grid that lies over its ground.</summary>
public sealed class RouteFinder
{
    const float Step = 0.5f, BodyRadius = 0.5f, KneeHeight = 0.35f, SteepestStep = 0.7f;
    const int MostCells = 3000;

    static readonly int WallMask = Layers.Mask("Ground", "MoveFloor", "Background");

    static readonly (int X, int Z, float Length)[] Neighbours =
        [(1, 0, 1), (-1, 0, 1), (0, 1, 1), (0, -1, 1), (1, 1, 1.414f), (1, -1, 1.414f), (-1, 1, 1.414f), (-1, -1, 1.414f)];

    sealed record Cell(int X, int Z, Vector3 Place, Cell? Before, float Way);

    readonly PriorityQueue<Cell, float> _open = new();
    readonly Dictionary<(int, int), float> _ways = [];
    readonly Dictionary<(int, int), float?> _heights = [];
    readonly List<(Vector3 Center, float Reach)> _bodies = [];

    /// <summary>The corners of the way to a place; where that cannot be reached, to the nearest place that can.</summary>
    /// <param name="bodies">Where others stand, and how near one may come to each of them.</param>
    public List<Vector3> Find(Vector3 from, Vector3 to, IEnumerable<(Vector3 Center, float Reach)>? bodies = null)
    {
        // Whoever stands at the end is the one to go to, and whoever stands in somebody may leave.
        _bodies.Clear();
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
        var end = Search(from, to);
        var corners = new List<Vector3>();
        for (var cell = end; cell.Before is not null; cell = cell.Before)
            corners.Insert(0, cell.Place);
        if (corners.Count > 0 && IsFree(corners[^1], to))
            corners.Add(to);
        return Straighten(from, corners);
    }

    Cell Search(Vector3 from, Vector3 to)
    {
        var nearest = new Cell(0, 0, from, null, 0);
        var least = Distance(from, to);
        _open.Enqueue(nearest, least);
        for (var cells = 0; cells < MostCells && _open.TryDequeue(out var cell, out _); cells++)
        {
            if (Distance(cell.Place, to) is var rest && rest < least)
                (nearest, least) = (cell, rest);
            if (least < Step)
                return nearest;
            foreach (var (x, z, length) in Neighbours)
                Visit(cell, cell.X + x, cell.Z + z, cell.Way + length * Step, from, to);
        }
        return nearest;
    }

    void Visit(Cell before, int x, int z, float way, Vector3 from, Vector3 to)
    {
        if (_ways.TryGetValue((x, z), out var known) && known <= way)
            return;
        var place = new Vector3(from.X + x * Step, before.Place.Y, from.Z + z * Step);
        if (!_heights.TryGetValue((x, z), out var height))
            _heights[(x, z)] = height = Stand(place);
        if (height is not { } ground || MathF.Abs(ground - before.Place.Y) > SteepestStep)
            return;
        place.Y = ground;
        _ways[(x, z)] = way;
        _open.Enqueue(new(x, z, place, before, way), way + Distance(place, to));
    }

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
