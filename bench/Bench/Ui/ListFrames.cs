/*
 * Scrolls a long list whose rows are made from one template and filled by a callback when they
 * load. Each benchmark moves the content by a fixed distance and runs one frame. Setup already
 * scrolls 2,000 pages, so the measured frames start with a list that has been in use.
 */
using BenchmarkDotNet.Attributes;

/// <summary>Measures the processor time of a frame while a list of 10,000 rows scrolls, by less than a row and by a whole page.</summary>
[MemoryDiagnoser]
public class ListFrames
{
    const int Rows = 10_000, RowHeight = 124;

    SmartScrollController _list = null!;
    float _at;

    [GlobalSetup]
    public void Build()
    {
        GameLoop.Reset();
        Screen.Main.Resize(1920, 1080);
        var canvas = new SceneObject("canvas", isUi: true);
        canvas.Add<CanvasScaler>();
        canvas.Add<Canvas>();
        var view = new SceneObject("list", canvas, isUi: true);
        view.Rect.Fill(100);
        view.Add<RectMask>();
        var scroll = view.Add<ScrollView>();
        scroll.Content = new SceneObject("content", view, isUi: true).Rect;
        scroll.Content.AnchorMin = new(0, 1);
        scroll.Content.AnchorMax = new(1, 1);
        scroll.Content.Pivot = new(0.5f, 1);
        var group = scroll.Content.Object.Add<VerticalGroup>();
        group.ControlsHeight = true;
        group.ControlsWidth = true;
        group.ExpandsWidth = true;

        string[] names = [.. Enumerable.Range(0, Rows).Select(row => $"Row {row:0000}")];
        _list = view.Add<SmartScrollController>();
        _list.ChangeTemplate(MakeRow());
        _list.onLoadCellEvent.Add((cell, row) =>
        {
            // Child 0 is the icon, so the texts start at 1. This relies on the order in which
            // MakeRow adds them.
            for (var i = 1; i < cell.Children.Count; i++)
                cell.Children[i].Get<Text>()!.Value = names[row];
        });
        _list.contentCount = Rows;
        _list.cellViewCount = 15;
        _list.Reload();
        for (var i = 0; i < 2000; i++)
            ByAPage();
    }

    /// <summary>
    /// 40 is less than a third of a row, so most frames bring no new row into view.
    /// </summary>
    [Benchmark]
    public void ByPixels() => Scroll(40);

    /// <summary>
    /// 15 x 124 = 1,860 units, as much as the 15 cells cover, so all of them need new rows.
    /// </summary>
    [Benchmark]
    public void ByAPage() => Scroll(15 * RowHeight);

    void Scroll(float distance)
    {
        // Starts again near the top before the end is reached, so the view stays filled with rows.
        _at = (_at + distance) % (_list.contentHeight - 2000);
        _list.scrollRect.Content!.AnchoredPosition = new(0, _at);
        GameLoop.Step();
    }

    static SceneObject MakeRow()
    {
        var row = new SceneObject("row", isUi: true);
        row.Add<Image>();
        row.Add<Button>();
        row.Add<LayoutElement>().PreferredHeight = RowHeight;
        new SceneObject("icon", row, isUi: true).Add<Image>();
        for (var i = 0; i < 4; i++)
            new SceneObject("text", row, isUi: true).Add<Text>();
        return row;
    }
}
