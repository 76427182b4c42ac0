/// <summary>Meshes that show the areas in which attacks hit. All of them are solids of revolution.</summary>
public static class HitShapes
{
    const int Sides = 24;
    const int Rings = 8;

    /// <summary>Sphere with a radius of half a metre.</summary>
    public static Mesh Sphere { get; } = Turn("hit sphere", [.. Arc(0, 90, -90)]);

    /// <summary>Upright capsule, two metres high, with a radius of half a metre.</summary>
    public static Mesh Capsule { get; } = Turn("hit capsule", [.. Arc(0.5f, 90, 0), .. Arc(-0.5f, 0, -90)]);

    /// <summary>Upright cylinder, two metres high, with a radius of half a metre.</summary>
    public static Mesh Cylinder { get; } = Turn("hit cylinder",
        [new(0, 1, 90), new(0.5f, 1, 90), new(0.5f, 1, 0), new(0.5f, -1, 0), new(0.5f, -1, -90), new(0, -1, -90)]);

    /// <summary>Cone that is one metre long and one metre wide. Its tip is at the origin, and it opens forwards.</summary>
    public static Mesh Cone { get; } = Turn("hit cone", [new(0, 1, 90), new(0.5f, 1, 90), new(0.5f, 1, -26.6f), new(0, 0, -26.6f)], isForward: true);

    /// <summary>Cylinder with a radius of half a metre that extends one metre forwards from the origin.</summary>
    public static Mesh ForwardCylinder { get; } = Turn("hit cylinder",
        [new(0, 1, 90), new(0.5f, 1, 90), new(0.5f, 1, 0), new(0.5f, 0, 0), new(0.5f, 0, -90), new(0, 0, -90)], isForward: true);

    /// <summary>
    /// Creates a capsule that points forwards. The centres of its round ends are at the origin and at the given distance.
    /// </summary>
    public static Mesh CreateCapsule(float radius, float length) =>
        Turn("hit capsule", [.. Arc(length, 90, 0, radius), .. Arc(0, 0, -90, radius)], isForward: true);

    /// <summary>
    /// Point of a mesh's outline: distance from the axis, position along the axis, and direction that the surface faces, in degrees (0 away
    /// from the axis, 90 along it).
    /// </summary>
    readonly record struct Point(float Radius, float Along, float Angle);

    static IEnumerable<Point> Arc(float middle, float from, float to, float radius = 0.5f)
    {
        for (var i = 0; i <= Rings; i++)
        {
            var angle = from + (to - from) * i / Rings;
            var (up, out_) = MathF.SinCos(float.DegreesToRadians(angle));
            yield return new(out_ * radius, middle + up * radius, angle);
        }
    }

    static Mesh Turn(string name, Point[] outline, bool isForward = false)
    {
        var vertices = new List<MeshVertex>();
        var indices = new List<int>();
        foreach (var point in outline)
        {
            var (up, out_) = MathF.SinCos(float.DegreesToRadians(point.Angle));
            for (var side = 0; side <= Sides; side++)
            {
                var (x, z) = MathF.SinCos(MathF.Tau * side / Sides);
                vertices.Add(new(
                    Place(new(x * point.Radius, point.Along, z * point.Radius)),
                    Place(new(x * out_, up, z * out_)), uint.MaxValue));
            }
        }
        for (var a = 0; a < (outline.Length - 1) * (Sides + 1); a++)
        {
            if (a % (Sides + 1) == Sides)
                continue;
            var b = a + Sides + 1;
            indices.AddRange([a, b, b + 1, a, b + 1, a + 1]);
        }
        return new(name, [.. vertices], [.. indices]);

        Vector3 Place(Vector3 at) => isForward ? new(at.X, -at.Z, at.Y) : at;
    }
}
