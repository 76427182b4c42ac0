namespace Engine;

/// <summary>One triangle of a collider. It blocks rays and bodies only from its front.</summary>
readonly struct Triangle(Vector3 a, Vector3 b, Vector3 c)
{
    /// <summary>Tolerance at the edges, so that a ray along the edge between two triangles hits one of them.</summary>
    const float Edge = 1e-5f;

    readonly Vector3 _a = a, _b = b, _c = c;

    public readonly Vector3 Normal = Vector3.Cross(b - a, c - a).Normalised();

    public Bounds Bounds => new(Vector3.Min(_a, Vector3.Min(_b, _c)), Vector3.Max(_a, Vector3.Max(_b, _c)));

    /// <summary>
    /// Whether a ray of the given length hits the front of the triangle, and at what distance. Length and distance are multiples of the
    /// ray's direction vector.
    /// </summary>
    public bool Meets(in Beam beam, float length, out float distance)
    {
        var ab = _b - _a;
        var ac = _c - _a;
        var across = Vector3.Cross(beam.Direction, ac);
        var facing = Vector3.Dot(ab, across);
        distance = 0;
        if (!(facing > 0))
            return false;
        var from = beam.Origin - _a;
        var u = Vector3.Dot(from, across) / facing;
        if (!(u >= -Edge && u <= 1 + Edge))
            return false;
        var turned = Vector3.Cross(from, ab);
        var v = Vector3.Dot(beam.Direction, turned) / facing;
        if (!(v >= -Edge && u + v <= 1 + Edge))
            return false;
        distance = Vector3.Dot(ac, turned) / facing;
        return distance > 0 && distance <= length;
    }

    /// <summary>
    /// Whether a line from the ray's origin to the end of its direction vector passes through the triangle, from either side.
    /// </summary>
    public bool IsCrossed(in Beam beam)
    {
        var ab = _b - _a;
        var ac = _c - _a;
        var from = beam.Origin - _a;
        var across = Vector3.Cross(beam.Direction, ac);
        var facing = Vector3.Dot(ab, across);
        var u = Vector3.Dot(from, across) / facing;
        if (!(u >= 0 && u <= 1))
            return false;
        var turned = Vector3.Cross(from, ab);
        var v = Vector3.Dot(beam.Direction, turned) / facing;
        return v >= 0 && u + v <= 1 && Vector3.Dot(ac, turned) / facing is >= 0 and <= 1;
    }

    /// <summary>Returns the point of the triangle that is nearest to another point.</summary>
    public Vector3 Nearest(Vector3 to)
    {
        var flat = to - Normal * Vector3.Dot(to - _a, Normal);
        if (IsInside(flat, _a, _b) && IsInside(flat, _b, _c) && IsInside(flat, _c, _a))
            return flat;
        var ab = OnEdge(to, _a, _b);
        var bc = OnEdge(to, _b, _c);
        var ca = OnEdge(to, _c, _a);
        var nearest = Vector3.DistanceSquared(ab, to) <= Vector3.DistanceSquared(bc, to) ? ab : bc;
        return Vector3.DistanceSquared(nearest, to) <= Vector3.DistanceSquared(ca, to) ? nearest : ca;
    }

    bool IsInside(Vector3 point, Vector3 from, Vector3 to) => Vector3.Dot(Vector3.Cross(to - from, point - from), Normal) >= 0;

    static Vector3 OnEdge(Vector3 point, Vector3 from, Vector3 to)
    {
        var edge = to - from;
        var length = edge.LengthSquared();
        return length <= 0 ? from : from + edge * Math.Clamp(Vector3.Dot(point - from, edge) / length, 0, 1);
    }
}
