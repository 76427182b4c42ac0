/// <summary>
/// Checks that Grid moves each child by both intervals at once, to the right and down, so the child
/// with index 2 lands at (4, -6, 0).
/// </summary>
public class GridTests : GameTest
{
    [Fact]
    public void GridPlacesChildrenDiagonally()
    {
        var parent = new SceneObject("parent");
        for (var i = 0; i < 3; i++)
            _ = new SceneObject($"child {i}", parent);
        new Grid { width_interval = 2, height_iinterval = 3, transform = parent.Transform }.ResetPosition();
        Assert.Equal([new(0, 0, 0), new(2, -3, 0), new(4, -6, 0)], parent.Children.Select(child => child.Transform.LocalPosition));
    }
}
