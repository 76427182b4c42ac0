namespace Engine.Tests.Ui;

public class LayoutRectTests : UiTest
{
    [Fact]
    public void ChildRectangleFollowsParentSizeImmediately()
    {
        var outer = Box("outer", 100, 100, 400, 200);
        var inner = new SceneObject("inner", outer, isUi: true).Rect;
        inner.Fill(10);
        Assert.Equal(new(380, 180), inner.Size);
        outer.Rect.SizeDelta = new(600, 300);
        var corners = new Vector3[4];
        inner.GetWorldCorners(corners);
        Assert.Equal([new(110, 110, 0), new(110, 390, 0), new(690, 390, 0), new(690, 110, 0)], corners);
        inner.OffsetMax = new(-50, -10);
        Assert.Equal((new Vector2(540, 280), new Vector2(10, 10)), (inner.Size, inner.OffsetMin));
    }

    [Fact]
    public void LocalPositionIsRelativeToParentPivot()
    {
        var parent = Box("parent", 0, 0, 200, 100);
        parent.Rect.Pivot = new(0.5f, 0.5f);
        var child = Box("child", 20, 30, 10, 10, parent).Rect;
        Assert.Equal(new(-80, -20, 0), child.LocalPosition);
        child.LocalPosition = new(0, 0, 0);
        Assert.Equal(new(100, 50), child.AnchoredPosition);
    }

    [Fact]
    public void ChangingParentKeepsWorldOrLocalPosition()
    {
        var a = Box("a", 100, 100, 50, 50);
        var b = Box("b", 500, 300, 50, 50);
        var child = Box("child", 5, 5, 10, 10, a);
        child.SetParent(b, keepWorld: false);
        Assert.Equal(new(505, 305, 0), child.Rect.Position);
        child.SetParent(a);
        Assert.Equal(new(505, 305, 0), child.Rect.Position);
    }

    [Theory]
    [InlineData(1920, 1080, 1920, 1080)]
    [InlineData(960, 540, 1920, 1080)]
    [InlineData(1280, 1024, 1920, 1536)]
    [InlineData(2340, 1080, 2340, 1080)]
    public void CanvasSizeFollowsWindowSize(int width, int height, float canvasWidth, float canvasHeight)
    {
        Screen.Main.Resize(width, height);
        Step();
        Assert.Equal((canvasWidth, canvasHeight), (Canvas.Size.X, Canvas.Size.Y));
        Assert.True(ScreenSpace.TryGetLocal(Canvas.Rect, new(width, height), null, out var local));
        Assert.True(Vector2.Distance(new(canvasWidth / 2, canvasHeight / 2), local) < 0.01f);
    }

    [Fact]
    public void CopiedScrollViewReferencesItsOwnContent()
    {
        var view = Box("view", 0, 0, 100, 100);
        view.Add<ScrollView>().Content = Box("content", 0, 0, 100, 300, view).Rect;
        var copy = view.Clone(Canvas.Object);
        Assert.Same(copy.Find("content")!.Rect, copy.Get<ScrollView>()!.Content);
    }
}
