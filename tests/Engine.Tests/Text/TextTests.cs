namespace Engine.Tests.Text;

public class TextTests : EngineTest
{
    readonly Canvas _canvas;

    public TextTests() => _canvas = new SceneObject("canvas", isUi: true).Add<Canvas>();

    Engine.Text Add(string value, string name = "label")
    {
        var text = new SceneObject(name, _canvas.Object, isUi: true).Add<Engine.Text>();
        text.Rect.SizeDelta = new(400, 100);
        text.Value = value;
        return text;
    }

    [Fact]
    public void ChangingNumberRedrawsTextWithoutExtraAllocations()
    {
        var text = Add("12,345");
        string[] values = ["12,345", "67,890"];
        for (var i = 0; i < 20; i++)
        {
            text.Value = values[i % 2];
            GameLoop.Step();
        }
        Assert.Equal(6 * 4, _canvas.DrawList.VertexCount);
        var version = _canvas.DrawList.Version;
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++)
            GameLoop.Step();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.Equal(version, _canvas.DrawList.Version);

        before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++)
        {
            text.Value = values[i % 2];
            GameLoop.Step();
        }
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 100 * 200);
        Assert.True(_canvas.DrawList.Version > version);
    }

    [Fact]
    public void TextStaysSharpWhenWindowIsResized()
    {
        _canvas.Object.Add<CanvasScaler>();
        Screen.Main.Resize(1920, 1080);
        var text = Add("H");
        text.FontSize = 40;
        GameLoop.Step();
        var small = PixelHeight();
        Screen.Main.Resize(3840, 2160);
        GameLoop.Step();
        GameLoop.Step();
        Assert.InRange(PixelHeight(), small * 2 - 4, small * 2);

        // A text that was hidden while its size changed is drawn in the new size as soon as it is visible again.
        text.Object.Active = false;
        Screen.Main.Resize(1920, 1080);
        GameLoop.Step();
        text.Object.Active = true;
        GameLoop.Step();
        Assert.Equal(small, PixelHeight());
        Screen.Main.Resize(1280, 720);

        // Height of the letter in the texture. It equals the height on the screen, so that pixels are not scaled.
        float PixelHeight()
        {
            var list = _canvas.DrawList;
            var page = _canvas.DrawList.Runs[0].Texture;
            var onScreen = (list.Vertices[1].Position.Y - list.Vertices[0].Position.Y) * _canvas.PixelsPerUnit;
            Assert.Equal(onScreen, (list.Vertices[1].TexCoord.Y - list.Vertices[0].TexCoord.Y) * page.Height, 0.01f);
            return onScreen;
        }
    }

    [Fact]
    public void LabelsInRowShrinkAndGrowTogether()
    {
        _canvas.Object.Add<EvenTexts>();
        var small = Add("Bag");
        var large = Add("Into the garage, all of it");
        foreach (var text in (Engine.Text[])[small, large])
        {
            text.FontSize = 26;
            text.SmallestSize = 14;
            text.Wraps = false;
            text.Rect.SizeDelta = new(200, 40);
        }
        Step();
        Assert.InRange(small.Layout.Size, 14, 20);
        Assert.Equal(large.Layout.Size, small.Layout.Size, 0.5f);

        large.Value = "Out";
        Step();
        Assert.Equal((26, 26), (small.Layout.Size, large.Layout.Size));

        static void Step()
        {
            GameLoop.Step();
            GameLoop.Step();
        }
    }

    [Fact]
    public void AnOutlineLiesBehindAllLetters()
    {
        var text = Add("ab");
        text.Color = Color.White;
        var outline = text.Object.Add<TextOutline>();
        outline.Color = Color.Black;
        outline.Thickness = 3;
        GameLoop.Step();
        var colors = _canvas.DrawList.Vertices[.._canvas.DrawList.VertexCount].Select(v => v.Color).Distinct();
        Assert.Equal([Color.Black.Packed, Color.White.Packed], colors);
        Assert.Equal(16, _canvas.DrawList.VertexCount);
    }

    [Fact]
    public void PreferredTextSizeFollowsContent()
    {
        var text = Add("one two three");
        var width = text.PreferredWidth;
        var height = text.PreferredHeight;
        text.Rect.SizeDelta = new(width / 2, 10);
        Assert.Equal(width, text.PreferredWidth);
        Assert.InRange(text.PreferredHeight, height * 1.9f, height * 3.1f);
        Assert.Equal(new(0, width, -1), text.SizesOn(0));
    }

    [Fact]
    public void VisibleLettersAndSpritesSurviveTexturePageReuse()
    {
        var shown = new Dictionary<TexturePage, uint[]>();
        TexturePage[] shared = [Sprites(), Sprites()];
        GlyphAtlas.Share(shared.Select(p => (p, 100)));
        var kept = Add("H");
        var changing = Add("");
        kept.FontSize = 150;
        changing.FontSize = 180;
        changing.HasMarkup = false;
        GameLoop.Step();
        var pixels = Letter();
        var pages = 0;
        for (var first = '\u4E00'; first < 0x4E00 + 500; first += (char)5)
        {
            changing.Value = string.Concat(Enumerable.Range(first, 5).Select(c => (char)c));
            GameLoop.Step();
            Assert.Equal(pixels, Letter());
            pages = Math.Max(pages, GlyphAtlas.PageCount);
        }
        Assert.InRange(pages, 10, 13);
        Assert.All(shared, p => Assert.All(Show(p)[..(256 * 100)], pixel => Assert.Equal(7u, pixel)));
        Assert.All(shared, p => Assert.Contains(Show(p), pixel => pixel >> 24 == 255));

        static TexturePage Sprites() => new(256, 300, "sprites", () => [.. Enumerable.Repeat(7u, 256 * 100)]);

        // Copies the changed parts of a page, as a drawing device does.
        uint[] Show(TexturePage page)
        {
            var isNew = shown.TryAdd(page, new uint[page.Width * page.Height]);
            foreach (var block in page.TakeBlocks(isNew))
            {
                for (var row = 0; row < block.Height; row++)
                    block.Pixels.AsSpan(row * block.Width, block.Width).CopyTo(shown[page].AsSpan((block.Y + row) * page.Width + block.X));
            }
            return shown[page];
        }

        uint[] Letter()
        {
            var list = _canvas.DrawList;
            var page = (TexturePage)_canvas.DrawList.Runs[0].Texture;
            var all = Show(page);
            Vector2 size = new(page.Width, page.Height);
            var from = list.Vertices[0].TexCoord * size;
            var to = list.Vertices[2].TexCoord * size;
            return [.. Enumerable.Range((int)from.Y, (int)(to.Y - from.Y)).SelectMany(y => all[(y * page.Width + (int)from.X)..(y * page.Width + (int)to.X)])];
        }
    }

    [Fact]
    public void TextIsDrawnIntoPixelBuffer()
    {
        var width = (int)TextRaster.Measure("HH", new TextSettings { Size = 20 }) + 1;
        var pixels = TextRaster.Draw("HH", new() { Size = 20 }, width, 60, new(1, 0.5f, 0, 0.5f));
        Assert.InRange(width, 25, 35);
        // Rows are stored from the bottom up, and half transparent pixels have the full colour.
        Assert.All(pixels[..(width * 30)], p => Assert.Equal(0u, p >> 24));
        var ink = pixels.Where(p => p >> 24 > 120).ToList();
        Assert.True(ink.Count > 50);
        Assert.All(ink, p => Assert.Equal((255u, 128, 0u), (p & 255, Math.Round((p >> 8 & 255) / 2.0) * 2, p >> 16 & 255)));
    }

    [Theory]
    [InlineData(0xFFFFFFu, 0xFFFF00u, 0xFFFF00u)]
    [InlineData(0x20284Au, 0xFFFFFFu, 0x20284Au)]
    [InlineData(0x20284Au, 0xC00000u, 0xC00000u)]
    [InlineData(0x20284Au, 0x00FF00u, 0x008300u)]
    public void MarkupColourIsAdjustedToStayReadable(uint own, uint tag, uint shown) =>
        Assert.Equal(Color.Rgb(shown).Packed, TagColor.In(Color.Rgb(own), Color.Rgb(tag)).Packed);

    [Fact]
    public void GameCanDefineShadesForMarkupColours()
    {
        TagColor.Define(0x010203, onDark: 0xFF9A8C, onLight: 0xAD2C24);
        var tag = Color.Rgb(0x010203, alpha: 0.5f);
        Assert.Equal((Color.Rgb(0xFF9A8C, 0.5f), Color.Rgb(0xAD2C24, 0.5f)), (TagColor.In(Color.White, tag), TagColor.In(Color.Rgb(0x20284A), tag)));
    }
}
