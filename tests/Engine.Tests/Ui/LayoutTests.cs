namespace Engine.Tests.Ui;

public class LayoutTests : UiTest
{
    SceneObject Cell(SceneObject parent, float min = -1, float preferred = -1, float flexible = -1)
    {
        var cell = Box("cell", 0, 0, 50, 20, parent);
        var element = cell.Add<LayoutElement>();
        element.MinWidth = min;
        element.PreferredWidth = preferred;
        element.FlexibleWidth = flexible;
        return cell;
    }

    [Theory]
    [InlineData(100, 50, 50, 0)]
    [InlineData(150, 75, 75, 0)]
    [InlineData(400, 100, 100, 200)]
    public void LayoutFillsMinimumThenPreferredThenFlexibleWidth(float width, float first, float second, float third)
    {
        var row = Box("row", 0, 0, width + 20, 40);
        var group = row.Add<HorizontalGroup>();
        group.ControlsWidth = true;
        group.Spacing = 10;
        var cells = new[] { Cell(row, 50, 100), Cell(row, 50, 100), Cell(row, 0, 0, 1) };
        Step();
        Assert.Equal([first, second, third], cells.Select(c => MathF.Round(c.Rect.Width)));
    }

    [Fact]
    public void ColumnHeightFollowsVisibleChildren()
    {
        var column = Box("column", 0, 0, 200, 10);
        var group = column.Add<VerticalGroup>();
        group.Spacing = 5;
        group.Padding = new(0, 0, 10, 10);
        column.Add<SizeFitter>().FitsHeight = true;
        var cells = Enumerable.Range(0, 4).Select(_ => Cell(column)).ToArray();
        Step();
        Assert.Equal(4 * 20 + 3 * 5 + 20, column.Rect.Height);
        Assert.Equal(-10 - 25 - 20, cells[1].Rect.AnchoredPosition.Y);
        cells[0].Active = false;
        cells[1].Destroy();
        LayoutPass.Run();
        Assert.Equal(2 * 20 + 5 + 20, column.Rect.Height);
        cells[2].Get<LayoutElement>()!.IgnoreLayout = true;
        cells[3].Rect.SizeDelta = new(50, 70);
        Step();
        Assert.Equal(70 + 20, column.Rect.Height);
    }

    [Fact]
    public void ANestedGroupIsLaidOutInTheSameFrame()
    {
        var outer = Box("outer", 0, 0, 300, 100);
        var columns = outer.Add<HorizontalGroup>();
        columns.ControlsWidth = true;
        columns.ExpandsWidth = true;
        var inner = new SceneObject("inner", outer, isUi: true);
        var rows = inner.Add<HorizontalGroup>();
        rows.ControlsWidth = true;
        rows.ExpandsWidth = true;
        var leaf = new SceneObject("leaf", inner, isUi: true);
        Step();
        Assert.Equal(300, leaf.Rect.Width);
        outer.Rect.SizeDelta = new(500, 100);
        Step();
        Assert.Equal(500, leaf.Rect.Width);
    }

    [Theory]
    [InlineData(GridConstraint.Columns, 2, false, 1, -110)]
    [InlineData(GridConstraint.Rows, 2, false, 221, 0)]
    [InlineData(GridConstraint.Rows, 2, true, 111, 0)]
    [InlineData(GridConstraint.Flexible, 0, false, 221, 0)]
    public void GridPlacesCellsAccordingToConstraint(GridConstraint constraint, int count, bool columns, float x, float y)
    {
        var area = Box("grid", 0, 0, 331, 300);
        var grid = area.Add<GridGroup>();
        grid.Constraint = constraint;
        grid.ConstraintCount = count;
        grid.FillsColumns = columns;
        grid.Spacing = new(10);
        grid.Padding = new(1, 0, 0, 0);
        var cells = Enumerable.Range(0, 5).Select(_ => Cell(area)).ToArray();
        Step();
        Assert.Equal((x, y - 100), (cells[2].Rect.AnchoredPosition.X, cells[2].Rect.AnchoredPosition.Y));
    }

    [Fact]
    public void AspectRatioIsKeptWhenFittingToParent()
    {
        var fitter = Box("picture", 0, 0, 1, 1, Box("frame", 0, 0, 400, 100)).Add<AspectFitter>();
        fitter.Mode = AspectMode.FitInParent;
        fitter.Ratio = 2;
        Step();
        Assert.Equal(new(200, 100), fitter.Object.Rect.Size);
        fitter.Mode = AspectMode.EnvelopeParent;
        Step();
        Assert.Equal(new(400, 200), fitter.Object.Rect.Size);
        fitter.Object.Rect.Parent!.SizeDelta = new(800, 100);
        Step();
        Assert.Equal(new(800, 400), fitter.Object.Rect.Size);
    }
}
