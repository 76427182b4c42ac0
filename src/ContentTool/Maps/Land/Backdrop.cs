using ContentTool.Models;

namespace ContentTool.Maps;

/// <summary>The scenery that is never reached: a sea of clouds below the land, which piles up towards the horizon.</summary>
public static class Backdrop
{
    const float Level = -30;

    /// <summary>Distances in metres from the land to the rows of clouds. Haze makes each row paler than the one in front of it.</summary>
    static readonly float[] Rows = [56, 88, 136, 210];
    const int CloudsInRow = 10, Kinds = 3, NearRows = 2;

    static readonly Vector3 Shade = Land.Rgb(0x8079c4), Mist = Land.Rgb(0xb3a0d6), Blush = Land.Rgb(0xe39bb4), Cream = Land.Rgb(0xfff4e0);

    /// <summary>
    /// Directions from which near and far clouds can be seen; z leads away from the land. Far clouds show less of their sides and tops.
    /// </summary>
    static readonly Vector3[] NearViews = Views(0.7f, -0.1f, 0.6f, 2), FarViews = Views(0.35f, 0, 0.25f, 0.5f);

    public static void Build(MapBuilder map, Vector3 middle)
    {
        middle.Y = 0;
        map.PlaceInPieces(Depth(), "sea of clouds", "Backdrop", middle);
        var near = Clouds(1, NearViews);
        var far = Clouds(1, FarViews);
        var towers = Clouds(1.6f, FarViews);
        for (var row = 0; row < Rows.Length; row++)
        {
            for (var i = 0; i < CloudsInRow; i++)
            {
                var number = row * CloudsInRow + i;
                var angle = (i + row * 0.5f + 0.3f * Noise.Chance(number, 1, 0)) * MathF.Tau / CloudsInRow;
                var away = Rows[row] * (1 + 0.12f * Noise.Chance(number, 2, 0));
                var alike = row < NearRows ? near : row > 2 && (i + row) % 3 == 0 ? towers : far;
                map.Place(alike[number % Kinds], "Backdrop", middle + Sketch.Around(angle, away) + new Vector3(0, Level, 0),
                    90 - angle * 180 / MathF.PI, Rows[row] / 22 * (0.9f + 0.25f * Noise.Chance(number, 3, 0)), 0, castsShadow: false);
            }
        }

        int[] Clouds(float height, Vector3[] views) => [.. Enumerable.Range(0, Kinds).Select(kind => map.Add("cloud", (Cloud(kind, height, views), 0)))];
    }

    static Vector3[] Views(float turn, params float[] rises) =>
        [.. from side in (float[])[-turn, 0, turn] from rise in rises select Vector3.Normalize(new(side, rise, -1))];

    /// <summary>Builds the flat layer of mist that is visible between the clouds.</summary>
    static Sketch Depth()
    {
        var sketch = new Sketch();
        sketch.Loft(2, 24, (ring, angle) => Sketch.Around(angle, ring == 0 ? 390 : 1) + new Vector3(0, Level, 0), _ => Mist, glow: 0.06f);
        return sketch;
    }

    /// <summary>
    /// Builds a cloud from balls, 16 metres wide. The bright rim of each ball stands out against the shaded ball behind it.
    /// </summary>
    static Sketch Cloud(int kind, float height, Vector3[] views)
    {
        var random = new Random(kind + 40);
        float Any(float from, float to) => float.Lerp(from, to, random.NextSingle());
        // Two large balls form the cloud's body; smaller ones line its upper edge and its base.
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
            AddBall(sketch, middle, radius, 5 * height, views == NearViews);
        sketch.Keep((a, b, c) => IsSeen(sketch.Vertices[a].Position, sketch.Vertices[b].Position, sketch.Vertices[c].Position));
        return sketch;

        // Whether the front of a triangle and one of its corners are visible from some direction and not hidden by a ball. Triangles
        // without area, at the poles of a ball, never are.
        bool IsSeen(Vector3 a, Vector3 b, Vector3 c)
        {
            var front = Vector3.Cross(b - a, c - a);
            return MathF.Max(a.Y, MathF.Max(b.Y, c.Y)) > 0
                && Array.Exists(views, view => Vector3.Dot(view, front) > 1e-4f && Array.Exists([a, b, c], corner => !balls.Exists(ball => Hides(ball, corner, view))));
        }

        static bool Hides((Vector3 Middle, float Radius) ball, Vector3 place, Vector3 view)
        {
            var along = MathF.Max(0, Vector3.Dot(ball.Middle - place, view));
            return Vector3.Distance(place + view * along, ball.Middle) < ball.Radius * 0.9f;
        }
    }

    /// <summary>
    /// Adds the half of a ball that faces the land. Its outline is round; its surface has only as many vertices as its shading needs.
    /// </summary>
    static void AddBall(Sketch sketch, Vector3 middle, float radius, float top, bool isNear)
    {
        const float rim = 1.66f;
        var rings = (isNear ? 2 : 1) + (radius > 3 ? 1 : 0);
        var front = Vector3.Normalize(new(0, isNear ? 0.6f : 0.25f, -1));
        var up = Vector3.Cross(front, Vector3.UnitX);
        var first = sketch.Vertices.Count;
        sketch.Loft(rings + 1, (radius > 3 ? 18 : 13) + (isNear ? 3 : 0), (ring, angle) =>
        {
            var (sin, cos) = MathF.SinCos(ring * rim / rings);
            return middle + radius * (front * cos + (Vector3.UnitX * MathF.Cos(angle) + up * MathF.Sin(angle)) * sin);
        }, _ => default);
        sketch.Change(first, (ref vertex) =>
        {
            vertex.Normal = (vertex.Position - middle) / radius;
            var light = 0.75f * vertex.Normal.Y + 0.45f * vertex.Position.Y / top;
            vertex.Color = Land.Mix(Land.Mix(Shade, Blush, Noise.Step(-0.3f, 0.55f, light)), Cream, Noise.Step(0.45f, 1.05f, light));
            vertex.Glow = 0.14f;
        });
    }
}
