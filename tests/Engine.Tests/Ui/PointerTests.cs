namespace Engine.Tests.Ui;

public class PointerTests : UiTest
{
    readonly List<string> _calls = [];

    sealed class Probe : Component, IPointerDown, IPointerUp, IPointerClick, IPointerEnter, IPointerExit, IBeginDrag, IDrag, IEndDrag, IDrop, IScroll
    {
        public List<string> Calls = null!;
        public PointerEvent? Last;
        void Note(string what, PointerEvent e)
        {
            Calls.Add($"{Object.Name} {what}");
            Last = e;
        }
        public void OnPointerDown(PointerEvent e) => Note("down", e);
        public void OnPointerUp(PointerEvent e) => Note("up", e);
        public void OnPointerClick(PointerEvent e) => Note("click", e);
        public void OnPointerEnter(PointerEvent e) => Note("enter", e);
        public void OnPointerExit(PointerEvent e) => Note("exit", e);
        public void OnBeginDrag(PointerEvent e) => Note("begin", e);
        public void OnDrag(PointerEvent e) => Note("drag", e);
        public void OnEndDrag(PointerEvent e) => Note("end", e);
        public void OnDrop(PointerEvent e) => Note("drop", e);
        public void OnScroll(PointerEvent e) => Note("scroll", e);
    }

    Probe Watch(SceneObject thing)
    {
        thing.GetOrAdd<Image>();
        var probe = thing.Add<Probe>();
        probe.Calls = _calls;
        return probe;
    }

    [Fact]
    public void IdleMouseIsIgnoredDuringKeyboardUseUntilMoved()
    {
        Watch(Box("row", 100, 100, 200, 100));
        Input.MoveMouse(new(150, 150));
        Step();
        Tap(KeyCode.DownArrow);
        Assert.Equal(["row enter"], _calls);
        GameLoop.Step(3);
        Tap(KeyCode.DownArrow);
        Assert.Equal(["row enter", "row exit"], _calls);
        Input.MoveMouse(new(151, 150));
        Step();
        Assert.Equal(["row enter", "row exit", "row enter"], _calls);
    }

    [Fact]
    public void ClickReachesOnlyFrontmostActiveButton()
    {
        var clicks = "";
        var back = Control<Button>("back", 100, 100);
        var front = Control<Button>("front", 150, 100);
        back.OnClick.Add(() => clicks += "b");
        front.OnClick.Add(() => clicks += "f");
        Click(170, 120);
        Click(120, 120);
        Assert.Equal("fb", clicks);
        Assert.Same(back.Object, Events.Selected);

        front.Interactable = false;
        Click(170, 120);
        Assert.Equal("fb", clicks);
        var group = front.Object.Add<GroupState>();
        group.BlocksInput = false;
        Click(170, 120);
        Assert.Equal("fbb", clicks);
        Canvas.Object.Add<GroupState>().Interactable = false;
        Click(120, 120);
        Assert.Equal("fbb", clicks);
    }

    [Fact]
    public void PointerEventsOccurInOrderReleaseClickDragEnd()
    {
        Watch(Box("area", 0, 0, 400, 400));
        Pull(new(100, 100), new(200, 100), frames: 2);
        Assert.Equal(["area enter", "area down", "area begin", "area drag", "area drag", "area up", "area click", "area end"], _calls);
    }

    [Fact]
    public void DraggingCancelsClickAndDropsOnTarget()
    {
        var list = Watch(Box("list", 0, 0, 200, 400));
        Control<Button>("row", 0, 0, 200, 50, list.Object).OnClick.Add(() => _calls.Add("row clicked"));
        Watch(Box("bin", 300, 0, 100, 400));
        Pull(new(100, 20), new(104, 20));
        Assert.Contains("row clicked", _calls);
        _calls.Clear();
        Pull(new(100, 20), new(350, 20), frames: 1);
        Assert.Equal(["list exit", "bin enter", "list begin", "list drag", "bin drop", "list end"], _calls);
    }

    [Fact]
    public void QuickDragWithinOneFrameIsNotClick()
    {
        var list = Watch(Box("list", 0, 0, 200, 400));
        Control<Button>("row", 0, 0, 200, 50, list.Object).OnClick.Add(() => _calls.Add("row clicked"));
        Input.MoveMouse(new(20, 20));
        Input.SetKey(KeyCode.Mouse0, true);
        Step();
        Input.MoveMouse(new(180, 20));
        Input.SetKey(KeyCode.Mouse0, false);
        Step();
        Assert.Contains("list drag", _calls);
        Assert.DoesNotContain("row clicked", _calls);
    }

    [Fact]
    public void PointerEnteringChildDoesNotLeaveParent()
    {
        var parent = Watch(Box("parent", 0, 0, 200, 200));
        Watch(Box("child", 50, 50, 50, 50, parent.Object));
        foreach (var at in new Vector2[] { new(10, 10), new(60, 60), new(10, 10), new(500, 500) })
        {
            Input.MoveMouse(at);
            Step();
        }
        Assert.Equal(["parent enter", "child enter", "child exit", "parent exit"], _calls);

        _calls.Clear();
        Input.MoveMouse(new(60, 60));
        Step();
        parent.Object.Find("child")!.Destroy();
        Step(2);
        Assert.Equal(["child enter", "parent enter"], _calls);
    }

    [Fact]
    public void MouseButtonsAndTouchesHaveSeparatePointerIds()
    {
        var probe = Watch(Box("area", 0, 0, 400, 400));
        Click(50, 50);
        Assert.Equal(100, probe.Last!.PointerId);
        Input.SetKey(KeyCode.Mouse1, true);
        Step();
        Assert.True(probe.Last!.PointerId < 0);
        Input.SetFinger(3, TouchPhase.Began, new(50, 50));
        Step();
        Input.SetFinger(3, TouchPhase.Ended, new(50, 50));
        Step();
        Assert.Equal((3, 1), (probe.Last!.PointerId, probe.Last.ClickCount));
        Assert.Equal("area exit", _calls[^1]);
    }

    [Theory]
    [InlineData(5, 2)]
    [InlineData(20, 1)]
    public void QuickClicksCountAsDoubleClick(int framesBetween, int expected)
    {
        var probe = Watch(Box("area", 0, 0, 400, 400));
        Click(50, 50);
        Step(framesBetween);
        Click(50, 50);
        Assert.Equal(expected, probe.Last!.ClickCount);
    }

    [Fact]
    public void LosingWindowFocusReleasesPointerWithoutClick()
    {
        Watch(Box("area", 0, 0, 400, 400));
        Input.MoveMouse(new(50, 50));
        Step();
        Input.SetKey(KeyCode.Mouse0, true);
        Step();
        Screen.Main.IsFocused = false;
        Step();
        Assert.Equal(["area enter", "area down", "area up", "area exit"], _calls);
        Screen.Main.IsFocused = true;
        Input.ReleaseAll();
        Step();
        Assert.DoesNotContain("area click", _calls);
    }

    [Fact]
    public void MouseWheelScrollsNearestScrollableParent()
    {
        var list = Watch(Box("list", 0, 0, 200, 400));
        Control<Button>("row", 0, 0, 200, 50, list.Object);
        Input.MoveMouse(new(20, 20));
        Input.TurnWheel(new(0, -1));
        Step();
        Assert.Equal("list scroll", _calls[^1]);
    }

    [Theory]
    [InlineData(150, 140, "small")]     // above it
    [InlineData(150, 115, "small")]     // on it
    [InlineData(150, 165, "")]          // too far above
    [InlineData(220, 115, "")]          // beside it, where it is wide enough
    [InlineData(150, 90, "other")]      // on another control
    public void FingerBesideSmallButtonPressesItUnlessOnOtherControl(float x, float y, string expected)
    {
        var pressed = new List<string>();
        foreach (var control in (Button[])[Control<Button>("small", 100, 100, 100, 30), Control<Button>("other", 100, 50, 100, 45)])
            control.OnClick.Add(() => pressed.Add(control.Object.Name));
        Swipe(new(x, y));
        Assert.Equal(expected, string.Concat(pressed));
    }

    [Fact]
    public void SecondFingerDoesNotTakeOverPressedControl()
    {
        Watch(Box("stick", 0, 0, 400, 400));
        Input.SetFinger(0, TouchPhase.Began, new(100, 100));
        Step();
        Input.SetFinger(1, TouchPhase.Began, new(300, 50));
        Step();
        Input.SetFinger(1, TouchPhase.Moved, new(350, 90));
        Step();
        Input.SetFinger(1, TouchPhase.Ended, new(350, 90));
        Step();
        Assert.Single(_calls, "stick down");
        Assert.DoesNotContain(_calls, call => call is "stick up" or "stick drag");
        Input.SetFinger(0, TouchPhase.Ended, new(100, 100));
        Step();
        Assert.Contains("stick click", _calls);
        Swipe(new(300, 50));
        Assert.Equal(2, _calls.Count(call => call == "stick click"));
    }

    [Theory]
    [InlineData(0, 60, 0, 0, true)]         // upwards: scrolls
    [InlineData(60, 10, 0, 0.8f, false)]    // along the slider: slides
    [InlineData(0, 60, 0.5, 0.5f, false)]   // rests first: means the slider
    [InlineData(0, 0, 0, 0.5f, false)]      // a tap
    public void FingerOnSliderScrollsListOrMovesSliderByDirection(float x, float y, double rest, float value, bool scrolls)
    {
        var list = Box("list", 0, 0, 400, 400);
        list.Add<Image>();
        var view = list.Add(new ScrollView { Inertia = false });
        view.Content = Box("content", 0, -800, 400, 1200, list).Rect;
        var slider = Control<Slider>("slider", 100, 1000, 200, 50, view.Content.Object);
        slider.Handle = Box("handle", 0, 0, 0, 50, slider.Object).Rect;
        var before = view.Content.AnchoredPosition.Y;
        Swipe(new(200, 225), new(x, y), rest);
        Assert.Equal((value, scrolls), (slider.Value, view.Content.AnchoredPosition.Y > before));
    }

    [Fact]
    public void FingerIsReleasedWhenWindowLosesFocus()
    {
        var area = Watch(Box("area", 100, 100, 400, 400));
        Input.SetFinger(0, TouchPhase.Began, new(150, 150));
        Step();
        Input.ReleaseAll();
        Step();
        Input.SetFinger(0, TouchPhase.Moved, new(160, 150));
        Step();
        Assert.Empty(Input.Touches);
        Assert.Equal(["area enter", "area down", "area up", "area exit"], _calls);
        Click(150, 150);
        Assert.Equal(PointerEvent.Mouse, area.Last!.PointerId);
    }
}
