namespace Engine;

/// <summary>A picture whose pixels live here; the drawing device uploads what changed. Rows run from the bottom up.</summary>
public class Texture : EngineObject
{
    public Texture(int width, int height, string name = "")
    {
        (Width, Height, Name) = (width, height, name);
        Pixels = new uint[width * height];
    }

    /// <summary>A picture that only the drawing device holds.</summary>
    protected Texture(string name) => Name = name;

    public int Width { get; protected set; }
    public int Height { get; protected set; }

    /// <summary>One number a pixel, red in the lowest byte, alpha in the highest, not premultiplied.</summary>
    public uint[]? Pixels { get; protected set; }

    /// <summary>Whether it is drawn soft (true) or with hard pixels.</summary>
    public bool IsSmooth { get; set; } = true;

    /// <summary>Whether it repeats beyond its edges.</summary>
    public bool Repeats { get; set; }

    /// <summary>Grows with each <see cref="Upload"/>; the drawing device compares it.</summary>
    public int Version { get; private set; }

    /// <summary>Writes a block of pixels; the point is its lower left corner. Shown after <see cref="Upload"/>.</summary>
    public void SetBlock(int x, int y, int width, int height, ReadOnlySpan<uint> pixels)
    {
        if (Pixels is null)
            throw new InvalidOperationException($"Texture '{Name}' keeps no pixels and cannot be written.");
        if (x < 0 || y < 0 || x + width > Width || y + height > Height || pixels.Length < width * height)
            throw new ArgumentException($"A block of {width} x {height} at ({x}, {y}) does not fit into texture '{Name}' of {Width} x {Height}.");
        for (var row = 0; row < height; row++)
            pixels.Slice(row * width, width).CopyTo(Pixels.AsSpan((y + row) * Width + x, width));
    }

    /// <summary>Hands the pixels as they are now to the drawing device.</summary>
    public void Upload() => Version++;

    /// <summary>Frees it at once.</summary>
    public void Destroy()
    {
        IsDying = IsDestroyed = true;
        Pixels = null;
    }
}
