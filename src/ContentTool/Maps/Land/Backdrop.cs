using ContentTool.Models;

namespace ContentTool.Maps;

/// <summary>What is never reached: a sea of clouds below that piles up toward the horizon.</summary>
public static class Backdrop
{
    const float Level = -30;

    /// <summary>How far away the rows of clouds stand, one behind the other. Haze makes each paler than the one before.</summary>
    static readonly float[] Rows = [56, 88, 136, 210];
    const int CloudsInRow = 10, Banks = 4, Towers = 3;

    static readonly Vector3 Shade = Land.Rgb(0x8079c4), Mist = Land.Rgb(0xb3a0d6), Blush = Land.Rgb(0xe39bb4), Cream = Land.Rgb(0xfff4e0);

    /// <summary>From where clouds are seen that stand around the land: z leads away from it.</summary>
    static readonly Vector3[] Views = [.. from turn in (float[])[-0.7f, 0, 0.7f] from rise in (float[])[-0.1f, 0.6f, 2] select Vector3.Normalize(new(turn, rise, -1))];

    public static void Build(MapBuilder map, Vector3 middle)
    {
        middle.Y = 0;
        map.PlaceInPieces(Depth(), "sea of clouds", "Backdrop", middle);
        var banks = Enumerable.Range(0, Banks).Select(kind => map.Add("cloud", (Cloud(kind, 1), 0))).ToArray();
        var towers = Enumerable.Range(0, Towers).Select(kind => map.Add("cloud", (Cloud(kind + Banks, 1.6f), 0))).ToArray();
        for (var row = 0; row < Rows.Length; row++)
        {
            for (var i = 0; i < CloudsInRow; i++)
            {
                var number = row * CloudsInRow + i;
                var angle = (i + row * 0.5f + 0.3f * Noise.Chance(number, 1, 0)) * MathF.Tau / CloudsInRow;
                var away = Rows[row] * (1 + 0.12f * Noise.Chance(number, 2, 0));
                var isTower = row > 2 && (i + row) % 3 == 0;
                map.Place(isTower ? towers[number % Towers] : banks[number % Banks], "Backdrop", middle + Sketch.Around(angle, away) + new Vector3(0, Level, 0),
                    90 - angle * 180 / MathF.PI, Rows[row] / 22 * (0.9f + 0.25f * Noise.Chance(number, 3, 0)), 0, castsShadow: false);
            }
        }
    }

    /// <summary>What shows between the clouds.</summary>
    static Sketch Depth()
    {
        var sketch = new Sketch();
        sketch.Loft(2, 24, (ring, angle) => Sketch.Around(angle, ring == 0 ? 390 : 1) + new Vector3(0, Level, 0), _ => Mist, glow: 0.06f);
        return sketch;
    }

    /// <summary>Balls before and above each other, 16 metres wide: the rim of each stands out from the shade of the one behind.</summary>
    static Sketch Cloud(int kind, float height)
    {
        var random = new Random(kind + 40);
        float Any(float from, float to) => float.Lerp(from, to, random.NextSingle());
        // A broad body, billows along its upper edge, small ones at its feet.
        var balls = new List<(Vector3 Middle, float Radius)> { (new(-2.4f, 0.4f * height, 1.5f), 3.8f), (new(2.3f, 1.2f * height, 2.3f), 4) };
        for (var i = 0; i < 7; i++)
        {
            var (sin, cos) = MathF.SinCos((i + 0.5f + Any(-0.25f, 0.25f)) / 7 * MathF.PI);
            balls.Add((new(cos * 6.6f, sin * 3.3f * height, 1 + sin * 1.6f), Any(1.5f, 2.6f)));
        }
        for (var i = 0; i < 3; i++)
            balls.Add((new(i * 4.6f - 4.6f + Any(-0.7f, 0.7f), Any(-0.2f, 0.7f), -1.7f + Any(-0.5f, 0.5f)), Any(1.5f, 2.3f)));
        var sketch = new Sketch();
        foreach (var (middle, radius) in balls)
            AddBall(sketch, middle, radius, 5 * height);
        sketch.Keep((a, b, c) => IsSeen(sketch.Vertices[a], sketch.Vertices[b], sketch.Vertices[c]));
        return sketch;

        bool IsSeen(SketchVertex a, SketchVertex b, SketchVertex c) =>
            MathF.Max(a.Position.Y, MathF.Max(b.Position.Y, c.Position.Y)) > 0
            && Array.Exists(Views, view => Vector3.Dot(view, a.Normal + b.Normal + c.Normal) > 0)
            && !balls.Exists(ball => IsWithin(ball, a) && IsWithin(ball, b) && IsWithin(ball, c));

        static bool IsWithin((Vector3 Middle, float Radius) ball, SketchVertex corner) => Vector3.Distance(corner.Position, ball.Middle) < ball.Radius * 0.9f;
    }

    static void AddBall(Sketch sketch, Vector3 middle, float radius, float top)
    {
        var (sides, rings) = radius > 3 ? (10, 13) : (7, 8);
        var first = sketch.Vertices.Count;
        // Rings from left to right make the upper rim round, which is all that stands out against the sky.
        sketch.Loft(rings + 1, sides, (ring, angle) =>
        {
            var (sin, cos) = MathF.SinCos(ring * MathF.PI / rings);
            return middle + radius * new Vector3(cos, MathF.Cos(angle) * sin, MathF.Sin(angle) * sin);
        }, _ => default);
        sketch.Change(first, (ref vertex) =>
        {
            vertex.Normal = (vertex.Position - middle) / radius;
            var up = 0.75f * vertex.Normal.Y + 0.45f * vertex.Position.Y / top;
            vertex.Color = Land.Mix(Land.Mix(Shade, Blush, Noise.Step(-0.3f, 0.55f, up)), Cream, Noise.Step(0.45f, 1.05f, up));
            vertex.Glow = 0.14f;
        });
    }
}
