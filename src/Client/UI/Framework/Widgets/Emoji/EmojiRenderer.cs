/// <summary>Draws emoji into the cells of a shared texture. The texture keeps the emoji that were used most recently.</summary>
public sealed class EmojiRenderer
{
    const int TextureSize = 512, FontSize = 20;
    const float baseFontSize = 14, baseCharSize = 16;

    /// <summary>Position and size of an emoji in the texture; y is counted from the top.</summary>
    public readonly record struct Glyph(int x, int y, int width, int height);

    static bool forceCacheClear;

    /// <summary>
    /// Holds the same keys as cacheCharaS between calls: this map tells where an emoji lies, the
    /// other one how recently it was used.
    /// </summary>
    readonly Dictionary<string, Glyph> bmFont = [];
    readonly LDCacheManager<string> cacheCharaS = new();
    readonly TextElementEnumeratorEx charEnum = new("");

    EmojiRenderer()
    {
        FontUtil.SetMonoSpaceFontAndroid(false);
        // One entry per cell: 22 columns times 22 rows allow 484 emoji before cells are reused.
        cacheCharaS.max = MaxU * MaxV;
    }

    public static EmojiRenderer instance => field ??= new();

    public Texture texture { get; } = new(TextureSize, TextureSize, "emoji");

    /// <summary>
    /// Side of a cell in pixels: 16 * 20 / 14 is 22.86, which rounds to 23.
    /// </summary>
    public int charaSize { get; } = (int)MathF.Round(baseCharSize * FontSize / baseFontSize);

    public int MaxU => texture.Width / charaSize;
    public int MaxV => texture.Height / charaSize;

    /// <summary>Clears the texture after a change of language, because other languages use other fonts.</summary>
    public static void ClearCache() => forceCacheClear = true;

    public static bool IsHalfRender(string element) => Measure(element, FontSize) <= FontSize / 2;

    /// <summary>
    /// False only for a Thai element of several chars that ends in U+0E33. Draw then passes a
    /// default width of 23, a whole cell, instead of 13. The element must not be empty.
    /// </summary>
    public static bool IsHalfChara(string element) => !FontUtil.IsThaiChar(element[0]) || element.Length == 1 || element[^1] != '\u0E33';

    public Glyph? Find(string element) => bmFont.TryGetValue(element, out var glyph) ? glyph : null;

    /// <summary>
    /// Turns y around, because the result counts from the bottom: y 23 and height 23 give (512 - 23
    /// - 23) / 512, about 0.91.
    /// </summary>
    public Rectangle UvOf(in Glyph glyph) => new(
        (float)glyph.x / texture.Width, (float)(texture.Height - glyph.y - glyph.height) / texture.Height,
        (float)glyph.width / texture.Width, (float)glyph.height / texture.Height);

    public void UpdateCache(string text)
    {
        // ClearCache only sets the flag; the work happens here. With both collections empty,
        // FreeCell starts again at the first cell.
        if (forceCacheClear)
        {
            forceCacheClear = false;
            cacheCharaS.Clear();
            bmFont.Clear();
        }
        var drawn = 0;
        charEnum.UpdateText(text);
        while (charEnum.MoveNext())
        {
            var element = charEnum.Current;
            if (!bmFont.ContainsKey(element))
            {
                Draw(element, FreeCell());
                drawn++;
            }
            // Must come before the next FreeCell, which derives the cell from the count. It also
            // runs for emoji that are already drawn, so that they count as recently used.
            cacheCharaS.Add(element);
        }
        if (drawn == 0)
            return;
        texture.Upload();
        DynamicFontController.ApplyFontTexture(texture);
        // With more than 484 new emoji in one text, later ones take the cells of earlier ones, for
        // which Find then returns null.
        if (drawn >= cacheCharaS.max)
            Log.Error("interface", "Too many uncached Chara");
    }

    // A free cell, or the cell of the emoji that has not been used for the longest time.
    (int X, int Y) FreeCell()
    {
        var count = cacheCharaS.count;
        // Cells fill row by row: count 23 gives column 1 and row 1, so (23, 23).
        if (count < cacheCharaS.max)
            return (count % MaxU * charaSize, count / MaxU * charaSize);
        bmFont.Remove(cacheCharaS.RemoveLowestPriority()!, out var oldest);
        return (oldest.x, oldest.y);
    }

    void Draw(string element, (int X, int Y) cell)
    {
        var margin = FontSize / baseFontSize;
        var width = Measure(element, IsHalfChara(element) ? (int)MathF.Ceiling(charaSize * 0.5f + margin) : charaSize);
        // The margin is 20 / 14, about 1.43, but the glyph stays inside its cell: width 18 gives
        // 20, width 22 gives 23.
        bmFont[element] = new(cell.X, cell.Y, Math.Min(charaSize, (int)MathF.Ceiling(width + margin)), charaSize);
        FontUtil.RenderToTextureAndroid(texture, cell.X, texture.Height - cell.Y - charaSize, charaSize, charaSize, FontSize,
            char.IsSurrogate(element[0]) ? "?" : element, isDefaultFont: true);
    }

    static float Measure(string element, int defSize) =>
        FontUtil.MeasureText(element, FontSize, defSize, fontName: null, isDefaultFont: true, extendFont: null);
}
