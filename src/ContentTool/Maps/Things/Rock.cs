/*
 * Models a stone as a field of distances, turns it into a mesh and then simplifies that. Build
 * starts from one or two balls, cuts them in the relief function with the planes that Planes
 * returns, and colours the surface in the finish function, where Mossy tints what faces up. The
 * seed and the noise offset depend on the kind, so a kind has the same shape at each call.
 */
using ContentTool.Models;

namespace ContentTool.Maps;

/// <summary>Stones with moss on top. Each is a soft shape that is cut by planes.</summary>
public static class Rock
{
    public const int Kinds = 4;
    static readonly Vector3 Moss = Land.Rgb(0x62894a), PaleMoss = Land.Rgb(0xa3bd60);

    public static Sketch Build(int kind)
    {
        var part = new ClayPart("rock") { Cell = 0.07f, ShadeReach = 0.4f };
        part.Shapes.Add(Ball(new(0, 0.22f, 0), new(0.85f, 0.75f + 0.15f * kind, 0.72f), 0.05f));
        // Every second kind of stone has a small one beside it.
        var neighbour = new Vector3(0.72f, 0.05f, 0.25f);
        if (kind % 2 == 1)
            part.Shapes.Add(Ball(neighbour, new(0.45f, 0.42f, 0.42f), 0.03f));
        var planes = Planes(kind);
        part.Relief = (p, distance) =>
        {
            if (distance > 0.5f)
                return distance;
            // The small stone is cut by the same planes, but around its own middle and at 1/1.7 of
            // their distance: a plane at 0.51 cuts it at 0.30.
            var from = kind % 2 == 1 && p.X > 0.5f ? (p - neighbour) * 1.7f : p - new Vector3(0, 0.15f, 0);
            foreach (var (normal, away) in planes)
            {
                var cut = Vector3.Dot(from, normal) - away;
                // Rounds the edge where a plane meets the stone: near is 1 where both distances
                // are equal, which adds 0.0175, and 0 once they differ by 0.07.
                var near = MathF.Max(0.07f - MathF.Abs(distance - cut), 0) / 0.07f;
                distance = MathF.Max(distance, cut) + near * near * 0.0175f;
            }
            return distance + 0.05f * (Noise.At(p * 3.1f + new Vector3(kind * 9)) - 0.5f);
        };
        part.Finish = (p, normal, _) =>
        {
            var light = Noise.Step(-0.4f, 0.9f, normal.Y) + 0.2f * (Noise.At(p * 5) - 0.5f);
            return new(Mossy(p, normal, Land.Mix(Land.Rgb(0x7d7684), Land.Rgb(0xb5aba4), light), 0.62f));
        };
        var sketch = ClayMesher.Build(part.Ready(), []);
        SurfaceSimplifier.Run(sketch, 0.008f);
        return sketch;
    }

    /// <summary>Adds moss where the y component of the surface's normal is greater than a given value.</summary>
    public static Vector3 Mossy(Vector3 p, Vector3 normal, Vector3 color, float from) =>
        Land.Mix(color, Land.Mix(Moss, PaleMoss, Noise.At(p * 8)), Noise.Step(from, from + 0.22f, normal.Y + 0.5f * (Noise.Rough(p * 3) - 0.5f)));

    static (Vector3 Normal, float Away)[] Planes(int kind)
    {
        var random = new Random(kind * 17 + 3);
        var planes = new (Vector3, float)[13];
        for (var i = 0; i < planes.Length; i++)
        {
            var up = 0.95f - 1.25f * i / planes.Length;
            // The horizontal radius makes each normal one unit long. The first five planes, with
            // up above 0.5, move out by 0.12 per kind, because the ball also grows taller with the
            // kind.
            planes[i] = (Sketch.Around(i * 2.39996f + kind, MathF.Sqrt(1 - up * up)) + new Vector3(0, up, 0),
                0.44f + 0.16f * random.NextSingle() + (up > 0.5f ? 0.12f * kind : 0));
        }
        return planes;
    }

    static Shape Ball(Vector3 middle, Vector3 size, float blend) => new Shape { Kind = ShapeKind.Ball, Place = middle, Size = size, Blend = blend }.Ready();
}
