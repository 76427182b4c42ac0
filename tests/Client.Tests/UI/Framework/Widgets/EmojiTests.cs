/*
 * Checks how EmojiText swaps emoji for placeholder letters, how the emoji are drawn over them, and
 * which characters the emoji cache drops when full. The cache is reached through static members of
 * EmojiRenderer, so the constructor clears it before each test.
 */
using Engine.Tests.Ui;

public class EmojiTests : UiTest
{
    readonly EmojiText _text;

    public EmojiTests()
    {
        EmojiRenderer.ClearCache();
        _text = Box("text", 0, 0, 400, 100).Add<EmojiText>();
        _text.showRawText = false;
    }

    /// <summary>
    /// The expected places count neither tags nor ordinary spaces, but do count the wide space
    /// U+3000: in "A ★" the emoji is at 1. The variation selector U+FE0F vanishes without a
    /// placeholder.
    /// </summary>
    [Theory]
    [InlineData("A ★", "A Ａ", 1)]
    [InlineData("<color=#FF0000>ab</color> ★c", "<color=#FF0000>ab</color> Ａc", 2)]
    [InlineData("★\uFE0F★", "ＡＡ", 0, 1)]
    [InlineData("x\u3000★", "x\u3000Ａ", 2)]
    [InlineData("\u2019", "A", 0)]
    [InlineData("plain", "plain")]
    public void EmojiAreReplacedByPlaceholders(string value, string shown, params int[] places)
    {
        _text.text = value;
        Assert.Equal(shown, _text.text);
        Assert.Equal(places, _text.emojiReplacements.Select(r => r.pos));
        _text.showRawText = true;
        Assert.Equal(value, _text.text);
    }

    [Fact]
    public void VisibleEmojiIsDrawnInPlaceOfItsPlaceholder()
    {
        _text.text = "ab ★";
        Step();
        var runs = Canvas.DrawList.Runs;
        Assert.Same(EmojiRenderer.instance.texture, runs[^1].Texture);
        // Six indices are two triangles, the quad of one emoji.
        Assert.Equal(6, runs[^1].IndexCount);
        // The placeholder is still laid out but has colour 0, so just one quad of four vertices is
        // invisible.
        Assert.Equal(1, Canvas.DrawList.Vertices[..Canvas.DrawList.VertexCount].Count(v => v.Color == 0) / 4);

        // Emoji in the part of the text that the box cuts off are not drawn.
        _text.Wraps = true;
        _text.Overflow = TextOverflow.Truncate;
        _text.Rect.SizeDelta = new(40, 30);
        Step();
        Assert.DoesNotContain(Canvas.DrawList.Runs, run => run.Texture == EmojiRenderer.instance.texture);
    }

    [Fact]
    public void EmojiCacheKeepsMostRecentlyUsedCharacters()
    {
        var signs = EmojiRenderer.instance;
        Assert.Equal((23, 22, 22), (signs.charaSize, signs.MaxU, signs.MaxV));
        // The 22 x 22 cells hold 484 characters, so this fills the cache exactly.
        for (var i = 0; i < 484; i++)
            signs.UpdateCache($"{(char)(0x1200 + i)}");
        // U+1216 is number 22, counted from 0, and so the first in the second row.
        Assert.Equal((0, 23), (signs.Find("\u1216")!.Value.x, signs.Find("\u1216")!.Value.y));

        // Using U+1200 again leaves U+1201 as the oldest, so the star takes over its cell at x =
        // 23.
        signs.UpdateCache("\u1200");
        signs.UpdateCache("★");
        Assert.Equal(signs.Find("★")!.Value with { width = 0 }, new(23, 0, 0, 23));
        Assert.Null(signs.Find("\u1201"));
        Assert.NotNull(signs.Find("\u1200"));
    }
}
