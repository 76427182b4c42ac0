/// <summary>A panel with several pages, of which one is open. Pages slide and fade with the animations that are attached to them.</summary>
public class PagePanelControl : Component
{
    public sealed class Event : GameEvent<int>;

    [Bound] Page[] _pages = [];
    [Bound] bool _alwaysOpen = true;
    int _currentIndex;

    [field: Bound] public Button? minusButton { get; }
    [field: Bound] public Button? plusButton { get; }
    [field: Bound] public int defaultIndex { get; }
    public Page[] pages => _pages;

    // Whether a closing page moves out on the opposite side, not on the side from which it came.
    [field: Bound] public bool closeFlipX { get; }
    [field: Bound] public bool closeFlipY { get; }

    /// <summary>Whether another page can be opened while a page is still moving.</summary>
    [field: Bound] public bool forceOpen { get; }

    /// <summary>Whether one page is always open. If not, the buttons can also select index -1, which closes all pages.</summary>
    public bool alwaysOpen => _alwaysOpen;

    public int currentIndex
    {
        get => _currentIndex;
        set => _currentIndex = Math.Clamp(value, lowestIndex, Math.Max(lowestIndex, pages.Length - 1));
    }

    public Page? currentPage => currentIndex >= 0 && currentIndex < pages.Length ? pages[currentIndex] : null;

    public bool animationing => currentPage is { contentPanel.ActiveInHierarchy: true } page
        && (page.alphaTween is { Enabled: true } || page.positionTween is { Enabled: true });

    /// <summary>Whether the end of the current page change still has to be reported.</summary>
    public bool endEventRequest { get; set; }

    public virtual Event onPageChangeStarted { get; } = new();
    public virtual Event onPageChanged { get; } = new();

    int lowestIndex => alwaysOpen ? 0 : -1;

    protected override void OnCreate()
    {
        foreach (var page in pages)
            page.SetUp(closeFlipX, closeFlipY);
        currentIndex = defaultIndex;
        PageChangeImmediate(currentIndex);
        if (minusButton.Exists())
            minusButton.OnClick.Add(OnCliskMinus);
        if (plusButton.Exists())
            plusButton.OnClick.Add(OnClickPlus);
    }

    public void PageChangeStart(int pageIndex)
    {
        if (!forceOpen && animationing)
            return;
        var before = currentPage;
        currentIndex = pageIndex;
        if (before == currentPage)
            return;
        ReportStart();
        OnCloseStart(before);
        OnOpenStart(currentPage);
    }

    public void PageChangeImmediate(int pageIndex)
    {
        var before = currentPage;
        currentIndex = pageIndex;
        ReportStart();
        if (before != currentPage)
            OnCloseImmediate(before);
        OnOpenImmediate(currentPage);
    }

    public void OnCliskMinus() => PageChangeStart(currentIndex - 1 < lowestIndex ? pages.Length - 1 : currentIndex - 1);

    public void OnClickPlus() => PageChangeStart(currentIndex + 1 >= pages.Length ? lowestIndex : currentIndex + 1);

    void ReportStart()
    {
        onPageChangeStarted.Raise(currentIndex);
        endEventRequest = true;
    }

    // Reports the end of a page change once, as soon as either the opening or the closing page has stopped moving.
    void ReportEnd()
    {
        if (!endEventRequest)
            return;
        onPageChanged.Raise(currentIndex);
        endEventRequest = false;
    }

    [Bound]
    public sealed class Page
    {
        [Bound] public SceneObject contentPanel = null!;
        [Bound] public AlphaTween? alphaTween;
        [Bound] public PositionTween? positionTween;

        public Vector3 openFrom { get; private set; }
        public Vector3 closeTo { get; private set; }

        /// <summary>The animation with the longest duration. When it ends, the page has stopped moving.</summary>
        public Tween? longestTween { get; private set; }

        public LayoutRect contentRectTra => contentPanel.LayoutRect;
        public GroupState contentGroupState => contentPanel.GroupState;

        public void SetUp(bool flipX, bool flipY)
        {
            longestTween = alphaTween;
            if (positionTween is not null)
            {
                openFrom = positionTween.From;
                closeTo = openFrom * new Vector3(flipX ? -1 : 1, flipY ? -1 : 1, 1);
                if (alphaTween is null || alphaTween.Duration <= positionTween.Duration)
                    longestTween = positionTween;
            }
            contentGroupState.BlocksInput = false;
            contentPanel.Active = false;
        }

        /// <summary>Moves the page in or out. The position animation starts at the given point outside the panel.</summary>
        public void Play(bool forward, Vector3 outside, Action onFinish)
        {
            positionTween?.From = outside;
            if (longestTween is null)
            {
                onFinish();
                return;
            }
            longestTween.OnFinished.Clear();
            longestTween.OnFinished.Add(onFinish);
            Play(alphaTween, forward);
            Play(positionTween, forward);
        }

        public void Jump(float factor, Vector3 outside)
        {
            positionTween?.From = outside;
            Jump(alphaTween, factor);
            Jump(positionTween, factor);
            longestTween?.OnFinished.Clear();
        }

        static void Play(Tween? tween, bool forward)
        {
            if (forward)
                tween?.PlayForward();
            else
                tween?.PlayReverse();
        }

        static void Jump(Tween? tween, float factor)
        {
            tween?.Sample(factor);
            tween?.Enabled = false;
        }
    }

    protected virtual void OnOpenStart(Page? page)
    {
        if (page is null)
            return;
        page.contentPanel.Active = true;
        page.Play(forward: true, page.openFrom, () => OnOpenFinish(page));
    }

    protected virtual void OnOpenFinish(Page page)
    {
        page.contentGroupState.BlocksInput = true;
        ReportEnd();
    }

    protected virtual void OnCloseStart(Page? page)
    {
        if (page is null)
            return;
        page.contentGroupState.BlocksInput = false;
        page.Play(forward: false, page.closeTo, () => OnCloseFinish(page));
    }

    protected virtual void OnCloseFinish(Page page)
    {
        page.contentPanel.Active = false;
        ReportEnd();
    }

    protected virtual void OnOpenImmediate(Page? page)
    {
        if (page is null)
            return;
        page.contentPanel.Active = true;
        page.Jump(1, page.openFrom);
        OnOpenFinish(page);
    }

    protected virtual void OnCloseImmediate(Page? page)
    {
        if (page is null)
            return;
        page.contentGroupState.BlocksInput = false;
        page.Jump(0, page.closeTo);
        OnCloseFinish(page);
    }
}
