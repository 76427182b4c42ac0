namespace PaidShop;

/// <summary>Lets the player swipe sideways to the previous or next product.</summary>
public sealed class PaidShopDetailWindowSwipe : Component
{
    const int Middle = 1;

    [Bound] SnapScrollRect _pageScroll = null!;
    [Bound] LayoutRect _pageRectTransform = null!;
    Vector2 viewSize;

    public GameEvent onClickPrev { get; } = new();
    public GameEvent onClickNext { get; } = new();

    /// <summary>Scrolls back to the current page.</summary>
    public void PageResetAnimation() => _pageScroll.ScrollTo(Middle, 0, force: true);

    public void ResetPosition() => _pageScroll.ScrollToImmediate(Middle, 0);

    /// <summary>Lets the new page slide in from the side towards which the player has moved.</summary>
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

    // Adapts the pages when the game's window changes its size.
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
