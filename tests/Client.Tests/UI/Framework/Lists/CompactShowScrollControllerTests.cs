/// <summary>
/// Checks that a scrolling list switches off the rows outside its view and gives their height to
/// two spacers, so that the content stays 1000 high.
/// </summary>
public class CompactShowScrollControllerTests : ListTest
{
    /// <summary>
    /// The view is five rows of 100 high. At 100, row 0 just touches the upper edge and stays
    /// active; at 101 it goes, and row 6 comes in below.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 5, 500)]
    [InlineData(50, 0, 6, 400)]
    [InlineData(100, 0, 6, 400)]
    [InlineData(101, 1, 7, 300)]
    [InlineData(500, 4, 10, 0)]
    public void ListActivatesOnlyVisibleRows(float scrolled, int first, int end, float below)
    {
        var view = AddView("log");
        var content = view.Content!.Object;
        var hidden = new SceneObject("template", content, isUi: true, isActive: false);
        content.Add<SizeFitter>().FitsHeight = true;
        for (var i = 0; i < 10; i++)
            new SceneObject($"{i}", content, isUi: true).Add<LayoutElement>().PreferredHeight = RowHeight;
        var list = view.Object.Add<CompactShowScrollController>();
        Step();

        view.Content.AnchoredPosition = new(0, scrolled);
        Step(3);

        // The spacers are children with a LayoutElement too, so they are left out along with the
        // template.
        var rows = content.Children.Where(row => row != hidden && row.Get<LayoutElement>() is { } e && e != list.upperSpacer && e != list.lowerSpacer);
        Assert.Equal(Enumerable.Range(first, end - first), rows.Where(row => row.Active).Select(row => int.Parse(row.Name)));
        Assert.Equal((first * 100f, below), (list.upperSpacer.MinHeight, list.lowerSpacer.MinHeight));
        Assert.False(hidden.Active);
        Assert.Equal(1000, view.Content.Height);
    }
}
