/*
 * Checks how the canvas manager orders, shows, clears and places its layers, and how a scrolling
 * list brings a row into view. GetLayer creates a layer on first request, so the tests call it as
 * setup and then read back the scene objects. The two scrolling tests share AddList, which puts
 * 1000 units of content behind a 200-unit view and so leaves 800 units to scroll.
 */
using static CanvasManager;

public class LayerTests : WindowTest
{
    [Fact]
    public void InterfaceLayersAreSortedRegardlessOfCreationOrder()
    {
        // This order mixes layers of both canvases and differs from the sorted order expected
        // below, so creation order alone can't satisfy the asserts.
        foreach (var layer in new[] { Layer.Debug, Layer.Dialog, Layer.TouchPanel, Layer.Fade, Layer.SceneUI })
            Ui.GetLayer(layer);
        string[] Names(Canvas canvas) => [.. canvas.Object.Children.Select(c => c.Name)];
        Assert.Equal(["TouchPanel", "SceneUI", "Dialog"], Names(Ui.canvas));
        Assert.Equal(["Fade", "Debug"], Names(Ui.overlayCanvas));
        Assert.Same(Ui.GetLayer(Layer.Fade), Ui.GetLayer(Layer.Fade));
    }

    [Theory]
    [InlineData(false, false)]
    [InlineData(true, true)]
    public void SceneChangeClosesWindowsUnlessSceneWasLoadedFromBundle(bool isBundled, bool staysOpen)
    {
        Scenes.Define("field", () => { }, isBundled);
        Scenes.Define("title", () => { });
        Scenes.Load("field");
        Step();
        var dialog = OkDialog.Create(null, "", "text");
        var main = Ui.GetLayer(Layer.MainUI);
        Scenes.Load("title");
        Step();
        // The layer object outlives the change in both cases. Whether the dialog stays depends on
        // how the scene being left was loaded, not the one being entered.
        Assert.Equal((staysOpen, true), (dialog.Exists(), main.Exists()));
    }

    [Fact]
    public void ALayerThatDoesNotExistIsNotVisible()
    {
        // Setting visibility must not create the layer, so the query below stays false until
        // GetLayer has run.
        Ui.SetLayerVisible(true, Layer.Fade);
        Assert.False(Ui.GetLayerVisible(Layer.Fade));
        Ui.GetLayer(Layer.Fade);
        Assert.True(Ui.GetLayerVisible(Layer.Fade));
        // This overload takes a bit mask, hence the shift of the layer's number.
        Ui.SetLayerVisible(1 << (int)Layer.Fade, false);
        Assert.False(Ui.GetLayerVisible(Layer.Fade));
    }

    [Fact]
    public void WindowsAvoidScreenNotchesButBackgroundsFillScreen()
    {
        Screen.Main.Insets = new(192, 0, 0, 108);
        Ui.UpdateCanvasSize();
        var dialog = OkDialog.Create(null, "", "text");
        Step();
        Span<Vector3> layer = stackalloc Vector3[4], background = stackalloc Vector3[4];
        Ui.GetLayer(Layer.Dialog).Rect.GetWorldCorners(layer);
        dialog.backgroundButton.Object.Rect.GetWorldCorners(background);
        // Corner 0 is bottom left and corner 2 top right: the insets move the left edge to 192 and
        // the top edge to 1080 - 108 = 972.
        AssertNear(new(192, 0), layer[0]);
        AssertNear(new(1920, 972), layer[2]);
        AssertNear(new(0, 0), background[0]);
        AssertNear(new(1920, 1080), background[2]);

        static void AssertNear(Vector2 expected, Vector3 corner) =>
            Assert.True(Vector2.Distance(expected, ScreenSpace.FromWorld(corner, Ui.uiCamera)) < 0.1f, $"{corner}");
    }

    [Theory]
    [InlineData(1920)]
    [InlineData(3840)]
    public void GamepadScrollsListToSelectedRow(int width)
    {
        Screen.Main.Resize(width, width * 9 / 16);
        Ui.isButtonMode = true;
        var (view, row) = AddList(rowTop: 600);
        row.Select();
        Step(3);
        // The row spans 600 to 700, so its bottom meets the view's bottom at an offset of 700 -
        // 200 = 500, or 0.625 of the scroll range. The position is 1 at the top, hence the
        // subtraction.
        Assert.Equal((700 - 200) / 800f, 1 - view.VerticalNormalizedPosition, 0.01f);
    }

    [Fact]
    public void ClickScrollsHalfVisibleRowIntoView()
    {
        var (view, row) = AddList(rowTop: 140);
        row.Object.Add<PressedByFocus>();
        EventKinds.PointerClick.Send(row.Object, new());
        // The row spans 140 to 240 and the view shows 0 to 200, so scrolling by 40 units is
        // enough: 40 / 800 = 0.05.
        Assert.Equal((240 - 200) / 800f, 1 - view.VerticalNormalizedPosition, 0.001f);
    }

    static (ScrollView view, Button row) AddList(float rowTop)
    {
        var view = new SceneObject("list", Ui.GetLayer(Layer.SceneUI), isUi: true).Add<ScrollView>();
        view.Object.Rect.SizeDelta = new(300, 200);
        view.Content = new SceneObject("content", view.Object, isUi: true).Rect;
        view.Content.Pivot = new(0.5f, 1);
        view.Content.SizeDelta = new(300, 1000);
        view.VerticalNormalizedPosition = 1;
        var row = new SceneObject("row", view.Content.Object, isUi: true).Add<Button>();
        row.Object.Rect.SetFromEdge(1, rowTop, 100);
        return (view, row);
    }
}
