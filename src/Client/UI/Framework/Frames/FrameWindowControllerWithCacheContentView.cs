/// <summary>Keeps every page that was seen, so that it comes back as it was left.</summary>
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
        // Two categories may share a page.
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
