/// <summary>Windows that opened on top of each other. Only the last one is seen; its title tells the way there.</summary>
public class FrameWindowNavigation : Component
{
    readonly Stack<FrameWindowControllerAbstract> _frameWindowStack = new();

    public Stack<FrameWindowControllerAbstract> frameWindowStack => _frameWindowStack;

    /// <summary>The one on top comes first.</summary>
    public virtual FrameWindowControllerAbstract[] frameWindows => [.. _frameWindowStack];

    public virtual FrameWindowControllerAbstract? currentWindow => _frameWindowStack.TryPeek(out var top) ? top : null;

    public virtual bool canGoBack => _frameWindowStack.Count > 1;

    public virtual FrameWindowControllerAbstract? prevFrameWindow => canGoBack ? _frameWindowStack.ElementAt(1) : null;

    /// <summary>A page alone, with the title and the help of the category from which it is opened.</summary>
    public virtual void PushFrameWindow(FrameContentViewAbstract contentView)
    {
        var from = currentWindow?.currentCategoryInfo;
        PushFrameWindow(from?.contentTitle ?? "", contentView, from?.helpBook);
    }

    /// <summary>The number is that of the help book.</summary>
    public virtual void PushFrameWindow(string frameTitle, FrameContentViewAbstract contentView, byte helpBookId) =>
        PushFrameWindow(frameTitle, contentView, GlobalResources.instance.helpBookData.Find(helpBookId));

    public virtual void PushFrameWindow(string frameTitle, FrameContentViewAbstract contentView, HelpBookElement? helpBookElement) =>
        PushFrameWindow(FrameWindowSingleView.Create(frameTitle, contentView, helpBookElement), false);

    /// <summary>Below an overlay the window that was on top stays in view.</summary>
    public virtual void PushFrameWindow(FrameWindowControllerAbstract window, bool isOverlay)
    {
        // It may have been closed a moment ago, while it was still loading.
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
        // One in between may have closed by itself.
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

    // A letter among letters needs no second "Mail", and some pages have no title of their own.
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
