namespace Engine.Tests.Ui;

public class DrawingTests : UiTest
{
    static readonly Texture Page = new(100, 100, "page"), Other = new(100, 100, "other");

    Image Picture(string name, float x, float y, float width, float height, Texture? page = null, SceneObject? parent = null, Vector4 border = default)
    {
        var image = Box(name, x, y, width, height, parent).Add<Image>();
        image.Sprite = new(page ?? Page, name, 0, 0, 50, 50) { Border = border };
        return image;
    }

    UiDrawList Drawn()
    {
        Step();
        return Canvas.DrawList;
    }

    [Fact]
    public void ImagesFromSameTextureAreDrawnTogether()
    {
        for (var i = 0; i < 12; i++)
        {
            Picture("frame", i * 120, 0, 100, 100);
            Picture("icon", i * 120 + 30, 30, 40, 40, Other);
            Picture("stars", i * 120 + 30, 30, 40, 10);
        }
        Assert.Equal([Page, Other, Page], Drawn().Runs.Select(r => r.Texture));
        Picture("cover", 0, 0, 300, 300, Other);
        Assert.Equal([Page, Other, Page, Other], Drawn().Runs.Select(r => r.Texture));
        Assert.Equal(37 * 6, Canvas.DrawList.Runs.Sum(r => r.IndexCount));
    }

    [Fact]
    public void MaskClipsContentAtItsEdges()
    {
        var view = Box("view", 100, 100, 200, 200);
        view.Add<RectMask>();
        Picture("inside", 50, 50, 50, 50, parent: view);
        Picture("across", 150, 0, 100, 50, parent: view);
        Picture("outside", 250, 0, 50, 50, parent: view);
        var runs = Drawn().Runs;
        Assert.Equal([new(-960, -540, 960, 540), new(-860, -440, -660, -240)], runs.Select(r => r.Clip));
        Assert.Equal(8, Canvas.DrawList.VertexCount);
    }

    [Fact]
    public void GroupAlphaFadesAllChildren()
    {
        var outer = Box("outer", 0, 0, 100, 100);
        var group = outer.Add<GroupState>();
        group.Alpha = 0.5f;
        var inner = Box("inner", 0, 0, 100, 100, outer);
        inner.Add<GroupState>().Alpha = 0.5f;
        Picture("picture", 0, 0, 10, 10, parent: inner).Color = new(1, 0, 0);
        Assert.Equal(64u << 24 | 255, Drawn().Vertices[0].Color);
        group.Alpha = 0;
        Assert.Equal(0, Drawn().VertexCount);
    }

    [Theory]
    [InlineData(100, 100, 10)]
    [InlineData(10, 100, 5)]
    [InlineData(10, 4, 2)]
    public void SlicedImageKeepsOrShrinksItsCorners(float width, float height, float corner)
    {
        Picture("frame", 0, 0, width, height, border: new(10)).Type = ImageType.Sliced;
        var list = Drawn();
        Assert.Equal(new(corner - 960, corner - 540), list.Vertices[2].Position);
        Assert.Equal(new(0.1f, 0.1f), list.Vertices[2].TexCoord);
    }

    [Theory]
    [InlineData(FillMethod.Horizontal, false, 0.25f, 25, 100)]
    [InlineData(FillMethod.Horizontal, true, 0.25f, 25, 100)]
    [InlineData(FillMethod.Vertical, false, 0.5f, 100, 50)]
    [InlineData(FillMethod.Radial, false, 0.25f, 50, 50)]
    [InlineData(FillMethod.Radial, true, 0.75f, 100, 100)]
    public void FilledImageShowsItsFillAmount(FillMethod method, bool backwards, float amount, float width, float height)
    {
        var image = Picture("gauge", 0, 0, 100, 100);
        image.Type = ImageType.Filled;
        image.FillMethod = method;
        image.FillsBackwards = backwards;
        image.FillAmount = amount;
        var list = Drawn();
        var points = list.Vertices[..list.VertexCount].Select(v => v.Position).ToArray();
        Assert.Equal((width, height), (points.Max(p => p.X) - points.Min(p => p.X), points.Max(p => p.Y) - points.Min(p => p.Y)));
        Assert.Equal(amount * 100 * 100, Area(points), 1f);
    }

    static float Area(Vector2[] points)
    {
        var area = 0f;
        for (var i = 0; i < points.Length; i += 4)
        {
            for (var corner = 0; corner < 4; corner++)
            {
                var a = points[i + corner];
                var b = points[i + (corner + 1) % 4];
                area += (b.X - a.X) * (a.Y + b.Y) / 2;
            }
        }
        return area;
    }

    [Fact]
    public void UnchangedInterfaceIsNotRebuilt()
    {
        for (var i = 0; i < 50; i++)
            Picture("picture", i * 20, 0, 10, 10);
        Step(20);
        var version = Canvas.DrawList.Version;
        var before = GC.GetAllocatedBytesForCurrentThread();
        Step(100);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.Equal(version, Canvas.DrawList.Version);
    }

    [Fact]
    public void CameraCanvasFillsViewBehindScreenCanvas()
    {
        var behind = new SceneObject("behind", isUi: true).Add<Canvas>();
        var camera = new SceneObject("camera").Add<Camera>();
        camera.IsOrthographic = true;
        camera.OrthographicSize = 1;
        camera.Transform.Position = new(5, 0, 0);
        behind.Camera = camera;
        var hidden = Box("hidden", 0, 0, 100, 100, behind.Object).Add<Image>();
        Step();
        Assert.Equal([behind, Canvas], Canvas.All);
        Assert.True(Vector3.Distance(new(5 - 960 / 540f, -1, 100), hidden.Rect.Position) < 1e-3f);
        Assert.Same(hidden, Events.FindHit(new(50, 50))?.Graphic);
        var front = Picture("front", 0, 0, 60, 60);
        List<PointerHit> hits = [];
        Events.FindHits(new(50, 50), hits);
        Assert.Equal([front, hidden], hits.Select(h => h.Graphic));
    }
}
