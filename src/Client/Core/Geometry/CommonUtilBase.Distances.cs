public partial class CommonUtilBase
{
    /// <summary>
    /// Dot products and coordinate differences below this limit count as zero.
    /// </summary>
    const float Degenerate = 1e-10f;

    public static bool CheckReachedPosition(Vector3 currentPosition, Vector3 targetPosition, float distance, bool ignoreHeight) =>
        ignoreHeight
            ? IsDistanceInRangeXZ(currentPosition, targetPosition, distance)
            : Vector3.DistanceSquared(currentPosition, targetPosition) <= distance * distance;

    /// <summary>
    /// Compares squares, which saves the square root. A distance equal to the range still counts as
    /// inside.
    /// </summary>
    public static bool IsDistanceInRangeXZ(Vector3 pos1, Vector3 pos2, float range)
    {
        var dx = pos1.X - pos2.X;
        var dz = pos1.Z - pos2.Z;
        return dx * dx + dz * dz <= range * range;
    }

    /// <summary>
    /// Gives the point at distance rad from pos2 towards pos1, or pos1 itself if it is nearer. With
    /// pos1 at (10, 0, 0), pos2 at the origin and rad 2, the result is (2, 0, 0).
    /// </summary>
    public static Vector3 GetHitPosition(Vector3 pos1, Vector3 pos2, float rad)
    {
        var distance = Vector3.Distance(pos1, pos2);
        return distance > rad ? pos2 + (pos1 - pos2) * (rad / distance) : pos1;
    }

    /// <summary>
    /// Gives the midpoint between the two intersections of the circles. For radius 5 around (0, 0)
    /// and (6, 0), they meet at (3, 4) and (3, -4), so the result is (3, 0). The circles must meet,
    /// because Acos otherwise returns NaN.
    /// </summary>
    public static Vector2 GetCenterCircle(Vector2 p0, float r0, Vector2 p1, float r1)
    {
        var c = Vector2.Distance(p0, p1);
        var beta = MathF.Atan2(p1.Y - p0.Y, p1.X - p0.X);
        var alpha = MathF.Acos((r0 * r0 - r1 * r1 + c * c) * 0.5f / c / r0);
        return (OnCircle(beta + alpha) + OnCircle(beta - alpha)) * 0.5f;

        Vector2 OnCircle(float angle) => p0 + r0 * new Vector2(MathF.Cos(angle), MathF.Sin(angle));
    }

    public static float DistancePointLine(Vector3 lineStart, Vector3 lineEnd, Vector3 point)
    {
        var line = lineEnd - lineStart;
        // The point lies before the start, or the line has no length. Returning here also keeps
        // the division at the end from dividing by zero.
        if (Vector3.Dot(line, point - lineStart) < Degenerate)
            return Vector3.Distance(point, lineStart);
        if (Vector3.Dot(-line, point - lineEnd) < Degenerate)
            return Vector3.Distance(point, lineEnd);
        // The cross product's length is the area of a parallelogram on the line; divided by the
        // line's length, it leaves the height, which is the distance.
        return Vector3.Cross(line, point - lineStart).Length() / line.Length();
    }

    /// <summary>
    /// Distance between a point and the side of a cone, for hit tests. The formula differs from the exact distance to a line segment, but
    /// it must not change, because it determines which targets an attack hits.
    /// </summary>
    public static float line_seg_point_distance(float ax, float ay, float bx, float by, float px, float py)
    {
        var a = new Vector2(ax, ay);
        var b = new Vector2(bx, by);
        var p = new Vector2(px, py);
        var d = b - a;
        if (d.X <= Degenerate && d.Y <= Degenerate)
            return Vector2.Distance(p, a);

        var len2 = d.LengthSquared();
        // Position of p's projection as a share of the segment, 0 at a and 1 at b: for a (0, 0), b
        // (4, 0) and p (1, 3), t is 4 / 16 = 0.25 and the distance 3.
        var t = Vector2.Dot(d, p - a) / len2;
        if (t < 0)
            return Vector2.Distance(p, a);
        if (t * t > len2)
            return Vector2.Distance(p, b);
        return Vector2.Distance(p, b * t + a * (1 - t));
    }
}
