/*
 * Checks that CacheList hands out returned cells again, and that a list bar passes itself to its
 * click event. The pool makes cells through a function that counts them in _made, so reuse shows
 * as an unchanged count.
 */
using Engine.Tests.Ui;

public class CellPoolTests : UiTest
{
    sealed class Bar : ButtonControlBase<Bar>;

    readonly CacheList<Image> _cells;
    int _made;

    public CellPoolTests() => _cells = new(() => Box($"{_made++}", 0, 0, 10, 10).Add<Image>());

    [Fact]
    public void CellPoolReusesUpToTwentyCells()
    {
        var first = Enumerable.Range(0, 25).Select(_ => _cells.Get()).ToArray();
        _cells.Clear();
        // Cells beyond the limit are gone only after a step. Of 25 cells, 0 to 19 are kept and 20
        // to 24 are destroyed.
        Step();
        Assert.Empty(_cells.Seek());
        Assert.All(first[20..], cell => Assert.False(cell.Exists()));

        Assert.Equal([first[0], first[1]], new[] { _cells.Get(), _cells.Get() });
        Assert.Equal([first[0], first[1]], _cells.Seek());
        Assert.Equal((25, 2), (_made, _cells.ActiveCount));
    }

    [Fact]
    public void ReturnedCellIsRemovedFromPool()
    {
        var a = _cells.Get();
        var b = _cells.Get();
        _cells.Return(a);
        // Returning a cell twice must not count twice: the active count goes from 2 to 1, not to
        // 0.
        _cells.Return(a);
        Step();
        Assert.False(a.Exists());
        Assert.Equal(1, _cells.ActiveCount);
        Assert.Equal([b], _cells.Seek());
    }

    [Fact]
    public void ClickEventOfListBarNamesClickedBar()
    {
        var clicked = new List<Bar>();
        var bar = Control<Button>("bar", 0, 0).Object.Add<Bar>();
        bar.onClick.Add(clicked.Add);
        Click(10, 10);
        Assert.Equal([bar], clicked);
    }
}
