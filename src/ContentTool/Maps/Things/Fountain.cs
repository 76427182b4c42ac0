/*
 * Shapes a fountain in two separate sketches: Build makes the bowls, the bronze ornaments and the
 * flower on top, and Water makes the water surfaces and the jets. Both repeat the same radii and
 * heights as plain numbers, so a change to a bowl in Build needs a matching change in Water. Bell
 * models the flower from clay shapes, which ClayMesher turns into a mesh.
 */
using ContentTool.Build;
using ContentTool.Models;

namespace ContentTool.Maps;

/// <summary>A fountain of three bowls below a bluebell of bronze, with falling water.</summary>
public static class Fountain
{
    /// <summary>
    /// Equals the widest point of the lowest bowl's profile in Build.
    /// </summary>
    public const float Radius = 2.35f;
    static readonly Vector3 Stone = Land.Rgb(0x9a90a0), Pale = Land.Rgb(0xd8ccc4), Bronze = Land.Rgb(0x4f9a94), Gold = Land.Rgb(0xd9a548);

    public static Sketch Build(bool isCoarse)
    {
        var sketch = new Sketch { IsCoarse = isCoarse };
        // Each profile lists radius and height from the outer foot over the rim to the middle of
        // the bowl's floor, where the radius is 0. This bowl has its rim at 0.75 and its floor at
        // 0.30.
        sketch.Lathe(default, [new(2.35f, 0), new(2.30f, 0.16f), new(2.12f, 0.20f), new(2.10f, 0.52f), new(2.22f, 0.58f), new(2.22f, 0.70f), new(2.12f, 0.75f),
            new(1.90f, 0.75f), new(1.84f, 0.70f), new(1.82f, 0.30f), new(0, 0.30f)], 32, y => Land.Mix(Stone, Pale, Noise.Step(0, 0.8f, y)));
        // The foot stands on the floor of the lowest bowl, at 0.3. The next profile starts at 1.5,
        // below this bowl's floor at 1.60, so no gap shows.
        sketch.Lathe(default, [new(0.46f, 0.3f), new(0.34f, 0.42f), new(0.22f, 0.80f), new(0.20f, 1.25f), new(0.30f, 1.36f), new(0.95f, 1.62f), new(1.05f, 1.74f),
            new(1.02f, 1.80f), new(0.92f, 1.78f), new(0.5f, 1.62f), new(0, 1.60f)], 32, y => Land.Mix(Stone, Pale, Noise.Step(0.2f, 1.6f, y)));
        sketch.Lathe(default, [new(0.20f, 1.5f), new(0.13f, 1.7f), new(0.12f, 2.1f), new(0.18f, 2.18f), new(0.46f, 2.34f), new(0.50f, 2.42f), new(0.44f, 2.42f),
            new(0.2f, 2.32f), new(0, 2.32f)], 24, y => Land.Mix(Stone, Land.Rgb(0xe6dccf), Noise.Step(1.5f, 2.4f, y)));
        // The 22.5 degrees are 360 / 16 and must change with the number of boxes, so that each box
        // keeps facing outwards.
        for (var i = 0; i < 16; i++)
            sketch.Box(Sketch.Around(i * MathF.Tau / 16, 2.17f) + new Vector3(0, 0.36f, 0), new(0.05f, 0.15f, 0.11f), 0.03f, Bronze, SourceLine.Euler(0, -i * 22.5f, 0));
        sketch.Append(ClayMesher.Build(Bell(), []).Simplified(isCoarse ? 0.02f : 0.003f));
        return sketch;
    }

    static ClayPart Bell()
    {
        var part = new ClayPart("bell") { Cell = 0.028f, ShadeReach = 0.2f };
        for (var i = 0; i < 6; i++)
        {
            var outward = Sketch.Around(i * MathF.Tau / 6, 1);
            part.Shapes.Add(Bend(
                outward * 0.04f + new Vector3(0, 3.08f, 0), outward * 0.24f + new Vector3(0, 3.02f, 0), outward * 0.40f + new Vector3(0, 2.54f, 0),
                new(0.06f, 0.25f, 0.14f), Bronze, Land.Rgb(0x9ad0bc), Vector3.Normalize(outward + new Vector3(0, 0.5f, 0)), 0.35f));
        }
        // The stem starts just below the floor of the top bowl, at 2.32, and ends inside the upper
        // ends of the petals, so the parts join.
        part.Shapes.Add(new Shape
        {
            Kind = ShapeKind.Limb, Place = new(0, 2.3f, 0), End = new(0, 3.1f, 0),
            Radius = 0.09f, EndRadius = 0.04f, Color = new(Gold), EndColor = new(Gold),
        }.Ready());
        part.Shapes.Add(Bend(new(0, 3.08f, 0), new(0, 3.26f, 0), new(0.12f, 3.30f, 0), new(0.045f, 0.03f, 0.02f), Gold, Gold, default, 1));
        return part.Ready();
    }

    /// <summary>
    /// Follows a quadratic Bézier curve, with the radii blended in the same way. The curve is only
    /// drawn towards the middle values and does not reach them: petal radii of 0.06, 0.25 and 0.14
    /// give 0.015 + 0.125 + 0.035 = 0.175 halfway.
    /// </summary>
    static Shape Bend(Vector3 from, Vector3 over, Vector3 to, Vector3 radii, Vector3 color, Vector3 end, Vector3 flatAlong, float flatness)
    {
        const int steps = 12;
        var points = new Vector3[steps + 1];
        var thick = new float[steps + 1];
        for (var i = 0; i <= steps; i++)
        {
            var t = i / (float)steps;
            var u = 1 - i / (float)steps;
            points[i] = u * u * from + 2 * u * t * over + t * t * to;
            thick[i] = u * u * radii.X + 2 * u * t * radii.Y + t * t * radii.Z;
        }
        return new Shape
        {
            Kind = ShapeKind.Path, Place = from, Points = points, Radii = thick,
            Color = new(color), EndColor = new(end), FlatAlong = flatAlong, Flatness = flatness,
        }.Ready();
    }

    /// <summary>The water in the bowls and the jets between them, nearly transparent with some foam.</summary>
    public static Sketch Water(int sides)
    {
        var sketch = new Sketch();
        // Each surface lies below its bowl's rim and is slightly wider than the bowl's inside at
        // that height, so its edge is hidden in the stone.
        foreach (var (radius, height) in (ReadOnlySpan<(float, float)>)[(1.86f, 0.62f), (0.94f, 1.755f), (0.45f, 2.39f)])
        {
            var first = sketch.Add(new(0, height, 0), Vector3.UnitY, Land.Rgb(0xa9e4dc), 0.25f);
            // Adds 33 points for 32 triangles. The last one lies on the first and closes the
            // circle, because the last triangle uses first + 33.
            for (var i = 0; i <= 32; i++)
                sketch.Add(Sketch.Around(-i * MathF.Tau / 32, radius) + new Vector3(0, height, 0), Vector3.UnitY, Land.Rgb(0x6fc0c4), 0.10f);
            for (var i = 0; i < 32; i++)
                sketch.Triangle(first, first + 1 + i, first + 2 + i);
        }
        // Remembers where the jets' vertices begin, so that the change below leaves out the water
        // surfaces.
        var jets = sketch.Vertices.Count;
        // The jets start at the rim of one bowl and end at the water of the bowl below, given as
        // radius and height.
        AddJets(sketch, sides, 8, 0, new(0.98f, 1.78f), new(1.50f, 0.62f));
        AddJets(sketch, sides, 6, 0.3f, new(0.46f, 2.40f), new(0.78f, 1.76f));
        sketch.Change(jets, (ref vertex) => vertex.Open = 0.16f);
        return sketch;
    }

    static void AddJets(Sketch sketch, int sides, int count, float turn, Vector2 from, Vector2 to)
    {
        // Allocated outside the loop, because stack memory is only freed when the method returns.
        // The last index, 6, is also the divisor of t below.
        Span<Vector3> way = stackalloc Vector3[7];
        Span<float> thick = stackalloc float[7];
        for (var jet = 0; jet < count; jet++)
        {
            for (var i = 0; i < way.Length; i++)
            {
                var t = i / 6f;
                // The radius grows evenly while the height falls with the square of t, as in free
                // fall, plus a small arc. Halfway, a lower jet is at radius 1.24 and height 1.49 +
                // 0.03 = 1.52.
                way[i] = Sketch.Around(jet * MathF.Tau / count + turn, float.Lerp(from.X, to.X, t))
                    + new Vector3(0, float.Lerp(from.Y, to.Y, t * t) + 0.12f * t * (1 - t), 0);
                thick[i] = 0.035f + 0.02f * t;
            }
            sketch.Tube(way, thick, sides, Land.Rgb(0xe6fbf6), Land.Rgb(0xbfeee8));
        }
    }
}
