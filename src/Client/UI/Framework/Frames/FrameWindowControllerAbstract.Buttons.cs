using System.Collections;

public abstract partial class FrameWindowControllerAbstract
{
    /// <summary>The window takes no touches until the help is closed.</summary>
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

    // The shoulders of a pad step through the tabs.
    protected override void OnUpdate()
    {
        if (_categoryInfoList.Count < 2 || !frameWindow.Exists() || CanvasManager.instance.focusedUIPanel != frameWindow)
            return;
        if (Input.WentDown(PadButton.LeftShoulder))
            StepCategory(-1);
        else if (Input.WentDown(PadButton.RightShoulder))
            StepCategory(1);
    }

    void StepCategory(int step)
    {
        var pages = _categoryInfoList.FindAll(info => info.contentViewPath is not null);
        var index = currentCategoryInfo is null ? -1 : pages.IndexOf(currentCategoryInfo);
        if (index < 0 || index + step < 0 || index + step >= pages.Count)
            return;
        OnClickCategory(pages[index + step]);
        if (frameWindow.categoryScrollRect is { } tabs)
            GelmUtil.ScrollToChil(tabs, pages[index + step].categoryView.Object, 0.5f);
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
