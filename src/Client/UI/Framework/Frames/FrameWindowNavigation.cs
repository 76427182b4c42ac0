/// <summary>
/// A stack of windows that were opened one from another. Only the top window is visible; its title also shows the titles of the windows
/// below it.
/// </summary>
public class FrameWindowNavigation : Component
{
    readonly Stack<FrameWindowControllerAbstract> _frameWindowStack = new();

    public Stack<FrameWindowControllerAbstract> frameWindowStack => _frameWindowStack;

    /// <summary>All windows of the stack, the top one first.</summary>
    public virtual FrameWindowControllerAbstract[] frameWindows => [.. _frameWindowStack];

    public virtual FrameWindowControllerAbstract? currentWindow => _frameWindowStack.TryPeek(out var top) ? top : null;

    public virtual bool canGoBack => _frameWindowStack.Count > 1;

    public virtual FrameWindowControllerAbstract? prevFrameWindow => canGoBack ? _frameWindowStack.ElementAt(1) : null;

    /// <summary>
    /// Opens a single page in a separate window. The window takes its title and help book from the category from which it is opened.
    /// </summary>
    public virtual void PushFrameWindow(FrameContentViewAbstract contentView)
    {
        var from = currentWindow?.currentCategoryInfo;
        PushFrameWindow(from?.contentTitle ?? "", contentView, from?.helpBook);
    }

    /// <summary>Opens a single page in a separate window, with the help book that has this ID.</summary>
    public virtual void PushFrameWindow(string frameTitle, FrameContentViewAbstract contentView, byte helpBookId) =>
        PushFrameWindow(frameTitle, contentView, GlobalResources.instance.helpBookData.Find(helpBookId));

    public virtual void PushFrameWindow(string frameTitle, FrameContentViewAbstract contentView, HelpBookElement? helpBookElement) =>
        PushFrameWindow(FrameWindowSingleView.Create(frameTitle, contentView, helpBookElement), false);

    /// <summary>Opens a window on top of the stack. If the window is an overlay, the previous window stays visible behind it.</summary>
    public virtual void PushFrameWindow(FrameWindowControllerAbstract window, bool isOverlay)
    {
        // Does not add a window to the stack if it was closed while it was still loading.
        if (!window.Exists() || window.Object.IsDying)
            return;
        if (currentWindow is { } before && before.Exists())
        {
            UIUtil.Visible(before.frameWindow, isOverlay);
            before.OnLeaveActiveNavigationWindow();
        }
        window.OnBecomeActiveNavigationWindow();
        UIUtil.Visible(window.frameWindow, true);
        _frameWindowStack.Push(window);
        window.frameWindowNavigation = this;
        if (canGoBack)
            window.frameWindow.ChangeBackButton();
        else
            window.frameWindow.ChangeCloseButton();
        UpdateTitle(window);
    }

    public virtual void PopFrameWindow()
    {
        if (!canGoBack)
            return;
        var left = _frameWindowStack.Pop();
        if (left.Exists())
        {
            left.OnLeaveActiveNavigationWindow();
            left.Object.Destroy();
        }
        // Skips windows in the middle of the stack that have closed by themselves.
        while (canGoBack && !currentWindow.Exists())
            _frameWindowStack.Pop();
        if (currentWindow is not { } top || !top.Exists())
            return;
        top.OnBecomeActiveNavigationWindow();
        UIUtil.Visible(top.frameWindow, true);
        top.BackController();
        if (!canGoBack)
            top.frameWindow.ChangeCloseButton();
        UpdateTitle(top);
    }

    public virtual void UpdateTitle(FrameWindowControllerAbstract targetFrame)
    {
        if (targetFrame.Exists() && targetFrame.frameWindow.Exists())
            targetFrame.frameWindow.titleText.Value = string.Join(" > ", Titles());
    }

    // Titles of all windows on the stack. Pages without a title are left out, and a repeated title appears only once, for example when one
    // letter is opened from another.
    IEnumerable<string> Titles()
    {
        string? last = null;
        foreach (var window in _frameWindowStack.Reverse())
        {
            if (window.Exists() && window.frameTitle.Length > 0 && window.frameTitle != last)
                yield return last = window.frameTitle;
        }
    }
}
