/*
 * Bakes a small set of SVG pictures with SpritesStep and loads the result into the engine as the
 * game would. The constructor writes a valid set of sprites; a test then either builds it as it is
 * or first overwrites one file with a broken one. Build output goes to _log, while messages from
 * the engine's static Log are gathered in _warnings.
 */
using ContentTool.Build;
using ContentTool.Sprites;

namespace ContentTool.Tests.Sprites;

/// <summary>
/// These tests change the static Log, Screen and Engine. Classes in the same xUnit collection do
/// not run in parallel, so they cannot disturb each other there.
/// </summary>
[Collection("engine")]
public sealed class SpritesStepTests : IDisposable
{
    /// <summary>
    /// Two transparent units on the left, then red, with a blue strip along the lowest two units.
    /// The uneven layout reveals a flipped or shifted picture.
    /// </summary>
    const string Box =
        """<svg xmlns="http://www.w3.org/2000/svg" width="20" height="10" viewBox="0 0 20 10">"""
        + """<rect x="2" width="18" height="10" fill="#FF0000"/><rect x="2" y="8" width="18" height="2" fill="#0000FF"/></svg>""";

    readonly string _folder = Directory.CreateTempSubdirectory("sprites").FullName;
    readonly StringWriter _log = new();
    readonly List<string> _warnings = [];

    public SpritesStepTests()
    {
        Log.Written += Collect;
        Write("kit/box.svg", Box);
        // Four different border widths, so that two swapped sides are noticed.
        Write("kit/kit.tsv", "name\twidth\theight\tleft\ttop\tright\tbottom\nbox\t20\t10\t4\t3\t2\t1\n");
        Write("icons/ui-sign.svg", Box);
        Write("icons/item-box.svg", Box);
        Write("names.tsv", "atlas\tname\tpicture\nCommon\twaku\tkit/box\n");
    }

    public void Dispose()
    {
        // The event is static and would otherwise keep calling this instance after its test. The
        // window size is put back for the tests that follow.
        Log.Written -= Collect;
        Screen.Main.Resize(1280, 720);
        Directory.Delete(_folder, recursive: true);
    }

    void Collect(LogLine line) => _warnings.Add(line.Text);

    void Write(string name, string text)
    {
        var path = Path.Combine(_folder, "sprites", name);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }

    bool Build() => new ContentBuild(_folder, Path.Combine(_folder, "baked"), _log).Run([new SpritesStep()]);

    [Theory]
    [InlineData(720, 1)]
    [InlineData(2160, 2)]
    public void SpritesKeepSizeBorderAndColoursInGame(int windowHeight, float scale)
    {
        Assert.True(Build(), _log.ToString());
        // The size must be set before Load: the same baked folder is expected to give one pixel
        // per unit at height 720 and two at 2160.
        Screen.Main.Resize(1280, windowHeight);
        Engine.Sprites.Load(Path.Combine(_folder, "baked/sprites"));

        var box = Engine.Sprites.Get("Common", "waku");
        Assert.Equal(new Vector2(20, 10), box.Size / box.PixelsPerUnit);
        // The table lists left, top, right, bottom as 4, 3, 2, 1; the engine's border runs left,
        // bottom, right, top, hence 4, 1, 2, 3.
        Assert.Equal(new Vector4(4, 1, 2, 3), box.Border / box.PixelsPerUnit);
        Assert.Equal(scale, box.PixelsPerUnit);
        // Pixels hold alpha in the highest byte and red in the lowest, and y counts from the
        // bottom. So y = 1 hits the blue strip, 0xFFFF0000, and y = 5 the red area, 0xFF0000FF.
        Assert.Equal(0xFFFF0000, PixelAt(box, new(10, 1)));
        Assert.Equal(0xFF0000FF, PixelAt(box, new(10, 5)));
        // Transparent pixels next to the drawing have the drawing's colour, so that scaling creates no dark edge.
        Assert.Equal(0x000000FFu, PixelAt(box, new(2 - 1 / scale, 5)));
        Assert.Equal(uint.MaxValue, PixelAt(White.Sprite, new(0.5f)));
        Assert.Equal(1.5f * scale, Engine.Sprites.Get("icons", "item-box").PixelsPerUnit);

        Assert.False(Engine.Sprites.Has("Common", "gone"));
        Assert.Same(Engine.Sprites.Missing, Engine.Sprites.Get("Common", "gone"));
        // Asking a second time must neither register the missing sprite nor log a second warning.
        Assert.Same(Engine.Sprites.Missing, Engine.Sprites.Get("Common", "gone"));
        Assert.False(Engine.Sprites.Has("Common", "gone"));
        Assert.Single(_warnings, w => w.Contains("'gone'"));
    }

    uint PixelAt(Sprite sprite, Vector2 unit)
    {
        // Turns units within the sprite into a pixel of its page: at two pixels per unit, (10, 5)
        // lies 20 right of and 10 above the sprite's corner.
        var pixel = sprite.Corner + unit * sprite.PixelsPerUnit;
        var page = Picture.Read(File.ReadAllBytes(Path.Combine(_folder, "baked/sprites", sprite.Texture.Name + ".png")))!;
        return page.Pixels![(int)pixel.Y * page.Width + (int)pixel.X];
    }

    [Theory]
    [InlineData("names.tsv", "atlas\tname\tpicture\nCommon\twaku\tkit/gone\n", "sprites/names.tsv(2)")]
    [InlineData("kit/kit.tsv", "name\twidth\theight\tleft\ttop\tright\tbottom\ngone\t1\t1\t0\t0\t0\t0\n", "sprites/kit/kit.tsv(2)")]
    [InlineData("icons/ui-sign.svg", "<svg", "sprites/icons/ui-sign.svg")]
    public void SpriteErrorsReportTheirFile(string file, string text, string place)
    {
        // Replaces a file that the constructor wrote, so the rest of the set stays valid and the
        // error can only come from this one.
        Write(file, text);
        Assert.False(Build());
        Assert.Contains(place, _log.ToString());
    }
}
