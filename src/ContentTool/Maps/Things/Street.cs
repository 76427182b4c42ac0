/*
 * Builds the meshes of street objects from boxes, tubes, turned outlines and single faces.
 * AddBunting adds to the caller's sketch, while the other public methods return a new one. Random
 * numbers come from fixed seeds, or in Fence from the number of points, so the same input gives
 * the same mesh. Stall passes its cloth to AddAwning strip by strip, and Paving passes the slabs
 * of one wedge to AddSlab. Both helpers count their indices from the number of vertices at their
 * start, so the order in which they add vertices matters.
 */
using ContentTool.Build;
using ContentTool.Models;

namespace ContentTool.Maps;

/// <summary>Lamps, stalls, paving and other objects of a town's streets.</summary>
public static class Street
{
    /// <summary>Number of wedges into which the round paving is divided, so that wedges far away or out of view cost little.</summary>
    public const int PavingParts = 6;

    static readonly Vector3 Wood = Land.Rgb(0x7a4f3c);

    /// <summary>Position of a lamp's glass, relative to the base of the lamp post.</summary>
    public static readonly Vector3 LampGlass = new(0.56f, 2.54f, 0);

    public static Sketch Lamp(bool isCoarse)
    {
        var sketch = new Sketch { IsCoarse = isCoarse };
        sketch.Tube([default, new(0, 0.3f, 0), new(0, 1.2f, 0), new(0, 2.5f, 0), new(0.10f, 2.85f, 0), new(0.36f, 2.98f, 0), new(0.56f, 2.86f, 0)],
            [0.13f, 0.075f, 0.055f, 0.045f, 0.04f, 0.035f, 0.03f], 10, Land.Rgb(0x3f4660), Land.Rgb(0x5a6384));
        sketch.Box(new(0, 0.06f, 0), new(0.19f, 0.08f, 0.19f), 0.04f, Land.Rgb(0x9a90a0));
        sketch.Lathe(new(0.56f, 2.44f, 0), [new(0.20f, 0.18f), new(0.19f, 0.22f), new(0.06f, 0.38f), new(0, 0.40f)], 20, _ => Land.Rgb(0x4f9a94));
        // The glass spans heights from 2.37 to 2.63 on the same axis as LampGlass, so the two have
        // to be moved together.
        sketch.Lathe(new(0.56f, 2.44f, 0), [new(0, -0.07f), new(0.07f, -0.06f), new(0.15f, 0.02f), new(0.16f, 0.19f)], 20, _ => Land.Rgb(0xffd98a), 1);
        return sketch;
    }

    public static Sketch Stall(bool isCoarse)
    {
        var sketch = new Sketch { IsCoarse = isCoarse };
        var random = new Random(5);
        float Any(float from, float to) => float.Lerp(from, to, random.NextSingle());
        foreach (var (x, z) in (ReadOnlySpan<(int, int)>)[(1, 1), (1, -1), (-1, 1), (-1, -1)])
        {
            // Boxes take their middle and half their size, so using this value for both stands the
            // post on the ground. Front posts are 2.0 high and back posts 2.4, to suit the slope
            // of the awning.
            var half = z > 0 ? 1.0f : 1.2f;
            sketch.Box(new(x * 1.15f, half, z * 0.65f), new(0.06f, half, 0.06f), 0.02f, Wood);
        }
        sketch.Box(new(0, 0.82f, 0.1f), new(1.22f, 0.05f, 0.62f), 0.03f, Land.Rgb(0xb07a4c));
        sketch.Box(new(0, 0.45f, 0.66f), new(1.16f, 0.34f, 0.04f), 0.02f, Land.Rgb(0x8f5f40));
        for (var i = 0; i < 9; i++)
            AddAwning(sketch, -1.55f + i * 0.345f, Land.Rgb(i % 2 == 0 ? 0xd9694e : 0xfbeeda));
        ReadOnlySpan<int> fruit = [0xe2583e, 0xf2b13e, 0x8ab04c];
        // Whole-number division gives each of the three crates ten fruits: i = 17 gives 1, so that
        // fruit lies around x = 0 and has the second colour.
        for (var i = 0; i < 30; i++)
        {
            var size = Any(0.07f, 0.10f);
            sketch.Box(new(-0.85f + i / 10 * 0.85f + Any(-0.27f, 0.27f), 0.93f + Any(0, 0.12f), 0.15f + Any(-0.3f, 0.3f)), new(size), size * 0.85f, Land.Rgb(fruit[i / 10]),
                SourceLine.Euler(Any(0, 90), Any(0, 90), 0));
        }
        for (var i = -1; i <= 1; i++)
            sketch.Box(new(i * 0.85f, 0.90f, 0.15f), new(0.38f, 0.06f, 0.42f), 0.03f, Land.Rgb(0xc99a62));
        return sketch;
    }

    /// <summary>Adds a strip of cloth that can be seen from both sides.</summary>
    static void AddAwning(Sketch sketch, float left, Vector3 color)
    {
        // The underside is a layer of its own with opposite normals. It is darker and 0.012 lower,
        // so that the two layers do not coincide.
        foreach (var side in (ReadOnlySpan<int>)[1, -1])
        {
            var first = sketch.Vertices.Count;
            for (var i = 0; i <= 6; i++)
            {
                var t = i / 6f;
                // The depth stops growing at t = 5/6, so the last row hangs straight below the one
                // before it, at z = 1.15. With the extra 0.20 this makes a flap about 0.22 high.
                var place = new Vector3(left, 2.62f - 0.42f * t - 0.096f * MathF.Sin(t * 3.1f) - (i == 6 ? 0.20f : 0) - (side < 0 ? 0.012f : 0), -0.80f + 2.34f * MathF.Min(t, 5 / 6f));
                var shade = color * (i == 6 ? 0.9f : 1) * (side < 0 ? 0.6f : 1);
                sketch.Add(place, Vector3.Normalize(new(0, side, 0.35f * side)), shade);
                sketch.Add(place + new Vector3(0.345f, 0, 0), Vector3.Normalize(new(0, side, 0.35f * side)), shade);
            }
            // Each row added a left and a right vertex, hence the steps of two: seven rows give 14
            // vertices and six quads.
            for (var i = 0; i < 12; i += 2)
                sketch.Outward(first + i, first + i + 2, first + i + 3, first + i + 1);
        }
    }

    public static Sketch Barrel(bool isCoarse)
    {
        var sketch = new Sketch { IsCoarse = isCoarse };
        // The outline climbs the outside to the rim at 0.78, then turns down inside and in to the
        // axis, which leaves a lid sunk by 0.05.
        sketch.Lathe(default, [new(0.27f, 0), new(0.36f, 0.30f), new(0.36f, 0.45f), new(0.27f, 0.78f), new(0.24f, 0.78f), new(0.24f, 0.73f), new(0, 0.73f)], 12,
            y => Land.Mix(Land.Rgb(0x8a5a3a), Land.Rgb(0xb98455), Noise.Chance((int)(y * 20), 1, 1)));
        // The two radii of a hoop follow the bulge: the lower hoop widens upwards, the upper one
        // narrows. Both stand out by 0.03 to 0.04 from the barrel, whose radius is about 0.31
        // there.
        foreach (var (height, low, high) in (ReadOnlySpan<(float, float, float)>)[(0.14f, 0.345f, 0.365f), (0.62f, 0.352f, 0.338f)])
            sketch.Lathe(default, [new(0.30f, height - 0.05f), new(low, height - 0.035f), new(high, height + 0.035f), new(0.30f, height + 0.05f)], 12, _ => Land.Rgb(0x4a4a5c));
        return sketch;
    }

    public static Sketch Crate(bool isCoarse)
    {
        var sketch = new Sketch { IsCoarse = isCoarse };
        var slat = Land.Rgb(0xc9935e);
        sketch.Box(new(0, 0.30f, 0), new(0.30f, 0.28f, 0.30f), 0.02f, Land.Rgb(0xa87248));
        foreach (var side in (ReadOnlySpan<int>)[1, -1])
        {
            foreach (var height in (ReadOnlySpan<float>)[0.05f, 0.55f])
            {
                sketch.Box(new(0, height, side * 0.30f), new(0.33f, 0.05f, 0.035f), 0.012f, slat);
                sketch.Box(new(side * 0.30f, height, 0), new(0.035f, 0.05f, 0.33f), 0.012f, slat);
                // The height also selects the z side here, so the four passes of the two loops put
                // one post on each corner: side 1 with height 0.05 gives x = 0.30, z = -0.30.
                sketch.Box(new(side * 0.30f, 0.30f, height < 0.3f ? -0.30f : 0.30f), new(0.04f, 0.28f, 0.04f), 0.012f, slat);
            }
        }
        return sketch;
    }

    public static Sketch Pot(bool isCoarse)
    {
        var sketch = new Sketch { IsCoarse = isCoarse };
        sketch.Lathe(default, [new(0.30f, 0), new(0.42f, 0.34f), new(0.45f, 0.36f), new(0.45f, 0.44f), new(0.38f, 0.44f), new(0.36f, 0.36f), new(0, 0.36f)], 14,
            y => Land.Mix(Land.Rgb(0xb06a4a), Land.Rgb(0xd99a70), Noise.Step(0, 0.45f, y)));
        return sketch;
    }

    /// <summary>Adds flags on a sagging cord between two points.</summary>
    public static void AddBunting(Sketch sketch, Vector3 from, Vector3 to)
    {
        ReadOnlySpan<int> colors = [0xd9694e, 0xf2c04e, 0x4f9a94, 0xf6ead2, 0x8f7fc0];
        // The two points must differ and must not lie one above the other. Otherwise a zero vector
        // is normalised here or for outward, and NaN gets into the flags.
        var along = Vector3.Normalize(to - from);
        // A distance of 5 gives 10 pieces of cord and nine flags, as the end point gets none.
        var count = Math.Max(4, (int)(Vector3.Distance(from, to) / 0.46f));
        var before = from;
        var outward = Vector3.Normalize(Vector3.Cross(along, Vector3.UnitY));
        for (var i = 1; i <= count; i++)
        {
            var t = i / (float)count;
            // The cord sags by 0.75 in the middle, whatever its length, and by nothing at its
            // ends.
            var place = Vector3.Lerp(from, to, t) - new Vector3(0, 3 * t * (1 - t), 0);
            sketch.Tube([before, place], [0.010f, 0.010f], 4, Land.Rgb(0xefe2c8), Land.Rgb(0xefe2c8));
            before = place;
            if (i == count)
                break;
            var color = Land.Rgb(colors[i % 5]);
            var normal = outward + new Vector3(0, 0.5f, 0);
            var first = sketch.Vertices.Count;
            sketch.Add(place - along * 0.13f, normal, color);
            sketch.Add(place + along * 0.13f, normal, color);
            sketch.Add(place - new Vector3(0, 0.30f, 0), normal, color * 0.9f, 1, 0.5f);
            sketch.Triangle(first, first + 1, first + 2);
        }
    }

    /// <summary>Draws posts along a path over the land, with two rails between them.</summary>
    public static Sketch Fence(Land land, Vector3 middle, IReadOnlyList<Vector2> way)
    {
        var sketch = new Sketch();
        var random = new Random(way.Count);
        float Any(float from, float to) => float.Lerp(from, to, random.NextSingle());
        for (var i = 0; i < way.Count; i++)
        {
            var foot = land.Place(way[i].X, way[i].Y) - middle;
            // The post reaches from 0.10 below the ground to 0.94 above it, so its foot stays
            // buried when it is tilted.
            sketch.Box(foot + new Vector3(0, 0.42f, 0), new(0.085f, 0.52f, 0.085f), 0.035f, Land.Rgb(0x9a6c4a), SourceLine.Euler(Any(-4, 4), Any(0, 40), Any(-4, 4)));
            if (i == way.Count - 1)
                break;
            var next = land.Place(way[i + 1].X, way[i + 1].Y) - middle;
            foreach (var height in (ReadOnlySpan<float>)[0.35f, 0.68f])
            {
                var a = foot + new Vector3(0, height, 0);
                var b = next + new Vector3(0, height + Any(-0.04f, 0.04f), 0);
                sketch.Tube([a, (a + b) / 2 + new Vector3(0, Any(-0.03f, 0.02f), 0), b], [0.045f, 0.05f, 0.045f], 6, Land.Rgb(0xa87a54), Land.Rgb(0xb98a60));
            }
        }
        return sketch;
    }

    /// <summary>
    /// Draws one wedge of paving, made of rings of single slabs, some of which are missing towards the edge. The coarse version has flat
    /// slabs on a dark ground.
    /// </summary>
    public static Sketch Paving(float inner, int rings, int part, bool isCoarse)
    {
        var sketch = new Sketch { IsCoarse = isCoarse };
        // Each wedge runs through the slabs of the whole circle with the same seed, so a slab's
        // colour and height do not depend on the wedge, nor on whether the version is coarse.
        var random = new Random(3);
        for (var ring = 0; ring < rings; ring++)
        {
            var radius = inner + ring * 0.66f;
            // Slabs are about 0.95 long: a radius of 3 gives 19 of them. A radius below about 0.15
            // gives zero, and the ring stays empty.
            var count = (int)(MathF.Tau * radius / 0.95f);
            for (var i = 0; i < count; i++)
            {
                // Odd rings are turned by half a slab so that their joints are staggered. Dividing
                // by the radius turns a length of 0.03 into an angle, which keeps the joints
                // equally wide in all rings.
                var from = (i + 0.5f * (ring & 1)) * MathF.Tau / count + 0.03f / radius;
                var to = (i + 1 + 0.5f * (ring & 1)) * MathF.Tau / count - 0.03f / radius;
                var place = Sketch.Around((from + to) / 2, 4);
                // Thins out the last three rings, with limits of 0.42, 0.54 and 0.66 from the
                // inside out.
                if (ring > rings - 4 && Noise.At(place.X, ring, place.Z) < 0.30f + 0.12f * (ring - rings + 4))
                    continue;
                var color = Land.Mix(Land.Mix(Land.Rgb(0xad9f90), Land.Rgb(0xd2c3ae), random.NextSingle()), Land.Rgb(0x968aa0), random.NextSingle() < 0.2f ? 0.7f : 0.1f);
                // This number has to be drawn before the wedge is tested, or later slabs would
                // differ between wedges. The test goes by the slab's middle. In odd rings the last
                // middle is at a full turn, which gives 6, and the remainder takes it back to
                // wedge 0.
                var height = 0.045f + random.NextSingle() * 0.022f;
                // Every fifth ring is made of brick.
                if ((int)((from + to) / 2 / MathF.Tau * PavingParts) % PavingParts == part)
                    AddSlab(sketch, radius, from, to, height, ring % 5 == 3 ? Land.Mix(color, Land.Rgb(0xb97a62), 0.6f) : color);
            }
        }
        return sketch;
    }

    /// <summary>
    /// Adds four inset corners of the top and then four corners of the full outline, both in the
    /// same order around the slab, as the indices below rely on that.
    /// </summary>
    static void AddSlab(Sketch sketch, float radius, float from, float to, float height, Vector3 color)
    {
        const float bevel = 0.035f;
        var outer = radius + 0.62f;
        var inset = bevel / radius;
        var ahead = Sketch.Around((from + to) / 2, 1);
        var first = sketch.Vertices.Count;
        var side = new Vector3(-ahead.Z, 0, ahead.X);
        foreach (var (angle, outward) in (ReadOnlySpan<(float, float)>)[(from + inset, radius + bevel), (to - inset, radius + bevel), (to - inset, outer - bevel), (from + inset, outer - bevel)])
            sketch.Add(Sketch.Around(angle, outward) + new Vector3(0, height, 0), Vector3.UnitY, color);
        foreach (var (angle, outward, away) in (ReadOnlySpan<(float, float, Vector3)>)[(from, radius, -ahead - side), (to, radius, side - ahead), (to, outer, ahead + side), (from, outer, ahead - side)])
        {
            var place = Sketch.Around(angle, outward);
            if (sketch.IsCoarse)
                sketch.Add(place + new Vector3(0, 0.015f, 0), Vector3.UnitY, color * 0.8f, 0.85f);
            else
                sketch.Add(place - new Vector3(0, 0.01f, 0), Vector3.Normalize(away + Vector3.UnitY * 0.6f), color * 0.62f, 0.5f);
        }
        sketch.Outward(first, first + 1, first + 2, first + 3);
        if (sketch.IsCoarse)
        {
            // In the coarse version the outline is a flat, dark quad at height 0.015 that shows in
            // the joints, so the four sloping sides are left out.
            sketch.Outward(first + 4, first + 5, first + 6, first + 7);
            return;
        }
        // Side i joins edge i of the top to the same edge of the outline; the remainder closes the
        // last side from corner 3 to corner 0.
        for (var i = 0; i < 4; i++)
            sketch.Outward(first + (i + 1) % 4, first + i, first + 4 + i, first + 4 + (i + 1) % 4);
    }
}
