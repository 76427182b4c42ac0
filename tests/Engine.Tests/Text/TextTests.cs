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
    public void AChangedNumberIsShownAndAllocatesNothingOfItsOwn()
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
    public void GlyphsKeepTheirPixelsWhenTheWindowGrows()
    {
        _canvas.Object.Add<CanvasScaler>();
        Screen.Main.Resize(1920, 1080);
        Add("H").FontSize = 40;
        GameLoop.Step();
        var small = PixelHeight();
        Screen.Main.Resize(3840, 2160);
        GameLoop.Step();
        GameLoop.Step();
        Assert.InRange(PixelHeight(), small * 2 - 4, small * 2);
        Screen.Main.Resize(1280, 720);

        // The texture's part is as high as the quad on the screen: one pixel stays one pixel.
        float PixelHeight()
        {
            var (list, page) = (_canvas.DrawList, _canvas.DrawList.Runs[0].Texture);
            var onScreen = (list.Vertices[1].Position.Y - list.Vertices[0].Position.Y) * _canvas.PixelsPerUnit;
            Assert.Equal(onScreen, (list.Vertices[1].TexCoord.Y - list.Vertices[0].TexCoord.Y) * page.Height, 0.01f);
            return onScreen;
        }
    }

    [Fact]
    public void AnOutlineLiesBehindAllLetters()
    {
        var text = Add("ab");
        text.Color = Color.White;
        var outline = text.Object.Add<TextOutline>();
        (outline.Color, outline.Thickness) = (Color.Black, 3);
        GameLoop.Step();
        var colors = _canvas.DrawList.Vertices[.._canvas.DrawList.VertexCount].Select(v => v.Color).Distinct();
        Assert.Equal([Color.Black.Packed, Color.White.Packed], colors);
        Assert.Equal(16, _canvas.DrawList.VertexCount);
    }

    [Fact]
    public void ItsSizeFollowsTheText()
    {
        var text = Add("one two three");
        var (width, height) = (text.PreferredWidth, text.PreferredHeight);
        text.Rect.SizeDelta = new(width / 2, 10);
        Assert.Equal(width, text.PreferredWidth);
        Assert.InRange(text.PreferredHeight, height * 1.9f, height * 3.1f);
        Assert.Equal(new(0, width, -1), text.SizesOn(0));
    }
}
