/*
 * Closes an island from below with two meshes, and does nothing for land without an isle. Build
 * averages the points of the outline to get a middle, then has Fringe and Rocks draw around it and
 * places both results there. Both meshes follow the same outline and take their height from the
 * land at the edge, so they meet without further alignment.
 */
using ContentTool.Models;
using Engine;

namespace ContentTool.Maps;

/// <summary>The underside of an island: a fringe of turf over its edge, and rock that narrows to a few points.</summary>
public static class Underside
{
    static readonly Vector3 Pale = Land.Rgb(0xb09db0), Rock = Land.Rgb(0x8a7796), Dark = Land.Rgb(0x54446e);

    /// <summary>
    /// Positions of the rows of rock: how far inward, as a share of the island's size, and how far down, as a share of its depth.
    /// </summary>
    static readonly (float Inward, float Down)[] Rows = [(0, 0), (0.02f, 0.13f), (0.12f, 0.30f), (0.30f, 0.48f), (0.55f, 0.68f), (0.80f, 0.88f), (1, 1)];

    public static void Build(MapBuilder map)
    {
        if (map.Land.Isle is not { } isle)
            return;
        var middle = isle.Outline.Aggregate(Vector2.Zero, (sum, p) => sum + p) / isle.Outline.Count;
        var at = new Vector3(middle.X, 0, middle.Y);
        map.PlaceInPieces(Fringe(map.Land, isle, at), "turf", "Ground", at);
        map.Place(Rocks(map.Land, isle, at), "rock of the island", "Solid", at, 0, castsShadow: false);
    }

    /// <summary>Turf that bulges over the edge and hangs down in scallops.</summary>
    static Sketch Fringe(Land land, Isle isle, Vector3 middle)
    {
        const int rows = 6;
        var sketch = new Sketch();
        var count = isle.Outline.Count;
        var along = 0f;
        var (grass, deep) = (land.Greens[1], land.Greens[0] * 0.85f);
        // Visits the first point twice, so that the last column of quads has a column to join and
        // the ring closes.
        for (var i = 0; i <= count; i++)
        {
            var edge = isle.Outline[i % count];
            var outward = isle.Outward(i % count);
            if (i > 0)
                along += Vector2.Distance(edge, isle.Outline[i - 1]);
            // The sine makes a scallop about every 2.4 m of edge (pi / 1.3), and the noise varies
            // how far it hangs.
            var scallop = MathF.Abs(MathF.Sin(along * 1.3f)) * (0.35f + 0.5f * Noise.At(edge.X * 0.7f, 5, edge.Y * 0.7f));
            var top = land.Color(edge.X - outward.X, edge.Y - outward.Y, Vector3.UnitY);
            // Six points from the inside outward. The first lies 0.7 below the ground, which hides
            // the inner rim; a negative Down, as at -0.3, lifts the turf above the ground.
            ReadOnlySpan<(float Outward, float Down, Vector3 Color)> rings =
            [
                (-3.4f, 0.7f, top), (-0.75f, 0.03f, top), (-0.3f, -0.06f, top),
                (0.14f, 0.02f, Land.Mix(top, grass, 0.5f)), (0.3f, 0.3f, Land.Mix(grass, deep, 0.3f)), (0.2f, 0.5f + scallop, deep),
            ];
            foreach (var (away, down, color) in rings)
            {
                var place = edge + outward * away;
                // Points outside the edge use the height at the edge itself, so the overhang
                // doesn't depend on heights beyond the island.
                sketch.Add(new Vector3(place.X, land.Height(away < 0 ? place.X : edge.X, away < 0 ? place.Y : edge.Y) - down, place.Y) - middle, default, color);
            }
        }
        for (var i = 0; i < count * rows; i++)
        {
            // Skips the last point of each column: for i = 5, i + 1 would be the first point of
            // the next column.
            if (i % rows < rows - 1)
                sketch.Quad(i, i + rows, i + rows + 1, i + 1);
        }
        sketch.Smooth();
        return sketch;
    }

    /// <summary>Draws rock. Each face has its own vertices, so that the rock looks as if it was cut.</summary>
    static Sketch Rocks(Land land, Isle isle, Vector3 middle)
    {
        // Uses one outline point in three, for broad faces. With 100 points there are 33 columns,
        // and the last face spans the leftover point.
        const int stride = 3;
        var sketch = new Sketch();
        var count = isle.Outline.Count / stride;
        // The depth follows the widest reach of the outline, so larger islands have deeper rock.
        var depth = isle.Outline.Max(p => Vector2.Distance(p, new(middle.X, middle.Z))) * 0.85f;
        for (var row = 0; row < Rows.Length - 1; row++)
        {
            for (var i = 0; i < count; i++)
            {
                var a = At(i, row);
                var b = At(i + 1, row);
                var c = At(i + 1, row + 1);
                var d = At(i, row + 1);
                Face(row, a, b, c);
                Face(row, a, c, d);
            }
        }
        return sketch;

        // The result depends only on the outline point and the row, so neighbouring faces compute
        // identical corners and no cracks open. Row 0 has no roughness and stays exactly on the
        // edge.
        Vector3 At(int i, int row)
        {
            var edge = isle.Outline[i % count * stride];
            var (inward, down) = Rows[row];
            var rough = row == 0 ? 0 : Noise.At(edge.X * 0.25f, row * 3, edge.Y * 0.25f) - 0.5f;
            var place = Vector2.Lerp(edge, new(middle.X, middle.Z), Math.Clamp(inward + rough * 0.16f, 0, 1));
            // The influence of the land's height fades to nothing at the lowest row. With depth
            // 20, no roughness and Down 0.48, the point is 0.52 * height - 0.15 - 9.6.
            return new(place.X - middle.X, land.Height(edge.X, edge.Y) * (1 - down) - 0.15f - depth * down * (1 + rough * 0.7f), place.Y - middle.Z);
        }

        void Face(int row, Vector3 a, Vector3 b, Vector3 c)
        {
            // The order of the corners decides which way the normal points, so reversing the
            // outline would turn the faces inside out.
            var normal = Vector3.Cross(b - a, c - a).Normalised();
            var color = Land.Mix(Land.Mix(Pale, Rock, Noise.At(a * 0.31f) * 1.4f), Dark, row / (Rows.Length - 1f));
            var first = sketch.Add(a, normal, color);
            sketch.Add(b, normal, color);
            sketch.Add(c, normal, color * 0.94f);
            sketch.Triangle(first, first + 1, first + 2);
        }
    }
}
