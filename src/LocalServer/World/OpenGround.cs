namespace LocalServer;

/// <summary>
/// The part of a map's ground that players can reach on foot from its entrances. It excludes steep rocks and everything behind or on top of
/// them.
/// </summary>
public sealed class OpenGround
{
    /// <summary>Steepest slope on which players can walk, in metres up or down per metre.</summary>
    const float Steepest = 0.8f;

    /// <summary>
    /// Height in metres up to which objects do not block players. Nobody can appear inside higher objects, such as a cart.
    /// </summary>
    const float LowestThing = 0.25f;

    readonly MapHeights _ground;
    readonly bool[] _isReached, _isFilled;

    /// <summary>Height of the highest object on which players can stand, at each point of the ground; -∞ without one.</summary>
    readonly float[] _tops;

    /// <summary>Steps between neighbouring points of the ground that would cross the invisible border of the map.</summary>
    readonly HashSet<(int from, int to)> _barred = [];

    public OpenGround(MapGround map, IEnumerable<Vector3> entrances)
    {
        var ground = _ground = map.Heights;
        _isFilled = new bool[ground.Values.Length];
        _tops = new float[ground.Values.Length];
        Array.Fill(_tops, float.NegativeInfinity);
        foreach (var (_, corners, faces) in map.Things.Where(thing => thing.Layer == "Ground"))
        {
            // The corners of each object follow those of the previous one.
            var (first, last) = (0, -1);
            for (var i = 0; i < faces.Length; i += 3)
            {
                var face = faces.AsSpan(i, 3);
                if (Math.Min(face[0], Math.Min(face[1], face[2])) is var lowest && lowest > last)
                    first = lowest;
                last = Math.Max(last, Math.Max(face[0], Math.Max(face[1], face[2])));
                Fill(corners[first], corners[face[0]], corners[face[1]], corners[face[2]]);
            }
        }
        foreach (var (_, corners, faces) in map.Things.Where(thing => thing.Layer == "Background"))
        {
            for (var i = 0; i < faces.Length; i++)
                Bar(corners[faces[i]], corners[faces[i % 3 == 2 ? i - 2 : i + 1]]);
        }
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
            if (to >= 0 && to < _isReached.Length && MathF.Abs(ground.Values[to] - ground.Values[from]) <= Steepest * ground.Step && !_barred.Contains((from, to)))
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

    /// <summary>Whether a position is on reachable ground or close to it, because players stand on edges and lean over them.</summary>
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

    /// <summary>Whether all ground around a position can be reached, and no object stands on it.</summary>
    public bool IsFree(Vector3 place)
    {
        var column = (int)MathF.Floor((place.X - _ground.Corner.X) / _ground.Step);
        var row = (int)MathF.Floor((place.Z - _ground.Corner.Y) / _ground.Step);
        var first = row * _ground.Columns + column;
        return column >= 0 && column < _ground.Columns - 1 && row >= 0 && row < _ground.Rows - 1
            && IsFree(first) && IsFree(first + 1) && IsFree(first + _ground.Columns) && IsFree(first + _ground.Columns + 1);
    }

    /// <summary>
    /// Limits the height of a position to where players can be: on the ground, on an object there or right beside it, or up to the given number
    /// of metres above.
    /// </summary>
    public Vector3 WithinReach(Vector3 place, float above)
    {
        if (_ground.At(place.X, place.Z) is not { } ground)
            return place;
        var top = ground;
        for (var x = -1; x <= 1; x++)
        {
            for (var z = -1; z <= 1; z++)
            {
                if (Nearest(place + new Vector3(x, 0, z) * _ground.Step) is >= 0 and var nearest)
                    top = MathF.Max(top, _tops[nearest]);
            }
        }
        return place with { Y = Math.Clamp(place.Y, ground, top + above) };
    }

    bool IsFree(int value) => _isReached[value] && !_isFilled[value];

    /// <summary>Forbids all steps that cross one edge of the map's invisible border, seen from above.</summary>
    void Bar(Vector3 a, Vector3 b)
    {
        var (from, to) = (InSteps(a), InSteps(b));
        var way = to - from;
        if (way.LengthSquared() < 1e-6f)
            return;
        for (var row = Math.Max((int)MathF.Floor(MathF.Min(from.Y, to.Y)), 0); row <= MathF.Max(from.Y, to.Y) && row < _ground.Rows; row++)
        {
            for (var column = Math.Max((int)MathF.Floor(MathF.Min(from.X, to.X)), 0); column <= MathF.Max(from.X, to.X) && column < _ground.Columns; column++)
            {
                var value = row * _ground.Columns + column;
                if (column < _ground.Columns - 1 && Crosses(new(column, row), Vector2.UnitX))
                    Note(value, value + 1);
                if (row < _ground.Rows - 1 && Crosses(new(column, row), Vector2.UnitY))
                    Note(value, value + _ground.Columns);
            }
        }

        Vector2 InSteps(Vector3 place) => (new Vector2(place.X, place.Z) - _ground.Corner) / _ground.Step;

        bool Crosses(Vector2 start, Vector2 step) => Side(from, way, start) != Side(from, way, start + step) && Side(start, step, from) != Side(start, step, to);

        static bool Side(Vector2 on, Vector2 line, Vector2 place) => line.X * (place.Y - on.Y) - line.Y * (place.X - on.X) > 0;

        void Note(int one, int other)
        {
            _barred.Add((one, other));
            _barred.Add((other, one));
        }
    }

    /// <summary>
    /// Marks the ground below a triangle of an object as occupied. Many objects, such as trees, only have vertical sides. These cover the
    /// ground between them and the object's first corner, because all objects are convex.
    /// </summary>
    void Fill(Vector3 first, Vector3 a, Vector3 b, Vector3 c)
    {
        var normal = Vector3.Cross(b - a, c - a);
        if (MathF.Abs(normal.Y) >= 0.5f * normal.Length())
        {
            Fill(a, b, c);
            Raise(a, b, c);
            return;
        }
        var top = MathF.Max(a.Y, MathF.Max(b.Y, c.Y));
        Fill(first with { Y = top }, a with { Y = top }, b with { Y = top });
        Fill(first with { Y = top }, b with { Y = top }, c with { Y = top });
    }

    void Fill(Vector3 a, Vector3 b, Vector3 c)
    {
        var normal = Vector3.Cross(b - a, c - a);
        if (normal.Y == 0)
            return;
        foreach (var (value, place) in Between(Vector3.Min(a, Vector3.Min(b, c)), Vector3.Max(a, Vector3.Max(b, c))))
        {
            if (IsWithin(a, b) && IsWithin(b, c) && IsWithin(c, a) && Vector3.Dot(a - place, normal) / normal.Y > LowestThing)
                _isFilled[value] = true;

            bool IsWithin(Vector3 from, Vector3 to) => Vector3.Cross(to - from, place - from).Y * normal.Y >= 0;
        }
    }

    /// <summary>Records the height of a triangle on which players can stand, even if it lies between the points of the ground.</summary>
    void Raise(Vector3 a, Vector3 b, Vector3 c)
    {
        var steps = (int)(MathF.Max(Vector3.Distance(a, b), Vector3.Distance(a, c)) / _ground.Step) + 1;
        for (var i = 0; i <= steps; i++)
        {
            for (var j = 0; j <= steps - i; j++)
            {
                var place = a + ((b - a) * i + (c - a) * j) / steps;
                if (Nearest(place) is >= 0 and var nearest)
                    _tops[nearest] = MathF.Max(_tops[nearest], place.Y);
            }
        }
    }

    IEnumerable<(int value, Vector3 place)> Between(Vector3 from, Vector3 to)
    {
        var corner = new Vector3(_ground.Corner.X, 0, _ground.Corner.Y);
        var (first, last) = ((from - corner) / _ground.Step, (to - corner) / _ground.Step);
        for (var row = Math.Max((int)MathF.Ceiling(first.Z), 0); row <= last.Z && row < _ground.Rows; row++)
        {
            for (var column = Math.Max((int)MathF.Ceiling(first.X), 0); column <= last.X && column < _ground.Columns; column++)
            {
                var value = row * _ground.Columns + column;
                yield return (value, corner + new Vector3(column * _ground.Step, _ground.Values[value], row * _ground.Step));
            }
        }
    }

    int Nearest(Vector3 place)
    {
        var column = (int)MathF.Round((place.X - _ground.Corner.X) / _ground.Step);
        var row = (int)MathF.Round((place.Z - _ground.Corner.Y) / _ground.Step);
        return column >= 0 && column < _ground.Columns && row >= 0 && row < _ground.Rows ? row * _ground.Columns + column : -1;
    }
}
