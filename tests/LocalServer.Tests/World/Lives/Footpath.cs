namespace LocalServer;

/// <summary>Finds a route over open ground that leads around rocks and water.</summary>
static class Footpath
{
    const float Cell = 1;

    static readonly (int x, int z)[] Around = [(1, 0), (-1, 0), (0, 1), (0, -1), (1, 1), (1, -1), (-1, 1), (-1, -1)];

    /// <summary>Returns the waypoints of the route. If the target cannot be reached, the route leads as close to it as possible.</summary>
    public static List<Vector3> Find(Field field, Vector3 from, Vector3 to)
    {
        if (IsStraight(field, from, to))
            return [to];
        var start = CellOf(from);
        var goal = CellOf(to);
        var before = new Dictionary<(int x, int z), (int x, int z)> { [start] = start };
        var costs = new Dictionary<(int x, int z), float> { [start] = 0 };
        var edge = new PriorityQueue<(int x, int z), float>([(start, 0)]);
        var nearest = start;
        while (edge.TryDequeue(out var cell, out _))
        {
            if (Distance(cell, goal) < Distance(nearest, goal))
                nearest = cell;
            if (cell == goal)
                break;
            foreach (var (x, z) in Around)
            {
                var next = (x: cell.x + x, z: cell.z + z);
                var cost = costs[cell] + MathF.Sqrt(x * x + z * z);
                if (!field.IsOpen(PlaceOf(next)) || cost >= costs.GetValueOrDefault(next, float.MaxValue))
                    continue;
                costs[next] = cost;
                before[next] = cell;
                edge.Enqueue(next, cost + Distance(next, goal));
            }
        }
        var way = new List<Vector3> { to };
        for (var cell = nearest; cell != start; cell = before[cell])
            way.Add(PlaceOf(cell));
        way.Reverse();
        return way;

        Vector3 PlaceOf((int x, int z) cell) => new(cell.x * Cell, from.Y, cell.z * Cell);
    }

    static bool IsStraight(Field field, Vector3 from, Vector3 to)
    {
        for (var part = Vector3.Distance(from, to); part > 0; part -= Cell / 2)
        {
            if (!field.IsOpen(Vector3.Lerp(from, to, part / Vector3.Distance(from, to))))
                return false;
        }
        return true;
    }

    static (int x, int z) CellOf(Vector3 place) => ((int)MathF.Round(place.X / Cell), (int)MathF.Round(place.Z / Cell));

    static float Distance((int x, int z) from, (int x, int z) to) => new Vector2(from.x - to.x, from.z - to.z).Length();
}
