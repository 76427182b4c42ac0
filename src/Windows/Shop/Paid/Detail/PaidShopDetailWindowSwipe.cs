namespace PaidShop;

/// <summary>Lets the player push the page aside to see what comes before or after it.</summary>
public sealed class PaidShopDetailWindowSwipe : Component
{
    const int Middle = 1;

    [Bound] SnapScrollRect _pageScroll = null!;
    [Bound] LayoutRect _pageRectTransform = null!;
    Vector2 viewSize;

    public GameEvent onClickPrev { get; } = new();
    public GameEvent onClickNext { get; } = new();

    /// <summary>Back to where it was.</summary>
    public void PageResetAnimation() => _pageScroll.ScrollTo(Middle, 0, force: true);

    public void ResetPosition() => _pageScroll.ScrollToImmediate(Middle, 0);

    /// <summary>The new page comes from the side to which the player has pushed.</summary>
    public void PageChangeAnimation(int side)
    {
        var content = _pageScroll.Content!;
        content.AnchoredPosition += new Vector2(side * viewSize.X, 0);
        PageResetAnimation();
    }

    protected override void OnCreate() => _pageScroll.onPageChangedH.Add((_, page) =>
    {
        if (page < Middle)
            onClickPrev.Raise();
        else if (page > Middle)
            onClickNext.Raise();
    });

    // The window of the game may change its size at any time.
    protected override void OnUpdate()
    {
        if (viewSize == _pageScroll.View.Size)
            return;
        viewSize = _pageScroll.View.Size;
        _pageScroll.Content!.SizeDelta = new(viewSize.X * 3, 0);
        _pageRectTransform.SizeDelta = new(viewSize.X, 0);
        _pageRectTransform.AnchoredPosition = new(viewSize.X, 0);
        ResetPosition();
    }
}
