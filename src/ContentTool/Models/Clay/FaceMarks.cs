namespace ContentTool.Models;

/// <summary>
/// Flat shapes on the front of a part, such as eyes, eyebrows and mouths. They are stacked in layers just above the surface. Distant levels
/// of detail leave out shapes smaller than a pixel.
/// </summary>
public sealed class FaceMarks(ClayPart part, Sketch sketch, int bone, float pixel)
{
    /// <summary>Size of a pixel in the part's own coordinates, which are scaled; 0 for the finest level of detail.</summary>
    readonly float _pixel = pixel / part.Scale;

    /// <summary>Height of each layer above the one below.</summary>
    public float Lift { get; init; } = 0.0016f;

    /// <summary>Adds an oval. With squareness 2 it is an ellipse; higher values make it more rectangular.</summary>
    public void Oval(Vector2 middle, Vector2 radii, Paint top, Paint bottom, int layer, float glow, float squareness = 2, int sides = 22, int rings = 4)
    {
        if (MathF.Max(radii.X, radii.Y) < _pixel * 0.7f)
            return;
        if (_pixel > 0)
        {
            sides = Math.Clamp((int)(5 * MathF.Sqrt(MathF.Max(radii.X, radii.Y) / _pixel)), 5, sides);
            rings = 1;
        }
        var first = sketch.Vertices.Count;
        Place(Vector2.Zero);
        for (var ring = 1; ring <= rings; ring++)
        {
            for (var side = 0; side < sides; side++)
            {
                var (sin, cos) = MathF.SinCos(side * MathF.Tau / sides);
                Place(new Vector2(Fill(cos), Fill(sin)) * ring / rings);
            }
        }
        for (var side = 0; side < sides; side++)
        {
            var next = (side + 1) % sides;
            sketch.Triangle(first, first + 1 + side, first + 1 + next);
            for (var ring = 0; ring < rings - 1; ring++)
            {
                var inner = first + 1 + ring * sides;
                var outer = first + 1 + (ring + 1) * sides;
                sketch.Quad(inner + side, outer + side, outer + next, inner + next);
            }
        }

        float Fill(float x) => MathF.Sign(x) * MathF.Pow(MathF.Abs(x), 2 / squareness);
        void Place(Vector2 at) => Stick(middle + at * radii, layer, Paint.Between(bottom, top, at.Y * 0.5f + 0.5f), glow);
    }

    /// <summary>
    /// Adds a brush stroke along a curve through three points. The widths are half the stroke's width at each of these points.
    /// </summary>
    public void Stroke(Vector2 from, Vector2 over, Vector2 to, Vector3 widths, Paint color, int layer, float glow = 0.1f)
    {
        var widest = MathF.Max(widths.X, MathF.Max(widths.Y, widths.Z));
        if (widest < _pixel * 0.35f)
            return;
        var steps = _pixel == 0 ? 12 : Math.Clamp((int)(3 * MathF.Sqrt(Vector2.Distance(from, to) / _pixel)), 2, 7);
        var first = sketch.Vertices.Count;
        for (var i = 0; i <= steps; i++)
        {
            var t = i / (float)steps;
            var u = 1 - i / (float)steps;
            var at = u * u * from + 2 * u * t * over + t * t * to;
            var way = Vector2.Normalize(2 * u * (over - from) + 2 * t * (to - over));
            var side = new Vector2(-way.Y, way.X) * (u * u * widths.X + 2 * u * t * widths.Y + t * t * widths.Z);
            for (var k = -1; k <= 1; k++)
                Stick(at + side * k, layer, color, glow);
        }
        for (var i = 0; i < steps * 3; i++)
        {
            if (i % 3 == 2)
                continue;
            var a = first + i;
            var normal = Vector3.Cross(sketch.Vertices[a + 3].Position - sketch.Vertices[a].Position, sketch.Vertices[a + 4].Position - sketch.Vertices[a].Position);
            if (Vector3.Dot(normal, sketch.Vertices[a].Normal) > 0)
                sketch.Quad(a, a + 3, a + 4, a + 1);
            else
                sketch.Quad(a, a + 1, a + 4, a + 3);
        }
    }

    void Stick(Vector2 at, int layer, Paint color, float glow)
    {
        var (place, normal) = part.Throw(at.X, at.Y);
        // A negative shine value tells the shader to draw no outline here.
        sketch.Vertices.Add(new(place + normal * (Lift * part.Scale * (layer + 1)), normal, color.Corner, 1, -1, glow, bone));
    }
}
