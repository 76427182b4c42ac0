/// <summary>Draws texts with the fonts that are installed on the computer.</summary>
public sealed class SystemFontService(Font? font = null) : IFontService
{
    static readonly Font MonoSpace = new("Noto Sans Mono");

    Font _default = font ?? Fonts.Body;
    Font? _loaded;

    public bool SetMonoSpaceFont(bool isMonoSpaseFont)
    {
        _default = isMonoSpaseFont ? MonoSpace : Fonts.Body;
        return true;
    }

    public void LoadFont(string fontName) => _loaded = new Font(fontName);

    public void ReleaseFont() => _loaded = null;

    public bool IsLoadedFont() => _loaded is not null;

    public float MeasureText(string text, int fontSize, bool isDefaultFont) =>
        TextRaster.Measure(text, Settings(fontSize, isDefaultFont));

    public int[] CreateTextRaster(int width, int height, int fontSize, string text, bool isDefaultFont)
    {
        // Allows the text to shrink to half its size, because letters with accents are higher than the font size and must be completely
        // visible.
        var settings = Settings(fontSize, isDefaultFont) with { SmallestSize = fontSize * 0.5f };
        var drawn = TextRaster.Draw(text, settings, width, height, Color.White);
        var raster = new int[drawn.Length];
        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width; x++)
                raster[y * width + x] = (int)FontUtil.SwapRedAndBlue(drawn[(height - 1 - y) * width + x]);
        }
        return raster;
    }

    TextSettings Settings(int fontSize, bool isDefaultFont) => new()
    {
        Font = isDefaultFont ? _default : _loaded ?? _default,
        Size = fontSize,
        HasMarkup = false,
        Wraps = false,
    };
}
