using ContentTool.Build;
using ContentTool.Models;
using Engine;

namespace ContentTool.Maps;

/// <summary>
/// Collects the objects of a map. Objects are added in the right-handed coordinates of the content files, with angles in degrees, and
/// converted to the game's coordinates.
/// </summary>
public sealed class MapBuilder(Land land)
{
    readonly List<Mesh> _meshes = [];
    readonly List<(Vector2 Middle, float Radius)> _built = [];
    readonly Dictionary<string, (List<Vector3> Corners, List<int> Indices)> _surfaces = [];

    public Land Land => land;
    public IReadOnlyList<Mesh> Meshes => _meshes;
    public List<MapThing> Things { get; } = [];
    public List<MapPatch> Patches { get; } = [];
    public List<MapLamp> Lamps { get; } = [];

    /// <summary>Height of paving and other raised ground above the land, at a given point.</summary>
    public Func<float, float, float> Raised { get; set; } = (_, _) => 0;

    public IEnumerable<MapSurface> Surfaces => _surfaces.Select(s => new MapSurface(s.Key, [.. s.Value.Corners], [.. s.Value.Indices]));

    public int Add(Mesh mesh)
    {
        _meshes.Add(mesh);
        return _meshes.Count - 1;
    }

    public int Add(string name, params ReadOnlySpan<(Sketch Sketch, float Distance)> levels) => Add(Sketch.ToMesh(name, null, levels));

    public void Place(int mesh, string shader, Vector3 at, float turn = 0, float scale = 1, float distance = 130, bool castsShadow = true, Vector3 spin = default) =>
        Things.Add(new(mesh, shader, Sketch.Mirror(at), -turn, scale, distance, castsShadow, new(spin.X, -spin.Y, -spin.Z)));

    /// <summary>Adds a mesh that is used only once on the map.</summary>
    public void Place(Sketch sketch, string name, string shader, Vector3 at, float distance = 130, float turn = 0, float scale = 1, bool castsShadow = true)
    {
        if (sketch.Indices.Count > 0)
            Place(Add(name, (sketch, 0)), shader, at, turn, scale, distance, castsShadow);
    }

    /// <summary>Adds a large mesh in several pieces around its middle, so that pieces behind the camera need not be drawn.</summary>
    public void PlaceInPieces(Sketch sketch, string name, string shader, Vector3 at)
    {
        const int pieces = 8;
        for (var piece = 0; piece < pieces; piece++)
        {
            var part = new Sketch();
            part.Append(sketch);
            part.Keep((a, b, c) =>
            {
                var middle = part.Vertices[a].Position + part.Vertices[b].Position + part.Vertices[c].Position;
                return (int)((MathF.Atan2(middle.Z, middle.X) / MathF.Tau + 1) * pieces) % pieces == piece;
            });
            Place(part, name, shader, at, 0, castsShadow: false);
        }
    }

    /// <summary>
    /// Adds invisible walls that keep characters on the map, but do not stop the camera. They face inwards if the points of the ring run in
    /// the direction from the x axis to the z axis.
    /// </summary>
    public void AddBorder(IReadOnlyList<Vector2> ring)
    {
        const float bottom = -20, top = 60;
        var corners = ring.SelectMany(c => new Vector3[] { new(c.X, bottom, c.Y), new(c.X, top, c.Y) }).ToArray();
        AddSurface("Background", corners, [.. Enumerable.Range(0, ring.Count).SelectMany(i =>
        {
            var a = i * 2;
            var b = (i + 1) % ring.Count * 2;
            return new[] { a, b + 1, a + 1, a, b, b + 1 };
        })]);
    }

    /// <summary>Whether there is an object within a given distance of a point.</summary>
    public bool IsBuilt(float x, float z, float margin) => _built.Exists(b => Vector2.DistanceSquared(b.Middle, new(x, z)) < (b.Radius + margin) * (b.Radius + margin));

    /// <summary>Keeps grass and trees away from a point.</summary>
    public void Keep(Vector3 at, float radius) => _built.Add((new(at.X, at.Z), radius));

    /// <summary>Adds a round obstacle. Characters can stand on it if it has a lid.</summary>
    public void AddPillar(Vector3 at, float radius, float height, bool hasLid = false, int sides = 8)
    {
        var ring = Enumerable.Range(0, sides).Select(i => at + Sketch.Around(i * MathF.Tau / sides, radius)).ToArray();
        AddWalls(ring, height, hasLid);
        Keep(at, radius);
    }

    /// <summary>Adds a box as an obstacle, given by the middle of its base.</summary>
    public void AddBlock(Vector3 at, float halfWidth, float halfDepth, float height, float turn = 0, bool hasLid = true)
    {
        var rotation = SourceLine.Euler(0, turn, 0);
        Vector3[] corners = [new(halfWidth, 0, halfDepth), new(-halfWidth, 0, halfDepth), new(-halfWidth, 0, -halfDepth), new(halfWidth, 0, -halfDepth)];
        var ring = Array.ConvertAll(corners, corner => at + Vector3.Transform(corner, rotation));
        AddWalls(ring, height, hasLid);
        Keep(at, MathF.Max(halfWidth, halfDepth));
    }

    /// <summary>
    /// Adds walls along a ring of corners that run in the direction from the x axis to the z axis. The walls begin below the ground, so
    /// that there is no gap on slopes.
    /// </summary>
    void AddWalls(Vector3[] ring, float height, bool hasLid)
    {
        const float root = 0.5f;
        var corners = ring.SelectMany(c => new[] { c - new Vector3(0, root, 0), c + new Vector3(0, height, 0) }).ToArray();
        var indices = new List<int>();
        for (var i = 0; i < ring.Length; i++)
        {
            var a = i * 2;
            var b = (i + 1) % ring.Length * 2;
            indices.AddRange([a, a + 1, b + 1, a, b + 1, b]);
        }
        for (var i = 1; hasLid && i < ring.Length - 1; i++)
            indices.AddRange([1, i * 2 + 3, i * 2 + 1]);
        AddSurface("Ground", corners, indices);
    }

    public void AddSurface(string layer, IReadOnlyCollection<Vector3> corners, IReadOnlyList<int> indices)
    {
        if (!_surfaces.TryGetValue(layer, out var surface))
            _surfaces[layer] = surface = ([], []);
        var first = surface.Corners.Count;
        surface.Corners.AddRange(corners.Select(Sketch.Mirror));
        for (var i = 0; i < indices.Count; i += 3)
            surface.Indices.AddRange([first + indices[i], first + indices[i + 2], first + indices[i + 1]]);
    }
}
