/*
 * Clips each triangle against the plane and collects the rest in a new mesh, leaving this one
 * unchanged. Height tells on which side a corner lies, and Cut makes the vertices on the plane,
 * which neighbouring triangles share through one dictionary.
 */
using Engine;

namespace ContentTool.Models;

public sealed partial class Sketch
{
    /// <summary>What lies above a tilted plane. Triangles that cross it are cut, so that both halves fit.</summary>
    public Sketch Above(Vector3 place, Vector3 up)
    {
        var half = new Sketch();
        // Copied first, so that the indices of this mesh also hold in the new one.
        half.Vertices.AddRange(Vertices);
        var cuts = new Dictionary<(int, int), int>();
        var corners = new List<int>(4);
        for (var i = 0; i < Indices.Count; i += 3)
        {
            corners.Clear();
            for (var k = 0; k < 3; k++)
            {
                var a = Indices[i + k];
                var b = Indices[i + (k + 1) % 3];
                var from = Height(a);
                var to = Height(b);
                if (from >= 0)
                    corners.Add(a);
                // Heights 1 and -3 give a share of 0.25, a quarter of the way from a to b.
                if (from >= 0 != to >= 0)
                    corners.Add(Cut(a, b, from / (from - to)));
            }
            // Four corners become two triangles; none are left if the triangle lies below.
            for (var k = 2; k < corners.Count; k++)
                half.Triangle(corners[0], corners[k - 1], corners[k]);
        }
        half.Keep((_, _, _) => true);
        return half;

        float Height(int corner) => Vector3.Dot(Vertices[corner].Position - place, up);

        int Cut(int a, int b, float share)
        {
            // Sorted, because a neighbouring triangle may run along the edge the other way.
            var edge = a < b ? (a, b) : (b, a);
            if (cuts.TryGetValue(edge, out var known))
                return known;
            var from = Vertices[a];
            var to = Vertices[b];
            // Colours and bones may stand for something, and are never mixed.
            half.Vertices.Add((share < 0.5f ? from : to) with
            {
                Position = Vector3.Lerp(from.Position, to.Position, share), Normal = Vector3.Lerp(from.Normal, to.Normal, share).Normalised(),
            });
            return cuts[edge] = half.Vertices.Count - 1;
        }
    }
}
