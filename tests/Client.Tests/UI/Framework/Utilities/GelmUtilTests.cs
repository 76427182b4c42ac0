/// <summary>
/// Checks the lookup of interface objects and components by name or path, and the scrolling of a
/// list to a row. Each test builds its own small tree with Put and then asks GelmUtil about it.
/// Since xUnit makes a new instance for each test, the tree starts with nothing but the root.
/// </summary>
public class GelmUtilTests : GameTest
{
    readonly SceneObject _root;

    public GelmUtilTests() => _root = new("root", isUi: true);

    SceneObject Put(string path)
    {
        // Walks down from the root and creates only the missing objects, so the same path gives
        // the same object again. Tests rely on this to fetch an object a second time.
        var at = _root;
        foreach (var name in path.Split('/'))
            at = at.Children.FirstOrDefault(c => c.Name == name) ?? new SceneObject(name, at, isUi: true);
        return at;
    }

    [Fact]
    public void InterfacePartsAreFoundByNameAndParentPath()
    {
        var deep = Put("a/x/#Name");
        var near = Put("#Name");
        var inB = Put("b/y/#Name");
        // The deeper object wins because it lies under "a", which was created before the direct
        // child; GetChild looks at direct children alone.
        Assert.Same(deep, GelmUtil.FindReference(_root, "#Name"));
        Assert.Same(near, GelmUtil.GetChild(_root, "#Name"));
        Assert.Same(inB, GelmUtil.FindReference(_root, "y/#Name"));
        // The start object itself can serve as the parent named in the path.
        Assert.Same(near, GelmUtil.FindReference(_root, "root/#Name"));
        Assert.Null(GelmUtil.FindReference(_root, "c/#Name"));
        Assert.Same(_root, GelmUtil.FindReference(_root));
        Assert.Null(GelmUtil.FindChild(_root, ""));
        Assert.Same(_root, GelmUtil.FindChild(_root, "root", isSelf: true));
    }

    [Fact]
    public void MissingComponentIsAddedOnlyOnRequest()
    {
        Put("a/#Icon");
        Assert.Null(GelmUtil.FindReference<Image>(_root, "#Icon"));
        var added = GelmUtil.FindReference<Image>(_root, "#Icon", isAutoAdd: true);
        Assert.Same(Put("a/#Icon"), added?.Object);
        // The first "#Icon" has no Button but the second has one, so an existing component is
        // preferred to adding a new one.
        var later = Put("b/#Icon").Add<Button>();
        Assert.Same(later, GelmUtil.FindReference<Button>(_root, "#Icon", isAutoAdd: true));
        Assert.Null(GelmUtil.FindReference<Button>(_root, "#None", isAutoAdd: true));
        Assert.Same(added, GelmUtil.AddComponent<Image>(_root, "a/#Icon"));
        Assert.NotSame(added, GelmUtil.AddComponent<Image>(_root, "a/#Icon", isRedundance: true));
    }

    [Fact]
    public void ComponentSearchCanExcludeObjectItself()
    {
        var child = Put("a");
        Assert.Null(GelmUtil.GetComponentsInParentIgnoreSelf(typeof(Image), child));
        Assert.Empty(GelmUtil.GetComponentsInChildrenIgnoreSelf(typeof(Image), _root));
        var above = _root.Add<Image>();
        var own = child.Add<Image>();
        Assert.Same(above, GelmUtil.GetComponentInParentIgnoreSelf<Image>(child));
        Assert.Same(own, GelmUtil.GetComponentInChildrenIgnoreSelf<Image>(_root));
        Assert.True(GelmUtil.ExistsInParent(child, child, _root));
        Assert.False(GelmUtil.ExistsInParent(child, _root, _root));
    }

    [Theory]
    [InlineData(1, 400)]
    [InlineData(0.5f, 350)]
    [InlineData(0, 300)]
    public void RequestedListRowIsScrolledIntoView(float align, float contentTop)
    {
        var view = Put("view").Add<ScrollView>();
        view.Object.Rect.SizeDelta = new(100, 200);
        view.Content = Put("view/content").Rect;
        view.Content.Pivot = new(0.5f, 1);
        view.Content.SizeDelta = new(100, 150);
        var row = Put("view/content/row");
        // The row begins 400 units below the top of the content and is 100 high.
        row.Rect.SetFromEdge(1, 400, 100);
        // Content of 150 units fits into the view of 200, so there is nothing to scroll.
        Assert.Equal(0, GelmUtil.ScrollToChil(view, row, align));
        view.Content.SizeDelta = new(100, 1000);
        // The view can scroll 1000 - 200 = 800 units. Align 1 puts the row at the top (offset
        // 400), align 0 at the bottom (400 - 100 = 300), and 0.5 halfway: 350, which gives 1 - 350
        // / 800 = 0.5625.
        Assert.Equal(1 - contentTop / 800, GelmUtil.ScrollToChil(view, row, align), 1e-4f);
        Assert.Equal(contentTop, view.Content.LocalPosition.Y - 100, 1e-2f);
    }
}
