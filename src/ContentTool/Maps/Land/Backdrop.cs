using ContentTool.Models;

namespace ContentTool.Maps;

/// <summary>What is never reached: two rings of mountains, the farther the paler, and clouds.</summary>
public static class Backdrop
{
    const int Points = 260, Rows = 7;

    public static void Build(MapBuilder map)
    {
        var middle = new Vector3(0, 0, 20);
        for (var ring = 0; ring < 2; ring++)
            map.Place(Mountains(ring), "mountains", "Backdrop", middle, 0, castsShadow: false);
        for (var kind = 0; kind < 5; kind++)
        {
            var mesh = map.Add("cloud", (Cloud(kind), 0));
            for (var i = 0; i < 5; i++)
            {
                var angle = (kind * 5 + i) * 2.39996f + 0.4f;
                map.Place(mesh, "Backdrop", middle + Sketch.Around(angle, 128 + 16 * ((kind + i) % 3)) + new Vector3(0, 31 + (kind * 7 + i * 5) % 6 * 8, 0),
                    90 - angle * 180 / MathF.PI, 1.7f + 0.55f * (i % 3), 0, castsShadow: false);
            }
        }
    }

    static Sketch Mountains(int ring)
    {
        var sketch = new Sketch();
        var (radius, foot, small, large) = ring == 0 ? (175f, 8f, 19f, 0f) : (225f, 14f, 0f, 40f);
        var (low, high) = ring == 0 ? (Land.Rgb(0x7d9a8c), Land.Rgb(0xa9bdb4)) : (Land.Rgb(0x93aabc), Land.Rgb(0xc3d0dc));
        for (var i = 0; i < Rows * (Points + 1); i++)
        {
            var (up, angle) = (i / (Points + 1) / (Rows - 1f), i % (Points + 1) * MathF.Tau / Points);
            var around = Sketch.Around(angle, 1);
            var place = around * 3.2f + new Vector3(ring * 20, 0, 0);
            var ridge = 1 - MathF.Abs(2 * Noise.Rough(place * 1.3f) - 1);
            var height = foot + (small + large) * MathF.Pow(Math.Clamp((ridge - 0.45f) * 1.7f, 0, 1), 1.3f) + 6 * Noise.At(place * 6);
            var y = -8 + (height + 8) * up;
            var jag = (Noise.At(around.X * 22, up * 3 + ring * 7, around.Z * 22) - 0.5f) * 16 * (1 - up) * (0.3f + up);
            var color = Land.Mix(low, high, up + 0.25f * (Noise.At(angle * 40, up * 4, ring) - 0.5f));
            if (ring == 1)
                color = Land.Mix(color, Land.Rgb(0xf6f7f4), Noise.Step(33, 42, y + 9 * (Noise.At(angle * 60, up * 5, 3) - 0.5f)));
            sketch.Add(around * (radius + up * 26 + jag) + new Vector3(0, y, 0), default, color);
        }
        for (var i = 0; i < (Rows - 1) * Points; i++)
        {
            var a = i / Points * (Points + 1) + i % Points;
            sketch.Quad(a, a + 1, a + Points + 2, a + Points + 1);
        }
        sketch.Smooth();
        return sketch;
    }

    static Sketch Cloud(int kind)
    {
        var random = new Random(kind + 40);
        float Any(float from, float to) => float.Lerp(from, to, random.NextSingle());
        var part = new ClayPart("cloud") { Cell = 0.40f, ShadeReach = 2.2f };
        for (var i = 0; i < 9 + kind; i++)
        {
            var along = (i + 0.5f) / (9 + kind) * 2 - 1;
            var thick = 1 - along * along;
            var size = 0.9f + 1.5f * thick * Any(0.7f, 1.1f);
            Add(new(along * 8, size * 0.35f, Any(-1, 1)), new(size * 1.2f, size, size * 1.1f), 0.35f);
            if (thick > 0.35f)
                Add(new(along * 7 + Any(-0.6f, 0.6f), size + Any(0.3f, 1.5f) * thick, Any(-0.9f, 0.9f)), new(size * 0.85f, size * 0.80f, size * 0.85f), 0.30f);
            if (thick > 0.7f)
                Add(new(along * 6 + Any(-0.6f, 0.6f), size * 1.6f + Any(0.8f, 1.9f) * thick, Any(-0.6f, 0.6f)), new(size * 0.62f, size * 0.60f, size * 0.62f), 0.25f);
        }
        part.Shapes.Add(new Shape { Kind = ShapeKind.Box, Use = ShapeUse.Cut, Place = new(0, -2, 0), Size = new(20, 2, 20), Blend = 0.8f }.Ready());
        var sketch = ClayMesher.Build(part.Ready(), []);
        Simplifier.Run(sketch, 0.03f);
        sketch.Change(0, (ref vertex) => (vertex.Glow, vertex.Open) = (0.1f, MathF.Max(vertex.Open, 0.6f)));
        return sketch;

        void Add(Vector3 middle, Vector3 size, float blend) => part.Shapes.Add(new Shape { Kind = ShapeKind.Ball, Place = middle, Size = size, Blend = blend }.Ready());
    }
}
