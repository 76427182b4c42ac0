using Engine.Tests.Ui;

public class UIFakeGridTests : UiTest
{
    [Theory]
    [InlineData(0, 0)]
    [InlineData(0.5f, 7)]
    [InlineData(1, 14)]
    public void ScrollBarPositionDeterminesFirstRow(float value, int row)
    {
        var panel = new SceneObject("panel");
        var space = new SceneObject("space", panel) { Transform = { LocalScale = new(1, 4000, 1) } };
        var bars = Enumerable.Range(0, 3).Select(i => new SceneObject($"{i}", panel, isActive: i != 1)).ToArray();
        var scrollBar = Box("bar", 0, 0, 10, 10).Add<ScrollBar>();
        scrollBar.Transform.LocalScale = new(1, 1000, 1);
        scrollBar.Value = value;
        var grid = panel.Add<UIFakeGrid>();
        grid.arrangement = UIFakeGrid.Arrangement.Vertical;
        grid.barSpace = space.Transform;
        grid.SetScrollBar(scrollBar);
        Step();
        Assert.Equal(row, grid.topIndex);
        Assert.Equal([new(0, -200 * row, 0), Vector3.Zero, new(0, -200 * (row + 1), 0)], bars.Select(bar => bar.Transform.LocalPosition));
        Assert.Equal(new(-100, 100, 0), space.Transform.LocalPosition);
    }
}
