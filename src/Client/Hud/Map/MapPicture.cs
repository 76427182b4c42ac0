/// <summary>Picture of the current map, either complete or cut to a circle. Like the minimap, it is rotated by 180 degrees.</summary>
public sealed class MapPicture : RawImage
{
    const int Strips = 24;

    /// <summary>Centre and radius of the visible circle, relative to the pivot; a radius of 0 shows the whole picture.</summary>
    public (Vector2 Middle, float Radius) Circle
    {
        get;
        set => Set(ref field, value);
    }

    protected override void BuildMesh(UiMesh mesh)
    {
        if (!Texture.Exists())
            return;
        mesh.Use(Texture);
        var (area, color, (middle, radius)) = (Rect.Area, Color.Packed, Circle);
        if (radius <= 0)
        {
            AddStrip(new(area.X, area.Y, area.YMax), new(area.XMax, area.Y, area.YMax));
            return;
        }
        var last = Edge(0);
        for (var i = 1; i <= Strips; i++)
        {
            var next = Edge(i);
            if (next.X > last.X)
                AddStrip(last, next);
            last = next;
        }

        // Point on the circle. The points are spread by equal angles, because strips of equal width would make the left and right ends look
        // angular.
        Vector3 Edge(int step)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * step / Strips);
            var x = Math.Clamp(middle.X - radius * cos, area.X, area.XMax);
            var half = radius * sin;
            return new(x, Math.Clamp(middle.Y - half, area.Y, area.YMax), Math.Clamp(middle.Y + half, area.Y, area.YMax));
        }

        // Adds a strip of the picture between two vertical edges. Each edge is given by its x position, bottom and top.
        void AddStrip(Vector3 left, Vector3 right) =>
            mesh.AddQuad(At(left.X, left.Y), At(left.X, left.Z), At(right.X, right.Z), At(right.X, right.Y));

        UiVertex At(float x, float y) => new(new(x, y), new((area.XMax - x) / area.Width, (area.YMax - y) / area.Height), color);
    }
}
