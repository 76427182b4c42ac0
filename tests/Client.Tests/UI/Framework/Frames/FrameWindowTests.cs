public class FrameWindowTests : WindowTest
{
    static SampleWindow Open(int categories = 2, FrameWindowNavigation? navi = null, string title = "Sample")
    {
        var window = SampleWindow.Open(categories, navi, title);
        Settle();
        return window;
    }

    static Button Tab(FrameWindowControllerAbstract window, int index) => window.categoryInfoList[index].categoryView.button;

    [Fact]
    public void TabsChangePageAndMarkOpenOne()
    {
        var window = Open();
        var first = window.currentCategoryInfo!.contentView!;
        Click(Tab(window, 1));
        Assert.Equal(["0", "1"], window.Heard);
        Assert.Equal([false, true], window.categoryInfoList.Select(info => info.categoryView.enableSelect));
        Assert.True(first.Exists());
        Settle();
        Assert.False(first.Exists());
        Assert.Equal(1, window.currentCategoryInfo!.contentView!.GroupState.Alpha);

        Click(Tab(window, 1));
        Assert.Equal(2, window.Heard.Count);
    }

    [Fact]
    public void GamepadShoulderButtonsSwitchTabs()
    {
        var window = Open(3);
        window.AddCategory(() => window.Heard.Add("action"), 9, "action");
        Tap(PadButton.LeftShoulder);
        for (var presses = 0; presses < 3; presses++)
            Tap(PadButton.RightShoulder);
        // The first press leads back from the last tab, which only runs an action.
        Tap(PadButton.LeftShoulder);
        Tap(PadButton.LeftShoulder);
        Assert.Equal(["0", "1", "2", "1"], window.Heard);

        var dialog = YesNoDialog.Create(null, "Sure?");
        Settle();
        Tap(PadButton.RightShoulder);
        Assert.True(dialog.Exists());
        Assert.Equal("1", window.Heard[^1]);
    }

    [Fact]
    public void ShoulderButtonsOnlySelectTabsThatOpenOtherWindows()
    {
        Tap(PadButton.West);
        var window = Open(1);
        window.AddCategory(() => window.Heard.Add("action"), 8, "action");
        window.AddCategory(() => window.Heard.Add("other action"), 9, "other action");
        foreach (var (button, tab) in ((PadButton, int)[])[(PadButton.RightShoulder, 1), (PadButton.RightShoulder, 2), (PadButton.LeftShoulder, 1), (PadButton.LeftShoulder, 0)])
        {
            Tap(button);
            Assert.Same(Tab(window, tab).Object, Ui.eventSystem.Selected);
        }
        Assert.Equal(["0"], window.Heard);
    }

    [Fact]
    public void PageKeysSwitchTabsAfterClickOnTabThatRunsAction()
    {
        var window = Open(3);
        window.AddCategory(() => window.Heard.Add("action"), 9, "action");
        Settle();
        Click(Tab(window, 3));
        Tap(KeyCode.PageDown);
        Assert.Equal(["0", "action", "1"], window.Heard);
    }

    [Fact]
    public void ShoulderButtonWithoutFurtherTabKeepsSelectedRow()
    {
        Tap(PadButton.West);
        var list = ((DescTextContentView)Open(1).currentCategoryInfo!.contentView!).descText.Object.Parent!;
        var (_, second) = (TextBar.Create(list), TextBar.Create(list));
        Step(2);
        second.button.Select();
        Tap(PadButton.RightShoulder);
        Assert.Same(second.button.Object, Ui.eventSystem.Selected);
    }

    [Fact]
    public void GamepadStartsAtFirstRowEvenIfLoadedLate()
    {
        Tap(PadButton.West);
        var window = Open();
        Assert.Same(Tab(window, 0).Object, Ui.eventSystem.Selected);
        var list = ((DescTextContentView)window.currentCategoryInfo!.contentView!).descText.Object.Parent!;
        var first = TextBar.Create(list);
        var second = TextBar.Create(list);
        Step(2);
        Assert.Same(first.button.Object, Ui.eventSystem.Selected);

        second.button.Select();
        TextBar.Create(list).Object.SiblingIndex = 0;
        Step(2);
        Assert.Same(second.button.Object, Ui.eventSystem.Selected);
    }

    [Fact]
    public void ConfirmingOpenTabLeadsIntoItsPage()
    {
        Tap(PadButton.West);
        var window = Open();
        var row = TextBar.Create(((DescTextContentView)window.currentCategoryInfo!.contentView!).descText.Object.Parent!);
        Step(2);
        Tab(window, 0).Select();
        Tap(PadButton.South);
        Assert.Same(row.button.Object, Ui.eventSystem.Selected);
    }

    [Fact]
    public void EnterKeyMarksClickedButtonBeforePressingItAgain()
    {
        var window = Open();
        var row = TextBar.Create(window.currentCategoryInfo!.contentView!.Object);
        var presses = 0;
        row.button.OnClick.Add(() => presses++);
        Settle();
        Click(row.button);
        Assert.Equal((1, false), (presses, Ui.isButtonMode));
        Tap(KeyCode.Return);
        Settle();
        Assert.Equal((1, row.button.Object), (presses, Ui.cursor.selectObject));
        Tap(KeyCode.Return);
        Assert.Equal(2, presses);
    }

    [Fact]
    public void GamepadSelectsFirstRowAfterHiddenFilterAppears()
    {
        Tap(PadButton.West);
        var window = Open();
        var page = (DescTextContentView)window.currentCategoryInfo!.contentView!;
        var filter = TextBar.Create(page.Object);
        Step(2);
        Assert.Same(filter.button.Object, Ui.eventSystem.Selected);
        filter.Object.Active = false;
        Step(2);
        var row = TextBar.Create(page.descText.Object.Parent!);
        Step(2);
        Assert.Same(row.button.Object, Ui.eventSystem.Selected);
    }

    [Fact]
    public void BackKeyReturnsToListAfterSelectedRowIsRemoved()
    {
        Tap(PadButton.West);
        var window = Open();
        var page = (DescTextContentView)window.currentCategoryInfo!.contentView!;
        var moved = TextBar.Create(page.descText.Object.Parent!);
        var next = TextBar.Create(page.descText.Object.Parent!);
        var move = TextBar.Create(page.Object);
        Step(2);
        moved.button.Select();
        Step(2);
        Ui.LeadInto(move.button);
        moved.Object.Destroy();
        Step(2);
        Tap(PadButton.East);
        Settle();
        Assert.True(window.Exists());
        Assert.Same(next.button.Object, Ui.eventSystem.Selected);
    }

    // After a page with rows of its own, the back key still returns to the row of the window below, even if that row is in no list.
    [Theory, InlineData(false), InlineData(true)]
    public void BackKeyReturnsToRowOfEachWindow(bool isLeftByArrow)
    {
        Tap(PadButton.West);
        var below = Open();
        var (slot, change) = GoIntoRow(below);
        var above = Open(navi: below.frameWindowNavigation);
        var (item, _) = GoIntoRow(above);
        Assert.Equal([item, null, slot, null], new[] { above, above, below, below }.Select(Back));

        SceneObject? Back(SampleWindow window)
        {
            Tap(PadButton.East);
            Settle();
            if (window == above && !window.Exists())
                Assert.Same(change, Ui.eventSystem.Selected);
            return window.Exists() ? Ui.eventSystem.Selected : null;
        }

        (SceneObject Row, SceneObject Button) GoIntoRow(SampleWindow window)
        {
            var page = window.currentCategoryInfo!.contentView!.Object;
            var (row, button) = (TextBar.Create(page).button, TextBar.Create(page).button);
            row.Object.Add<PressedByFocus>().next = button;
            row.Navigation.Right = button;
            Step(2);
            row.Select();
            Step(2);
            if (isLeftByArrow)
                Tap(PadAxis.CrossX, 1);
            else
                Tap(PadButton.South);
            Assert.Same(button.Object, Ui.eventSystem.Selected);
            return (row.Object, button.Object);
        }
    }

    [Fact]
    public void BackKeyReturnsToRowThatWasSelectedLast()
    {
        Tap(PadButton.West);
        var window = Open();
        var page = (DescTextContentView)window.currentCategoryInfo!.contentView!;
        var pressed = TextBar.Create(page.descText.Object.Parent!);
        var last = TextBar.Create(page.descText.Object.Parent!);
        var action = TextBar.Create(page.Object);
        Step(2);
        pressed.button.Select();
        Step(2);
        Ui.LeadInto(action.button);
        Step(2);
        last.button.Select();
        Step(2);
        action.button.Select();
        Step(2);
        Tap(PadButton.East);
        Settle();
        Assert.Same(last.button.Object, Ui.eventSystem.Selected);
    }

    [Fact]
    public void CancelButtonClosesWindowWhileItsRowsAreReplaced()
    {
        Tap(PadButton.West);
        var window = Open(1);
        TextBar.Create(window.currentCategoryInfo!.contentView!.Object);
        var row = TextBar.Create(window.currentCategoryInfo!.contentView!.Object);
        Step(2);
        row.button.Select();
        Step(2);
        row.Object.Destroy();
        Step();
        Tap(PadButton.East);
        Settle();
        Assert.False(window.Exists());
    }

    [Fact]
    public void BackKeyReturnsToSlotAfterItemWasChosenInWindowAbove()
    {
        Tap(PadButton.West);
        var window = Open();
        var page = window.currentCategoryInfo!.contentView!.Object;
        var slot = TextBar.Create(page);
        slot.button.Object.Add<PressedByFocus>();
        var change = TextBar.Create(page);
        Lead(slot, change);

        var above = Open(1, window.frameWindowNavigation);
        var items = (DescTextContentView)above.currentCategoryInfo!.contentView!;
        var item = TextBar.Create(items.descText.Object.Parent!);
        Lead(item, TextBar.Create(items.Object));
        foreach (var expected in (TextBar[])[item, change, slot])
        {
            Tap(PadButton.East);
            Settle();
            Assert.Same(expected.button.Object, Ui.eventSystem.Selected);
        }
        Tap(PadButton.East);
        Settle();
        Assert.False(window.Exists());

        static void Lead(TextBar from, TextBar to)
        {
            Step(2);
            from.button.Select();
            Step(2);
            Ui.LeadInto(to.button);
            Step(2);
        }
    }

    [Fact]
    public void RemovingLastRowSelectsBackButtonInsteadOfHelpButton()
    {
        var window = Open(1);
        window.frameWindow.EnableHelpButton(true);
        var row = TextBar.Create(window.currentCategoryInfo!.contentView!.Object);
        Tap(PadAxis.CrossY, -1);
        row.button.Select();
        Step(2);
        row.Object.Destroy();
        Settle();
        Assert.Same(window.frameWindow.backButton.Object, Ui.eventSystem.Selected);
    }

    [Fact]
    public void WindowClosedWhileLoadingDoesNotCoverPreviousOne()
    {
        var below = Open();
        var late = SampleWindow.Open(navi: below.frameWindowNavigation);
        late.Close();
        below.frameWindowNavigation.PushFrameWindow(late, false);
        Settle();
        Assert.True(UIUtil.IsVisible(below.frameWindow));
        Tap(KeyCode.Escape);
        Settle();
        Assert.False(below.Exists());
    }

    [Fact]
    public void BackKeySkipsWindowThatHasAlreadyClosed()
    {
        var first = Open();
        var second = SampleWindow.Open(navi: first.frameWindowNavigation);
        Settle();
        SampleWindow.Open(navi: first.frameWindowNavigation);
        Settle();
        second.Object.Destroy();
        Settle();
        Tap(KeyCode.Escape);
        Settle();
        Assert.True(UIUtil.IsVisible(first.frameWindow));
    }

    [Fact]
    public void MapIsNotDrawnBehindFullSizeWindow()
    {
        var world = new SceneObject("world") { Tag = Camera.MainTag }.Add<Camera>();
        var window = SampleWindow.Open(1, null, "Sample");
        Step();
        window.frameWindow.FitTo(null);
        Step();
        Assert.False(world.IsResting, "It is still seen while the window comes.");
        Settle();
        Assert.True(world.IsResting);
        window.frameWindow.FitTo(window.currentCategoryInfo!.contentView);
        Step(2);
        Assert.False(world.IsResting, "It is seen around a small window.");
        window.Close();
        Settle();
        Assert.False(world.IsResting);
    }

    [Fact]
    public void ASingleCategoryNeedsNoTab()
    {
        var window = Open(1);
        var tabs = window.frameWindow.categoryArea.Object;
        Assert.False(tabs.Active);
        window.AddCategory(7, "more", "GELM/Common/DescTextContentView");
        Assert.True(tabs.Active);
        window.SelectCategoryById(7);
        window.RemoveCategory(7);
        Step();
        Assert.False(tabs.Active);
        Assert.Null(window.currentCategoryInfo);
        Assert.Single(window.frameWindow.categoryContentArea!.Object.Children);
    }

    [Fact]
    public void MissingCategoryPageKeepsCurrentPageOpen()
    {
        var window = Open();
        window.AddCategory(5, "closed", "GELM/Common/NoSuchPage");
        window.SelectCategoryById(5);
        Assert.Equal(0, window.currentCategoryInfo!.id);
        Assert.True(window.currentCategoryInfo.contentView.Exists());
    }

    [Fact]
    public void CachedWindowPageIsShownAgain()
    {
        var window = SampleCachedWindow.Open();
        Settle();
        var first = window.currentCategoryInfo!.contentView!;
        Click(Tab(window, 1));
        Settle();
        Assert.False(first.Object.Active);
        Tap(PadButton.LeftShoulder);
        Tap(PadButton.RightShoulder);
        Click(Tab(window, 0));
        Settle();
        Assert.Same(first, window.currentCategoryInfo!.contentView);
        Assert.Equal((true, 1, true), (first.Object.Active, first.GroupState.Alpha, first.GroupState.BlocksInput));
    }

    [Theory]
    [InlineData("button")]
    [InlineData("back key")]
    [InlineData("pad")]
    public void EveryBackActionClosesOnlyTopmostWindow(string way)
    {
        UIManager.MainUIVisible = true;
        var below = Open(title: "Bag");
        var above = Open(1, below.frameWindowNavigation, "Sabre");
        Assert.Equal("Bag > Sabre", above.frameWindow.titleText.Value);
        Assert.Equal(0, below.frameWindow.GroupState.Alpha);
        Assert.True(above.frameWindow.backButtonImage.Object.Active);
        var closed = 0;
        above.onCloseWindowEvent.Add(() => closed++);

        Leave(above);
        Assert.Equal((false, false, 1), (above.Exists(), above.frameWindow.Exists(), closed));
        Assert.Equal(["0", "back"], below.Heard);
        Assert.Equal(("Bag", 1f), (below.frameWindow.titleText.Value, below.frameWindow.GroupState.Alpha));
        Assert.True(below.frameWindow.closeButtonImage.Object.Active);
        Assert.False(UIManager.MainUIVisible);

        Settle();
        Leave(below);
        Assert.False(below.Exists() || below.frameWindow.Exists());
        Assert.True(UIManager.MainUIVisible);

        void Leave(SampleWindow window)
        {
            if (way == "button")
                Click(window.frameWindow.backButton);
            else if (way == "pad")
                Tap(PadButton.East);
            else
                Tap(KeyCode.Escape);
            Step();
        }
    }

    [Fact]
    public void ABusyWindowOrPageCannotBeLeft()
    {
        var window = Open();
        var page = DescTextContentView.Create();
        var controller = page.Object.Add<SamplePage>();
        window.frameWindowNavigation.PushFrameWindow("Page", page, null);
        Settle();
        var single = window.frameWindowNavigation.currentWindow!;
        Assert.Same(single, controller.frameWindowController);
        foreach (var group in (TaskBlockGroup[])[controller.taskBlockGroup, single.taskBlockGroup])
        {
            using (group.Block())
                Tap(KeyCode.Escape);
            Assert.True(single.Exists());
        }
        Tap(KeyCode.Escape);
        Step();
        Assert.False(single.Exists());
        Assert.Equal(["on", "off"], controller.Heard);
    }

    [Fact]
    public void ClosingLoadingWindowKeepsOtherWindowsOpen()
    {
        var bottom = Open(title: "Bag");
        var below = Open(1, bottom.frameWindowNavigation);
        var loading = FrameWindowSingleView.Create("New", DescTextContentView.Create(), null);
        loading.frameWindowNavigation = bottom.frameWindowNavigation;
        Settle();
        loading.Close();
        Step();
        Assert.Equal((false, true, true), (loading.Exists(), below.Exists(), bottom.Exists()));
        Assert.False(UIManager.MainUIVisible);
    }

    [Fact]
    public void BackButtonDuringServerRequestClosesWindowAfterwards()
    {
        var window = Open();
        foreach (var (button, isLeft) in (ReadOnlySpan<(Button, bool)>)[(Tab(window, 1), false), (window.frameWindow.backButton, true)])
        {
            ConnectingDialogControl.inst.Create();
            Step(2);
            Click(button);
            Step(2);
            Assert.True(window.Exists());
            ConnectingDialogControl.inst.Delete();
            Step(3);
            Assert.Equal(isLeft, !window.Exists());
        }
        Assert.Equal(["0"], window.Heard);
    }

    [Fact]
    public void BackKeyDuringServerRequestClosesOnlyTopWindowAfterwards()
    {
        var below = Open();
        var window = Open(1, below.frameWindowNavigation);
        ConnectingDialogControl.inst.Create();
        Step(2);
        Tap(KeyCode.Escape);
        Assert.True(window.Exists());
        ConnectingDialogControl.inst.Delete();
        Settle();
        Assert.Equal((false, true), (window.Exists(), below.Exists()));
    }

    [Fact]
    public void ForcedClosingRemovesAllWindowsDespiteRunningTasks()
    {
        var first = Open();
        var windows = (SampleWindow[])[first, Open(1, first.frameWindowNavigation), Open(1, first.frameWindowNavigation)];
        var closed = 0;
        foreach (var window in windows)
            window.onCloseWindowEvent.Add(() => closed++);
        windows[1].taskBlockGroup.Block();
        windows[1].ShutDown_Public();
        Step();
        Assert.Equal(3, closed);
        Assert.DoesNotContain(windows, window => window.Exists() || window.frameWindow.Exists());
    }

    [Fact]
    public void PageWithoutTitleKeepsWindowTitle()
    {
        var window = Open(title: "Bag");
        window.frameWindowNavigation.PushFrameWindow("", DescTextContentView.Create(), null);
        Settle();
        Assert.Equal("Bag", window.frameWindowNavigation.currentWindow!.frameWindow.titleText.Value);
    }

    [Fact]
    public void ReloadButtonWorksAgainAfterLoading()
    {
        var page = DescTextContentView.Create();
        page.Object.Add<SamplePage>();
        var window = FrameWindowSingleView.Create("Page", page, null);
        window.frameWindow.EnableReloadButton(true);
        window.frameWindowNavigation.PushFrameWindow(window, false);
        Settle();
        Click(window.frameWindow.reloadButton);
        Assert.False(window.frameWindow.reloadButton.Interactable);
        Settle();
        Assert.True(window.frameWindow.reloadButton.Interactable);
    }

    [Fact]
    public void OpeningAndClosingWindowsLeavesNoObjectsBehind()
    {
        Cycle();
        var before = Count();
        for (var i = 0; i < 100; i++)
            Cycle();
        Assert.Equal(before, Count());

        static void Cycle()
        {
            var window = Open(3);
            Click(Tab(window, 1));
            Open(1, window.frameWindowNavigation);
            Tap(KeyCode.Escape);
            Settle();
            Tap(KeyCode.Escape);
            Step();
        }

        static int Count() => Scenes.Roots().Sum(root => root.GetAllBelow<Component>().Count);
    }
}
