namespace Engine;

/// <summary>Simple meshes that are created without a file.</summary>
public static class Shapes
{
    /// <summary>A vertical square with sides of one metre, centred on the origin, which faces -z.</summary>
    public static Mesh Quad { get; } = new("quad",
        [Corner(-0.5f, -0.5f, 0, 0), Corner(-0.5f, 0.5f, 0, 1), Corner(0.5f, 0.5f, 1, 1), Corner(0.5f, -0.5f, 1, 0)], [0, 1, 2, 0, 2, 3]);

    /// <summary>A horizontal square with sides of one metre, which faces up.</summary>
    public static Mesh Floor { get; } = new("floor",
        [Flat(-0.5f, -0.5f, 0, 0), Flat(-0.5f, 0.5f, 0, 1), Flat(0.5f, 0.5f, 1, 1), Flat(0.5f, -0.5f, 1, 0)], [0, 1, 2, 0, 2, 3]);

    /// <summary>Creates a ball or ellipsoid in one colour, with its centre and its radii in metres.</summary>
    public static Mesh Ball(uint color, Vector3 middle, Vector3 radii, int rings = 12)
    {
        var vertices = new List<MeshVertex>();
        var indices = new List<int>();
        for (var ring = 0; ring <= rings; ring++)
        {
            for (var side = 0; side <= rings * 2; side++)
            {
                var up = MathF.PI * ring / rings;
                var around = MathF.PI * side / rings;
                var direction = new Vector3(MathF.Sin(up) * MathF.Sin(around), MathF.Cos(up), MathF.Sin(up) * MathF.Cos(around));
                vertices.Add(new(middle + direction * radii, (direction / radii).Normalised(), color));
                if (ring == rings || side == rings * 2)
                    continue;
                var a = vertices.Count - 1;
                var b = vertices.Count + rings * 2;
                indices.AddRange([a, b, b + 1, a, b + 1, a + 1]);
            }
        }
        return new("ball", [.. vertices], [.. indices]);
    }

    static MeshVertex Corner(float x, float y, float u, float v) => new(new(x, y, 0), -Vector3.UnitZ, uint.MaxValue, texCoord: new(u, v));
    static MeshVertex Flat(float x, float z, float u, float v) => new(new(x, 0, z), Vector3.UnitY, uint.MaxValue, texCoord: new(u, v));
}
