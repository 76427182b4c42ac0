namespace Engine;

/// <summary>A rectangular part of a picture, with its lower left corner. Its colours may be multiplied with their alpha already.</summary>
public readonly record struct TextureBlock(int X, int Y, int Width, int Height, uint[] Pixels, bool IsMultiplied = false);

/// <summary>A large picture that many small ones share. Only the drawing device keeps its pixels.</summary>
public sealed class TexturePage : Texture
{
    readonly Func<uint[]>? _paint;
    readonly List<TextureBlock> _waiting = [];
    Task<uint[]>? _painting;

    /// <summary>
    /// Creates a page. It is empty, or its lower rows come from a function, which is called for each drawing device and returns
    /// premultiplied colours.
    /// </summary>
    public TexturePage(int width, int height, string name, Func<uint[]>? paint = null) : base(name)
    {
        Width = width;
        Height = height;
        _paint = paint;
    }

    /// <summary>Starts to paint the pixels on a background thread, before a drawing device needs them.</summary>
    public void Prepare() => _painting = _paint is null ? null : Task.Run(_paint);

    public override void SetBlock(int x, int y, int width, int height, ReadOnlySpan<uint> pixels) =>
        _waiting.Add(new(x, y, width, height, pixels[..(width * height)].ToArray()));

    public override TextureBlock[] TakeBlocks(bool isNew)
    {
        if (isNew)
        {
            // The whole page is sent: new textures on the card hold random pixels, which soft edges would mix with the pictures beside
            // them.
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
