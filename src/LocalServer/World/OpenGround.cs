namespace LocalServer;

/// <summary>The ground on which somebody can stand who walked in: neither steep rocks nor what lies behind or on top of them.</summary>
public sealed class OpenGround
{
    /// <summary>Metres up or down for each metre of the way.</summary>
    const float Steepest = 0.8f;

    readonly MapHeights _ground;
    readonly bool[] _isReached;

    public OpenGround(MapHeights ground, IEnumerable<Vector3> entrances)
    {
        _ground = ground;
        _isReached = new bool[ground.Values.Length];
        var edge = new Queue<int>();
        foreach (var entrance in entrances)
            Reach(Nearest(entrance));
        while (edge.TryDequeue(out var from))
        {
            var column = from % ground.Columns;
            Climb(from, from - ground.Columns);
            Climb(from, from + ground.Columns);
            if (column > 0)
                Climb(from, from - 1);
            if (column < ground.Columns - 1)
                Climb(from, from + 1);
        }

        void Climb(int from, int to)
        {
            if (to >= 0 && to < _isReached.Length && MathF.Abs(ground.Values[to] - ground.Values[from]) <= Steepest * ground.Step)
                Reach(to);
        }

        void Reach(int place)
        {
            if (place < 0 || _isReached[place])
                return;
            _isReached[place] = true;
            edge.Enqueue(place);
        }
    }

    public bool Holds(Vector3 place) => Nearest(place) is >= 0 and var nearest && _isReached[nearest];

    /// <summary>The same for players, who stand on edges and lean over them.</summary>
    public bool IsNear(Vector3 place)
    {
        const float reach = 1.5f;
        for (var x = -reach; x <= reach; x += _ground.Step)
        {
            for (var z = -reach; z <= reach; z += _ground.Step)
            {
                if (Holds(place + new Vector3(x, 0, z)))
                    return true;
            }
        }
        return false;
    }

    int Nearest(Vector3 place)
    {
        var column = (int)MathF.Round((place.X - _ground.Corner.X) / _ground.Step);
        var row = (int)MathF.Round((place.Z - _ground.Corner.Y) / _ground.Step);
        return column >= 0 && column < _ground.Columns && row >= 0 && row < _ground.Rows ? row * _ground.Columns + column : -1;
    }
}
