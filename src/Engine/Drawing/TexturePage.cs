namespace Engine;

/// <summary>A rectangular part of a texture, with its lower left corner. Its colours may already be multiplied with their alpha.</summary>
public readonly record struct TextureBlock(int X, int Y, int Width, int Height, uint[] Pixels, bool IsMultiplied = false);

/// <summary>A large texture that holds many small images. Only the drawing device keeps its pixels.</summary>
public sealed class TexturePage : Texture
{
    readonly Func<uint[]>? _paint;
    readonly List<TextureBlock> _waiting = [];
    Task<uint[]>? _painting;

    /// <summary>
    /// Creates a texture page. It is empty, or a function supplies the pixels of its lower rows. The function is called once for each
    /// drawing device and returns premultiplied colours.
    /// </summary>
    public TexturePage(int width, int height, string name, Func<uint[]>? paint = null) : base(name)
    {
        Width = width;
        Height = height;
        _paint = paint;
    }

    /// <summary>Starts to create the pixels on a background thread, before a drawing device needs them.</summary>
    public void Prepare() => _painting = _paint is null ? null : Task.Run(_paint);

    public override void SetBlock(int x, int y, int width, int height, ReadOnlySpan<uint> pixels) =>
        _waiting.Add(new(x, y, width, height, pixels[..(width * height)].ToArray()));

    public override TextureBlock[] TakeBlocks(bool isNew)
    {
        if (isNew)
        {
            // Uploads the whole page, because new textures on the graphics card contain random pixels. At soft edges, these would mix with
            // the images next to them.
            var painted = _painting?.Result ?? _paint?.Invoke() ?? [];
            var rows = painted.Length / Width;
            _waiting.InsertRange(0,
            [
                new(0, 0, Width, rows, painted, IsMultiplied: true),
                new(0, rows, Width, Height - rows, new uint[Width * (Height - rows)], IsMultiplied: true),
            ]);
        }
        _painting = null;
        var blocks = _waiting.ToArray();
        _waiting.Clear();
        return blocks;
    }
}
