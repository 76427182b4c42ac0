using ContentTool.Models;
using Engine;

namespace ContentTool.Maps;

/// <summary>Shapes of treetops: a ball of many puffs, an egg, a cone of several tiers, and an open umbrella.</summary>
public enum CrownForm { Round, Tall, Tiers, Wide }

/// <summary>
/// Appearance of a kind of tree: three leaf colours from dark to light, the height of the trunk and the size of the treetop.
/// </summary>
public sealed record TreeKind(Vector3 Dark, Vector3 Middle, Vector3 Light, float Height, float Spread, CrownForm Form = CrownForm.Round)
{
    /// <summary>Colour of the flowers between the leaves; null if the tree has no flowers.</summary>
    public Vector3? Bloom { get; init; }

    /// <summary>Number of leaves, as a multiple of a common tree's.</summary>
    public float Richness => Spread < 1 ? 0.4f : MathF.Max(1, Spread - 1);

    /// <summary>Thickness of the trunk, as a multiple of a common tree's.</summary>
    public float Girth => MathF.Max(1, Spread / 1.5f);

    public static readonly Dictionary<string, TreeKind> All = new()
    {
        ["oak"] = new(Land.Rgb(0x41795a), Land.Rgb(0x6ba357), Land.Rgb(0xb4cf68), 2.5f, 1.35f),
        ["pine"] = new(Land.Rgb(0x3a706a), Land.Rgb(0x569a6e), Land.Rgb(0x9ac878), 2.9f, 1.5f, CrownForm.Tiers),
        ["blossom"] = new(Land.Rgb(0xc27487), Land.Rgb(0xe89f9c), Land.Rgb(0xfbd9c0), 2.2f, 1.15f),
        ["apple"] = new(Land.Rgb(0x6a9048), Land.Rgb(0x9cb852), Land.Rgb(0xdcd270), 2.1f, 1.05f),
        ["coral"] = new(Land.Rgb(0xc4685c), Land.Rgb(0xef8f6b), Land.Rgb(0xffc89a), 2.3f, 1.3f, CrownForm.Wide),
        ["elder"] = new(Land.Rgb(0xd27a68), Land.Rgb(0xf0936c), Land.Rgb(0xffd0a0), 5.6f, 3.6f, CrownForm.Wide),
        ["marigold"] = new(Land.Rgb(0xb8742e), Land.Rgb(0xf0a94a), Land.Rgb(0xffdc8c), 2.0f, 1.1f, CrownForm.Tall),
        ["rime"] = new(Land.Rgb(0x4f7f9c), Land.Rgb(0x8fbfd2), Land.Rgb(0xf0fbff), 2.8f, 1.45f, CrownForm.Tiers),
        ["bush"] = new(Land.Rgb(0x3f7350), Land.Rgb(0x6fa255), Land.Rgb(0xc2d06a), 0.25f, 0.46f),
        ["heath"] = new(Land.Rgb(0x8f4f52), Land.Rgb(0xc9784a), Land.Rgb(0xf0bc62), 0.25f, 0.46f),
        ["frost"] = new(Land.Rgb(0x6d6fa6), Land.Rgb(0xa3a8d8), Land.Rgb(0xf4f1ff), 0.25f, 0.46f),
        ["pot"] = new(Land.Rgb(0x3f7350), Land.Rgb(0x6fa255), Land.Rgb(0xc2d06a), 0.2f, 0.27f),
        ["rosepot"] = new(Land.Rgb(0x3f7350), Land.Rgb(0x6fa255), Land.Rgb(0xa8c468), 0.2f, 0.27f) { Bloom = Land.Rgb(0xf79aa8) },
    };
}

/// <summary>
/// A tree trunk with a treetop. The treetop consists of puffs that merge into one soft body, and of leaves that overlap on it like
/// shingles.
/// </summary>
public sealed class Tree
{
    static readonly Vector3 Bark = Land.Rgb(0x7d5b48);

    readonly Random _random;
    readonly TreeKind _kind;
    readonly Vector3[] _trunk = new Vector3[7];
    readonly List<(Vector3 Middle, Vector3 Radii)> _puffs = [];
    readonly Sketch _body;

    public Tree(TreeKind kind, int seed)
    {
        _kind = kind;
        _random = new(seed);
        var lean = Any(-0.12f, 0.12f) * kind.Height;
        var bend = 0.03f * kind.Height;
        for (var i = 0; i < _trunk.Length; i++)
        {
            var up = i / 6f;
            _trunk[i] = new(lean * up * up + MathF.Sin(up * 4 + seed) * bend, up * kind.Height - 0.15f, MathF.Sin(up * 3 + seed * 2) * bend);
        }
        AddPuffs();
        _body = Body();
    }

    float Any(float from, float to) => float.Lerp(from, to, _random.NextSingle());

    void AddPuffs()
    {
        switch (_kind.Form)
        {
            case CrownForm.Round:
                Add(new(0, 0.55f, 0), 1, 0.85f);
                Ring(6, 0.98f, 0.02f, 0.40f, 0.55f, 0.74f, 0.80f);
                Ring(4, 0.58f, 0.88f, 1.12f, 0.52f, 0.66f, 0.85f);
                Add(new(Any(-0.2f, 0.2f), 1.42f, Any(-0.2f, 0.2f)), 0.50f, 0.85f);
                break;
            case CrownForm.Tall:
                Add(new(0, 0.75f, 0), 0.78f, 1.3f);
                Ring(5, 0.50f, 0.05f, 0.35f, 0.44f, 0.56f, 0.95f);
                Ring(4, 0.46f, 0.85f, 1.15f, 0.42f, 0.52f, 1);
                Ring(3, 0.24f, 1.60f, 1.80f, 0.34f, 0.42f, 1);
                Add(new(Any(-0.1f, 0.1f), 2.25f, 0), 0.26f, 1.2f);
                break;
            case CrownForm.Tiers:
                Add(new(0, 0.60f, 0), 0.55f, 1.5f);
                Ring(7, 0.78f, -0.10f, 0.08f, 0.42f, 0.50f, 0.66f);
                Ring(6, 0.50f, 0.60f, 0.74f, 0.36f, 0.43f, 0.70f);
                Ring(4, 0.28f, 1.22f, 1.32f, 0.29f, 0.34f, 0.78f);
                Add(new(0, 1.72f, 0), 0.24f, 1.35f);
                break;
            case CrownForm.Wide:
                Add(new(0, 0.45f, 0), 0.95f, 0.62f);
                Ring(7, 1.16f, 0.10f, 0.42f, 0.50f, 0.66f, 0.62f);
                Ring(4, 0.62f, 0.62f, 0.86f, 0.50f, 0.62f, 0.66f);
                break;
        }

        void Ring(int count, float around, float low, float high, float least, float most, float tall)
        {
            var turn = Any(0, 1);
            for (var i = 0; i < count; i++)
                Add(Sketch.Around((i + turn + Any(-0.22f, 0.22f)) * MathF.Tau / count, around) + new Vector3(0, Any(low, high), 0), Any(least, most), tall);
        }

        void Add(Vector3 middle, float size, float tall) => _puffs.Add((_trunk[6] + middle * _kind.Spread, new Vector3(size, size * tall, size) * _kind.Spread));
    }

    public Sketch Trunk(int sides)
    {
        var sketch = new Sketch();
        Span<float> thick = stackalloc float[7];
        for (var i = 0; i < 7; i++)
            thick[i] = _kind.Girth * 0.20f * (1 - i / 6f * 0.55f) + 0.22f * MathF.Exp(-i / 6f * 9);
        sketch.Tube(_trunk, thick, sides, Bark * 0.8f, Bark);
        return sketch;
    }

    /// <summary>
    /// Adds the branches to the mesh of the treetop, so that they fade out together with the leaves when they are in front of the camera.
    /// </summary>
    void AddBranches(Sketch sketch)
    {
        foreach (var (middle, _) in _puffs.Skip(1).Take(5))
            sketch.Tube([_trunk[4], (_trunk[5] + middle) / 2 - new Vector3(0, 0.15f, 0), middle],
                [0.09f * _kind.Girth, 0.07f * _kind.Girth, 0.03f * _kind.Girth], 6, Bark * 0.8f, Bark);
    }

    /// <summary>
    /// Returns the levels of detail of the treetop. Small treetops change to coarser levels at shorter distances. The last level is also
    /// used for the shadow.
    /// </summary>
    public (Sketch Sketch, float Distance)[] Crown()
    {
        var isSmall = _kind.Spread < 1;
        var finest = Crown(900, 1, 0.012f);
        if (!isSmall)
            AddBranches(finest);
        var near = isSmall ? 12 : 24;
        return [(finest, 0), (Crown(440, 1.4f, 0.03f), near), (Crown(120, 2.2f, 0.06f), near * 2), (Crown(50, 3.3f, 0.1f), near * 4.5f),
            (Shape(0.12f), near * 11), (Shape(0.22f), near * 16)];
    }

    /// <summary>
    /// Draws a treetop with about the given number of leaves. Fewer leaves are drawn larger. The tolerance says how far the body below them
    /// may deviate from its true shape, as a share of the treetop's size.
    /// </summary>
    Sketch Crown(int leaves, float size, float tolerance)
    {
        var sketch = _body.Simplified(tolerance * _kind.Spread);
        AddLeaves(sketch, (int)(leaves * _kind.Richness), size * MathF.Sqrt(_kind.Spread));
        return sketch;
    }

    /// <summary>
    /// Draws the treetop without leaves, for the shadow. It is slightly smaller, so that its shadow does not fall on the leaves.
    /// </summary>
    Sketch Shape(float tolerance)
    {
        var sketch = _body.Simplified(tolerance * _kind.Spread);
        sketch.Change(0, (ref vertex) => vertex.Position -= vertex.Normal * 0.4f * tolerance * _kind.Spread);
        return sketch;
    }

    /// <summary>Draws all puffs as one surface, in the colours of the leaves.</summary>
    Sketch Body()
    {
        var spread = _kind.Spread;
        var clay = new ClayPart("crown")
        {
            Cell = 0.13f * spread, ShadeReach = 0.42f * spread,
            Relief = (p, distance) => distance + (Noise.At(p * 3.4f / spread) - 0.5f) * 0.13f * spread,
        };
        foreach (var (middle, radii) in _puffs)
            clay.Shapes.Add(new Shape { Kind = ShapeKind.Ball, Place = middle, Size = radii, Blend = 0.10f * spread }.Ready());
        var sketch = ClayMesher.Build(clay.Ready(), []);
        var low = sketch.Vertices.Min(v => v.Position.Y);
        var high = sketch.Vertices.Max(v => v.Position.Y);
        var middleOfAll = _puffs.Aggregate(Vector3.Zero, (sum, p) => sum + p.Middle) / _puffs.Count;
        sketch.Change(0, (ref vertex) =>
        {
            var up = (vertex.Position.Y - low) / (high - low);
            // Makes the normals point away from the middle of the whole treetop, so that its sunny side is lit as a whole, and not each
            // puff on its own.
            vertex.Normal = Vector3.Normalize(vertex.Normal * 0.75f + Vector3.Normalize(vertex.Position - middleOfAll) * 0.4f);
            vertex.Color = Leaf(up * 0.72f + vertex.Normal.Y * 0.26f + (vertex.Open - 0.9f) * 0.7f - 0.10f + Noise.At(vertex.Position * 2.3f / spread) * 0.16f);
            vertex.Open = vertex.Open * float.Lerp(0.40f, 1, Noise.Step(0, 0.6f, up));
            vertex.Shine = 0.5f;
        });
        return sketch;
    }

    /// <summary>Colour of a leaf. Leaves are lighter where they are high in the treetop and face the sky.</summary>
    Vector3 Leaf(float light) => Land.Mix(Land.Mix(_kind.Dark, _kind.Middle, Noise.Step(-0.10f, 0.50f, light)), _kind.Light, Noise.Step(0.45f, 1.10f, light));

    /// <summary>Spreads leaves evenly over the treetop. They hang down along its surface, and their tips stand out from it.</summary>
    void AddLeaves(Sketch sketch, int count, float size)
    {
        if (count == 0)
            return;
        var corners = _body.Vertices;
        var faces = _body.Indices;
        var areas = new float[faces.Count / 3];
        for (var i = 0; i < areas.Length; i++)
        {
            var a = corners[faces[i * 3]];
            var b = corners[faces[i * 3 + 1]];
            var c = corners[faces[i * 3 + 2]];
            areas[i] = Vector3.Cross(b.Position - a.Position, c.Position - a.Position).Length() * Noise.Step(-1.1f, -0.5f, a.Normal.Y) * Noise.Step(0, 0.4f, a.Open);
        }
        var step = areas.Sum() / count;
        var passed = 0f;
        for (var i = 0; i < areas.Length; i++)
        {
            for (passed += areas[i]; passed > step; passed -= step)
                AddLeaf(sketch, corners[faces[i * 3]], corners[faces[i * 3 + 1]], corners[faces[i * 3 + 2]], Any(0.13f, 0.20f) * size);
        }
    }

    void AddLeaf(Sketch sketch, in SketchVertex a, in SketchVertex b, in SketchVertex c, float length)
    {
        var u = _random.NextSingle();
        var v = _random.NextSingle();
        if (u + v > 1)
        {
            u = 1 - u;
            v = 1 - v;
        }
        var place = a.Position + (b.Position - a.Position) * u + (c.Position - a.Position) * v;
        var normal = a.Normal;
        var hanging = new Vector3(Any(-0.8f, 0.8f), -0.7f, Any(-0.8f, 0.8f)) + normal with { Y = 0 };
        var along = (hanging - normal * Vector3.Dot(hanging, normal)).Normalised();
        var across = Vector3.Cross(normal, along) * length * 0.42f;
        var middle = place + along * length * 0.45f + normal * length * 0.26f;
        var color = (_kind.Bloom is { } bloom && _random.Next(3) == 0 ? bloom : a.Color) * Any(0.94f, 1.08f);
        var own = Vector3.Normalize(normal + new Vector3(Any(-0.1f, 0.1f), Any(-0.1f, 0.1f), Any(-0.1f, 0.1f)));
        var first = sketch.Add(place - normal * length * 0.05f, own, color * 0.88f, a.Open * 0.9f, 0.5f);
        sketch.Add(middle + across, own, color, a.Open, 0.7f);
        sketch.Add(place + along * length + normal * length * 0.24f, own, color * 1.07f, a.Open, 1);
        sketch.Add(middle - across, own, color, a.Open, 0.7f);
        sketch.Quad(first, first + 1, first + 2, first + 3);
    }
}
