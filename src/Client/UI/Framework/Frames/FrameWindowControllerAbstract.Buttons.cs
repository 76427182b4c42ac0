using System.Collections;

public abstract partial class FrameWindowControllerAbstract
{
    /// <summary>Whether this window is not covered by another window or a dialog.</summary>
    public bool isInFront => frameWindowNavigation.currentWindow == this && frameWindow.Exists() && CanvasManager.instance.focusedUIPanel == frameWindow;

    /// <summary>Opens the help. This window ignores all input until the help has closed.</summary>
    public virtual void OnClickHelpButton()
    {
        if (currentCategoryInfo?.helpBook is not { } helpBook)
            return;
        var background = UIUtil.CreateUI("GELM/FrameWindow/InvisibleBackground", frameWindow.Object.Parent);
        HelpContentExec.Create(_ => background.Destroy(), helpBook);
    }

    public virtual IEnumerator OnClickReloadButton()
    {
        yield break;
    }

    // The shoulder buttons of a pad switch between the tabs. So do Page up and Page down, because arrow keys cannot leave a page of sliders.
    protected override void OnUpdate()
    {
        var isKeyFree = !InputField.TakesKeys;
        var step = Input.WentDown(PadButton.LeftShoulder) || isKeyFree && Input.WentDown(KeyCode.PageUp) ? -1
            : Input.WentDown(PadButton.RightShoulder) || isKeyFree && Input.WentDown(KeyCode.PageDown) ? 1 : 0;
        if (step == 0 || !frameWindow.Exists() || CanvasManager.instance.focusedUIPanel != frameWindow)
            return;
        // Without another tab, the player stays in the same row.
        if (_categoryInfoList.Count > 1 ? StepCategory(step) : currentCategoryInfo?.contentViewController is { } page && page.Exists() && page.StepTab(step))
            frameWindow.SelectFirstObject();
    }

    bool StepCategory(int step)
    {
        var pages = _categoryInfoList.FindAll(info => info.contentViewPath is not null);
        var index = currentCategoryInfo is null ? -1 : pages.IndexOf(currentCategoryInfo);
        if (index < 0)
            return false;
        // From a page, the buttons lead to the next page, and from the last one to the tabs that open other windows. Players with a mouse have
        // clicked such a tab for its action, and are still on the page.
        var selected = CanvasManager.instance.isTouchMode ? null
            : _categoryInfoList.Find(info => info.contentViewPath is null && info.categoryView.button.Object == EventSystem.Current?.Selected);
        var next = selected is null ? pages.ElementAtOrDefault(index + step) : null;
        next ??= _categoryInfoList.ElementAtOrDefault(_categoryInfoList.IndexOf(selected ?? currentCategoryInfo!) + step);
        if (next?.contentViewPath is null)
        {
            // They are only selected, so that nobody leaves this window by mistake.
            CanvasManager.instance.LeadTo(next?.categoryView.button);
            return false;
        }
        OnClickCategory(next);
        if (frameWindow.categoryScrollRect is { } tabs)
            GelmUtil.ScrollToChil(tabs, next.categoryView.Object, 0.5f);
        return true;
    }

    IEnumerator Reload()
    {
        frameWindow.reloadButton.Interactable = false;
        try
        {
            yield return OnClickReloadButton();
            if (currentCategoryInfo?.contentViewController is { } page && page.Exists())
                yield return page.OnClickReloadButton();
        }
        finally
        {
            if (frameWindow.Exists())
                frameWindow.reloadButton.Interactable = true;
        }
    }
}
