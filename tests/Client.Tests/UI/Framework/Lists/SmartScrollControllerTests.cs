public class SmartScrollControllerTests : ListTest
{
    readonly SmartScrollController _list;
    readonly List<string> _events = [];

    public SmartScrollControllerTests()
    {
        _list = AddView("list").Object.Add<SmartScrollController>();
        _list.ChangeTemplate(AddRowTemplate());
    }

    void Fill(int rows, int cells)
    {
        _list.contentCount = rows;
        _list.cellViewCount = cells;
        _list.Reload();
        Step();
        _list.onLoadCellEvent.Add((cell, row) => _events.Add($"+{row}"));
        _list.onUnloadCellEvent.Add((cell, row) => _events.Add($"-{row}"));
    }

    // Distance in pixels between the upper edge of the list's visible area and the upper edge of a row.
    float TopOf(int row)
    {
        var rect = _list.CellByIndex(row)!.Rect;
        return ViewHeight - rect.ToWorld(new(0, rect.Area.YMax, 0)).Y;
    }

    [Theory]
    [InlineData(0)]
    [InlineData(8)]
    public void VisibleListRowsAreAtTheirCorrectPositions(float spacing)
    {
        _list.verticalLayoutGroup.Spacing = spacing;
        Fill(100, 15);
        foreach (var row in new[] { 0, 1, 20, 21, 18, 95, 50, 0 })
        {
            _list.SetPosition(row);
            Step(2);
            var first = Math.Min(row, 100 - ViewHeight / RowHeight);
            var scrolled = _list.scrollRect.Content!.AnchoredPosition.Y;
            for (var seen = first; seen < first + 5; seen++)
                Assert.Equal(seen * (RowHeight + spacing) - scrolled, TopOf(seen), 0.1f);
        }
    }

    [Fact]
    public void ScrollingReusesOnlyCellsThatLeftView()
    {
        Fill(100, 15);
        Assert.False(_list.upperSpacer.Object.Active);
        var top = _list.CellByIndex(0);

        // The list keeps cells for five rows above and below the visible ones.
        _list.scrollRect.Content!.AnchoredPosition = new(0, 810);
        Step();

        Assert.Equal(["-0", "+15", "-1", "+16", "-2", "+17"], _events);
        Assert.Equal(300, _list.upperSpacer.MinHeight);
        Assert.Same(top, _list.CellByIndex(15));
        Assert.Null(_list.CellByIndex(2));
        Assert.Null(_list.CellByIndex(18));

        _events.Clear();
        _list.scrollRect.Content.AnchoredPosition = new(0, 710);
        Step();
        Assert.Equal(["-17", "+2"], _events);
        Assert.Equal(190, TopOf(9), 0.01f);
    }

    [Fact]
    public void JumpInListReusesExistingCells()
    {
        Fill(100, 8);
        var cells = _list.cellViewList.ToArray();
        _list.scrollRect.VerticalNormalizedPosition = 0;
        Step();
        Assert.Equal(Enumerable.Range(0, 8).SelectMany(i => new[] { $"-{i}", $"+{92 + i}" }), _events);
        Assert.Equal(cells, _list.cellViewList);
    }

    // The height of a window may change while its list is open.
    [Fact]
    public void ResizedListShowsEveryVisibleRowOnce()
    {
        var shown = new Dictionary<SceneObject, int>();
        _list.onLoadCellEvent.Add((cell, row) => shown[cell] = row);
        Fill(29, 10);
        foreach (var (height, row) in new[] { (1900, 0), (500, 0), (1900, 12), (300, 12), (4000, 0), (500, 28), (1200, 28) })
        {
            _list.scrollRect.Object.Rect.SizeDelta = new(300, height);
            Step(2);
            _list.SetPosition(row);
            Step(2);
            var top = _list.scrollRect.Content!.AnchoredPosition.Y;
            for (var seen = (int)(top / RowHeight); seen < Math.Min(29, (top + height) / RowHeight); seen++)
            {
                var cell = _list.CellByIndex(seen);
                Assert.True(cell is not null, $"Row {seen} is missing in a view of {height}.");
                Assert.Equal(seen, shown[cell]);
                var area = cell.Rect.Area;
                Assert.Equal(seen * RowHeight - top, height - cell.Rect.ToWorld(new(0, area.YMax, 0)).Y, 0.1f);
            }
        }
    }

    [Fact]
    public void ListCellsAreRecreatedOnlyWhenNecessary()
    {
        Fill(100, 8);
        _list.SetPosition(50);
        _events.Clear();
        _list.cellViewCount = 8;
        Assert.Empty(_events);

        var first = _list.lastIndex;
        _list.ClearCellList();
        Assert.Equal(Enumerable.Range(first, 8).Select(row => $"-{row}"), _events);
        _events.Clear();
        _list.cellViewCount = 8;
        Assert.Equal(Enumerable.Range(0, 8).Select(row => $"+{row}"), _events);
        Assert.Equal(1, _list.scrollRect.VerticalNormalizedPosition);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(2)]
    [InlineData(5)]
    public void AShortListStaysAtTheTop(int rows)
    {
        Fill(rows, rows);
        _list.SetPosition(1);
        Step(2);
        Assert.Equal((0, 1f), (_list.lastIndex, _list.scrollRect.VerticalNormalizedPosition));
        for (var row = 0; row < rows; row++)
            Assert.Equal(row * RowHeight, TopOf(row), 0.01f);
    }

    [Fact]
    public void ScrollingTenThousandRowsAllocatesNoMemory()
    {
        string[] numbers = [.. Enumerable.Range(0, 10_000).Select(row => $"Row {row:0000}")];
        var label = new SceneObject("label", _list.cellTemplate, isUi: true);
        label.Rect.Fill();
        label.Add<Text>();
        _list.onLoadCellEvent.Add((cell, row) => cell.Children[0].Get<Text>()!.Value = numbers[row]);
        _list.contentCount = numbers.Length;
        _list.cellViewCount = 15;
        _list.Reload();
        Step();

        Input.MoveMouse(new(100, 100));
        Step();
        // The counting of allocations starts after all buffers have grown and all digits were drawn once. The cache of texts is emptied on the
        // way, at a row that depends on earlier tests, so the rows are shown once more afterwards.
        Turn(-3, 900);
        Turn(3, 500);
        Turn(-3, 500);
        Turn(3, 500);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Turn(-3, 500);
        var allocated = GC.GetAllocatedBytesForCurrentThread() - before;
        Assert.True(_list.lastIndex > 1000);
        Assert.Equal(0, allocated);

        static void Turn(float notches, int frames)
        {
            for (var i = 0; i < frames; i++)
            {
                Input.TurnWheel(new(0, notches));
                Step();
            }
        }
    }
}
