/*
 * Reads lines for pieces that are built from vertices directly instead of from the shapes of a
 * part. Each case takes its values from the line at once, in the order of the text, and adds a
 * function to the plan that draws the piece later. Slabs and coins go through Plain, flat effects
 * through Sheet, and blades and cords have readers of their own. An unknown word returns false
 * with nothing read from the line.
 */
using ContentTool.Build;

namespace ContentTool.Models;

public sealed partial class ModelReader
{
    /// <summary>Reads pieces with sharp edges, and flat ones for effects, whose vertices store their opacity.</summary>
    bool ReadPiece(string word, SourceLine line)
    {
        switch (word)
        {
            case "blade":
                ReadBlade(line);
                return true;
            case "cord":
                ReadCord(line);
                return true;
            case "slab":
                var slab = line.Vector("The middle");
                var half = line.Vector("Half the size");
                var dye = Color(line).Color;
                _plan.Pieces.Add((sketch, _) => sketch.Append(Plain(form => form.Box(slab, half, 0, dye))));
                return true;
            case "coin":
                var coin = line.Vector("The middle");
                var round = line.Positive("The radius");
                var thick = line.Positive("Half the thickness");
                var paint = Color(line).Color;
                var count = line.Has("ring") ? (int)line.Positive("The number") : 1;
                // Turns copy i around the vertical axis of the model, not around the coin: a ring
                // of 4 stands at 0, 90, 180 and 270 degrees, so the middle must lie off that axis
                // for the copies to spread. With a pixel above 0 the coin gets 40 steps whatever
                // its radius.
                _plan.Pieces.Add((sketch, pixel) =>
                {
                    for (var i = 0; i < count; i++)
                        sketch.Append(Plain(form => form.Lathe(coin, [new(round, thick), new(0, thick)], pixel > 0 ? 40 : round > 0.5f ? 64 : 32, _ => paint)), Matrix4x4.CreateRotationY(i * MathF.Tau / count));
                });
                return true;
            case "sweep":
                var radius = line.Positive("The radius");
                var width = line.Positive("The width");
                var (from, to, (tip, tail)) = (line.Float("The first angle"), line.Float("The last angle"), Colors(line));
                // Sheet calls this for each vertex, with u along the arc and v from the inner rim
                // to the outer one. The power of 0.7 puts the widest place at about u = 0.37,
                // closer to the first angle than to the last.
                _plan.Pieces.Add((sketch, _) => Sheet(sketch, 24, 6, (u, v) =>
                {
                    var (sin, cos) = MathF.SinCos(float.DegreesToRadians(float.Lerp(from, to, u)));
                    // Draws an arc that is wide in the middle and pointed at both ends. Its outer rim is the cutting edge.
                    var outward = radius - width * (1 - v) * MathF.Sin(MathF.PI * MathF.Pow(u, 0.7f));
                    // The opacity is zero on the inner rim and at both ends. It rises slowly over
                    // the first 60 percent of the arc but falls within the last 8, so the bright
                    // end is the one at the last angle.
                    return (new(sin * outward, 0, cos * outward), Paint.Between(tail, tip, u * v), v * v * Noise.Step(0, 0.6f, u) * Noise.Step(1, 0.92f, u));
                }));
                return true;
            case "star":
                var points = (int)line.Positive("The points");
                var (outer, inner, (core, rim)) = (line.Positive("The outer radius"), line.Positive("The inner radius"), Colors(line));
                // Two columns for each point put every column on a tip or a notch. Five points
                // give columns 0 to 10, and since 10 is even like 0, the outline closes on a tip.
                _plan.Pieces.Add((sketch, _) => Sheet(sketch, points * 2, 2, (u, v) =>
                {
                    var (sin, cos) = MathF.SinCos(u * MathF.Tau);
                    // Rounds because u is a fraction: a product just below 3 would be cut to 2,
                    // and a notch would become a tip.
                    var outward = v * ((int)MathF.Round(u * points * 2) % 2 == 0 ? outer : inner);
                    return (new(sin * outward, cos * outward, 0), Paint.Between(core, rim, v), 1 - v);
                }));
                return true;
            case "pillar":
                var (foot, top, height, (low, high)) = (line.Positive("The lower radius"), line.Positive("The upper radius"), line.Positive("The height"), Colors(line));
                _plan.Pieces.Add((sketch, _) => Sheet(sketch, 32, 8, (u, v) =>
                {
                    var (sin, cos) = MathF.SinCos(u * MathF.Tau);
                    var outward = float.Lerp(foot, top, v * v);
                    // Eight stripes on 32 columns leave four columns for each, so the factor runs
                    // through 1, 0.55, 0.1 and 0.55. Fewer columns would lose the stripes. The
                    // opacity reaches zero at the top.
                    return (new(sin * outward, v * height, cos * outward), Paint.Between(low, high, v), (1 - v) * (0.55f + 0.45f * MathF.Cos(u * MathF.Tau * 8)));
                }));
                return true;
            case "curtain":
                var (length, drop, folds, (hem, air)) = (line.Positive("The length"), line.Positive("The height"), line.Positive("The folds"), Colors(line));
                _plan.Pieces.Add((sketch, _) => Sheet(sketch, 64, 6, (u, v) =>
                {
                    // Makes the folds of the cloth differ in width. The hem is the brightest part.
                    var fold = MathF.Sin(u * folds * MathF.Tau) + 0.5f * MathF.Sin(u * folds * 1.7f * MathF.Tau + 1);
                    // The fold stays between -1.5 and 1.5, so its factor lies between about 0.2
                    // and 1 and no fold vanishes. The hem itself has no opacity; the first row
                    // above it, at v = 1/6, already has the full value of the first factor.
                    var solid = MathF.Min(v * 6, 1) * (1 - v) * Noise.Step(0, 0.2f, u) * Noise.Step(1, 0.8f, u) * (0.6f + 0.27f * fold);
                    return (new((u - 0.5f) * length, v * drop, fold * length / folds / 16), Paint.Between(hem, air, v), solid);
                }));
                return true;
            case "disc":
                var (size, (middle, edge)) = (line.Positive("The radius"), Colors(line));
                _plan.Pieces.Add((sketch, _) => Sheet(sketch, 32, 4, (u, v) =>
                {
                    var (sin, cos) = MathF.SinCos(u * MathF.Tau);
                    return (new(sin * v * size, 0, cos * v * size), Paint.Between(middle, edge, v), 1 - v);
                }));
                return true;
            default:
                return false;
        }
    }

    /// <summary>Draws a flat object with few vertices, because such objects are shown in large numbers.</summary>
    static Sketch Plain(Action<Sketch> draw)
    {
        // A sketch of its own keeps the coarse setting away from the other pieces. It is set
        // before the drawing starts, and the caller appends the result.
        var form = new Sketch { IsCoarse = true };
        draw(form);
        return form;
    }

    /// <summary>Adds a grid of vertices. For u and v between 0 and 1, a function returns the position, colour and opacity.</summary>
    static void Sheet(Sketch sketch, int columns, int rows, Func<float, float, (Vector3 Place, Paint Color, float Solid)> at)
    {
        // The sketch may already hold other pieces, so the corners of the quads below count from
        // here.
        var first = sketch.Vertices.Count;
        // Both loops include their last value, since a grid has one more line than cells: 24 by 6
        // cells need 25 by 7 vertices. In round sheets the last column lies on the first one but
        // has its own u.
        for (var i = 0; i <= columns; i++)
        {
            for (var j = 0; j <= rows; j++)
            {
                var u = i / (float)columns;
                var v = j / (float)rows;
                var (place, color, solid) = at(u, v);
                sketch.Vertices.Add(new(place, Vector3.UnitY, color.Corner, Math.Clamp(solid, 0, 1), -1, 1) { TexCoord = new(u, v) });
            }
        }
        // Vertices are stored column by column, so the neighbour in the next column is rows + 1
        // further on. With 6 rows, the first quad joins vertices 0, 7, 8 and 1.
        for (var i = 0; i < columns; i++)
        {
            for (var j = 0; j < rows; j++)
                sketch.Quad(first + i * (rows + 1) + j, first + (i + 1) * (rows + 1) + j, first + (i + 1) * (rows + 1) + j + 1, first + i * (rows + 1) + j + 1);
        }
    }

    /// <summary>Reads a blade with four flat sides along z: "blade THICKNESS COLOR..COLOR", and pairs of z and half the width.</summary>
    void ReadBlade(SourceLine line)
    {
        var (thickness, (dark, light)) = (line.Positive("The thickness"), Colors(line));
        var rings = new List<Vector2>();
        while (line.HasNumber)
            rings.Add(line.Pair("A ring of the blade"));
        // A single ring would leave no side to draw, and the colour below divides by the number of
        // rings less one.
        if (rings.Count < 2)
            throw line.Fault("A blade needs two rings at least.");
        _plan.Pieces.Add((sketch, _) =>
        {
            for (var side = 0; side < 4; side++)
            {
                // Each side gets its own two vertices for each ring instead of sharing them with
                // its neighbour, which keeps the edges sharp. Smooth therefore starts at this
                // index, once the quads of the side exist.
                var first = sketch.Vertices.Count;
                for (var i = 0; i < rings.Count; i++)
                {
                    foreach (var edge in (ReadOnlySpan<int>)[side, (side + 1) % 4])
                        sketch.Add(Edge(i, edge), default, Paint.Between(dark, light, i / (rings.Count - 1f)).Corner, 1, 0.9f, 0.05f);
                }
                for (var i = 0; i < rings.Count - 1; i++)
                    sketch.Quad(first + i * 2, first + i * 2 + 2, first + i * 2 + 3, first + i * 2 + 1);
                sketch.Smooth(first);
            }

            Vector3 Edge(int ring, int edge)
            {
                var z = rings[ring].X;
                var width = rings[ring].Y;
                // The flat sides of the blade meet at its tip.
                var flat = ring == rings.Count - 1 ? thickness * 0.1f : thickness;
                // The cross-section is a rhombus: edges 0 and 2 are the sharp ones along y, 1 and
                // 3 the ridges along x. A thickness of 0.02 thus measures 0.04 from ridge to
                // ridge, and 0.004 at the last ring.
                return edge switch { 0 => new(0, width, z), 1 => new(flat, 0, z), 2 => new(0, -width, z), _ => new(-flat, 0, z) };
            }
        });
    }

    /// <summary>Reads a cord, which is too thin to be a soft shape: "cord RADIUS COLOR", and its points.</summary>
    void ReadCord(SourceLine line)
    {
        var radius = line.Positive("The radius");
        var color = Color(line);
        var points = new List<Vector3>();
        while (line.HasNumber)
            points.Add(line.Vector("A point of the cord"));
        if (points.Count < 2)
            throw line.Fault("A cord needs two points at least.");
        _plan.Pieces.Add((sketch, _) => sketch.Tube([.. points], Enumerable.Repeat(radius, points.Count).ToArray(), 5, color.Color, color.Color));
    }
}
