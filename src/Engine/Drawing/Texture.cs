namespace Engine;

/// <summary>
/// An image whose pixels are kept in memory; the drawing device uploads the parts that change. The bottom row comes first.
/// </summary>
public class Texture : EngineObject
{
    int _left, _bottom, _right, _top;

    public Texture(int width, int height, string name = "")
    {
        Width = width;
        Height = height;
        Name = name;
        Pixels = new uint[width * height];
    }

    /// <summary>Creates a texture from pixels. The array then belongs to the texture and must not be changed by other code.</summary>
    public Texture(int width, uint[] pixels, string name)
    {
        Width = width;
        Height = pixels.Length / width;
        Name = name;
        Pixels = pixels;
        Upload();
    }

    /// <summary>Creates a texture whose pixels only the drawing device holds.</summary>
    protected Texture(string name) => Name = name;

    /// <summary>A single white pixel, for surfaces without a texture.</summary>
    public static Texture White { get; } = Plain("white", uint.MaxValue);

    public int Width { get; protected set; }
    public int Height { get; protected set; }

    /// <summary>One integer for each pixel, with red in the lowest byte and alpha in the highest; not premultiplied.</summary>
    public uint[]? Pixels { get; protected set; }

    /// <summary>Whether pixels are blended smoothly when the texture is enlarged, instead of showing hard edges.</summary>
    public bool IsSmooth { get; set; } = true;

    /// <summary>Whether the texture repeats beyond its edges.</summary>
    public bool Repeats { get; set; }

    /// <summary>
    /// Whether the texture never changes again and no code reads its pixels. They are then removed from memory as soon as the drawing
    /// device has them.
    /// </summary>
    public bool IsFinished { get; set; }

    /// <summary>Whether smaller copies (mipmaps) are created, for textures that are drawn much smaller than their real size.</summary>
    public bool HasSmallerCopies { get; set; }

    /// <summary>Number that increases with each <see cref="Upload"/>, so that the drawing device notices changes.</summary>
    public int Version { get; private set; }

    /// <summary>Data that the drawing device keeps for this texture.</summary>
    public object? OnDevice { get; set; }

    /// <summary>
    /// Writes a block of pixels. The given point is the block's lower left corner. The change becomes visible with the next <see
    /// cref="Upload"/>.
    /// </summary>
    public virtual void SetBlock(int x, int y, int width, int height, ReadOnlySpan<uint> pixels)
    {
        if (Pixels is null)
            throw new InvalidOperationException($"Texture '{Name}' keeps no pixels and cannot be written.");
        if (x < 0 || y < 0 || x + width > Width || y + height > Height || pixels.Length < width * height)
            throw new ArgumentException($"A block of {width} x {height} at ({x}, {y}) does not fit into texture '{Name}' of {Width} x {Height}.");
        for (var row = 0; row < height; row++)
            pixels.Slice(row * width, width).CopyTo(Pixels.AsSpan((y + row) * Width + x, width));
        if (_right == 0)
        {
            _left = x;
            _bottom = y;
        }
        _left = Math.Min(_left, x);
        _bottom = Math.Min(_bottom, y);
        _right = Math.Max(_right, x + width);
        _top = Math.Max(_top, y + height);
    }

    /// <summary>Makes changed pixels visible. Must be called after each change.</summary>
    public void Upload()
    {
        // If SetBlock was not called, any pixels may have been changed directly, so the whole texture is uploaded.
        if (_right == 0)
        {
            _left = 0;
            _bottom = 0;
            _right = Width;
            _top = Height;
        }
        Version++;
    }

    /// <summary>Scales the texture to another size. Each new pixel mixes the old pixels around its position.</summary>
    public void Resample(int width, int height)
    {
        if (Pixels is not { } old)
            throw new InvalidOperationException($"Texture '{Name}' keeps no pixels and cannot be resized.");
        var columns = Width;
        var rows = Height;
        Width = width;
        Height = height;
        Pixels = new uint[width * height];
        for (var i = 0; i < Pixels.Length; i++)
        {
            var x = (i % width + 0.5f) * columns / width - 0.5f;
            var y = (i / width + 0.5f) * rows / height - 0.5f;
            Pixels[i] = Mix(Mix(At(x, y), At(x + 1, y), x), Mix(At(x, y + 1), At(x + 1, y + 1), x), y);
        }
        Upload();

        uint At(float x, float y) => old[Math.Clamp((int)MathF.Floor(y), 0, rows - 1) * columns + Math.Clamp((int)MathF.Floor(x), 0, columns - 1)];

        static uint Mix(uint a, uint b, float place)
        {
            var part = place - MathF.Floor(place);
            var mixed = 0u;
            for (var shift = 0; shift < 32; shift += 8)
                mixed |= (uint)(float.Lerp(a >> shift & 255, b >> shift & 255, part) + 0.5f) << shift;
            return mixed;
        }
    }

    /// <summary>
    /// Returns copies of the parts that changed since the last call, or the whole image if the drawing device does not have it yet.
    /// </summary>
    public virtual TextureBlock[] TakeBlocks(bool isNew)
    {
        var (x, y, width, height) = isNew || _right == 0 ? (0, 0, Width, Height) : (_left, _bottom, _right - _left, _top - _bottom);
        _left = 0;
        _bottom = 0;
        _right = 0;
        _top = 0;
        if (Pixels is null)
            return [];
        if (IsFinished)
        {
            var all = Pixels;
            Pixels = null;
            return [new(0, 0, Width, Height, all)];
        }
        var block = new uint[width * height];
        for (var row = 0; row < height; row++)
            Pixels.AsSpan((y + row) * Width + x, width).CopyTo(block.AsSpan(row * width));
        return [new(x, y, width, height, block)];
    }

    /// <summary>Frees the texture at once.</summary>
    public void Destroy()
    {
        IsDying = true;
        IsDestroyed = true;
        Pixels = null;
    }

    static Texture Plain(string name, uint color)
    {
        var texture = new Texture(1, 1, name);
        texture.Pixels![0] = color;
        return texture;
    }
}
