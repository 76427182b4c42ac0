/*
 * Checks page switching in PagePanelControl and the lifetime and task handling of UIPanelControl.
 * MakePages builds a three-page panel from a template and records its page events in _events, so
 * tests can compare the order of "to" (change started) and "at" (change finished). The animated
 * test depends on frame counts, because a change is refused while another is running.
 */
using System.Collections;

public class PanelControlTests : TemplateTest
{
    readonly List<string> _events = [];

    /// <summary>
    /// The attributes go to the panel and the tween text to each page, where # becomes the name of
    /// that page's content: alphaTween="#" turns into alphaTween="#P1" for the second page.
    /// </summary>
    PagePanelControl MakePages(string attributes, string tween = "")
    {
        const string SlidesIn = """AlphaTween.from="0" AlphaTween.duration="0.1" PositionTween.from="300 0 0" PositionTween.duration="0.2" """;
        var panel = Make<PagePanelControl>($"""
            <PagePanelControl minusButton="#Minus" plusButton="#Plus" {attributes}>
              <pages>
                {string.Concat(Enumerable.Range(0, 3).Select(i => $"""<Page contentPanel="#P{i}" {tween.Replace("#", $"#P{i}")}/>"""))}
              </pages>
              <Image.Button name="Minus" left="0" bottom="0" size="100 100"/>
              <Image.Button name="Plus" left="100" bottom="0" size="100 100"/>
              {string.Concat(Enumerable.Range(0, 3).Select(i => $"""<AlphaTween.PositionTween name="P{i}" {SlidesIn}/>"""))}
            </PagePanelControl>
            """);
        // The handlers are added after the panel is built, so whatever it raises while being built
        // is not recorded.
        panel.onPageChangeStarted.Add(page => _events.Add($"to {page}"));
        panel.onPageChanged.Add(page => _events.Add($"at {page}"));
        Step();
        return panel;
    }

    /// <summary>
    /// The panel starts at page 2. If it must stay open, plus leads straight to 0 and minus back to
    /// 2. Otherwise -1, with no page open, lies between the last and the first page, so a full turn
    /// takes two presses each way.
    /// </summary>
    [Theory]
    [InlineData(true, "to 0, at 0, to 2, at 2")]
    [InlineData(false, "to -1, at -1, to 0, at 0, to -1, at -1, to 2, at 2")]
    public void PageButtonsCycleThroughAllPages(bool alwaysOpen, string expected)
    {
        var panel = MakePages($"""defaultIndex="2" alwaysOpen="{(alwaysOpen ? "true" : "false")}" """);
        Assert.Equal(2, panel.currentIndex);
        var half = alwaysOpen ? 1 : 2;
        // The first half of the clicks hits the plus button at x 100 to 200, the second half the
        // minus button at x 0 to 100.
        for (var i = 0; i < 2 * half; i++)
            Click(i < half ? 150 : 50, 50);
        Assert.Equal(expected, string.Join(", ", _events));
        Assert.Equal("P2", panel.pages.Single(page => page.contentPanel.Active).contentPanel.Name);
    }

    [Fact]
    public void PagesSlideInAndOutOnOppositeSides()
    {
        var panel = MakePages("""closeFlipX="true" """, """alphaTween="#" positionTween="#" """);
        var first = panel.pages[0];
        var second = panel.pages[1];
        Assert.Equal((false, 0f), (panel.animationing, first.contentRectTra.AnchoredPosition.X));

        panel.PageChangeStart(1);
        // Ignored because the change to page 1 is still running; the events never mention page 2
        // here.
        panel.PageChangeStart(2);
        Assert.Equal(300, second.contentRectTra.AnchoredPosition.X);
        Step(6);
        Assert.Equal(["to 1"], _events);
        // The new page comes in from 300, while the old one leaves towards the negative side
        // because of closeFlipX.
        Assert.InRange(first.contentRectTra.AnchoredPosition.X, -299, -1);
        // The new page takes input only after its animation has ended.
        Assert.False(second.contentGroupState.BlocksInput);
        Step(10);
        Assert.Equal(["to 1", "at 1"], _events);
        Assert.Equal((false, 0f, true), (first.contentPanel.Active, second.contentRectTra.AnchoredPosition.X, second.contentGroupState.BlocksInput));

        // Page 1 is already open, so no event is raised. The index 99 below is limited to the last
        // page, 2.
        panel.PageChangeStart(1);
        Assert.Equal(2, _events.Count);
        panel.PageChangeImmediate(99);
        Assert.Equal((2, "at 2"), (panel.currentIndex, _events[^1]));
    }

    [Fact]
    public void PanelStaysAfterLostConnectionButNotAfterInterfaceReset()
    {
        var panel = Box("panel", 0, 0, 10, 10).Add<UIPanelControl>();
        UIManager.AllDeleteUIObject(lostConnection: true);
        Step();
        Assert.True(panel.Exists());
        UIManager.AllDeleteUIObject(lostConnection: false);
        Step();
        Assert.False(panel.Exists());
    }

    [Fact]
    public void APanelRunsOneTaskAtATimeAndGoesOnAfterAFailure()
    {
        var panel = Canvas.Object.Add<UIPanelControl>();
        Assert.NotNull(panel.StartTask(() => Work(fails: true)));
        // A busy panel returns null without calling the function; this one would throw if it were
        // called.
        Assert.Null(panel.StartTask(() => throw new InvalidOperationException("must not be asked")));
        Step(2);
        Assert.False(panel.isBusy);
        Assert.NotNull(panel.StartTask(() => Work(fails: false)));
        panel.StopAllTasks();
        // Stopping frees the panel at once, with no frame in between.
        Assert.False(panel.isBusy);

        static IEnumerator Work(bool fails)
        {
            // Waits a frame first, so the failure happens while the task is running and not inside
            // StartTask.
            yield return null;
            if (fails)
                throw new InvalidOperationException("failed on purpose");
            yield return null;
        }
    }
}
