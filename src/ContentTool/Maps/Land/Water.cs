/*
 * Builds a pond around its middle, and does nothing for land without one. Build places a mesh for
 * the water, a mesh with the reeds and lily pads, and a flat square registered as a surface of its
 * own. Surface and Plants work relative to the middle, and add it back whenever they ask the land
 * about a point. The plants use a fixed seed, so the same pond gets the same plants.
 */
using ContentTool.Models;

namespace ContentTool.Maps;

/// <summary>The surface of a pond, its reeds and its lily pads.</summary>
public static class Water
{
    /// <summary>
    /// Height of the water in the land's coordinates. Lily pads and the registered surface use it
    /// too, so they move along with it.
    /// </summary>
    public const float Level = -0.62f;

    static readonly Vector3 Stem = Land.Rgb(0x4d7a48), Tip = Land.Rgb(0xa8c068);

    public static void Build(MapBuilder map)
    {
        if (map.Land.Pond is not { } pond)
            return;
        var middle = new Vector3(pond.Middle.X, 0, pond.Middle.Y);
        // Half the side of the square of water. It is wider than the pond, so that the banks, not
        // the mesh, end the water.
        var reach = pond.Size * 1.85f;
        map.Place(Surface(map.Land, middle, reach), "water", "Water", middle, 0, castsShadow: false);
        map.Place(Plants(map.Land, middle, pond.Size), "reeds", "Foliage", middle, 80);
        // The full square, without the gaps that Surface leaves under the land. AddSurface gets no
        // position, so the corners are moved to the middle first.
        var corners = new[] { new Vector3(-reach, Level, -reach), new(-reach, Level, reach), new(reach, Level, reach), new(reach, Level, -reach) };
        map.AddSurface("Water", Array.ConvertAll(corners, c => c + middle), [0, 1, 2, 0, 2, 3]);
    }

    /// <summary>Draws the surface of the water. The light value of each vertex stores the depth of the water.</summary>
    static Sketch Surface(Land land, Vector3 middle, float reach)
    {
        const int cells = 46;
        var sketch = new Sketch();
        for (var i = 0; i < (cells + 1) * (cells + 1); i++)
        {
            // Maps column and row from 0 to 46 onto -reach to reach; number 23 falls on the
            // middle.
            var place = new Vector3((i % (cells + 1) * 2f / cells - 1) * reach, Level, (i / (cells + 1) * 2f / cells - 1) * reach);
            // Ground at -1.22 is 0.6 below the water and gives 0.5. From 1.2 down the value stays
            // 1, and above the water it is 0.
            var depth = Math.Clamp((Level - land.Height(middle.X + place.X, middle.Z + place.Z)) / 1.2f, 0, 1);
            sketch.Add(place, Vector3.UnitY, Land.Mix(Land.Rgb(0x8fd0c4), Land.Rgb(0x2f6f8a), Noise.Step(0, 0.8f, depth)), depth);
        }
        for (var i = 0; i < cells * cells; i++)
        {
            var a = i / cells * (cells + 1) + i % cells;
            // Leaves out parts below the land, because nobody sees them.
            if (!IsDry(a) || !IsDry(a + 1) || !IsDry(a + cells + 1) || !IsDry(a + cells + 2))
                sketch.Quad(a, a + cells + 1, a + cells + 2, a + 1);
        }
        sketch.Keep((_, _, _) => true);
        return sketch;

        // The margin of 0.4 keeps cells that run a little way under the bank, so the coarse grid
        // leaves no gap at the shore. It reads the vertices, so they must be added before the
        // quads.
        bool IsDry(int corner) => land.Height(middle.X + sketch.Vertices[corner].Position.X, middle.Z + sketch.Vertices[corner].Position.Z) > Level + 0.4f;
    }

    static Sketch Plants(Land land, Vector3 middle, float size)
    {
        var sketch = new Sketch();
        var random = new Random(7);
        float Any(float from, float to) => float.Lerp(from, to, random.NextSingle());
        for (var i = 0; i < 520; i++)
        {
            var around = Sketch.Around(Any(0, MathF.Tau), Any(size, size * 1.55f));
            var x = middle.X + around.X * 1.2f;
            var z = middle.Z + around.Z;
            // Keeps reeds in a strip along the shore, from 1.2 on the water side to 0.6 on the
            // land side. The noise thins them into groups, so far fewer than 520 tries succeed.
            if (land.ToShore(x, z) is > 0.6f or < -1.2f || Noise.At(x * 0.35f, 12, z * 0.35f) < 0.52f)
                continue;
            var foot = land.Place(x, z, -0.05f) - middle;
            var height = Any(0.6f, 1.25f);
            var lean = new Vector3(Any(-0.12f, 0.12f), 0, Any(-0.12f, 0.12f));
            // Height and lean both grow in proportion to the share, so the stem is straight but
            // tilted.
            Vector3 At(float share) => foot + Vector3.UnitY * height * share + lean * share;
            sketch.Tube([At(0), At(0.5f), At(0.96f)], [0.020f, 0.016f, 0.008f], 4, Stem, Tip);
            // Adds a thicker brown head near the tip. The test counts tries, not reeds that grew.
            if (i % 3 == 0)
                sketch.Tube([At(0.72f), At(0.95f)], [0.03f, 0.028f], 6, Land.Rgb(0x7a4a34), Land.Rgb(0x9a6444));
            for (var leaf = 0; leaf < 3; leaf++)
            {
                var bend = new Vector3(Any(-0.3f, 0.3f), 0, Any(-0.3f, 0.3f));
                var side = Vector3.Normalize(new(-bend.Z, 0, bend.X)) * 0.028f;
                var first = sketch.Add(foot - side, Vector3.UnitY, Stem, 0.7f);
                sketch.Add(foot + side, Vector3.UnitY, Stem, 0.7f);
                // Leaves end at 50 to 85% of the stem's height, and only their tips get sway, so
                // the feet stay in place.
                sketch.Add(foot + Vector3.UnitY * height * Any(0.5f, 0.85f) + bend, Vector3.UnitY, Tip, 1, 0.8f);
                sketch.Triangle(first, first + 1, first + 2);
            }
        }
        for (var i = 0; i < 60; i++)
        {
            var place = new Vector3(Any(-size, size), Level, Any(-size, size) * 0.8f);
            // Lilies need open water, at least 1 from the shore.
            if (land.ToShore(middle.X + place.X, middle.Z + place.Z) < -1 && Noise.At((middle.X + place.X) * 0.3f, 31, (middle.Z + place.Z) * 0.3f) > 0.48f)
                AddLily(sketch, place, Any(0.16f, 0.34f), Any(0, 6), Any(0, 1), i % 3 == 0);
        }
        return sketch;
    }

    static void AddLily(Sketch sketch, Vector3 place, float size, float turn, float shade, bool blooms)
    {
        var color = Land.Mix(Land.Rgb(0x5a9a5a), Land.Rgb(0x98c268), shade);
        var first = sketch.Add(place + new Vector3(0, 0.02f, 0), Vector3.UnitY, color * 0.85f);
        // The 13 rim points span 5.78 of 6.28 radians, which leaves a notch of about 29 degrees.
        // The loop below makes 12 triangles and doesn't close it.
        for (var i = 0; i <= 12; i++)
            sketch.Add(place + Sketch.Around(-turn - 0.25f - i / 12f * 5.78f, size) + new Vector3(0, 0.025f, 0), Vector3.UnitY, color);
        for (var i = 0; i < 12; i++)
            sketch.Triangle(first, first + 1 + i, first + 2 + i);
        // The petals have fixed measures, so a bloom is equally large on small and large pads.
        for (var petal = 0; blooms && petal < 7; petal++)
        {
            var direction = Sketch.Around(petal * MathF.Tau / 7, 1);
            var side = new Vector3(-direction.Z, 0, direction.X) * 0.035f;
            first = sketch.Add(place + new Vector3(0, 0.05f, 0), Vector3.UnitY, Land.Rgb(0xf3a7b8));
            sketch.Add(place + direction * 0.09f + side + new Vector3(0, 0.07f, 0), Vector3.UnitY, Land.Rgb(0xfbd5da));
            sketch.Add(place + direction * 0.13f + new Vector3(0, 0.14f, 0), Vector3.UnitY, Land.Rgb(0xfff0ec));
            sketch.Add(place + direction * 0.09f - side + new Vector3(0, 0.07f, 0), Vector3.UnitY, Land.Rgb(0xfbd5da));
            sketch.Quad(first, first + 1, first + 2, first + 3);
        }
    }
}
