/*
 * Checks how GridMapLayoutGroup places children by cell. Five by three cells in a box of 500 by
 * 300 make each cell 100 wide and high. Positions count from the middle cell, with y growing
 * downwards. Each test adds children, calls Step to run the layout and compares their edges.
 */
using Engine.Tests.Ui;

public class GridMapLayoutTests : UiTest
{
    readonly GridMapLayoutGroup _grid;

    public GridMapLayoutTests()
    {
        _grid = Box("grid", 0, 0, 500, 300).Add<GridMapLayoutGroup>();
        _grid.cellCount = new(5, 3);
        _grid.ChildAlignment = Alignment.MiddleCenter;
    }

    GridMapLayoutElement Add(float x, float y)
    {
        // The odd starting place and size make it easy to see whether the layout has moved a
        // child.
        var element = Box("child", 7, 7, 40, 20, _grid.Object).Add<GridMapLayoutElement>();
        element.position = new(x, y);
        return element;
    }

    // Position of an element's left and upper edge inside the grid.
    static (float, float) PlaceOf(Component child)
    {
        // World coordinates grow upwards, so YMax is the upper edge, and 300 minus it gives the
        // distance from the top.
        var corner = child.Object.Rect.ToWorld(new(child.Object.Rect.Area.X, child.Object.Rect.Area.YMax, 0));
        return (MathF.Round(corner.X, 2), MathF.Round(300 - corner.Y, 2));
    }

    /// <summary>
    /// The middle cell starts at 200, 100. -0.5 is rounded to 0 and stays in that column; -0.6
    /// becomes -1 and moves to 100.
    /// </summary>
    [Theory]
    [InlineData(0, -1, 200, 0)]
    [InlineData(-0.5, 0, 200, 100)]
    [InlineData(-0.6, 0, 100, 100)]
    [InlineData(2, 1, 400, 200)]
    public void GridChildFillsItsAssignedCell(float x, float y, float left, float top)
    {
        var child = Add(x, y);
        Step();
        Assert.Equal((left, top), PlaceOf(child));
        Assert.Equal(new(100), child.Object.Rect.Size);
    }

    /// <summary>
    /// A child of 40 by 20 leaves 60 and 80 free in its cell: right is 200 + 60, centre 200 + 30,
    /// middle 100 + 40.
    /// </summary>
    [Theory]
    [InlineData(Alignment.MiddleLeft, 200, 140)]
    [InlineData(Alignment.MiddleRight, 260, 140)]
    [InlineData(Alignment.UpperCenter, 230, 100)]
    public void GridChildWithFixedSizeIsAlignedInItsCell(Alignment anchor, float left, float top)
    {
        var child = Add(0, 0);
        child.ignoreSizeControl = true;
        child.anchor = anchor;
        Step();
        Assert.Equal((left, top), PlaceOf(child));
    }

    [Fact]
    public void GridDoesNotMoveChildrenExcludedFromLayout()
    {
        var plain = Box("plain", 7, 7, 40, 20, _grid.Object).Add<Image>();
        var ignored = Add(0, 0);
        ignored.ignoreLayout = true;
        Step();
        // Still 7 above the bottom and 20 high, so its upper edge is at 300 - 27 = 273.
        Assert.Equal((7, 273), PlaceOf(plain));
        Assert.Equal((7, 273), PlaceOf(ignored));
        ignored.ignoreLayout = false;
        Step();
        Assert.Equal((200, 100), PlaceOf(ignored));
    }
}
