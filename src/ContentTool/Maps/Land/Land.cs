using ContentTool.Models;
using Engine;

namespace ContentTool.Maps;

/// <summary>
/// A hill with a flat top: its middle, the radius at which the top ends, the radius at which the slope ends, and its height.
/// </summary>
public readonly record struct Knoll(Vector2 Middle, float Top, float Foot, float Height);

/// <summary>Shape and colours of the ground at each point of a map.</summary>
public sealed class Land
{
    static readonly Vector3 Rock = Rgb(0x95897f), Sand = Rgb(0xdcc69a), Depth = Rgb(0x5d8f86), Gutter = Rgb(0x8d8070), Brink = Rgb(0xcbbcb6);

    /// <summary>Four colours of the grass, from shaded to dry.</summary>
    public Vector3[] Greens { get; set; } = [Rgb(0x5f8a4a), Rgb(0x83a957), Rgb(0x9cb964), Rgb(0xbfc276)];

    /// <summary>Colours of paths: at their edges, and in the middle, where the ground is most worn.</summary>
    public (Vector3 Earth, Vector3 Dust) Soil { get; set; } = (Rgb(0xb28a5e), Rgb(0xd9bb8c));

    public float Hills { get; set; } = 7.5f;
    public List<Knoll> Knolls { get; } = [];

    /// <summary>All paths; null on maps where characters can walk anywhere.</summary>
    public Course? Roads { get; set; }

    /// <summary>
    /// A flat round area: its middle, the radius at which it ends, and the radius at which the hills reach their full height again.
    /// </summary>
    public (Vector2 Middle, float Inner, float Outer)? Square { get; set; }

    /// <summary>Middle and size of a pond.</summary>
    public (Vector2 Middle, float Size)? Pond { get; set; }

    /// <summary>Outline of the island; null if the land has no edge.</summary>
    public Isle? Isle { get; set; }

    public Pier[] Piers { get; set; } = [];

    /// <summary>Rock around all paths and open areas, as in caves: its distance from them, and its height.</summary>
    public (float From, float Height)? Walls { get; set; }

    /// <summary>Height of a room's floor above the ground.</summary>
    public const float FloorHeight = 0.06f;

    /// <summary>Width and depth of a room around the origin. Its floor is level, at height 0.</summary>
    public Vector2? Chamber { get; set; }

    public static Vector3 Rgb(int rgb) => Paint.Rgb(rgb).Color;

    public float ToRoad(float x, float z) => MathF.Min(99, Roads?.Nearest(new(x, z)).Distance ?? 99);

    public float ToSquare(float x, float z) => Square is { } square ? Vector2.Distance(new(x, z), square.Middle) : 99;

    /// <summary>Distance to the shore; negative in the water.</summary>
    public float ToShore(float x, float z)
    {
        if (Pond is not { } pond)
            return 99;
        var dx = (x - pond.Middle.X) / 1.25f;
        var dz = z - pond.Middle.Y;
        var angle = MathF.Atan2(dz, dx);
        return MathF.Sqrt(dx * dx + dz * dz) - pond.Size * (1 + 0.18f * MathF.Sin(angle * 2 + 0.6f) + 0.1f * MathF.Sin(angle * 3 + 2));
    }

    /// <summary>Distance to the edge of the island; negative beyond it.</summary>
    public float ToEdge(float x, float z) => Isle?.ToEdge(new(x, z)).Distance ?? 99;

    /// <summary>Distance to the planks of a pier; negative on them.</summary>
    public float ToPier(float x, float z) => Piers.Length == 0 ? 99 : Piers.Min(pier => pier.Distance(new(x, z)));

    /// <summary>Length of the wooden floor in front of a room's door.</summary>
    public const float Porch = 2.4f;

    /// <summary>Distance to the room's walls; negative inside.</summary>
    public float ToChamber(float x, float z) => Chamber is { } size ? MathF.Max(MathF.Abs(x) - size.X / 2, MathF.Abs(z) - size.Y / 2) : 99;

    public float Height(float x, float z)
    {
        var wide = new Vector3(x * 0.035f, 1.7f, z * 0.035f);
        var height = (Noise.Rough(wide, 3) - 0.42f) * Hills + (Noise.At(x * 0.16f, 4, z * 0.16f) - 0.5f) * 0.55f;
        var gentle = (Noise.Rough(wide, 2) - 0.42f) * Hills * 0.56f;
        height = float.Lerp(gentle - 0.1f, height, Noise.Step(1.2f, 6.5f, ToRoad(x, z)));
        if (Square is { } square)
            height *= Noise.Step(square.Inner, square.Outer, ToSquare(x, z));
        foreach (var knoll in Knolls)
            height += knoll.Height * Noise.Step(knoll.Foot, knoll.Top, Vector2.Distance(new(x, z), knoll.Middle));
        if (Walls is { } walls)
        {
            var away = MathF.Min(ToRoad(x, z), ToSquare(x, z) - (Square?.Inner ?? 0) + walls.From) + 1.2f * (Noise.At(x * 0.5f, 14, z * 0.5f) - 0.5f);
            height += walls.Height * Noise.Step(walls.From, walls.From + 1.5f, away) * (0.7f + 0.6f * Noise.At(x * 0.3f, 15, z * 0.3f));
        }
        foreach (var pier in Piers)
            height = float.Lerp(pier.Level, height, Noise.Step(0.5f, 5, pier.Distance(new(x, z))));
        height = float.Lerp(-FloorHeight, height, Noise.Step(0.7f, 2.5f, ToChamber(x, z < 0 ? MathF.Min(z + Porch, 0) : z)));
        var shore = ToShore(x, z);
        return float.Lerp(-0.15f, height, Noise.Step(-0.5f, 5.5f, shore)) - 1.3f * Noise.Step(0.4f, -3.2f, shore);
    }

    public Vector3 Place(float x, float z, float above = 0) => new(x, Height(x, z) + above, z);

    public Vector3 Normal(float x, float z)
    {
        const float step = 0.35f;
        return Vector3.Normalize(new(Height(x - step, z) - Height(x + step, z), 2 * step, Height(x, z - step) - Height(x, z + step)));
    }

    /// <summary>Kind of ground at a point, which decides the sound of footsteps. It matches the visible colours.</summary>
    public MapFloor Floor(float x, float z) =>
        ToPier(x, z) < 0 ? MapFloor.Planks
        : Normal(x, z).Y < 0.68f ? MapFloor.Stone
        : ToRoad(x, z) < 1.8f || ToShore(x, z) < 0.6f || Square is { } square && ToSquare(x, z) < square.Inner - 2 ? MapFloor.Earth
        : MapFloor.Grass;

    /// <summary>
    /// Colour of the ground as seen from above: the colour of the soil where most of the ground is bare, otherwise that of the turf.
    /// </summary>
    public Vector3 Color(float x, float z, Vector3 normal)
    {
        var (turf, soil, bare) = Layers(x, z, normal);
        return Mix(turf, soil, Noise.Step(0.44f, 0.56f, bare));
    }

    /// <summary>
    /// Colour of the turf or rock, colour of the bare earth, sand or stone, and the share of bare ground. The renderer draws the border
    /// between the two colours finer than the distance between vertices, so the share must change gradually over some metres.
    /// </summary>
    public (Vector3 Turf, Vector3 Soil, float Bare) Layers(float x, float z, Vector3 normal)
    {
        var meadow = Noise.Rough(new(x * 0.09f, 2, z * 0.09f), 3);
        var patch = Noise.At(x * 0.5f, 6, z * 0.5f);
        var turf = Mix(Greens[0], Greens[1], Noise.Step(0.28f, 0.50f, meadow + 0.12f * (patch - 0.5f)));
        turf = Mix(turf, Greens[2], Noise.Step(0.46f, 0.66f, meadow + 0.18f * (patch - 0.5f)));
        turf = Mix(turf, Greens[3], 0.7f * Noise.Step(0.60f, 0.75f, Noise.Rough(new(x * 0.07f + 40, 3, z * 0.07f), 3) + 0.1f * (patch - 0.5f)));
        turf = Mix(turf, Walls is null ? Rock : Mix(Rock, Mix(Soil.Earth, Soil.Dust, 0.4f), 0.5f), Noise.Step(0.74f, 0.62f, normal.Y));

        // Adds noise to all borders, so that none is straight.
        var fray = (Noise.At(x * 0.9f, 1, z * 0.9f) - 0.5f) * 1.1f;
        var colors = Vector3.Zero;
        var shares = 0f;
        var bare = 0f;
        var road = ToRoad(x, z) + fray;
        Lay(road - 1.7f, Mix(Soil.Earth, Soil.Dust, Noise.Step(1.7f, 0.5f, road + 0.5f * patch)));
        if (Square is { } square)
        {
            var edge = ToSquare(x, z) + fray * 0.7f - square.Inner;
            Lay(edge + 2.4f, Mix(Gutter, Soil.Dust, Noise.Step(-3.3f, -2.1f, edge)));
        }
        // At the edge of the land, bare stone is visible from afar.
        Lay(ToEdge(x, z) + fray * 0.4f - 1.8f, Mix(Brink, Rock, 0.5f * patch));
        var shore = ToShore(x, z) + fray * 0.5f;
        Lay(shore - 0.65f, Mix(Sand, Depth, Noise.Step(0, -2.2f, shore)));
        return (turf, colors / shares, bare);

        // Even where no ground is bare, a vertex needs the colour of the nearest bare ground, because bare ground may be visible at the
        // neighbouring vertex.
        void Lay(float beyond, Vector3 color)
        {
            var share = Noise.Step(0.9f, -0.9f, beyond);
            var weight = share + 0.01f / (1 + MathF.Max(beyond, 0) * MathF.Max(beyond, 0));
            colors = colors + color * weight;
            shares = shares + weight;
            bare = MathF.Max(bare, share);
        }
    }

    public static Vector3 Mix(Vector3 a, Vector3 b, float t) => Vector3.Lerp(a, b, Math.Clamp(t, 0, 1));
}
