namespace Engine.Tests.Ui;

public class ScrollViewTests : UiTest
{
    readonly ScrollView _list;
    readonly List<string> _clicked = [];

    public ScrollViewTests()
    {
        var view = Box("list", 0, 0, 300, 500);
        view.Add<Image>();
        view.Add<RectMask>();
        _list = view.Add<ScrollView>();
        var content = new SceneObject("content", view, isUi: true);
        _list.Content = content.Rect;
        content.Rect.AnchorMin = new(0, 1);
        content.Rect.AnchorMax = new(1, 1);
        content.Rect.Pivot = new(0.5f, 1);
        content.Rect.SizeDelta = Vector2.Zero;
        content.Add<VerticalGroup>();
        content.Add<SizeFitter>().FitsHeight = true;
        AddRows(20);
        Step();
    }

    void AddRows(int count)
    {
        for (var i = 0; i < count; i++)
        {
            var row = Control<Button>($"{i}", 0, 0, 300, 100, _list.Content!.Object);
            row.OnClick.Add(() => _clicked.Add(row.Object.Name));
        }
    }

    [Fact]
    public void PullingTheListDoesNotClickItsRows()
    {
        Click(100, 450);
        Pull(new(100, 250), new(100, 350), frames: 10);
        Assert.Equal(["0"], _clicked);
        Assert.InRange(_list.Content!.AnchoredPosition.Y, 90, 140);
        Step(200);
        var at = _list.Content.AnchoredPosition.Y;
        Click(100, 450);
        Assert.Equal(["0", $"{(int)((at + 50) / 100)}"], _clicked);
    }

    [Theory]
    [InlineData(1000, false)]
    [InlineData(100, true)]
    public void FingerStopsMovingListWithoutPressingRow(float speed, bool clicks)
    {
        _list.Velocity = new(0, speed);
        Step();
        Swipe(new(100, 250));
        Assert.Equal(clicks, _clicked.Count > 0);
        Assert.Equal(Vector2.Zero, _list.Velocity);
        Swipe(new(100, 250));
        Assert.Equal(clicks ? 2 : 1, _clicked.Count);
    }

    [Fact]
    public void ListSwingsBackWhenDraggedBeyondItsEnd()
    {
        Pull(new(100, 400), new(100, 100), frames: 10);
        Assert.InRange(_list.Content!.AnchoredPosition.Y, -200, -50);
        Step(120);
        Assert.Equal(0, _list.Content.AnchoredPosition.Y, 0.01f);
        Assert.Equal(Vector2.Zero, _list.Velocity);
    }

    [Fact]
    public void ScrollPositionCountsFromBottomAfterLayoutUpdate()
    {
        var reports = new List<float>();
        _list.OnValueChanged.Add(p => reports.Add(p.Y));
        Assert.Equal(1, _list.VerticalNormalizedPosition);
        _list.VerticalNormalizedPosition = 0;
        Assert.Equal(1500, _list.Content!.AnchoredPosition.Y, 0.01f);
        Step();
        AddRows(10);
        _list.VerticalNormalizedPosition = 0;
        Assert.Equal(2500, _list.Content.AnchoredPosition.Y, 0.01f);
        _list.VerticalNormalizedPosition = 0.5f;
        Step();
        AddRows(10);
        Step();
        Assert.Equal([0, 0.5f], reports.Take(2));
        Assert.Equal(1 - 1250 / 3500f, reports[2], 0.001f);
        Step(5);
        Assert.Equal(3, reports.Count);
    }

    [Fact]
    public void MouseWheelStopsAtListEndsAndScrollBarFollows()
    {
        var bar = Control<ScrollBar>("bar", 310, 0, 20, 500);
        bar.Handle = Box("handle", 0, 0, 20, 0, bar.Object).Rect;
        _list.VerticalBar = bar;
        Input.MoveMouse(new(100, 100));
        Input.TurnWheel(new(0, -2));
        Step();
        Assert.Equal(160, _list.Content!.AnchoredPosition.Y);
        Assert.Equal((0.25f, 1 - 160 / 1500f), (bar.Size, bar.Value));
        Input.TurnWheel(new(0, 9));
        Step();
        Assert.Equal(0, _list.Content.AnchoredPosition.Y);
        Pull(new(320, 450), new(320, 0));
        Assert.Equal(0, _list.VerticalNormalizedPosition, 0.001f);

        // The scroll bar's handle has a minimum size, so that it can also be dragged in long lists.
        bar.Size = 0.001f;
        Assert.True(bar.Handle.Size.Y >= 30);
    }

    [Fact]
    public void ArrowKeysReachScrollBarOnlyWithoutSelectableRows()
    {
        var bar = _list.VerticalBar = Control<ScrollBar>("bar", 310, 0, 20, 500, _list.Object);
        var aside = Control<Button>("aside", 400, 400);
        var row = _list.Content!.Object.GetAllBelow<Button>()[0];
        Assert.Same(aside, row.FindNeighbour(MoveDirection.Right));
        foreach (var each in _list.Content.Object.GetAllBelow<Button>())
            each.Interactable = false;
        Assert.Same(bar, aside.FindNeighbour(MoveDirection.Left));
    }

    [Fact]
    public void ArrowKeysReachShortListBeforeDistantControls()
    {
        var rows = _list.Content!.Object.GetAllBelow<Button>();
        rows.Skip(1).ToList().ForEach(row => row.Object.Active = false);
        Control<Button>("tab", -300, 150, 200, 50);
        Assert.Same(rows[0], Control<Button>("aside", 400, 0).FindNeighbour(MoveDirection.Left));
    }

    [Fact]
    public void ArrowDownFromShortListSelectsButtonBelow()
    {
        var rows = _list.Content!.Object.GetAllBelow<Button>();
        rows.Skip(1).ToList().ForEach(row => row.Object.Active = false);
        Control<Button>("details", -120, 100, 100, 300);
        Control<Button>("putBack", -120, -70, 100, 50);
        var below = Control<Button>("below", 100, -100, 200, 50);
        Assert.Same(below, rows[0].FindNeighbour(MoveDirection.Down));
    }

    [Fact]
    public void ArrowDownSelectsSwitchAtEndOfNextRowBeforeButtonOutsideList()
    {
        var rows = _list.Content!.Object.GetAllBelow<Button>();
        var field = Control<Button>("field", 20, 20, 120, 60, rows[4].Object);
        var toggle = Control<Button>("toggle", 240, 20, 40, 60, rows[5].Object);
        foreach (var row in rows)
            row.Interactable = false;
        Control<Button>("button", 150, -60, 140, 50);
        Assert.Same(toggle, field.FindNeighbour(MoveDirection.Down));
    }

    [Fact]
    public void ArrowLeftFromSwitchLeadsOutOfListBeforeOtherRows()
    {
        var rows = _list.Content!.Object.GetAllBelow<Button>();
        foreach (var row in rows)
            row.Interactable = false;
        var toggle = Control<Button>("toggle", 240, 20, 40, 60, rows[0].Object);
        Control<Button>("choice", 40, 20, 100, 60, rows[1].Object);
        var tab = Control<Button>("tab", -120, 400, 100, 100);
        Assert.Same(tab, toggle.FindNeighbour(MoveDirection.Left));
    }

    [Fact]
    public void HeldArrowKeyStopsAtLastRowOfList()
    {
        var rows = _list.Content!.Object.GetAllBelow<Button>();
        rows.Skip(3).ToList().ForEach(row => row.Object.Active = false);
        var below = Control<Button>("below", 100, -100, 200, 50);
        rows[0].Select();
        Input.SetKey(KeyCode.DownArrow, true);
        Step(120);
        Assert.Same(rows[2].Object, Events.Selected);
        Input.SetKey(KeyCode.DownArrow, false);
        Step();
        Tap(KeyCode.DownArrow);
        Assert.Same(below.Object, Events.Selected);
    }

    [Fact]
    public void ArrowKeysReachScrolledAwayRowsOnlyFromWithinList()
    {
        var rows = _list.Content!.Object.GetAllBelow<Button>();
        Assert.Null(Control<Button>("aside", 400, 0).FindNeighbour(MoveDirection.Down));
        Assert.Same(rows[5], rows[4].FindNeighbour(MoveDirection.Down));
        // Arrow keys move to the next row of the list, even if a control outside the list is nearer.
        Control<Button>("below", 0, -30, 100, 20);
        Assert.Same(rows[5], rows[4].FindNeighbour(MoveDirection.Down));
    }

    [Fact]
    public void ArrowKeysStayInSameRowDespiteNearerControlBelow()
    {
        var tab = Control<Button>("tab", 600, 700);
        var button = Control<Button>("button", 1500, 700);
        Control<Button>("row", 600, 640, 1000);
        Assert.Same(button, tab.FindNeighbour(MoveDirection.Right));
    }

    [Fact]
    public void ArrowDownFromCornerButtonSelectsFirstRow()
    {
        var corner = Control<Button>("corner", 1800, 1000);
        var first = Control<Button>("first", 600, 900);
        Control<Button>("second", 600, 840);
        Assert.Same(first, corner.FindNeighbour(MoveDirection.Down));
    }

    [Fact]
    public void ArrowKeysReachButtonsInsideListRow()
    {
        var rows = _list.Content!.Object.GetAllBelow<Button>();
        Button[] answers = [.. rows.Take(2).Select(row => Control<Button>("answer", 220, 35, 60, 30, row.Object))];
        var aside = Control<Button>("aside", 400, 400);
        Assert.Same(answers[0], rows[0].FindNeighbour(MoveDirection.Right));
        Assert.Same(rows[0], answers[0].FindNeighbour(MoveDirection.Left));
        Assert.Same(answers[1], answers[0].FindNeighbour(MoveDirection.Down));
        Assert.Same(rows[1], rows[0].FindNeighbour(MoveDirection.Down));
        Assert.Same(aside, answers[0].FindNeighbour(MoveDirection.Right));
    }

    [Fact]
    public void ArrowKeysReachRowFromSideBeforeButtonsOnIt()
    {
        var rows = _list.Content!.Object.GetAllBelow<Button>();
        Control<Button>("star", 220, 35, 60, 30, rows[0].Object);
        var aside = Control<Button>("aside", 400, 425);
        Assert.Same(rows[0], aside.FindNeighbour(MoveDirection.Left));
        _list.ChosenRow = rows[3];
        Assert.Same(rows[3], aside.FindNeighbour(MoveDirection.Left));
        _list.ChosenRow = rows[9];
        Assert.Same(rows[0], aside.FindNeighbour(MoveDirection.Left));
    }

    [Fact]
    public void ArrowDownFromEndOfListDoesNotSelectDetailsBesideIt()
    {
        var rows = _list.Content!.Object.GetAllBelow<Button>();
        rows.Skip(1).ToList().ForEach(row => row.Object.Active = false);
        var details = Control<Button>("details", 400, 20);
        Assert.Null(rows[0].FindNeighbour(MoveDirection.Down));
        Assert.Same(details, rows[0].FindNeighbour(MoveDirection.Right));
        Assert.Same(rows[0], details.FindNeighbour(MoveDirection.Left));
    }

    [Fact]
    public void ArrowKeysReachScrollBarIfTextIsLongerThanItsButtons()
    {
        var rows = _list.Content!.Object.GetAllBelow<Button>();
        rows.Skip(5).ToList().ForEach(row => row.Object.Destroy());
        var bar = _list.VerticalBar = Control<ScrollBar>("bar", 310, 0, 20, 500, _list.Object);
        var text = Box("text", 0, 0, 300, 300, _list.Content.Object);
        text.Add<Engine.Text>().Value = "All of it";
        Step();
        Assert.Same(bar, rows[4].FindNeighbour(MoveDirection.Right));
        text.Rect.SizeDelta = new(300, 50);
        Step();
        Assert.Null(rows[4].FindNeighbour(MoveDirection.Right));
    }

    [Fact]
    public void OppositeArrowKeyReturnsToPreviousControl()
    {
        Control<Button>("left", 600, 800);
        var right = Control<Button>("right", 1400, 800);
        var wide = Control<Button>("wide", 600, 700, 900);
        right.Select();
        right.OnMove(new(MoveDirection.Down));
        Assert.Same(wide.Object, Events.Selected);
        wide.OnMove(new(MoveDirection.Up));
        Assert.Same(right.Object, Events.Selected);
    }

    [Fact]
    public void ArrowDownFromCornerSelectsFirstOfTwoWideRows()
    {
        var first = Control<Button>("first", 300, 880, 1400);
        Control<Button>("second", 300, 800, 1400);
        Assert.Same(first, Control<Button>("corner", 1640, 960, 60).FindNeighbour(MoveDirection.Down));
    }

    [Fact]
    public void ArrowDownSelectsWideRowBeforeNarrowRowBelowIt()
    {
        var top = Control<Button>("top", 600, 800, 200);
        var wide = Control<Button>("wide", 600, 740, 1200);
        Control<Button>("narrow", 600, 680, 200);
        Assert.Same(wide, top.FindNeighbour(MoveDirection.Down));
    }

    [Fact]
    public void ArrowKeysReachTabsSidewaysAndNotFromEndOfList()
    {
        var rows = _list.Content!.Object.GetAllBelow<Button>();
        rows.Skip(1).ToList().ForEach(row => row.Object.Active = false);
        var tab = Control<Button>("tab", -250, 250, 200, 60);
        tab.Navigation.Mode = NavigationMode.Tab;
        var next = Control<Button>("next", -250, 180, 200, 60);
        next.Navigation.Mode = NavigationMode.Tab;
        Assert.Null(rows[0].FindNeighbour(MoveDirection.Down));
        Assert.Same(tab, rows[0].FindNeighbour(MoveDirection.Left));
        Assert.Same(next, tab.FindNeighbour(MoveDirection.Down));
    }

    [Fact]
    public void ArrowUpFromWideRowSelectsButtonAboveBeforeCornerButton()
    {
        var row = Control<Button>("row", 455, 720, 1230, 130);
        var help = Control<Button>("help", 1715, 972, 56, 56);
        help.Navigation.Mode = NavigationMode.Row;
        Assert.Same(help, row.FindNeighbour(MoveDirection.Up));
        var sort = Control<Button>("sort", 1472, 872, 340, 60);
        Assert.Same(sort, row.FindNeighbour(MoveDirection.Up));
        Assert.Same(help, sort.FindNeighbour(MoveDirection.Up));
    }

    [Fact]
    public void ArrowKeysReachCornerButtonsOnlyUpwards()
    {
        var corner = Control<Button>("corner", 1800, 1000, 60, 60);
        corner.Navigation.Mode = NavigationMode.Row;
        var help = Control<Button>("help", 1700, 1000, 60, 60);
        help.Navigation.Mode = NavigationMode.Row;
        var last = Control<Button>("last", 1500, 700, 100, 60);
        Assert.Null(last.FindNeighbour(MoveDirection.Right));
        Assert.Same(help, last.FindNeighbour(MoveDirection.Up));
        Assert.Same(corner, help.FindNeighbour(MoveDirection.Right));
        // Arrow keys prefer a control straight ahead, even a distant one, to a control at a steep angle.
        Control<Button>("above", 1620, 900, 100, 60);
        var ahead = Control<Button>("ahead", 1800, 640, 60, 30);
        Assert.Same(ahead, last.FindNeighbour(MoveDirection.Right));
    }

    [Fact]
    public void ArrowKeysLeaveGroupOnlyAtItsEdge()
    {
        var page = Box("page", 600, 0, 1000, 900);
        page.Add(new FocusGroup());
        var above = Control<Button>("above", 0, 800, 200, 60, page);
        var last = Control<Button>("last", 700, 100, 200, 60, page);
        var corner = Control<Button>("corner", 1400, 950, 60, 60);
        Assert.Same(above, last.FindNeighbour(MoveDirection.Up));
        Assert.Same(corner, above.FindNeighbour(MoveDirection.Up));
    }

    [Fact]
    public void ScrolledTextStopsAtWholeLinesAndFadesAtEdges()
    {
        foreach (var row in _list.Content!.Object.Children.ToArray())
            row.DestroyNow();
        var text = new SceneObject("text", _list.Content.Object, isUi: true).Add<Engine.Text>();
        _list.Content.Object.Get<VerticalGroup>()!.ControlsHeight = true;
        text.Value = string.Join('\n', Enumerable.Range(1, 60));
        var mask = _list.Get<RectMask>()!;
        Step();
        Assert.Equal(0, mask.Fade.Top);
        Input.MoveMouse(new(100, 100));
        foreach (var notches in new[] { -1f, -0.3f, -4, 1 })
        {
            Input.TurnWheel(new(0, notches));
            Step(2);
            Assert.NotEqual(0, mask.Fade.Top);
            Step(90);
            Assert.Equal(0, mask.Fade.Top);
            var top = text.Layout.LineAt(text.Rect.Height - _list.Content.AnchoredPosition.Y - 1).Top;
            Assert.Equal(text.Rect.Height - _list.Content.AnchoredPosition.Y, top, 0.5f);
        }
        // When the text is scrolled beyond its end, its last line stays visible.
        Input.TurnWheel(new(0, -99));
        Step(90);
        Assert.Equal(0, _list.VerticalNormalizedPosition, 0.001f);
        Assert.Equal(0, mask.Fade.Bottom);
    }

    [Fact]
    public void MouseWheelScrollsPastTallPicture()
    {
        foreach (var row in _list.Content!.Object.Children.ToArray())
            row.DestroyNow();
        for (var i = 0; i < 3; i++)
        {
            var picture = new SceneObject("picture", _list.Content.Object, isUi: true);
            picture.Add<Image>();
            picture.Add(new LayoutElement { PreferredHeight = 300 });
        }
        _list.Content.Object.Get<VerticalGroup>()!.ControlsHeight = true;
        Step();
        Input.MoveMouse(new(100, 100));
        for (var notch = 0; notch < 12; notch++)
        {
            Input.TurnWheel(new(0, -1));
            Step(60);
        }
        Assert.Equal(0, _list.VerticalNormalizedPosition, 0.001f);
    }
}
