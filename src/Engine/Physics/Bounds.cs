namespace Engine;

/// <summary>A box whose edges are parallel to the coordinate axes.</summary>
readonly record struct Bounds(Vector3 Min, Vector3 Max)
{
    /// <summary>An empty box, which can then be extended to contain others.</summary>
    public static readonly Bounds Nothing = new(new(float.MaxValue), new(float.MinValue));

    public Bounds With(in Bounds other) => new(Vector3.Min(Min, other.Min), Vector3.Max(Max, other.Max));

    /// <summary>
    /// Returns the distance at which a ray leaves the box, and for each axis the distance at which the ray enters the box's range.
    /// </summary>
    public float Cross(in Beam beam, out Vector3 enter)
    {
        var a = (Min - beam.Origin) * beam.Inverse;
        var b = (Max - beam.Origin) * beam.Inverse;
        enter = Vector3.Min(a, b);
        var leave = Vector3.Max(a, b);
        return MathF.Min(leave.X, MathF.Min(leave.Y, leave.Z));
    }

    public bool Meets(in Beam beam, float length)
    {
        var leave = Cross(beam, out var enter);
        return MathF.Max(MathF.Max(enter.X, 0), MathF.Max(enter.Y, enter.Z)) <= MathF.Min(leave, length);
    }

    public bool IsNear(Vector3 point, float distance) =>
        Vector3.DistanceSquared(Vector3.Clamp(point, Min, Max), point) <= distance * distance;
}
