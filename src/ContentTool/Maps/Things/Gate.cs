/*
 * Builds a standing stone ring and the disc of light inside it as two separate sketches. Build
 * collects shapes in a ClayPart, has ClayMesher turn them into a mesh, simplifies that, and only
 * then adds small glowing boxes. Veil computes its disc directly, vertex by vertex, around the
 * origin, so it fits the ring only when moved by Middle. The disc's radii of 1.22 and 1.30 have to
 * stay below the ring's 1.42 and 1.52.
 */
using ContentTool.Models;

namespace ContentTool.Maps;

/// <summary>A ring of old stones with light in it: the way to other islands.</summary>
public static class Gate
{
    /// <summary>The middle of the ring above the ground.</summary>
    public static readonly Vector3 Middle = new(0, 1.72f, 0);

    public static Sketch Build()
    {
        var (stone, pale) = (new Paint(Land.Rgb(0x8f8aa0)), new Paint(Land.Rgb(0xbdb4bd)));
        var part = new ClayPart("gate") { Cell = 0.055f, ShadeReach = 0.35f };
        for (var i = 0; i < 15; i++)
        {
            // The stones run from 0.55 radians below the horizontal on one side, over the top at i
            // = 7, to 0.55 below it on the other. That leaves the bottom open, where two cones
            // form the base.
            var angle = -0.55f + i / 14f * (MathF.PI + 1.10f);
            var color = Paint.Between(stone, pale, Noise.Chance(i, 4, 2));
            part.Shapes.Add(new Shape
            {
                Kind = ShapeKind.Box, Place = new(MathF.Cos(angle) * 1.42f, 1.72f + MathF.Sin(angle) * 1.52f, 0), Size = new(0.235f, 0.20f, 0.27f + 0.04f * Noise.Chance(i, 1, 1)),
                Radius = 0.06f, Blend = 0.01f, Turn = SourceLine.Euler(0, 0, angle * 180 / MathF.PI), Color = color, EndColor = color,
            }.Ready());
        }
        part.Shapes.Add(new Shape { Kind = ShapeKind.Cone, Place = new(0, 0.12f, 0), Height = 0.16f, Radius = 2.05f, EndRadius = 1.85f, Edge = 0.06f, Depth = 0.62f, Color = stone, EndColor = stone }.Ready());
        part.Shapes.Add(new Shape { Kind = ShapeKind.Cone, Place = new(0, 0.33f, 0), Height = 0.09f, Radius = 1.62f, EndRadius = 1.5f, Edge = 0.05f, Depth = 0.6f, Color = pale, EndColor = pale }.Ready());
        foreach (var side in (ReadOnlySpan<int>)[1, -1])
        {
            var horn = new Vector3[] { new(side * 1.45f, 3.1f, 0), new(side * 1.66f, 3.42f, 0), new(side * 1.69f, 3.72f, 0), new(side * 1.54f, 3.95f, 0), new(side * 1.35f, 4.1f, 0) };
            part.Shapes.Add(new Shape { Kind = ShapeKind.Path, Place = horn[0], Points = horn, Radii = [0.14f, 0.13f, 0.10f, 0.06f, 0.025f], Blend = 0.05f, Color = stone, EndColor = stone }.Ready());
        }
        // Noise roughens only points within 0.2 of the surface; farther points keep their plain
        // distance and need no noise lookup.
        part.Relief = (p, distance) => MathF.Abs(distance) < 0.2f ? distance + 0.035f * (Noise.At(p * 4) - 0.5f) : distance;
        part.Finish = (p, normal, color) => new(Rock.Mossy(p, normal, color.Color, 0.70f));
        var sketch = ClayMesher.Build(part.Ready(), []);
        // Has to run before the glowing boxes are added, so that these small pieces keep their
        // exact shape.
        Simplifier.Run(sketch, 0.006f);
        for (var i = 0; i < 7; i++)
        {
            var angle = 0.15f + i / 6f * (MathF.PI - 0.3f);
            sketch.Box(new(MathF.Cos(angle) * 1.42f, 1.72f + MathF.Sin(angle) * 1.52f, 0.27f), new(0.06f, 0.06f, 0.035f), 0.03f, Land.Rgb(0x6ff0dc), glow: 1);
        }
        return sketch;
    }

    /// <summary>The light in the ring.</summary>
    public static Sketch Veil()
    {
        const int rings = 14, sides = 48;
        var sketch = new Sketch();
        for (var i = 0; i < (rings + 1) * (sides + 1); i++)
        {
            // Each ring has sides + 1 vertices, the last repeating the first after a full turn: i
            // = 50 is ring 1, vertex 1. The vertices of ring 0 all lie in the centre.
            var (outward, angle) = (i / (sides + 1) / (float)rings, i % (sides + 1) * MathF.Tau / sides);
            // The angle is multiplied by whole numbers, 3 and 5, so that both waves match where
            // the circle closes.
            var (wide, fine) = (0.5f + 0.5f * MathF.Sin(angle * 3 + outward * 9), 0.5f + 0.5f * MathF.Sin(angle * 5 - outward * 14 + 1));
            var color = Land.Mix(Land.Mix(Land.Rgb(0x2c5f9a), Land.Rgb(0x3fc0b4), wide), Land.Rgb(0xf4ffe8), Noise.Step(0.55f, 1, wide * fine) + Noise.Step(0.35f, 0, outward) * 0.8f);
            sketch.Add(new(MathF.Cos(angle) * 1.22f * outward, MathF.Sin(angle) * 1.30f * outward, 0.05f * MathF.Sin(outward * 6)), Vector3.UnitZ, color, Noise.Step(1.02f, 0.75f, outward) * 0.92f, 0, 1);
        }
        for (var i = 0; i < rings * sides; i++)
        {
            // Steps over the repeated vertex at the end of each ring: i = 48 begins ring 1 and
            // gives a = 49.
            var a = i / sides * (sides + 1) + i % sides;
            sketch.Quad(a, a + sides + 1, a + sides + 2, a + 1);
        }
        return sketch;
    }
}
