namespace Engine;

/// <summary>A part of a picture; the point is its lower left corner.</summary>
public readonly record struct TextureBlock(int X, int Y, int Width, int Height, uint[] Pixels);

/// <summary>A large picture that many small ones share. Only the drawing device keeps its pixels.</summary>
public sealed class TexturePage : Texture
{
    readonly Func<uint[]>? _paint;
    readonly List<TextureBlock> _waiting = [];

    /// <summary>An empty page, or one whose lower rows are painted for each device that shows it.</summary>
    public TexturePage(int width, int height, string name, Func<uint[]>? paint = null) : base(name) =>
        (Width, Height, _paint) = (width, height, paint);

    public override void SetBlock(int x, int y, int width, int height, ReadOnlySpan<uint> pixels) =>
        _waiting.Add(new(x, y, width, height, pixels[..(width * height)].ToArray()));

    public override TextureBlock[] TakeBlocks(bool isNew)
    {
        if (isNew && _paint?.Invoke() is { } pixels)
            _waiting.Insert(0, new(0, 0, Width, pixels.Length / Width, pixels));
        var blocks = _waiting.ToArray();
        _waiting.Clear();
        return blocks;
    }
}
