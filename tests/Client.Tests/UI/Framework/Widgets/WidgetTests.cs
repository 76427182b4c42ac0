/// <summary>
/// Operates interface widgets the way a player does, with simulated mouse, keyboard and touch
/// input. Make creates a widget from its template on the scene layer, and the test then finds its
/// parts and clicks or types on them. Input and layout take effect only when frames run, so a Step
/// usually stands between an action and its check.
/// </summary>
public class WidgetTests : WindowTest
{
    static SceneObject Make(string template) => UIUtil.CreateUI(template, CanvasManager.Layer.SceneUI);

    /// <summary>
    /// Sends the characters one by one to the active field, lets a frame take them in, and then
    /// confirms with Return.
    /// </summary>
    static void Type(InputField field, string text)
    {
        field.Activate();
        foreach (var character in text)
            Input.Type($"{character}");
        Step();
        Tap(KeyCode.Return);
    }

    [Fact]
    public void PageNavigationWrapsAround()
    {
        var pages = Make("Lists").GetBelow<BarPageControll>()!;
        var turned = new List<string>();
        pages.PageUpdateFunc = (page, isFromTop) => turned.Add($"{page} {isFromTop}");
        Step();
        // The number of pages is rounded up and is at least 1: 0 rows give 1 page, and 11 rows at
        // 10 per page give 2. The last pair leaves 3 pages for the steps below.
        foreach (var (elements, most) in new[] { (0, 1), (10, 1), (11, 2), (30, 3) })
        {
            pages.CalcMaxPage(elements, 10);
            Assert.Equal((most, $"/{most}"), (pages.MaxPage, Part<Text>(pages, "m_MaxPageText").Value));
        }
        // Going back from page 1 leads to page 3, and going forward from there leads to page 1
        // again. The flag in SetPage is passed on to the callback.
        Click(Part<Button>(pages, "m_BackPageButton"));
        Click(Part<Button>(pages, "m_NextPageButton"));
        pages.SetPage(2, false);
        Assert.Equal(["3 True", "1 True", "2 False"], turned);

        var field = Part<InputField>(pages, "m_PageInput");
        // Pages 0 and 4 lie outside 1 to 3 and are refused without a callback, so only the last
        // entry adds a fourth turn.
        foreach (var text in new[] { "0", "4", "3" })
            Type(field, text);
        Assert.Equal(("3", 3, 4), (field.Text, pages.NowPage, turned.Count));
    }

    [Fact]
    public void MouseWheelScrollsListWithManyRows()
    {
        var list = Make("Lists").GetBelow<SmartScrollController>()!;
        var clicked = new List<object?>();
        // Each row passes its own index to the click handler, which shows later which row lay
        // under the mouse.
        list.onLoadCellEvent.Add((cell, row) => cell.Get<PullDownBar>()!.SetInfo($"Row {row}", row, clicked.Add));
        list.contentCount = 1000;
        list.cellViewCount = 15;
        Step();
        Input.MoveMouse(Center(list));
        for (var i = 0; i < 18; i++)
        {
            Input.TurnWheel(new(0, -1));
            Step();
        }
        // One notch of the mouse wheel scrolls by 80 units. Rows are 64 units high, with 8 units between them.
        Click(Center(list) with { Y = Center(list).Y + 340 / 2 - 10 });
        // The 18 notches scroll 18 x 80 = 1440 units, which is 20 rows of 64 + 8. The click 10
        // units below the top edge of the list therefore meets row 20.
        Assert.Equal([20], clicked);
    }

    [Fact]
    public void FocusFrameSurroundsWholeTextField()
    {
        var field = Make("Lists").GetBelow<FlexibleInputField>()!;
        Step(2);
        foreach (var part in new[] { field.button.Object, field.inputField.Object })
        {
            CanvasManager.instance.cursor.SetTarget(part);
            // Whichever inner part has the focus, the frame must be taller than the whole field
            // and not just surround that part.
            Assert.True(CanvasManager.instance.cursor.Object.FindDeep("ring")!.Rect.Height > field.Object.Rect.Height);
        }
    }

    [Fact]
    public void FocusFrameFollowsRowIntoAnotherList()
    {
        var page = Make(GELM.MyRoomPermissionEditContentView.templatePath).Get<GELM.MyRoomPermissionEditContentView>()!;
        var row = PlayerListCellViewController.Create().Object;
        row.SetParent(page.leftScrollView.Content!.Object, keepWorld: false);
        Step(2);
        CanvasManager.instance.isButtonMode = true;
        row.Get<Button>()!.Select();
        Step();
        // The row moves while it is selected and is not selected again, so the frame has to adapt
        // to the new width by itself.
        row.SetParent(page.rightScrollView.Content!.Object, keepWorld: false);
        Step(2);
        Assert.True(CanvasManager.instance.cursor.Object.FindDeep("ring")!.Rect.Width > row.Rect.Width);
    }

    [Fact]
    public void LongTextInputGrowsAndRemovesMarkup()
    {
        var field = Make("Lists").GetBelow<FlexibleInputField>()!;
        Step(2);
        var input = field.inputField.Object.Rect;
        var cover = field.button.Object.Rect;
        var view = field.Object.Get<ScrollView>()!;
        // While the text is short, the button covers the whole view, so a click anywhere in it
        // starts editing.
        Assert.Equal(view.View.Height, cover.Height);
        Click(field.button);
        Assert.True(field.inputField.IsEditing);
        var top = input.Position.Y;
        Input.Type("s");
        Step();
        // The first character must not make the input jump.
        Assert.Equal(top, input.Position.Y, 0.1f);
        for (var i = 0; i < 12; i++)
        {
            Input.Type("line");
            Tap(KeyCode.Return);
        }
        Input.Type("<b>end</b>");
        Step(2);
        Assert.True(input.Height > view.View.Height);
        // Position 0 is the bottom end, so the view has followed the text down to the line being
        // typed.
        Assert.Equal(0, view.VerticalNormalizedPosition, 0.01f);

        // Leaving the field removes the tags and keeps the text between them.
        field.inputField.Deactivate();
        Step(2);
        Assert.EndsWith("line\nend", field.inputField.Text);
        Assert.Equal((input.Height, input.Position.Y), (cover.Height, cover.Position.Y), (a, b) => Math.Abs(a.Item1 - b.Item1) < 0.1f);
        // The button has grown with the text and still lies over the middle of the scrolled view,
        // where the click below has to reach it.
        Assert.True(ScreenSpace.IsOn(cover, Center(view), Ui.uiCamera));

        var length = field.inputField.Text.Length;
        Click(Center(view));
        Input.Type("!");
        Step();
        Assert.Equal(length + 1, field.inputField.Text.Length);
    }

    [Fact]
    public void FoldingBlockHidesItsChildren()
    {
        var block = FoldingBlockViewController.Create();
        block.Object.SetParent(Ui.GetLayer(CanvasManager.Layer.SceneUI), keepWorld: false);
        var first = Make("GELM/Common/PullDownBar");
        var second = Make("GELM/Common/PullDownBar");
        block.childElements = [first.Transform, second.Transform];
        // The second assignment replaces the first list: the element that is no longer in it is
        // destroyed, as the last check shows.
        block.childElements = [second.Transform];
        Step();
        Assert.Equal([second], block.contentView.childRoot.Object.Children);
        Click(block.contentView.unfoldToggle);
        // Folding hides the element through its parents and swaps the two images on the toggle.
        Assert.Equal((false, true, false), (second.ActiveInHierarchy, block.contentView.unfoldImage.Object.Active, block.contentView.foldImage.Object.Active));
        Click(block.contentView.unfoldToggle);
        Assert.True(second.ActiveInHierarchy);
        Assert.False(first.Exists());
    }

    [Fact]
    public void TwoFingerGestureZoomsWithinLimits()
    {
        var area = Make("GELM/Common/PullDownBar");
        area.Rect.Fill();
        area.Add(new PinchScaling { touchArea = area.Rect, target = area.Rect });

        Input.SetFinger(0, TouchPhase.Began, new(800, 500));
        Input.SetFinger(1, TouchPhase.Began, new(1000, 500));
        Step();
        // The distance between the fingers grows from 200 to 308 units, which raises the scale
        // from 1 to 1.05.
        Input.SetFinger(1, TouchPhase.Moved, new(1108, 500));
        Step();
        Assert.Equal(1.05f, area.Rect.LocalScale.X, 0.0001f);
        Input.SetFinger(1, TouchPhase.Moved, new(801, 500));
        // The fingers jump between 1800 units and 1 unit apart, so the scale is pushed hard in
        // both directions and must stay within its limits after each frame.
        for (var i = 0; i < 20; i++)
        {
            Input.SetFinger(0, TouchPhase.Moved, new(i % 2 == 0 ? 100 : 800, 500));
            Input.SetFinger(1, TouchPhase.Moved, new(i % 2 == 0 ? 1900 : 801, 500));
            Step();
            Assert.InRange(area.Rect.LocalScale.Y, 0.5f, 2);
        }
    }
}
