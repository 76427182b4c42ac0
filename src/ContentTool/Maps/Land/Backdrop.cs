using ContentTool.Models;

namespace ContentTool.Maps;

/// <summary>What is never reached: a sea of clouds below, towers of cloud at its rim, and the threads on which everything hangs.</summary>
public static class Backdrop
{
    const int Sides = 72, Rings = 22;
    const float Level = -30, Reach = 380;

    public static void Build(MapBuilder map, Vector3 middle)
    {
        middle.Y = 0;
        map.PlaceInPieces(Sea(), "sea of clouds", "Backdrop", middle);
        for (var kind = 0; kind < 4; kind++)
        {
            var mesh = map.Add("cloud", (Cloud(kind), 0));
            for (var i = 0; i < 5; i++)
            {
                var number = kind * 5 + i;
                var angle = (kind * 5 + i) * 2.39996f + 0.4f;
                // Every third one floats; the others stand on the sea.
                var height = number % 3 == 0 ? 42 + number % 5 * 9 : Level + 3;
                map.Place(mesh, "Backdrop", middle + Sketch.Around(angle, 165 + 22 * ((kind + i) % 4)) + new Vector3(0, height, 0),
                    90 - angle * 180 / MathF.PI, (number % 3 == 0 ? 1.8f : 3.6f) + 0.7f * (i % 3), 0, castsShadow: false);
            }
        }
    }

    /// <summary>Billows that grow toward the horizon.</summary>
    static Sketch Sea()
    {
        var sketch = new Sketch();
        var low = Land.Rgb(0x5f82c6);
        var high = Land.Rgb(0xf2eeec);
        for (var i = 0; i <= Rings * Sides; i++)
        {
            var ring = i / Sides / (float)Rings;
            var angle = i % Sides * MathF.Tau / Sides;
            var place = Sketch.Around(angle + i / Sides * 0.5f * MathF.Tau / Sides, 1 + (Reach - 1) * ring * ring);
            var size = 0.020f / (0.6f + ring);
            var billow = 1 - MathF.Abs(2 * Noise.Rough(new(place.X * size + 9, 3, place.Z * size), 3) - 0.9f);
            place.Y = Level + (billow - 0.6f) * (9 + 26 * ring);
            if (i < Rings * Sides)
                sketch.Add(place, default, Land.Mix(low, high, Noise.Step(0.30f, 0.98f, billow)), 1, 0, 0.06f);
        }
        for (var i = 0; i < (Rings - 1) * Sides; i++)
        {
            var next = i / Sides * Sides + (i + 1) % Sides;
            sketch.Quad(i, next, next + Sides, i + Sides);
        }
        sketch.Smooth();
        return sketch;
    }

    static Sketch Cloud(int kind)
    {
        var random = new Random(kind + 40);
        float Any(float from, float to) => float.Lerp(from, to, random.NextSingle());
        var part = new ClayPart("cloud") { Cell = 0.8f, ShadeReach = 2.2f };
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
        SurfaceSimplifier.Run(sketch, 0.2f);
        sketch.Change(0, (ref vertex) => (vertex.Glow, vertex.Open) = (0.22f, MathF.Max(vertex.Open, 0.65f)));
        return sketch;

        void Add(Vector3 middle, Vector3 size, float blend) => part.Shapes.Add(new Shape { Kind = ShapeKind.Ball, Place = middle, Size = size, Blend = blend }.Ready());
    }
}
