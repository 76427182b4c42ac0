using System.Buffers;
using System.Runtime.Intrinsics;
using Engine;

namespace ContentTool.Maps;

/// <summary>Renders an object from many sides, and finds the triangles that are visible from at least one of them.</summary>
static class Sides
{
    const int Views = 48, Pixels = 256;

    /// <summary>Number of neighbouring pixels that are filled at once. Some of them may lie beyond the end of the row.</summary>
    const int Together = 8;

    static readonly Vector256<float> Ahead = Vector256.Create(0f, 1, 2, 3, 4, 5, 6, 7);

    /// <summary>Smallest y component of the view directions, because nobody looks at objects from directly below.</summary>
    const float Lowest = -0.7f;

    /// <summary>
    /// Points of a triangle whose visibility is checked: its middle, its corners, and points along its sides. Each is given by the weights
    /// of the first two corners.
    /// </summary>
    static readonly (float, float)[] Spots =
        [(0.34f, 0.33f), (0.8f, 0.1f), (0.1f, 0.8f), (0.1f, 0.1f), (0.48f, 0.48f), (0.48f, 0.04f), (0.04f, 0.48f)];

    /// <summary>Indices of a level of detail without the triangles that are hidden from all sides.</summary>
    public static int[] Seen(Mesh mesh, MeshLevel level)
    {
        var indices = mesh.Indices.AsSpan(level.FirstIndex, level.IndexCount).ToArray();
        var places = Array.ConvertAll(indices, i => (mesh.Vertices[i].Position - mesh.Center) / mesh.Radius * (Pixels / 2 - 1));
        var isSeen = new bool[indices.Length / 3];
        Parallel.For(0, Views, view =>
        {
            var up = float.Lerp(1, Lowest, (view + 0.5f) / Views);
            var (sin, cos) = MathF.SinCos(view * 2.39996f);
            var flat = MathF.Sqrt(1 - up * up);
            var toEye = new Vector3(cos * flat, up, sin * flat);
            Look(places, isSeen, new(-sin, 0, cos), Vector3.Cross(toEye, new(-sin, 0, cos)), toEye);
        });
        return [.. indices.Where((_, i) => isSeen[i / 3])];
    }

    static void Look(Vector3[] places, bool[] isSeen, Vector3 right, Vector3 up, Vector3 toEye)
    {
        // Reuses buffers, because there are thousands of views and each needs them only for a moment.
        var nearest = ArrayPool<float>.Shared.Rent(Pixels * Pixels + Together);
        var turned = ArrayPool<Vector3>.Shared.Rent(places.Length);
        Array.Fill(nearest, float.MinValue);
        for (var i = 0; i < places.Length; i++)
            turned[i] = new(Vector3.Dot(places[i], right) + Pixels / 2, Vector3.Dot(places[i], up) + Pixels / 2, Vector3.Dot(places[i], toEye));
        for (var i = 0; i < places.Length; i += 3)
            Fill(nearest, turned[i], turned[i + 1], turned[i + 2]);
        for (var i = 0; i < places.Length; i += 3)
        {
            var a = turned[i];
            var b = turned[i + 1];
            var c = turned[i + 2];
            if (!isSeen[i / 3] && Facing(a, b, c) > 0 && Array.Exists(Spots, IsFree))
                isSeen[i / 3] = true;

            bool IsFree((float A, float B) spot)
            {
                var at = a * spot.A + b * spot.B + c * (1 - spot.A - spot.B);
                return at.Z > nearest[(int)at.Y * Pixels + (int)at.X] - 1;
            }
        }
        ArrayPool<float>.Shared.Return(nearest);
        ArrayPool<Vector3>.Shared.Return(turned);
    }

    static float Facing(Vector3 a, Vector3 b, Vector3 c) => (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);

    static void Fill(float[] nearest, Vector3 a, Vector3 b, Vector3 c)
    {
        var area = Facing(a, b, c);
        if (area <= 1e-6f)
            return;
        var left = (int)MathF.Ceiling(MathF.Min(a.X, MathF.Min(b.X, c.X)) - 0.5f);
        var right = (int)MathF.Floor(MathF.Max(a.X, MathF.Max(b.X, c.X)) - 0.5f);
        var bottom = (int)MathF.Ceiling(MathF.Min(a.Y, MathF.Min(b.Y, c.Y)) - 0.5f);
        var top = (int)MathF.Floor(MathF.Max(a.Y, MathF.Max(b.Y, c.Y)) - 0.5f);
        for (var y = bottom; y <= top; y++)
        {
            var up = y + 0.5f;
            for (var x = left; x <= right; x += Together)
            {
                var along = Vector256.Create(x + 0.5f) + Ahead;
                var u = (Vector256.Create(b.X) - along) * (c.Y - up) - (b.Y - up) * (Vector256.Create(c.X) - along);
                var v = (along - Vector256.Create(a.X)) * (c.Y - a.Y) - Vector256.Create((up - a.Y) * (c.X - a.X));
                var w = Vector256.Create((b.X - a.X) * (up - a.Y)) - (b.Y - a.Y) * (along - Vector256.Create(a.X));
                var isInside = Vector256.GreaterThanOrEqual(Vector256.Min(u, Vector256.Min(v, w)), Vector256<float>.Zero);
                if (isInside == Vector256<float>.Zero)
                    continue;
                var known = Vector256.Create<float>(nearest.AsSpan(y * Pixels + x));
                var depth = a.Z * (u / area) + b.Z * (v / area) + c.Z * (w / area);
                Vector256.ConditionalSelect(isInside, Vector256.Max(known, depth), known).CopyTo(nearest, y * Pixels + x);
            }
        }
    }
}
