/// <summary>
/// Tests four scroll views with simulated fingers and direct calls: finger ownership in
/// ScrollRect_Fixed, page turning in SnapScrollRect, its cooperation with a NestedScrollRect inside
/// it, and index selection in IndexScrollRect. Make builds the view from a template, Finger sends
/// one touch event and runs a frame, and Swipe combines these into a whole gesture. Snapping and
/// scrolling are animated, so tests step many frames before they read the final position.
/// </summary>
public class ScrollRectTests : TemplateTest
{
    /// <summary>
    /// The content is three pages of 1000 pixels, so page 2 rests at X -2000. The list covers most
    /// of the first page and scrolls vertically, across the direction of the pages.
    /// </summary>
    const string Pager = """
        <Image.SnapScrollRect horizontal="true" vertical="false" left="0" bottom="0" size="1000 800">
          <Object name="Content" left="0" top="0" size="3000 800" pivot="0 1">
            <Image.NestedScrollRect name="List" isNested="true" left="0" top="0" size="900 800">
              <Object name="Content" left="0" top="0" size="900 3000" pivot="0 1"/>
            </Image.NestedScrollRect>
          </Object>
        </Image.SnapScrollRect>
        """;

    static void Finger(int id, TouchPhase phase, float x, float y)
    {
        Input.SetFinger(id, phase, new(x, y));
        Step();
    }

    /// <summary>
    /// Ten equal moves lead to the end point, and the finger lifts there without moving further.
    /// </summary>
    static void Swipe(Vector2 from, Vector2 way)
    {
        Finger(0, TouchPhase.Began, from.X, from.Y);
        for (var i = 1; i <= 10; i++)
            Finger(0, TouchPhase.Moved, from.X + way.X * i / 10, from.Y + way.Y * i / 10);
        Finger(0, TouchPhase.Ended, from.X + way.X, from.Y + way.Y);
    }

    [Fact]
    public void SecondFingerScrollsOnlyAfterStartingItsOwnDrag()
    {
        Input.TouchSupported = true;
        var view = Make<ScrollRect_Fixed>("""
            <Image.ScrollRect_Fixed left="0" bottom="0" size="500 500" inertia="false">
              <Object name="Content" left="0" top="0" size="500 3000" pivot="0 1"/>
            </Image.ScrollRect_Fixed>
            """);
        Finger(0, TouchPhase.Began, 100, 100);
        Finger(0, TouchPhase.Moved, 100, 200);
        Assert.Equal(0, view.enablePointerId);
        Finger(0, TouchPhase.Moved, 100, 250);
        var at = view.Content!.AnchoredPosition.Y;

        // Five pixels are too few to start a drag, so the second finger does not move the content
        // yet.
        Finger(1, TouchPhase.Began, 300, 400);
        Finger(1, TouchPhase.Moved, 300, 405);
        Assert.Equal(at, view.Content.AnchoredPosition.Y);

        // Fifty pixels start its drag and make finger 1 the owner. The content stays put in that
        // step, and from then on moves of finger 0 are ignored.
        Finger(1, TouchPhase.Moved, 300, 450);
        Finger(0, TouchPhase.Moved, 100, 10);
        Assert.Equal((1, at), (view.enablePointerId, view.Content.AnchoredPosition.Y));
        // Lifting a finger that no longer owns the view must not release it.
        Finger(0, TouchPhase.Ended, 100, 10);
        Assert.Equal(1, view.enablePointerId);
        Finger(1, TouchPhase.Ended, 300, 450);
        Assert.Null(view.enablePointerId);
    }

    [Fact]
    public void HorizontalSwipeOnListTurnsSurroundingPages()
    {
        var pager = Make<SnapScrollRect>(Pager);
        var list = pager.Object.GetBelow<NestedScrollRect>()!.Object.FindDeep("List")!.Get<NestedScrollRect>()!;
        // The swipe is mainly horizontal, so the list hands it to the pager and keeps its own
        // position despite the 20 pixels of vertical movement.
        Swipe(new(500, 400), new(-300, 20));
        Step(120);
        Assert.Equal((1, 0f, -1000f), (pager.hIndex, list.Content!.AnchoredPosition.Y, pager.Content!.AnchoredPosition.X));

        pager.ScrollToImmediate(0, 0);
        Swipe(new(500, 400), new(20, 200));
        Assert.Equal((0, 0f), (pager.hIndex, pager.Content.AnchoredPosition.X));
        Assert.True(list.Content.AnchoredPosition.Y > 100);
    }

    /// <summary>
    /// Page 1 rests at -1000. Releasing 90 pixels away returns to it, while 110 pixels away turns
    /// the page, so the limit lies in between. At -2500 or 300 the content is beyond the last or
    /// first page and the index stays.
    /// </summary>
    [Theory]
    [InlineData(1, -1090, 1)]
    [InlineData(1, -910, 1)]
    [InlineData(1, -1110, 2)]
    [InlineData(1, -890, 0)]
    [InlineData(2, -2500, 2)]
    [InlineData(0, 300, 0)]
    public void ADragTurnsAtMostOnePage(int page, float released, int expected)
    {
        var pager = Make<SnapScrollRect>(Pager);
        // UpdateIndex compares the position with the current page, so that page has to be set
        // before the content is moved by hand.
        pager.ScrollToImmediate(page, 0);
        pager.Content!.AnchoredPosition = new(released, 0);
        pager.UpdateIndex();
        Assert.Equal(expected, pager.hIndex);
    }

    [Fact]
    public void RequestedPageChangeIsReportedOnce()
    {
        var pager = Make<SnapScrollRect>(Pager);
        var turned = new List<(int, int)>();
        pager.onPageChangedH.Add((before, now) => turned.Add((before, now)));
        pager.ScrollTo(1, 0, false);
        // Repeating the request during the animation must not report the change a second time.
        pager.ScrollTo(1, 0, false);
        Assert.True(pager.animationing);
        Step(120);
        Assert.False(pager.animationing);

        Finger(0, TouchPhase.Began, 950, 400);
        Finger(0, TouchPhase.Moved, 800, 400);
        // While the finger drags, a request with false is refused. With true it goes through, and
        // the later finger movement cannot change its target.
        pager.ScrollTo(2, 0, false);
        Assert.Equal(1, pager.hIndex);
        pager.ScrollTo(2, 0, true);
        Finger(0, TouchPhase.Moved, 900, 400);
        Step(120);
        Assert.Equal([(0, 1), (1, 2)], turned);
        Assert.Equal(-2000, pager.Content!.AnchoredPosition.X);
    }

    [Fact]
    public void BlockedDirectionPreventsPageChange()
    {
        var pager = Make<SnapScrollRect>(Pager);
        pager.ScrollToImmediate(1, 0);
        // The block stops the swipe to the left, which would lead to page 2, but the way back to
        // page 0 stays open.
        pager.isBlockSnapLeft = true;
        Swipe(new(950, 400), new(-400, 0));
        Step(60);
        Assert.Equal(1, pager.hIndex);
        Swipe(new(950, 400), new(400, 0));
        Step(60);
        Assert.Equal(0, pager.hIndex);
    }

    [Fact]
    public void HidingPagesCancelsTheirDrag()
    {
        var pager = Make<SnapScrollRect>(Pager);
        Finger(0, TouchPhase.Began, 950, 400);
        Finger(0, TouchPhase.Moved, 700, 400);
        Finger(0, TouchPhase.Moved, 600, 400);
        pager.Object.Active = false;
        // The finger lifts while the pager is hidden, so the pager must have ended the drag on its
        // own.
        Finger(0, TouchPhase.Ended, 600, 400);
        pager.Object.Active = true;
        Step(120);
        Assert.False(pager.animationing);
        // Whichever page was chosen, the content must rest exactly on it and not between two
        // pages.
        Assert.Equal(-1000 * pager.hIndex, pager.Content!.AnchoredPosition.X);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ScrollPositionAndSelectedIndexFollowEachOther(bool isUpright)
    {
        var view = Make<IndexScrollRect>(isUpright
            ? """
              <Image.IndexScrollRect axis="Vertical" left="0" bottom="0" size="500 500">
                <VerticalGroup name="Content" left="0" top="0" size="500 2000" pivot="0 1"/>
              </Image.IndexScrollRect>
              """
            : """
              <Image.IndexScrollRect axis="Horizontal" horizontal="true" vertical="false" left="0" bottom="0" size="500 500">
                <HorizontalGroup name="Content" left="0" top="0" size="2000 500" pivot="0 1"/>
              </Image.IndexScrollRect>
              """);
        var told = new List<int>();
        view.onIndexChanged.Add(told.Add);
        Step();
        // An empty list has index -1, and this is reported too, as the first entry of the final
        // list shows.
        Assert.Equal(-1, view.pageIndex);
        for (var i = 0; i < 5; i++)
        {
            // Being below the content is not enough: elements are also entered in children. Five
            // of 400 pixels fill the 2000 pixels of content.
            var child = Box($"{i}", 0, 0, 400, 400, view.Content!.Object);
            view.children.Add(child.Rect);
        }
        Step(2);
        Assert.Equal(0, view.pageIndex);

        view.ScrollTo(2);
        Step(120);
        // Element 2 starts at 2 * 400 = 800. Scrolling on moves the content up when vertical and
        // left when horizontal, hence the signs.
        Assert.Equal(isUpright ? new(0, 800) : new Vector2(-800, 0), view.Content!.AnchoredPosition);
        // The last element cannot be scrolled to the top of the visible area, because the list stops at its end. The element is selected
        // all the same.
        view.ScrollTo(4);
        Step(200);
        // The list stops at 2000 - 500 = 1500, although element 4 starts at 1600.
        Assert.Equal(1500, view.Content.AnchoredPosition.Length(), 0.01f);
        view.ScrollToImmediate(1);
        Step(10);
        // Elements passed on the way are not reported: going from 2 to 4 leaves out 3.
        Assert.Equal([-1, 0, 2, 4, 1], told);
    }
}
