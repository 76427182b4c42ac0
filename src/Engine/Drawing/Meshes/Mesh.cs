using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>One level of detail of a mesh: a range of the mesh's indices, which is drawn from this distance in metres on.</summary>
public readonly record struct MeshLevel(int FirstIndex, int IndexCount, float Distance);

/// <summary>
/// Triangles of one surface. The normal of a triangle a, b, c points along (b - a) × (c - a), away from the inside of the mesh.
/// </summary>
public sealed class Mesh : EngineObject
{
    static int _lastNumber;

    MeshLevel[] _levels = [];
    Vector3[]? _outline;
    TriangleTree? _tree;

    public Mesh(string name = "") => Name = name;

    public Mesh(string name, MeshVertex[] vertices, int[] indices, params ReadOnlySpan<MeshLevel> levels) : this(name)
    {
        Vertices = vertices;
        Indices = indices;
        VertexCount = vertices.Length;
        IndexCount = indices.Length;
        _levels = levels.ToArray();
        Measure();
    }

    public MeshVertex[] Vertices { get; set; } = [];
    public int[] Indices { get; set; } = [];
    public int VertexCount { get; set; }
    public int IndexCount { get; set; }

    /// <summary>
    /// Whether the mesh never changes again. Its vertices are then removed from memory as soon as the drawing device has them, and only the
    /// triangles in <see cref="Outline"/> remain.
    /// </summary>
    public bool IsFinished { get; init; }

    /// <summary>Triangles of the coarsest level of detail, as three corners for each triangle.</summary>
    public ReadOnlySpan<Vector3> Outline => _outline ??= MakeOutline();

    /// <summary>Levels of detail, the finest first. A mesh without levels is always drawn as a whole.</summary>
    public ReadOnlySpan<MeshLevel> Levels => _levels;

    /// <summary>Bones to which the vertices are bound; null for a rigid mesh.</summary>
    public Skeleton? Skeleton { get; set; }

    /// <summary>Centre and radius of a sphere around all vertices.</summary>
    public Vector3 Center { get; private set; }

    public float Radius { get; private set; }

    /// <summary>Half of the mesh's width, height and depth.</summary>
    public Vector3 HalfSize { get; private set; }

    /// <summary>Number that increases with each <see cref="Upload"/>, so that the drawing device notices changes.</summary>
    public int Version { get; private set; }

    /// <summary>Data that the drawing device keeps for this mesh.</summary>
    public object? OnDevice { get; set; }

    internal int Number { get; } = ++_lastNumber;

    /// <summary>Makes changes of vertices and indices visible. Must be called after each change.</summary>
    public void Upload()
    {
        Measure();
        _outline = null;
        _tree = null;
        Version++;
    }

    /// <summary>Called by the drawing device once it has the mesh, so that a mesh that never changes again can free its memory.</summary>
    public void HandOver()
    {
        if (!IsFinished || Vertices.Length == 0)
            return;
        _outline ??= MakeOutline();
        Vertices = [];
        Indices = [];
    }

    /// <summary>Frees the mesh at once.</summary>
    public void Destroy()
    {
        IsDying = true;
        IsDestroyed = true;
        Vertices = [];
        Indices = [];
        VertexCount = 0;
        IndexCount = 0;
    }

    /// <summary>Returns the level of detail for a distance in metres, and its range of indices.</summary>
    public (int Level, int First, int Count) LevelAt(float distance)
    {
        if (_levels.Length == 0)
            return (0, 0, IndexCount);
        var at = 0;
        while (at + 1 < _levels.Length && _levels[at + 1].Distance <= distance)
            at++;
        return (at, _levels[at].FirstIndex, _levels[at].IndexCount);
    }

    /// <summary>Whether the line between two points passes through the coarsest level of detail, from either side.</summary>
    internal bool Crosses(Vector3 from, Vector3 to)
    {
        // Builds the search tree only on the first call, because most meshes are never tested.
        _tree ??= new(_outline ??= MakeOutline(), [.. Enumerable.Range(0, _outline.Length)]);
        return _tree.Crosses(from, to);
    }

    Vector3[] MakeOutline()
    {
        var (_, first, count) = LevelAt(float.MaxValue);
        var corners = new Vector3[count];
        for (var i = 0; i < count; i++)
            corners[i] = Vertices[Indices[first + i]].Position;
        return corners;
    }

    // Optimised from the first call on: hundreds of thousands of vertices pass through before the runtime would optimise the method by
    // itself.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Measure()
    {
        if (VertexCount == 0)
        {
            Center = Vector3.Zero;
            HalfSize = Vector3.Zero;
            Radius = 0;
            return;
        }
        var low = Vertices[0].Position;
        var high = Vertices[0].Position;
        for (var i = 1; i < VertexCount; i++)
        {
            low = Vector3.Min(low, Vertices[i].Position);
            high = Vector3.Max(high, Vertices[i].Position);
        }
        Center = (low + high) / 2;
        HalfSize = (high - low) / 2;
        var farthest = 0f;
        for (var i = 0; i < VertexCount; i++)
            farthest = MathF.Max(farthest, Vector3.DistanceSquared(Center, Vertices[i].Position));
        Radius = MathF.Sqrt(farthest);
    }
}
