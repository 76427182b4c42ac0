namespace Engine;

/// <summary>A part of a picture; the point is its lower left corner. Its colours may be multiplied with their alpha already.</summary>
public readonly record struct TextureBlock(int X, int Y, int Width, int Height, uint[] Pixels, bool IsMultiplied = false);

/// <summary>A large picture that many small ones share. Only the drawing device keeps its pixels.</summary>
public sealed class TexturePage : Texture
{
    readonly Func<uint[]>? _paint;
    readonly List<TextureBlock> _waiting = [];
    Task<uint[]>? _painting;

    /// <summary>An empty page, or one whose lower rows are painted for each device that shows it, in colours multiplied with their alpha.</summary>
    public TexturePage(int width, int height, string name, Func<uint[]>? paint = null) : base(name)
    {
        Width = width;
        Height = height;
        _paint = paint;
    }

    /// <summary>Begins to paint beside the frames what a device will soon ask for.</summary>
    public void Prepare() => _painting = _paint is null ? null : Task.Run(_paint);

    public override void SetBlock(int x, int y, int width, int height, ReadOnlySpan<uint> pixels) =>
        _waiting.Add(new(x, y, width, height, pixels[..(width * height)].ToArray()));

    public override TextureBlock[] TakeBlocks(bool isNew)
    {
        if (isNew)
        {
            // A new picture on the card holds anything, and soft edges mix with what lies beside them.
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
