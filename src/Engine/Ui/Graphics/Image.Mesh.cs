/*
 * Turns the settings of an image into the vertices of its mesh. BuildMesh gets a mesh that
 * Graphic.Refresh has just cleared, sets the texture, and passes the area to the method for the
 * image type. Linear fills are built like sliced images and then trimmed in place, while radial
 * fills are built from triangles around the middle. Positions are in the coordinates of Rect.
 */
namespace Engine;

public partial class Image
{
    const int MostTiles = 4096;

    protected override void BuildMesh(UiMesh mesh)
    {
        var sprite = Sprite.Exists() ? Sprite : White.Sprite;
        mesh.Use(sprite.Texture);
        // Only Color goes into the vertices. Setting Tint does not mark the mesh as outdated, so
        // nothing built here may depend on it.
        var color = Color.Packed;
        var area = PreserveAspect && Type is ImageType.Simple or ImageType.Filled ? Fitted(sprite) : Rect.Area;
        switch (Type)
        {
            case ImageType.Sliced:
                AddSlices(mesh, sprite, area, color);
                break;
            case ImageType.Tiled:
                AddTiles(mesh, sprite, area, color);
                break;
            // Must come before the general case for filled images, which trims along a straight
            // axis.
            case ImageType.Filled when FillMethod == FillMethod.Radial:
                AddPie(mesh, sprite.Uv, area, color);
                break;
            case ImageType.Filled:
                AddSlices(mesh, sprite, area, color);
                CutOff(mesh, area);
                break;
            default:
                mesh.AddQuad(area, sprite.Uv, color);
                break;
        }
    }

    Rectangle Fitted(Sprite sprite)
    {
        var area = Rect.Area;
        // Without a sprite there are no proportions to keep, so the plain rectangle fills the
        // whole area.
        if (!PreserveAspect || !Sprite.Exists())
            return area;
        var scale = Math.Min(area.Width / sprite.Size.X, area.Height / sprite.Size.Y);
        var size = sprite.Size * scale;
        // The pivot divides the spare space: a 50 by 50 sprite in a 200 by 100 area becomes 100 by
        // 100, and a pivot of 0.5 moves it 50 to the right.
        return new(area.X + (area.Width - size.X) * Rect.Pivot.X, area.Y + (area.Height - size.Y) * Rect.Pivot.Y, size.X, size.Y);
    }

    static void AddSlices(UiMesh mesh, Sprite sprite, Rectangle area, uint color)
    {
        var uv = sprite.Uv;
        if (sprite.Border == Vector4.Zero)
        {
            mesh.AddQuad(area, uv, color);
            return;
        }
        // If the area is too small for the sprite's corners, shrinks all corners by the same factor, so that round ones stay round.
        var border = sprite.Border / sprite.PixelsPerUnit;
        // With borders of 20 on both sides and a width of 30, the factor is 0.75: both corners
        // become 15 wide and the middle column vanishes. The tiny divisor covers an axis without
        // borders.
        var scale = Math.Min(1, Math.Min(area.Width / Math.Max(border.X + border.Z, 1e-6f), area.Height / Math.Max(border.Y + border.W, 1e-6f)));
        border *= scale;
        Vector4 x = new(area.X, area.X + border.X, area.XMax - border.Z, area.XMax), y = new(area.Y, area.Y + border.Y, area.YMax - border.W, area.YMax);
        var width = sprite.Texture.Width;
        var height = sprite.Texture.Height;
        // Texture coordinates use the unscaled border in texture pixels, so shrunken corners still
        // show their whole picture.
        Vector4 u = new(uv.X, uv.X + sprite.Border.X / width, uv.XMax - sprite.Border.Z / width, uv.XMax);
        Vector4 v = new(uv.Y, uv.Y + sprite.Border.Y / height, uv.YMax - sprite.Border.W / height, uv.YMax);
        for (var row = 0; row < 3; row++)
        {
            for (var column = 0; column < 3; column++)
            {
                if (x[column + 1] - x[column] > 1e-4f && y[row + 1] - y[row] > 1e-4f)
                    mesh.AddQuad(Rectangle.Between(new(x[column], y[row]), new(x[column + 1], y[row + 1])),
                        Rectangle.Between(new(u[column], v[row]), new(u[column + 1], v[row + 1])), color);
            }
        }
    }

    static void AddTiles(UiMesh mesh, Sprite sprite, Rectangle area, uint color)
    {
        var size = sprite.Size / sprite.PixelsPerUnit;
        var uv = sprite.Uv;
        // Tiny tiles in a large area would flood the mesh, so the sprite is stretched once
        // instead: 10 by 10 tiles in 1000 by 1000 would make 10000.
        if (size.X <= 0 || size.Y <= 0 || area.Width / size.X * (area.Height / size.Y) > MostTiles)
        {
            mesh.AddQuad(area, uv, color);
            return;
        }
        // The tolerance prevents a sliver of a tile when rounding leaves the sum just short of the
        // edge.
        for (var y = area.Y; y < area.YMax - 1e-3f; y += size.Y)
        {
            for (var x = area.X; x < area.XMax - 1e-3f; x += size.X)
            {
                // The last tile is cropped, not squeezed: tiles of 100 in a width of 250 end with
                // one 50 wide that shows half the texture.
                var width = Math.Min(size.X, area.XMax - x);
                var height = Math.Min(size.Y, area.YMax - y);
                mesh.AddQuad(new(x, y, width, height), new(uv.X, uv.Y, uv.Width * width / size.X, uv.Height * height / size.Y), color);
            }
        }
    }

    /// <summary>Cuts off the finished rectangles at the end of the filled part.</summary>
    void CutOff(UiMesh mesh, Rectangle area)
    {
        var axis = FillMethod == FillMethod.Horizontal ? 0 : 1;
        var length = area.Size[axis] * FillAmount;
        var (from, to) = FillsBackwards ? (area.Max[axis] - length, area.Max[axis]) : (area.Min[axis], area.Min[axis] + length);
        var vertices = mesh.Vertices;
        for (var i = 0; i < vertices.Length; i += 4)
        {
            // Opposite corners, lower left and upper right, read before the loop overwrites them.
            // This relies on the corner order of UiMesh.
            var low = vertices[i];
            var high = vertices[i + 2];
            var span = high.Position[axis] - low.Position[axis];
            for (var corner = i; corner < i + 4; corner++)
            {
                var old = vertices[corner];
                // Rectangles outside the filled part collapse to zero size but stay in the mesh.
                var at = Math.Clamp(old.Position[axis], from, to);
                var t = span <= 0 ? 0 : (at - low.Position[axis]) / span;
                var texCoord = float.Lerp(low.TexCoord[axis], high.TexCoord[axis], t);
                vertices[corner] = new(LayoutRect.With(old.Position, axis, at), LayoutRect.With(old.TexCoord, axis, texCoord), old.Color);
            }
        }
    }

    /// <summary>Adds the triangles of a radial fill, with a vertex at each corner of the area.</summary>
    void AddPie(UiMesh mesh, Rectangle uv, Rectangle area, uint color)
    {
        // The missing part of a fill is drawn like a fill in the opposite direction.
        var (amount, isBackwards) = ShowsRest ? (1 - FillAmount, !FillsBackwards) : (FillAmount, FillsBackwards);
        if (amount <= 0)
            return;
        var middle = At(Vector2.Zero);
        var last = At(EdgeAt(0));
        for (var eighth = 1; eighth <= 8; eighth++)
        {
            // The corners of the area lie at one, three, five and seven eighths of the full circle.
            var turn = Math.Min(eighth / 8f, amount);
            var next = At(EdgeAt(turn));
            if (isBackwards)
                mesh.AddTriangle(middle, next, last);
            else
                mesh.AddTriangle(middle, last, next);
            last = next;
            if (turn >= amount)
                return;
        }

        Vector2 EdgeAt(float turn)
        {
            var (x, y) = MathF.SinCos(turn * MathF.Tau);
            // Dividing by the larger coordinate moves the point from the circle to the square's
            // edge: an eighth of a turn gives the corner (1, 1). Sine as x makes turn 0 the top.
            // Mirroring x reverses the winding, which the swapped vertices above make up for.
            var edge = new Vector2(x, y) / Math.Max(Math.Abs(x), Math.Abs(y));
            return isBackwards ? edge with { X = -edge.X } : edge;
        }

        UiVertex At(Vector2 edge)
        {
            var part = (edge + Vector2.One) / 2;
            return new(area.Min + area.Size * part, uv.Min + uv.Size * part, color);
        }
    }
}
