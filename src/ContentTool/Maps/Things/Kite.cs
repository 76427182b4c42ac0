/*
 * Builds a string, a diamond of four triangles and a tail with bows in one sketch. How far each
 * vertex moves in the wind is stored in its Shine value: it grows from 0 at the origin along the
 * string and is Sway for the kite and tail, so the string stays tied to both ends. The flight
 * vector leads from the origin to the kite's centre and must not be zero, because it is normalized
 * and its length is a divisor.
 */
using ContentTool.Models;

namespace ContentTool.Maps;

/// <summary>A kite on its string, which moves in the wind.</summary>
public static class Kite
{
    const float Sway = 7;
    static readonly Vector3 Cord = Land.Rgb(0xfff3dc);

    /// <summary>Builds a kite whose string begins at the origin. The front of the kite faces back along the string.</summary>
    public static Sketch Build(Vector3 flight, Vector3 cloth, Vector3 light)
    {
        var sketch = new Sketch();
        var before = Vector3.Zero;
        var first = sketch.Vertices.Count;
        for (var i = 1; i <= 10; i++)
        {
            var t = i / 10f;
            // The string hangs by 12 % of its length in the middle and by nothing at its ends: a
            // flight of 10 hangs 1.2 lower at t = 0.5.
            var at = flight * t - new Vector3(0, flight.Length() * 0.12f * MathF.Sin(t * MathF.PI), 0);
            sketch.Tube([before, at], [0.018f, 0.018f], 3, Cord, Cord);
            before = at;
        }
        // Runs before the kite is added, because it changes the vertices from first onwards.
        sketch.Change(first, (ref v) => v.Shine = Sway * Math.Clamp(v.Position.Length() / flight.Length(), 0, 1));

        first = sketch.Vertices.Count;
        // A level direction at right angles to the flight. The small offset keeps it from being
        // zero when the kite flies straight up.
        var side = Vector3.Normalize(new Vector3(flight.Z, 0, -flight.X) + new Vector3(1e-4f, 0, 0));
        var up = Vector3.Normalize(Vector3.Cross(Vector3.Normalize(flight), side));
        // Turning both directions around leaves their cross product, and so the normal, as it was.
        if (up.Y < 0)
        {
            up = -up;
            side = -side;
        }
        var normal = Vector3.Cross(side, up);
        var top = flight + up * 1.5f;
        var foot = flight - up * 2.6f;
        var left = flight - side * 1.3f;
        var right = flight + side * 1.3f;
        // Opposite quarters share a colour. Each triangle has its own vertices, since the colours
        // meet sharply at the edges.
        foreach (var (a, b, color) in (ReadOnlySpan<(Vector3, Vector3, Vector3)>)[(top, left, cloth), (right, top, light), (left, foot, light), (foot, right, cloth)])
        {
            var corner = sketch.Add(flight, normal, color);
            sketch.Add(a, normal, color);
            sketch.Add(b, normal, color * 0.94f);
            sketch.Triangle(corner, corner + 1, corner + 2);
        }
        for (var i = 0; i < 8; i++)
        {
            // A point on the curved tail. Each piece ends where the next one starts, as both use
            // the same k.
            Vector3 Tail(int k) => foot - up * 0.65f * k + side * 0.4f * MathF.Sin(k * 1.2f) + normal * 0.12f * k;
            sketch.Tube([Tail(i), Tail(i + 1)], [0.05f, 0.045f], 3, cloth, cloth);
            if (i % 2 == 0)
                continue;
            // Odd pieces carry a bow: two triangles that meet in this vertex and widen to both
            // sides.
            var corner = sketch.Add(Tail(i), normal, Cord);
            foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(-0.4f, 0.17f), (-0.4f, -0.17f), (0.4f, 0.17f), (0.4f, -0.17f)])
                sketch.Add(Tail(i) + side * x + up * y, normal, Cord);
            sketch.Triangle(corner, corner + 1, corner + 2);
            sketch.Triangle(corner, corner + 3, corner + 4);
        }
        sketch.Change(first, (ref v) => v.Shine = Sway);
        return sketch;
    }
}
