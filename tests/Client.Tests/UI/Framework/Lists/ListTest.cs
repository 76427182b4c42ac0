using Engine.Tests.Ui;

/// <summary>
/// Base class for tests with a list. The list is 500 units high and stands in the lower left corner of the screen; its rows are 100 units
/// high.
/// </summary>
public abstract class ListTest : UiTest
{
    protected const int RowHeight = 100, ViewHeight = 500;

    protected ScrollView AddView(string name, SceneObject? parent = null)
    {
        var view = Box(name, 0, 0, 300, ViewHeight, parent);
        view.Add<Image>();
        view.Add<RectMask>();
        var scroll = view.Add<ScrollView>();
        var content = new SceneObject("content", view, isUi: true);
        scroll.Content = content.Rect;
        content.Rect.AnchorMin = new(0, 1);
        content.Rect.AnchorMax = new(1, 1);
        content.Rect.Pivot = new(0.5f, 1);
        content.Rect.SizeDelta = Vector2.Zero;
        var group = content.Add<VerticalGroup>();
        group.ControlsHeight = true;
        group.ControlsWidth = true;
        group.ExpandsWidth = true;
        return scroll;
    }

    protected SceneObject AddRowTemplate()
    {
        var row = Box("row", -1000, 0, 300, RowHeight);
        row.Add<Image>();
        row.Add<LayoutElement>().PreferredHeight = RowHeight;
        return row;
    }
}
