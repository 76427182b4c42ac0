/// <summary>
/// Checks the interface helpers for fading objects, fitting text into labels, placing one object at
/// a point of another and reading PNG data. Fades are tasks started through Ui, and they advance
/// only while the test runs frames with Step or Settle. The text tests measure with labels of a
/// fixed size, made by Label on the scene layer.
/// </summary>
public class UIUtilTests : WindowTest
{
    static Text Label(float width, float height = 30)
    {
        var label = new SceneObject("label", Ui.GetLayer(CanvasManager.Layer.SceneUI), isUi: true).Add<Text>();
        label.Rect.SizeDelta = new(width, height);
        return label;
    }

    [Fact]
    public void NewFadeReplacesPreviousFade()
    {
        var thing = new SceneObject("thing", Ui.GetLayer(CanvasManager.Layer.SceneUI), isUi: true);
        var log = new List<string>();
        Ui.StartTask(UIUtil.Display(() => log.Add("shown"), thing));
        // Five frames leave the first fade unfinished. The next one must stop it, so "shown" never
        // reaches the log.
        Step(5);
        Ui.StartTask(UIUtil.Sleep(() => log.Add($"asleep {thing.Active}"), thing));
        Settle();
        // The callback of Sleep runs while the object is still active; it is switched off only
        // afterwards.
        Assert.Equal(["asleep True"], log);
        Assert.Equal((false, false, 0f), (thing.Active, thing.GroupState.BlocksInput, thing.GroupState.Alpha));
        Ui.StartTask(UIUtil.Wakeup(thing));
        Settle();
        Assert.True(UIUtil.IsVisible(thing));
        UIUtil.Valid(thing, false);
        // Valid hides the object but leaves its group interactable.
        Assert.Equal((false, true), (UIUtil.IsVisible(thing), thing.GroupState.Interactable));
    }

    [Fact]
    public void ShortenedTextFitsWithEllipsisAndKeepsColours()
    {
        var label = Label(200);
        Assert.Equal("short", UIUtil.GetTextWithEllipsis(label, "short"));
        foreach (var text in new[] { "A name that is much too long for this place", "<color=#ff0000>A name that is much too long</color> for it" })
        {
            var cut = UIUtil.GetTextWithEllipsis(label, text);
            Assert.False(UIUtil.IsOverSize(label, UIUtil.GetPreferredWidth(label, cut)));
            // A colour tag that is open at the cut is closed behind the ellipsis, so the markup
            // stays balanced.
            Assert.Equal(text.Contains("<color") ? "...</color>" : "...", cut[cut.LastIndexOf("...", StringComparison.Ordinal)..]);
            // The lower limit makes sure that no more text is cut than needed: at most 30 of the
            // 200 units stay empty.
            Assert.InRange(UIUtil.GetPreferredWidth(label, cut), 170, 200);
        }
    }

    [Fact]
    public void TextPagesContainWholeTextAndContinueColours()
    {
        var label = Label(220, 64);
        var text = "One two three <color=#00ff00>four five six seven eight nine ten eleven</color> twelve thirteen fourteen";
        var pages = UIUtil.GetSpritTexts(label, text);
        Assert.True(pages.Count > 2);
        // Split gives one piece more than there are tags, so equal lengths mean that each page
        // closes as many colours as it opens.
        Assert.All(pages, page => Assert.Equal(page.Split("<color").Length, page.Split("</color>").Length));
        Assert.Contains(pages[1..], page => page.StartsWith("<color=#00ff00>", StringComparison.Ordinal));
        // Joining the pages without their tags must give the text back, with no character lost or
        // repeated at a page break.
        Assert.Equal(UIUtil.StripSymbols(text), string.Concat(pages.Select(page => UIUtil.StripSymbols(page))));
        // Not even one character fits into this label, yet each page still takes one, so the split
        // comes to an end.
        Assert.Equal(3, UIUtil.GetSpritTexts(Label(1, 1), "abc").Count);
    }

    [Fact]
    public void LongTextShrinksUntilItFits()
    {
        var label = Label(300, 60);
        UIUtil.SetTextWithMultiLineBestFit(label, string.Join(' ', Enumerable.Repeat("words", 30)));
        Assert.True(label.Layout.IsComplete);
        Assert.InRange(label.Layout.Size, 8, 20);
    }

    [Theory]
    [InlineData(UIUtil.DockType.TopLeft, 100, 250)]
    [InlineData(UIUtil.DockType.Center, 200, 200)]
    [InlineData(UIUtil.DockType.Right, 300, 200)]
    [InlineData((UIUtil.DockType)20, 0, 0)]
    public void ObjectIsPlacedAtRequestedPointOfAnother(UIUtil.DockType dock, float x, float y)
    {
        var origin = new SceneObject("origin", isUi: true).Rect;
        origin.SizeDelta = new(200, 100);
        // The origin covers x from 100 to 300 and y from 150 to 250, with y pointing up, so its
        // top left point is (100, 250). The undefined dock value 20 leaves the target at zero.
        origin.Position = new(200, 200, 0);
        var target = new SceneObject("target", isUi: true).Rect;
        UIUtil.PositionConvertToTarget(origin, target, dock);
        Assert.Equal(new(x, y, 0), target.Position);
    }

    [Fact]
    public void InvalidPngDataIsRefused()
    {
        var file = Path.GetTempFileName();
        Picture.Save(file, [0xFF0000FF, 0xFF00FF00], 2, 1);
        var png = File.ReadAllBytes(file);
        File.Delete(file);
        Assert.Equal([0xFF0000FF, 0xFF00FF00], UIUtil.ReadPNG(png)?.Pixels!);
        // The first 20 bytes of a PNG hold the signature, the length and type of the header chunk,
        // and the width. The zeros after them give a height of 0 and no picture data.
        Assert.Null(UIUtil.ReadPNG([.. png[..20], .. new byte[20]]));
        Assert.Null(UIUtil.ReadPNG([]));
        Assert.Null(UIUtil.ReadPNG(null));
    }
}
