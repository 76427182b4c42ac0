/// <summary>A window that keeps the pages that the player has visited, so that they look the same on the next visit.</summary>
public abstract class FrameWindowControllerWithCacheContentView : FrameWindowController
{
    public abstract override FrameContentViewAbstract? CreateContent(CategoryInfo info);

    public abstract override void OnStartContent(CategoryInfo info);

    public override void OnChangeContent(CategoryInfo? prev, CategoryInfo? next)
    {
        ShowHeaderButtons(next);
        if (prev is not null)
            prev.categoryView.enableSelect = false;
        if (next is not null)
            next.categoryView.enableSelect = true;
        // Two categories may share one page, which must not be hidden then.
        if (prev?.contentView == next?.contentView)
            return;
        if (prev is { contentView: { } left } && left.Exists())
            left.StartTask(UIUtil.Sleep(left.Object));
        if (next is not { contentView: { } page } || !page.Exists())
            return;
        page.StopAllTasks();
        page.StartTask(UIUtil.Wakeup(page.Object));
    }
}
