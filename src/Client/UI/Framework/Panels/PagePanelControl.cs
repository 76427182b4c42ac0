/// <summary>Pages of a panel, of which one is open. They slide and fade by their tweens.</summary>
public partial class PagePanelControl : Component
{
    public sealed class Event : GameEvent<int>;

    [Bound] Page[] _pages = [];
    [Bound] bool _alwaysOpen = true;
    int _currentIndex;

    [field: Bound] public Button? minusButton { get; }
    [field: Bound] public Button? plusButton { get; }
    [field: Bound] public int defaultIndex { get; }
    public Page[] pages => _pages;

    // A page leaves towards the mirrored place of the one from which it came.
    [field: Bound] public bool closeFlipX { get; }
    [field: Bound] public bool closeFlipY { get; }

    /// <summary>Pages change also while one still moves.</summary>
    [field: Bound] public bool forceOpen { get; }

    /// <summary>Otherwise -1, no page at all, is one of the states through which the buttons go.</summary>
    public bool alwaysOpen => _alwaysOpen;

    public int currentIndex
    {
        get => _currentIndex;
        set => _currentIndex = Math.Clamp(value, lowestIndex, Math.Max(lowestIndex, pages.Length - 1));
    }

    public Page? currentPage => currentIndex >= 0 && currentIndex < pages.Length ? pages[currentIndex] : null;

    public bool animationing => currentPage is { contentPanel.ActiveInHierarchy: true } page
        && (page.alphaTween is { Enabled: true } || page.positionTween is { Enabled: true });

    /// <summary>A change has not reported its end yet.</summary>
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

    // Of the page that opens and the one that closes the first to finish reports the change.
    void ReportEnd()
    {
        if (!endEventRequest)
            return;
        onPageChanged.Raise(currentIndex);
        endEventRequest = false;
    }
}
