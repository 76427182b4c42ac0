public partial class PagePanelControl
{
    /// <summary>
    /// The page is null at index -1, when all pages are closed; then the closing page alone reports
    /// the end.
    /// </summary>
    protected virtual void OnOpenStart(Page? page)
    {
        if (page is null)
            return;
        page.contentPanel.Active = true;
        page.Play(forward: true, page.openFrom, () => OnOpenFinish(page));
    }

    protected virtual void OnOpenFinish(Page page)
    {
        // The page takes input only after it has arrived, whereas OnCloseStart withdraws it before
        // the movement begins.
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
        // Hidden only now, so that the page stays visible while it moves out.
        page.contentPanel.Active = false;
        ReportEnd();
    }

    protected virtual void OnOpenImmediate(Page? page)
    {
        if (page is null)
            return;
        page.contentPanel.Active = true;
        page.Jump(1, page.openFrom);
        // Called directly because Jump has cleared the callbacks of the tween.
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
