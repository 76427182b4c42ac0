using ContentTool.Models;

namespace ContentTool.Maps;

/// <summary>How a kind of tree looks: three colours from shade to light, the trunk's height and the crown's size.</summary>
public sealed record TreeKind(Vector3 Dark, Vector3 Middle, Vector3 Light, float Height, float Spread)
{
    /// <summary>How many leaves it has, seen against a common tree.</summary>
    public float Richness => Spread < 1 ? 0.5f : MathF.Max(1, Spread - 1);

    /// <summary>How much thicker than that of a common tree the trunk is.</summary>
    public float Girth => MathF.Max(1, Spread / 1.5f);

    public static readonly Dictionary<string, TreeKind> All = new()
    {
        ["oak"] = new(Land.Rgb(0x41795a), Land.Rgb(0x6ba357), Land.Rgb(0xb4cf68), 2.5f, 1.35f),
        ["pine"] = new(Land.Rgb(0x3a706a), Land.Rgb(0x569a6e), Land.Rgb(0x9ac878), 2.9f, 1.5f),
        ["blossom"] = new(Land.Rgb(0xc27487), Land.Rgb(0xe89f9c), Land.Rgb(0xfbd9c0), 2.2f, 1.15f),
        ["apple"] = new(Land.Rgb(0x6a9048), Land.Rgb(0x9cb852), Land.Rgb(0xdcd270), 2.1f, 1.05f),
        ["coral"] = new(Land.Rgb(0xc4685c), Land.Rgb(0xef8f6b), Land.Rgb(0xffc89a), 2.3f, 1.3f),
        ["elder"] = new(Land.Rgb(0xd27a68), Land.Rgb(0xf0936c), Land.Rgb(0xffd0a0), 5.6f, 3.6f),
        ["marigold"] = new(Land.Rgb(0xb8742e), Land.Rgb(0xf0a94a), Land.Rgb(0xffdc8c), 2.0f, 1.1f),
        ["bush"] = new(Land.Rgb(0x3f7350), Land.Rgb(0x6fa255), Land.Rgb(0xc2d06a), 0.25f, 0.46f),
        ["heath"] = new(Land.Rgb(0x8f4f52), Land.Rgb(0xc9784a), Land.Rgb(0xf0bc62), 0.25f, 0.46f),
        ["pot"] = new(Land.Rgb(0x3f7350), Land.Rgb(0x6fa255), Land.Rgb(0xc2d06a), 0.2f, 0.27f),
        ["rosepot"] = new(Land.Rgb(0xa9506a), Land.Rgb(0xe68f96), Land.Rgb(0xffe0d2), 0.2f, 0.25f),
    };
}

/// <summary>A trunk below a crown of overlapping puffs: a dark core, and leaves on it that take their light from the whole crown.</summary>
public sealed class Tree
{
    static readonly Vector3 Bark = Land.Rgb(0x7d5b48);

    readonly Random _random;
    readonly TreeKind _kind;
    readonly Vector3[] _trunk = new Vector3[7];
    readonly List<(Vector3 Middle, Vector3 Radii)> _puffs = [];
    readonly Vector3 _middle;
    readonly float _low, _high;

    public Tree(TreeKind kind, int seed)
    {
        (_kind, _random) = (kind, new(seed));
        var lean = Any(-0.3f, 0.3f);
        for (var i = 0; i < _trunk.Length; i++)
        {
            var up = i / 6f;
            _trunk[i] = new(lean * up * up + MathF.Sin(up * 4 + seed) * 0.07f, up * kind.Height - 0.15f, MathF.Sin(up * 3 + seed * 2) * 0.08f);
        }
        AddPuffs();
        _middle = _puffs.Aggregate(Vector3.Zero, (sum, p) => sum + p.Middle) / _puffs.Count;
        (_low, _high) = (_puffs.Min(p => p.Middle.Y - p.Radii.Y), _puffs.Max(p => p.Middle.Y + p.Radii.Y));
    }

    float Any(float from, float to) => float.Lerp(from, to, _random.NextSingle());

    void AddPuffs()
    {
        Add(new(0, 0.55f, 0), new(1, 0.85f, 1));
        for (var i = 0; i < 6; i++)
        {
            var (angle, size) = (i * MathF.Tau / 6 + Any(-0.25f, 0.25f), Any(0.55f, 0.74f));
            Add(Sketch.Around(angle, 0.98f) + new Vector3(0, Any(0.02f, 0.40f), 0), new(size, size * 0.80f, size));
        }
        for (var i = 0; i < 4; i++)
        {
            var (angle, size) = (i * MathF.Tau / 4 + Any(0, 1.2f), Any(0.52f, 0.66f));
            Add(Sketch.Around(angle, 0.58f) + new Vector3(0, Any(0.88f, 1.12f), 0), new(size, size * 0.85f, size));
        }
        Add(new(Any(-0.2f, 0.2f), 1.42f, Any(-0.2f, 0.2f)), new(0.50f, 0.42f, 0.50f));

        void Add(Vector3 middle, Vector3 radii) => _puffs.Add((_trunk[6] + middle * _kind.Spread, radii * _kind.Spread));
    }

    /// <summary>The trunk, and its branches when it is seen from near.</summary>
    public Sketch Trunk(int sides)
    {
        var sketch = new Sketch();
        Span<float> thick = stackalloc float[7];
        for (var i = 0; i < 7; i++)
            thick[i] = _kind.Girth * 0.20f * (1 - i / 6f * 0.55f) + 0.22f * MathF.Exp(-i / 6f * 9);
        sketch.Tube(_trunk, thick, sides, Bark * 0.8f, Bark);
        foreach (var (middle, _) in _puffs.Skip(1).Take(sides > 5 ? 5 : 0))
            sketch.Tube([_trunk[4], (_trunk[5] + middle) / 2 - new Vector3(0, 0.15f, 0), middle], [0.09f * _kind.Girth, 0.07f * _kind.Girth, 0.03f * _kind.Girth], 6, Bark * 0.8f, Bark);
        return sketch;
    }

    /// <summary>The crown with so many leaves on its largest puff; fewer leaves are larger.</summary>
    public Sketch Crown(int leaves, float size)
    {
        var sketch = new Sketch();
        var (rings, sides) = leaves * _kind.Richness > 250 ? (7, 10) : leaves > 60 ? (5, 7) : leaves > 0 ? (4, 6) : (3, 5);
        foreach (var (middle, radii) in _puffs)
            AddCore(sketch, middle, radii, rings, sides, isBare: leaves == 0);
        foreach (var puff in _puffs)
            AddLeaves(sketch, puff, (int)(leaves * _kind.Richness * puff.Radii.X * puff.Radii.X / (_kind.Spread * _kind.Spread)), size * MathF.Sqrt(_kind.Spread));
        return sketch;
    }

    /// <summary>The inside of a puff; a bare one stands for its leaves too.</summary>
    void AddCore(Sketch sketch, Vector3 middle, Vector3 radii, int rings, int sides, bool isBare)
    {
        var first = sketch.Vertices.Count;
        for (var i = 0; i < (rings + 1) * sides; i++)
        {
            var (down, around) = (i / sides * MathF.PI / rings, i % sides * MathF.Tau / sides);
            var direction = Sketch.Around(around, MathF.Sin(down)) + new Vector3(0, MathF.Cos(down), 0);
            var place = middle + direction * radii * (isBare ? 1 : 0.86f);
            var up = Noise.Step(_low, _high, place.Y);
            sketch.Add(place, direction, isBare ? Leaf(up, direction.Y) : Land.Mix(_kind.Dark * 0.8f, _kind.Middle, up * 0.8f), float.Lerp(isBare ? 0.45f : 0.25f, isBare ? 1 : 0.8f, up), 0.5f);
        }
        for (var i = 0; i < rings * sides; i++)
        {
            var (a, b) = (first + i, first + i / sides * sides + (i + 1) % sides);
            sketch.Quad(a, b, b + sides, a + sides);
        }
    }

    /// <summary>Leaves are light where they lie high in the crown and face the sky.</summary>
    Vector3 Leaf(float up, float facing, float shade = 0, float light = 0) =>
        Land.Mix(Land.Mix(_kind.Dark, _kind.Middle, Noise.Step(-0.10f, 0.60f, up + shade)), _kind.Light, Noise.Step(0.45f, 1.05f, up * 0.7f + facing * 0.35f + light));

    void AddLeaves(Sketch sketch, (Vector3 Middle, Vector3 Radii) puff, int count, float size)
    {
        for (var i = 0; i < count; i++)
        {
            var height = 1 - 2 * (i + 0.5f) / count;
            var direction = Sketch.Around(i * 2.39996f, MathF.Sqrt(1 - height * height)) + new Vector3(0, height, 0);
            var place = puff.Middle + direction * puff.Radii * Any(0.90f, 1.06f);
            var own = Vector3.Normalize(direction / puff.Radii);
            var normal = Vector3.Normalize(own * 0.55f + Vector3.Normalize(place - _middle) * 0.6f);
            var along = Vector3.Normalize(Vector3.Cross(own, new(Any(-1, 1), Any(-0.3f, 1), Any(-1, 1))));
            var (across, tip) = (Vector3.Cross(own, along), Vector3.Normalize(own * 0.55f + new Vector3(Any(-0.5f, 0.5f), Any(-0.7f, 0.1f), Any(-0.5f, 0.5f))));
            var (length, up) = (Any(0.10f, 0.165f) * size, Noise.Step(_low, _high, place.Y));
            var color = Leaf(up, normal.Y, Any(-0.12f, 0.12f), Any(-0.18f, 0.18f));
            // Leaves inside another puff are never seen.
            if (_puffs.Exists(p => p != puff && ((place - p.Middle) / p.Radii).LengthSquared() < 0.74f))
                continue;
            var open = float.Lerp(0.45f, 1, Noise.Step(-0.6f, 0.5f, own.Y));
            var first = sketch.Add(place - across * length, normal, color * 0.9f, open, 0.6f);
            sketch.Add(place + along * length * 0.62f + own * length * 0.15f, normal, color, open, 0.8f);
            sketch.Add(place + across * length * 1.15f + tip * length * 0.35f, normal, color * 1.05f, open, 1);
            sketch.Add(place - along * length * 0.62f + own * length * 0.15f, normal, color, open, 0.8f);
            sketch.Quad(first, first + 1, first + 2, first + 3);
        }
    }
}
