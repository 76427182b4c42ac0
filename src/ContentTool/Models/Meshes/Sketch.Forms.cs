using Engine;

namespace ContentTool.Models;

/// <summary>Adds shapes with sharp edges to a mesh, for houses, props and weapons.</summary>
public sealed partial class Sketch
{
    /// <summary>
    /// Adds a box with bevelled edges. Its 24 vertices keep the normals of their faces, so that the shading makes the edges look round. The
    /// bend function changes every vertex before the paint function does.
    /// </summary>
    public void Box(Vector3 middle, Vector3 half, float bevel, Vector3 color, Quaternion? turn = null,
        Func<Vector3, Vector3>? bend = null, Func<Vector3, Vector3, Vector3, Vector3>? paint = null, float glow = 0, float shine = 0)
    {
        var rotation = turn ?? Quaternion.Identity;
        bevel = IsCoarse ? 0 : MathF.Min(bevel, MathF.Min(half.X, MathF.Min(half.Y, half.Z)) * 0.95f);
        var first = Vertices.Count;
        for (var corner = 0; corner < 8; corner++)
        {
            var sign = new Vector3((corner & 1) * 2 - 1, (corner >> 1 & 1) * 2 - 1, (corner >> 2) * 2 - 1);
            for (var axis = 0; axis < 3; axis++)
            {
                var place = sign * (half - new Vector3(bevel));
                var normal = Vector3.Zero;
                place[axis] = sign[axis] * half[axis];
                normal[axis] = sign[axis];
                place = Vector3.Transform(place, rotation) + middle;
                normal = Vector3.Transform(normal, rotation);
                place = bend?.Invoke(place) ?? place;
                Add(place, normal, paint?.Invoke(place, normal, color) ?? color, 1, shine, glow);
            }
        }
        for (var axis = 0; axis < 3; axis++)
        {
            var u = 1 << (axis + 1) % 3;
            var v = 1 << (axis + 2) % 3;
            for (var side = 0; side < 2; side++)
            {
                var corner = side << axis;
                Outward(At(corner, axis), At(corner | u, axis), At(corner | u | v, axis), At(corner | v, axis));
            }
            for (var side = 0; side < 4 && !IsCoarse; side++)
            {
                var corner = (side & 1) * u | (side >> 1) * v;
                var a = (axis + 1) % 3;
                var b = (axis + 2) % 3;
                Outward(At(corner, a), At(corner, b), At(corner | 1 << axis, b), At(corner | 1 << axis, a));
            }
        }
        for (var corner = 0; corner < 8 && !IsCoarse; corner++)
            Outward(At(corner, 0), At(corner, 1), At(corner, 2));

        int At(int corner, int axis) => first + corner * 3 + axis;
    }

    /// <summary>Adds a triangle or a quad whose front faces in the direction of its normals.</summary>
    public void Outward(int a, int b, int c, int d = -1)
    {
        var face = Vector3.Cross(Vertices[b].Position - Vertices[a].Position, Vertices[c].Position - Vertices[a].Position);
        var isInward = Vector3.Dot(face, Vertices[a].Normal + Vertices[b].Normal + Vertices[c].Normal) < 0;
        if (d < 0)
            Triangle(a, isInward ? c : b, isInward ? b : c);
        else
            Quad(a, isInward ? d : b, c, isInward ? b : d);
    }

    /// <summary>Connects closed rings of vertices to a surface.</summary>
    public void Loft(int rings, int sides, Func<int, float, Vector3> place, Func<int, Vector3> color, float glow = 0, float shine = 0)
    {
        var first = Vertices.Count;
        for (var ring = 0; ring < rings; ring++)
        {
            for (var side = 0; side < sides; side++)
                Add(place(ring, side / (float)sides * MathF.Tau), default, color(ring), 1, shine, glow);
        }
        for (var ring = 0; ring < rings - 1; ring++)
        {
            for (var side = 0; side < sides; side++)
            {
                var a = first + ring * sides;
                var b = first + ring * sides + (side + 1) % sides;
                Quad(a + side, a + sides + side, b + sides, b);
            }
        }
        Smooth(first);
    }

    /// <summary>
    /// Adds a round object, made by turning an outline of radii and heights around the vertical axis. Every corner of the outline stays
    /// sharp.
    /// </summary>
    public void Lathe(Vector3 middle, ReadOnlySpan<Vector2> outline, int sides, Func<float, Vector3> color, float glow = 0)
    {
        sides = Sides(sides);
        for (var i = 0; i < outline.Length - 1; i++)
        {
            var from = outline[i];
            var to = outline[i + 1];
            Loft(2, sides, (ring, angle) => middle + Around(angle, (ring == 0 ? from : to).X) + Vector3.UnitY * (ring == 0 ? from : to).Y,
                ring => color((ring == 0 ? from : to).Y), glow);
        }
    }

    public void Tube(ReadOnlySpan<Vector3> way, ReadOnlySpan<float> radii, int sides, Vector3 from, Vector3 to, float shine = 0)
    {
        var points = way.ToArray();
        var thick = radii.ToArray();
        var across = new Vector3[points.Length];
        var along = new Vector3[points.Length];
        var up = Vector3.UnitZ;
        for (var i = 0; i < points.Length; i++)
        {
            var direction = (points[Math.Min(i + 1, points.Length - 1)] - points[Math.Max(i - 1, 0)]).Normalised();
            if (i == 0 && MathF.Abs(direction.Z) > 0.95f)
                up = Vector3.UnitX;
            across[i] = Vector3.Cross(up, direction).Normalised();
            along[i] = up = Vector3.Cross(direction, across[i]);
        }
        Loft(points.Length, Sides(sides), (ring, angle) => points[ring] + (across[ring] * MathF.Cos(angle) - along[ring] * MathF.Sin(angle)) * thick[ring],
            ring => Vector3.Lerp(from, to, ring / (points.Length - 1f)), shine: shine);
    }

    int Sides(int usual) => IsCoarse ? usual * 5 / 8 : usual;

    /// <summary>Returns a point on a horizontal circle. Angle 0 is along x.</summary>
    public static Vector3 Around(float angle, float radius) => new(MathF.Cos(angle) * radius, 0, MathF.Sin(angle) * radius);
}
