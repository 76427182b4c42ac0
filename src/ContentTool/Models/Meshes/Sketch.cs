using Engine;

namespace ContentTool.Models;

/// <summary>A vertex of a mesh that is still being built.</summary>
public struct SketchVertex
{
    public Vector3 Position, Normal, Color;

    /// <summary>Share of the ambient light that reaches the vertex, from 0 to 1.</summary>
    public float Open;

    public float Shine, Glow;
    public Vector2 TexCoord;

    /// <summary>Indices of four bones, one per byte; the first is in the lowest byte.</summary>
    public uint Bones;

    /// <summary>
    /// Weights of the four bones. The ground has no bones: its vertices store the colour of the soil here, and the share of soil that is
    /// visible.
    /// </summary>
    public Vector4 Shares;

    public SketchVertex(Vector3 position, Vector3 normal, Vector3 color, float open = 1, float shine = 0, float glow = 0, int bone = 0)
    {
        Position = position;
        Normal = normal;
        Color = color;
        Open = open;
        Shine = shine;
        Glow = glow;
        Bones = (uint)bone;
        Shares = Vector4.UnitX;
    }
}

/// <summary>
/// A mesh that is still being built, in the right-handed coordinates of the content files: if z points forward, x points to the left. It is
/// mirrored once, when it is converted to a mesh of the game.
/// </summary>
public sealed partial class Sketch
{
    public List<SketchVertex> Vertices { get; private set; } = [];
    public List<int> Indices { get; private set; } = [];

    /// <summary>
    /// Whether boxes are drawn without bevelled edges and round objects with fewer sides, because they are seen from afar.
    /// </summary>
    public bool IsCoarse { get; init; }

    public int Add(Vector3 position, Vector3 normal, Vector3 color, float open = 1, float shine = 0, float glow = 0)
    {
        Vertices.Add(new(position, normal, color, open, shine, glow));
        return Vertices.Count - 1;
    }

    public void Triangle(int a, int b, int c) => Indices.AddRange((ReadOnlySpan<int>)[a, b, c]);

    public void Quad(int a, int b, int c, int d) => Indices.AddRange((ReadOnlySpan<int>)[a, b, c, a, c, d]);

    public void Append(Sketch other, Matrix4x4? place = null)
    {
        var first = Vertices.Count;
        Vertices.EnsureCapacity(first + other.Vertices.Count);
        Indices.EnsureCapacity(Indices.Count + other.Indices.Count);
        foreach (var vertex in other.Vertices)
        {
            var moved = vertex;
            if (place is { } matrix)
            {
                moved.Position = Vector3.Transform(vertex.Position, matrix);
                moved.Normal = Vector3.TransformNormal(vertex.Normal, matrix).Normalised();
            }
            Vertices.Add(moved);
        }
        foreach (var index in other.Indices)
            Indices.Add(first + index);
    }

    /// <summary>Returns a simplified copy, for distances at which deviations of the given size cannot be seen.</summary>
    public Sketch Simplified(float tolerance)
    {
        var copy = new Sketch();
        copy.Append(this);
        SurfaceSimplifier.Run(copy, tolerance);
        return copy;
    }

    /// <summary>Changes all vertices from an index on.</summary>
    public void Change(int first, ChangeVertex change)
    {
        for (var i = first; i < Vertices.Count; i++)
        {
            var vertex = Vertices[i];
            change(ref vertex);
            Vertices[i] = vertex;
        }
    }

    public delegate void ChangeVertex(ref SketchVertex vertex);

    /// <summary>Computes the normals of all vertices from an index on, from the triangles around them.</summary>
    public void Smooth(int first = 0)
    {
        var sums = new Vector3[Vertices.Count - first];
        for (var i = 0; i < Indices.Count; i += 3)
        {
            var a = Indices[i];
            var b = Indices[i + 1];
            var c = Indices[i + 2];
            if (a < first || b < first || c < first)
                continue;
            var normal = Vector3.Cross(Vertices[b].Position - Vertices[a].Position, Vertices[c].Position - Vertices[a].Position);
            sums[a - first] += normal;
            sums[b - first] += normal;
            sums[c - first] += normal;
        }
        for (var i = 0; i < sums.Length; i++)
            Vertices[first + i] = Vertices[first + i] with { Normal = sums[i].LengthSquared() > 1e-24f ? Vector3.Normalize(sums[i]) : Vector3.UnitY };
    }

    /// <summary>Keeps only some of the triangles, and removes vertices that are no longer used.</summary>
    public void Keep(Func<int, int, int, bool> isKept)
    {
        var numbers = new int[Vertices.Count];
        Array.Fill(numbers, -1);
        var vertices = new List<SketchVertex>(Vertices.Count);
        var indices = new List<int>(Indices.Count);
        for (var i = 0; i < Indices.Count; i += 3)
        {
            if (!isKept(Indices[i], Indices[i + 1], Indices[i + 2]))
                continue;
            for (var corner = i; corner < i + 3; corner++)
            {
                ref var number = ref numbers[Indices[corner]];
                if (number < 0)
                {
                    number = vertices.Count;
                    vertices.Add(Vertices[Indices[corner]]);
                }
                indices.Add(number);
            }
        }
        Vertices = vertices;
        Indices = indices;
    }

    /// <summary>Converts to a mesh of the game with one or more levels of detail, each with the distance from which it is used.</summary>
    public static Mesh ToMesh(string name, Skeleton? skeleton, params ReadOnlySpan<(Sketch Sketch, float Distance)> levels)
    {
        var vertices = new List<MeshVertex>();
        var indices = new List<int>();
        var stretches = new List<MeshLevel>();
        Span<int> bones = stackalloc int[4];
        foreach (var (sketch, distance) in levels)
        {
            var firstVertex = vertices.Count;
            var firstIndex = indices.Count;
            foreach (var v in sketch.Vertices)
            {
                var vertex = new MeshVertex(Mirror(v.Position), Mirror(v.Normal), MeshVertex.Pack(v.Color, v.Open), v.Shine, v.Glow, v.TexCoord);
                if (skeleton is not null)
                {
                    for (var i = 0; i < 4; i++)
                        bones[i] = (int)(v.Bones >> i * 8 & 255);
                    vertex.Bind(bones, [v.Shares.X, v.Shares.Y, v.Shares.Z, v.Shares.W]);
                }
                else
                    vertex.Weights = MeshVertex.Pack(new(v.Shares.X, v.Shares.Y, v.Shares.Z), v.Shares.W);
                vertices.Add(vertex);
            }
            for (var i = 0; i < sketch.Indices.Count; i += 3)
            {
                indices.Add(firstVertex + sketch.Indices[i]);
                indices.Add(firstVertex + sketch.Indices[i + 2]);
                indices.Add(firstVertex + sketch.Indices[i + 1]);
            }
            stretches.Add(new(firstIndex, indices.Count - firstIndex, distance));
        }
        return new(name, [.. vertices], [.. indices], stretches.Count > 1 ? [.. stretches] : []) { Skeleton = skeleton };
    }

    /// <summary>Converts between the coordinates of the content and those of the game.</summary>
    public static Vector3 Mirror(Vector3 v) => new(-v.X, v.Y, v.Z);
}
