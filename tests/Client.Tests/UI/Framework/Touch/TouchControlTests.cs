/*
 * Tests touch controls with simulated mouse and key input: long presses, the guard against rapid
 * taps, and an overlay that lets clicks and the confirm key through. Handlers write short words
 * into _events, so the tests compare which callbacks ran and in what order.
 */
using Engine.Tests.Ui;

public class TouchControlTests : UiTest
{
    readonly List<string> _events = [];

    /// <summary>
    /// A press counts as long after more than 0.5 seconds: 0.3 seconds are 18 frames and 0.6 are
    /// 36. In the last case the mouse is released at 300, away from the button, so the long press
    /// ends without a click.
    /// </summary>
    [Theory]
    [InlineData(0.3, 50, "click")]
    [InlineData(0.6, 50, "long ended click")]
    [InlineData(0.6, 300, "long ended")]
    public void LongPressIsReportedAndClickNeedsReleaseOnButton(double seconds, float releasedAt, string expected)
    {
        var button = Control<LongPressButton>("button", 0, 0);
        button.onClick.Add(() => _events.Add("click"));
        button.onLongPressEnable.Add(() => _events.Add("long"));
        button.onLongPressed.Add(() => _events.Add("ended"));
        Input.MoveMouse(new(50, 25));
        Input.SetKey(KeyCode.Mouse0, true);
        Step((int)(seconds * 60));
        Assert.Equal(seconds > 0.5, button.isLongPress);
        Input.MoveMouse(new(releasedAt, 25));
        Step();
        Input.SetKey(KeyCode.Mouse0, false);
        Step();
        Assert.Equal(expected, string.Join(' ', _events));
    }

    [Fact]
    public void RapidTapsOnSeparateButtonsCountOnlyOnce()
    {
        foreach (var name in new[] { "a", "b" })
            Control<UnMultiTapButton>(name, name == "a" ? 0 : 200, 0).OnClick.Add(() => _events.Add(name));
        Step(10);
        Click(10, 10);
        // This tap comes too soon after the one on the other button and is dropped, so the guard
        // spans both buttons. Five frames later the same tap counts.
        Click(210, 10);
        Step(5);
        Click(210, 10);
        Assert.Equal(["a", "b"], _events);
    }

    [Fact]
    public void OverlayPassesClicksToButtonButBlocksListScrolling()
    {
        var list = Box("list", 0, 0, 500, 500);
        list.Add<Image>();
        var scroll = list.Add<ScrollView>();
        // The content starts at -1500, which brings the button and its cover at 1500 into the
        // visible area.
        scroll.Content = Box("content", 0, -1500, 500, 2000, list).Rect;
        Control<Button>("button", 0, 1500, 500, 500, scroll.Content.Object).OnClick.Add(() => _events.Add("click"));
        var cover = Box("cover", 0, 1500, 500, 500, scroll.Content.Object).Add<UIPointEventPreventor>();
        Step();
        var at = scroll.Content.AnchoredPosition;

        Click(100, 100);
        // With the cover active, even a pull of 200 pixels ends as a click and leaves the list
        // where it was.
        Pull(new(100, 100), new(100, 300));
        Assert.Equal(["click", "click"], _events);
        Assert.Equal(at, scroll.Content.AnchoredPosition);

        cover.isRaycastLocationValid = false;
        Pull(new(100, 100), new(100, 300));
        Assert.NotEqual(at, scroll.Content.AnchoredPosition);
        Assert.Equal(2, _events.Count);
    }

    [Fact]
    public void OverlayPassesConfirmKeyToItsFirstChild()
    {
        var outer = Control<Button>("outer", 0, 0);
        outer.OnClick.Add(() => _events.Add("outer"));
        var cover = Box("cover", 0, 0, 100, 50, outer.Object).Add<UIPointEventPreventor>();
        foreach (var name in new[] { "first", "second" })
            Control<Button>(name, 0, 0, parent: cover.Object).OnClick.Add(() => _events.Add(name));
        // The key goes to the first child of the selected cover, neither to the second nor to the
        // button around it.
        Events.Select(cover.Object);
        Tap(KeyCode.Return);
        Assert.Equal(["first"], _events);
        Assert.True(cover.isRaycastLocationValid);
    }
}
