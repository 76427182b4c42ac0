using ContentTool.Models;

namespace ContentTool.Maps;

/// <summary>
/// Outline of an island: a smooth closed curve with a slightly ragged edge. Its points run in the direction from the x axis to the z axis.
/// </summary>
public sealed class Isle
{
    const int Steps = 10;

    readonly Vector2[] _outline;
    readonly Course _edge;

    /// <summary>
    /// For each whole metre of y, the segments of the outline that cross it. Only these are needed to find out whether a point is on the
    /// island.
    /// </summary>
    readonly Dictionary<int, List<(Vector2 From, Vector2 To)>> _rows = [];

    public Isle(IReadOnlyList<Vector2> points)
    {
        _outline = new Vector2[points.Count * Steps];
        for (var i = 0; i < _outline.Length; i++)
        {
            Vector2 Point(int on) => points[(i / Steps + on + points.Count) % points.Count];
            _outline[i] = Course.Curve(Point(-1), Point(0), Point(1), Point(2), i % Steps / (float)Steps);
        }
        var area = 0f;
        for (var i = 0; i < _outline.Length; i++)
            area += Cross(_outline[i], _outline[(i + 1) % _outline.Length]);
        if (area < 0)
            Array.Reverse(_outline);
        _outline = [.. _outline.Select((p, i) => p + Outward(i) * (1.5f * Noise.At(p.X * 0.3f, 21, p.Y * 0.3f) + 0.5f * Noise.At(p.X, 22, p.Y) - 1))];
        var pieces = _outline.Select((from, i) => (From: from, To: _outline[(i + 1) % _outline.Length])).ToList();
        _edge = new(pieces);
        foreach (var piece in pieces)
        {
            for (var y = (int)MathF.Floor(MathF.Min(piece.From.Y, piece.To.Y)); y <= MathF.Max(piece.From.Y, piece.To.Y); y++)
            {
                if (!_rows.TryGetValue(y, out var row))
                    _rows[y] = row = [];
                row.Add(piece);
            }
        }
    }

    public IReadOnlyList<Vector2> Outline => _outline;

    /// <summary>Direction away from the land at a point of the outline.</summary>
    public Vector2 Outward(int i)
    {
        var along = _outline[(i + 1) % _outline.Length] - _outline[(i + _outline.Length - 1) % _outline.Length];
        return Vector2.Normalize(new(along.Y, -along.X));
    }

    /// <summary>Distance to the island's edge, negative outside the island, and the nearest point on the edge.</summary>
    public (float Distance, Vector2 Nearest) ToEdge(Vector2 p)
    {
        var (distance, place) = _edge.Nearest(p);
        return (IsInside(p) ? distance : -distance, place);
    }

    /// <summary>
    /// Whether a point is on the island. If it is, a straight line from it along x crosses the outline an odd number of times.
    /// </summary>
    bool IsInside(Vector2 p)
    {
        var isInside = false;
        if (!_rows.TryGetValue((int)MathF.Floor(p.Y), out var row))
            return false;
        foreach (var (from, to) in row)
        {
            if (from.Y > p.Y != to.Y > p.Y && p.X < from.X + (to - from).X * (p.Y - from.Y) / (to - from).Y)
                isInside = !isInside;
        }
        return isInside;
    }

    static float Cross(Vector2 a, Vector2 b) => a.X * b.Y - a.Y * b.X;
}
