namespace Engine;

/// <summary>A picture whose pixels live here; the drawing device uploads what changed. Rows run from the bottom up.</summary>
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

    /// <summary>A picture of these pixels, which belong to it from now on.</summary>
    public Texture(int width, uint[] pixels, string name)
    {
        Width = width;
        Height = pixels.Length / width;
        Name = name;
        Pixels = pixels;
        Upload();
    }

    /// <summary>A picture that only the drawing device holds.</summary>
    protected Texture(string name) => Name = name;

    /// <summary>One white pixel, for surfaces without a picture.</summary>
    public static Texture White { get; } = Plain("white", uint.MaxValue);

    public int Width { get; protected set; }
    public int Height { get; protected set; }

    /// <summary>One number a pixel, red in the lowest byte, alpha in the highest, not premultiplied.</summary>
    public uint[]? Pixels { get; protected set; }

    /// <summary>Whether it is drawn soft (true) or with hard pixels.</summary>
    public bool IsSmooth { get; set; } = true;

    /// <summary>Whether it repeats beyond its edges.</summary>
    public bool Repeats { get; set; }

    /// <summary>Whether it stays as it is and is only looked at. Then its pixels leave memory as soon as the drawing device has them.</summary>
    public bool IsFinished { get; set; }

    /// <summary>Whether smaller copies are kept, for pictures that are drawn much smaller than they are.</summary>
    public bool HasSmallerCopies { get; set; }

    /// <summary>Grows with each <see cref="Upload"/>; the drawing device compares it.</summary>
    public int Version { get; private set; }

    /// <summary>What the drawing device keeps for this picture.</summary>
    public object? OnDevice { get; set; }

    /// <summary>Writes a block of pixels; the point is its lower left corner. Shown after <see cref="Upload"/>.</summary>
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

    /// <summary>Hands the pixels as they are now to the drawing device.</summary>
    public void Upload()
    {
        // Pixels written without SetBlock may be anywhere.
        if (_right == 0)
        {
            _left = 0;
            _bottom = 0;
            _right = Width;
            _top = Height;
        }
        Version++;
    }

    /// <summary>Gives the picture another size; every new pixel mixes the old ones around its place.</summary>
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

    /// <summary>Copies of the parts that changed since the last call; a device that does not have the picture yet gets all of it.</summary>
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

    /// <summary>Frees it at once.</summary>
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
