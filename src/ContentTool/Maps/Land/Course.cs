namespace ContentTool.Maps;

/// <summary>Paths or an outline, as a chain of short straight segments.</summary>
public sealed class Course
{
    /// <summary>
    /// Side length of the grid squares into which the land is divided, and width of the margin around the segments. Each square stores the
    /// segments that can be nearest to a point in it. The margin is as wide as the visible land.
    /// </summary>
    const float Square = 5, Margin = 65;

    readonly (Vector2 From, Vector2 Way)[] _pieces;
    readonly (Vector2 From, Vector2 Way)[][] _squares;
    readonly Vector2 _corner;
    readonly int _columns, _rows;

    public Course(IReadOnlyList<(Vector2 From, Vector2 To)> pieces)
    {
        _pieces = [.. pieces.Select(piece => (piece.From, piece.To - piece.From))];
        var corners = pieces.SelectMany(piece => new[] { piece.From, piece.To }).ToList();
        _corner = corners.Aggregate(Vector2.Min) - new Vector2(Margin);
        var size = (corners.Aggregate(Vector2.Max) + new Vector2(Margin) - _corner) / Square;
        _columns = (int)size.X + 1;
        _rows = (int)size.Y + 1;
        _squares = new (Vector2, Vector2)[_columns * _rows][];
        var distances = new float[_pieces.Length];
        for (var i = 0; i < _squares.Length; i++)
        {
            var middle = _corner + new Vector2(i % _columns + 0.5f, i / _columns + 0.5f) * Square;
            for (var piece = 0; piece < distances.Length; piece++)
                distances[piece] = Vector2.Distance(middle, Nearest(_pieces[piece], middle));
            // Keeps every segment that can be the nearest one to some point of the square. The distances were measured from its middle, and
            // can differ by half a diagonal at its corners.
            var most = distances.Min() + Square * 1.5f;
            _squares[i] = [.. _pieces.Where((_, piece) => distances[piece] < most)];
        }
    }

    /// <summary>Returns the segments of a smooth curve through all points.</summary>
    public static IEnumerable<(Vector2 From, Vector2 To)> Through(IReadOnlyList<Vector2> points)
    {
        const int steps = 6;
        var from = points[0];
        for (var i = 0; i < points.Count - 1; i++)
        {
            for (var k = 1; k <= steps; k++)
            {
                var to = k == steps ? points[i + 1]
                    : Curve(points[Math.Max(i - 1, 0)], points[i], points[i + 1], points[Math.Min(i + 2, points.Count - 1)], k / (float)steps);
                yield return (from, to);
                from = to;
            }
        }
    }

    /// <summary>Point on a smooth curve from b to c. The points a and d before and after them give its direction.</summary>
    public static Vector2 Curve(Vector2 a, Vector2 b, Vector2 c, Vector2 d, float t) =>
        0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);

    /// <summary>Distance to the nearest segment, and the nearest point on it.</summary>
    public (float Distance, Vector2 Place) Nearest(Vector2 p)
    {
        var nearest = float.MaxValue;
        var place = default(Vector2);
        foreach (var piece in Around(p))
        {
            var at = Nearest(piece, p);
            var distance = Vector2.DistanceSquared(p, at);
            if (distance < nearest)
            {
                nearest = distance;
                place = at;
            }
        }
        return (MathF.Sqrt(nearest), place);
    }

    (Vector2 From, Vector2 Way)[] Around(Vector2 p)
    {
        var (column, row) = ((p.X - _corner.X) / Square, (p.Y - _corner.Y) / Square);
        return column >= 0 && row >= 0 && column < _columns && row < _rows ? _squares[(int)row * _columns + (int)column] : _pieces;
    }

    static Vector2 Nearest((Vector2 From, Vector2 Way) piece, Vector2 p) =>
        piece.From + piece.Way * Math.Clamp(Vector2.Dot(p - piece.From, piece.Way) / piece.Way.LengthSquared(), 0, 1);
}
