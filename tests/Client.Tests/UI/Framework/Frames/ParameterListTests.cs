/// <summary>
/// Checks how ParameterListView adds rows to a pair of pages, labels on the first and values on the
/// second, and how a cell chooses its layout from its texts. The constructor makes the two pages
/// that the tests share through _pages. SetValueWithLabel takes one array of texts per page and
/// returns whether a row was added.
/// </summary>
public class ParameterListTests : WindowTest
{
    readonly ParameterListCellPage[] _pages;

    public ParameterListTests()
    {
        var block = ParameterListContentView.Create().parameterListView.GetGroup().GetBlock();
        _pages = [block.GetPage(), block.GetPage()];
    }

    /// <summary>
    /// A page without rows already has one child, so that one is subtracted.
    /// </summary>
    int[] Rows => [.. _pages.Select(page => page.Object.Children.Count - 1)];

    ParameterListCell Last(int page) => _pages[page].Object.Children[^1].Get<ParameterListCell>()!;

    [Fact]
    public void ListRowWithoutLabelOrValueIsNotAdded()
    {
        // Refused are a missing value array, a null one and an empty label. A refusal must leave
        // both pages without a new row.
        Assert.False(ParameterListView.SetValueWithLabel(_pages, [["name"]]));
        Assert.False(ParameterListView.SetValueWithLabel(_pages, [["name"], null]));
        Assert.False(ParameterListView.SetValueWithLabel(_pages, [[""], ["1"]]));
        Assert.False(ParameterListView.SetHeaderLabel(_pages[0], ""));
        Assert.Equal([0, 0], Rows);
    }

    [Fact]
    public void ParameterRowsStayAlignedAndAlternateColours()
    {
        Assert.True(ParameterListView.SetValueWithLabel(_pages, [["a", ""], ["1"]]));
        Assert.Equal((true, false, false), (Last(0).labelImage.Object.Active, Last(0).labelImage.Enabled, Last(1).separatorText.Object.Active));
        // An empty value array, unlike null, still adds a blank cell. Without it the second page
        // would fall a row behind the first.
        Assert.True(ParameterListView.SetValueWithLabel(_pages, [["b"], []]));
        Assert.False(Last(1).paramArea.Active || Last(1).labelArea.Active);
        Assert.True(ParameterListView.SetValueWithLabel(_pages, [["c"], ["1", "2"]]));
        Assert.Equal((true, "2"), (Last(1).separatorText.Object.Active, Last(1).thresholdText.Value));
        Assert.Equal([3, 3], Rows);
        // Skips the child that is not a row; the colours then alternate from the first row on.
        Assert.Equal([ParameterListCell.barClear, ParameterListCell.barGray, ParameterListCell.barClear],
            _pages[0].Object.Children.Skip(1).Select(cell => cell.Get<ParameterListCell>()!.backgroundImage.Color));
    }

    [Theory]
    [InlineData(new[] { "a", "" }, true, false)]
    [InlineData(new[] { "a", "b" }, false, true)]
    [InlineData(new string[0], false, false)]
    [InlineData(new[] { "a", "b", "c" }, false, false)]
    public void CellWithOneTextIsLabelAndCellWithTwoTextsShowsValue(string[] texts, bool isLabel, bool isValue)
    {
        var cell = _pages[0].GetCell();
        cell.SetText(texts);
        Assert.Equal((isLabel, isValue), (cell.labelArea.Active, cell.paramArea.Active));
    }
}
