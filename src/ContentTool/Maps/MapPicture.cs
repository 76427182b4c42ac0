/*
 * Renders the map in software into a texture. Draw samples the heights of the land, then fills two
 * arrays of the same size: the colour of each pixel and, in tops, the height of what is seen
 * there. The triangles of the map's things are then tested against tops, which serves as a depth
 * buffer, so the land must be finished before them. Land expects the content files' coordinates,
 * whose x is the negative of the picture's, while meshes and light are in the game's.
 */
using ContentTool.Models;
using Engine;

namespace ContentTool.Maps;

/// <summary>Draws the map seen from above: the colours of the land in soft light, and the triangles of all solid objects.</summary>
public static class MapPicture
{
    const float Scale = MapScene.PictureScale;

    /// <summary>The slope of the land at a pixel is computed from the heights this many pixels away on both sides.</summary>
    const int Reach = 2;

    /// <summary>Returns the pixels of an area in the game's coordinates, beginning with the lowest row.</summary>
    public static Texture Draw(MapBuilder map, Vector2 low, Vector2 high)
    {
        var width = (int)MathF.Ceiling((high.X - low.X) * Scale);
        var height = (int)MathF.Ceiling((high.Y - low.Y) * Scale);
        var tops = new float[width * height];
        var pixels = new uint[width * height];
        // The grid is wider by Reach on each side, so that pixels at the border also have
        // neighbours for their slope. For a picture 10 pixels wide a row has 14 entries: the first
        // pixel is entry 2 * 14 + 2 = 30, and its lower neighbour is entry 30 - 28 = 2.
        var heights = Heights(map.Land, low, width + 2 * Reach, height + 2 * Reach);
        // Each step writes only its own entries of tops and pixels, so the steps need no lock.
        Parallel.For(0, tops.Length, i =>
        {
            var x = -(low.X + (i % width + 0.5f) / Scale);
            var z = low.Y + (i / width + 0.5f) / Scale;
            var at = (i / width + Reach) * (width + 2 * Reach) + i % width + Reach;
            var down = Reach * (width + 2 * Reach);
            // Columns run against the land's x, so right minus left gives the normal's x in the
            // land's coordinates. It is mirrored only for the light below.
            var normal = Vector3.Normalize(new(heights[at + Reach] - heights[at - Reach], 2 * Reach / Scale, heights[at - down] - heights[at + down]));
            // The greatest possible height in tops also rejects all triangles later, so objects
            // out here leave the pixel transparent.
            if (map.Land.ToEdge(x, z) < 0 && map.Land.ToPier(x, z) > 0)
            {
                // The picture is transparent beyond the land.
                tops[i] = float.MaxValue;
                pixels[i] = 0;
                return;
            }
            var color = map.Land.ToShore(x, z) < -0.9f ? Land.Rgb(0x5fb0c0) : map.Land.Color(x, z, normal);
            tops[i] = heights[at];
            pixels[i] = Pixel(color, Sketch.Mirror(normal));
        });
        // Paving has the shader "Ground", so it is let in by the name of its mesh.
        foreach (var thing in map.Things.Where(t => t.Shader is "Solid" or "Foliage" or "Crown" || map.Meshes[t.Mesh].Name == "paving"))
        {
            var place = Matrix4x4.CreateScale(thing.Scale) * Matrix4x4.CreateFromQuaternion(Angles.Yaw(thing.Yaw)) * Matrix4x4.CreateTranslation(thing.Position);
            Draw(map.Meshes[thing.Mesh], place);
        }
        var picture = new Texture(width, height, "map");
        picture.SetBlock(0, 0, width, height, pixels);
        return picture;

        void Draw(Mesh mesh, Matrix4x4 place)
        {
            var count = mesh.Levels.Length > 0 ? mesh.Levels[0].IndexCount : mesh.IndexCount;
            for (var i = 0; i < count; i += 3)
            {
                var a = mesh.Vertices[mesh.Indices[i]];
                var b = mesh.Vertices[mesh.Indices[i + 1]];
                var c = mesh.Vertices[mesh.Indices[i + 2]];
                var p = ToPicture(a.Position);
                var q = ToPicture(b.Position);
                var r = ToPicture(c.Position);
                // Twice the signed area in pixels. Its sign depends on the winding, but s and t
                // are divided by it, so both windings pass the test below. Slivers are skipped
                // before they reach that division.
                var area = (q.X - p.X) * (r.Z - p.Z) - (q.Z - p.Z) * (r.X - p.X);
                // Faces that look down cannot be seen from above.
                if (MathF.Abs(area) < 1e-4f || a.Normal.Y < 0 && b.Normal.Y < 0)
                    continue;
                var color = new Vector3(a.Color & 255, a.Color >> 8 & 255, a.Color >> 16 & 255) / 255;
                // The whole triangle gets the colour and normal of its first corner.
                var pixel = Pixel(color, Vector3.TransformNormal(a.Normal, place).Normalised());
                var left = Math.Max(0, (int)MathF.Min(p.X, MathF.Min(q.X, r.X)));
                var right = Math.Min(width - 1, (int)MathF.Max(p.X, MathF.Max(q.X, r.X)));
                var bottom = Math.Max(0, (int)MathF.Min(p.Z, MathF.Min(q.Z, r.Z)));
                var top = Math.Min(height - 1, (int)MathF.Max(p.Z, MathF.Max(q.Z, r.Z)));
                for (var z = bottom; z <= top; z++)
                {
                    for (var x = left; x <= right; x++)
                    {
                        var u = x + 0.5f - p.X;
                        var v = z + 0.5f - p.Z;
                        // The weights of q and r; p has the rest. With p (0, 0), q (4, 0) and r
                        // (0, 4), area is 16, and pixel (0, 0) gets s = t = 0.5 * 4 / 16 = 0.125.
                        var s = (u * (r.Z - p.Z) - v * (r.X - p.X)) / area;
                        var t = (v * (q.X - p.X) - u * (q.Z - p.Z)) / area;
                        var up = p.Y + (q.Y - p.Y) * s + (r.Y - p.Y) * t;
                        if (s < 0 || t < 0 || s + t > 1 || up < tops[z * width + x])
                            continue;
                        tops[z * width + x] = up;
                        pixels[z * width + x] = pixel;
                    }
                }
            }

            Vector3 ToPicture(Vector3 corner)
            {
                var at = Vector3.Transform(corner, place);
                return new((at.X - low.X) * Scale, at.Y, (at.Z - low.Y) * Scale);
            }
        }
    }

    /// <summary>Returns the heights at all pixels, and at a margin around the picture.</summary>
    static float[] Heights(Land land, Vector2 low, int width, int height)
    {
        var heights = new float[width * height];
        Parallel.For(0, heights.Length, i => heights[i] = land.Height(-(low.X + (i % width - Reach + 0.5f) / Scale), low.Y + (i / width - Reach + 0.5f) / Scale));
        return heights;
    }

    /// <summary>
    /// With unit vectors the brightness runs from 0.78 for faces turned away from the light to 1.10
    /// for faces turned towards it.
    /// </summary>
    static uint Pixel(Vector3 color, Vector3 normal) =>
        MeshVertex.Pack(color * (0.78f + 0.32f * MathF.Max(0, Vector3.Dot(normal, Daylight.Day.Direction))));
}
