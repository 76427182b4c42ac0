namespace Engine;

/// <summary>Finds cords and other very thin parts of a mesh, so that they are drawn at least one pixel wide even from far away.</summary>
public static class Strings
{
    const float Thinnest = 0.002f, Thickest = 0.12f;

    /// <summary>
    /// Stores the radius of each cord in its vertices, as a negative number in place of a texture coordinate. Cords have no texture.
    /// </summary>
    public static void Mark(Mesh mesh)
    {
        var corners = mesh.Vertices;
        var indices = mesh.Indices;
        var parts = new int[corners.Length];
        for (var i = 0; i < parts.Length; i++)
            parts[i] = i;
        for (var i = 0; i < indices.Length; i += 3)
        {
            var part = PartOf(indices[i]);
            parts[PartOf(indices[i + 1])] = part;
            parts[PartOf(indices[i + 2])] = part;
        }

        var volumes = new float[corners.Length];
        var surfaces = new float[corners.Length];
        for (var i = 0; i < indices.Length; i += 3)
        {
            var part = PartOf(indices[i]);
            var a = corners[indices[i]].Position;
            var b = corners[indices[i + 1]].Position;
            var c = corners[indices[i + 2]].Position;
            var face = Vector3.Cross(b - a, c - a);
            surfaces[part] += face.Length() / 2;
            volumes[part] += Vector3.Dot(a - corners[part].Position, face) / 6;
        }
        for (var i = 0; i < corners.Length; i++)
        {
            var part = PartOf(i);
            // Treats each connected part as a long cylinder, whose radius can be calculated from its volume and surface.
            var radius = 2 * MathF.Abs(volumes[part]) / surfaces[part];
            if (radius is > Thinnest and < Thickest && corners[i].TexCoord == Vector2.Zero)
                corners[i].TexCoord.X = -radius;
        }

        int PartOf(int corner)
        {
            while (parts[corner] != corner)
                corner = parts[corner] = parts[parts[corner]];
            return corner;
        }
    }
}
