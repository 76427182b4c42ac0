namespace Engine;

/// <summary>
/// Triangles of a single graphic, in the graphic's own coordinates. They form rectangles, each with four corners in this order: lower left,
/// upper left, upper right, lower right.
/// </summary>
public sealed class UiMesh
{
    UiVertex[] _vertices = [];
    Part[] _parts = [];

    /// <summary>Number of vertices; four for each rectangle.</summary>
    public int Count { get; private set; }

    /// <summary>Vertices added so far, which may still be changed.</summary>
    public Span<UiVertex> Vertices => _vertices.AsSpan(0, Count);

    /// <summary>Number of textures in use. The rectangles with the same texture follow one another.</summary>
    internal int PartCount { get; private set; }

    internal Vector2 Min { get; private set; }
    internal Vector2 Max { get; private set; }

    /// <summary>Whether the whole mesh is transparent, as in invisible areas that can be clicked.</summary>
    internal bool IsClear { get; private set; }

    internal readonly record struct Part(int First, Texture Texture);

    internal ref readonly Part PartAt(int index) => ref _parts[index];

    /// <summary>Removes all rectangles.</summary>
    public void Clear()
    {
        Count = 0;
        PartCount = 0;
    }

    /// <summary>Sets the texture for the rectangles that are added next.</summary>
    public void Use(Texture texture)
    {
        if (PartCount > 0 && _parts[PartCount - 1].Texture == texture)
            return;
        if (PartCount > 0 && _parts[PartCount - 1].First == Count)
            PartCount--;
        if (PartCount == _parts.Length)
            Array.Resize(ref _parts, PartCount + 1);
        _parts[PartCount++] = new(Count, texture);
    }

    /// <summary>Adds a rectangle that shows a part of the texture, given as fractions of the texture's size.</summary>
    public void AddQuad(Rectangle area, Rectangle uv, uint color)
    {
        var quad = NextQuad();
        var (min, max, from, to) = (area.Min, area.Max, uv.Min, uv.Max);
        quad[0] = new(min, from, color);
        quad[1] = new(new(min.X, max.Y), new(from.X, to.Y), color);
        quad[2] = new(max, to, color);
        quad[3] = new(new(max.X, min.Y), new(to.X, from.Y), color);
    }

    public void AddQuad(in UiVertex a, in UiVertex b, in UiVertex c, in UiVertex d)
    {
        var quad = NextQuad();
        quad[0] = a;
        quad[1] = b;
        quad[2] = c;
        quad[3] = d;
    }

    /// <summary>Adds a triangle, which is stored as a rectangle with two identical corners.</summary>
    public void AddTriangle(in UiVertex a, in UiVertex b, in UiVertex c) => AddQuad(a, b, c, c);

    Span<UiVertex> NextQuad()
    {
        if (Count + 4 > _vertices.Length)
            Array.Resize(ref _vertices, Math.Max(4, _vertices.Length * 2));
        Count += 4;
        return _vertices.AsSpan(Count - 4, 4);
    }

    internal void Measure()
    {
        IsClear = true;
        if (Count == 0)
            return;
        var min = _vertices[0].Position;
        var max = _vertices[0].Position;
        for (var i = 1; i < Count; i++)
        {
            min = Vector2.Min(min, _vertices[i].Position);
            max = Vector2.Max(max, _vertices[i].Position);
        }
        for (var i = 0; IsClear && i < Count; i++)
            IsClear = _vertices[i].Color >> 24 == 0;
        Min = min;
        Max = max;
    }
}
