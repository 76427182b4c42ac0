/// <summary>A window that keeps all visited pages, so that they look unchanged when the player returns to them.</summary>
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
        // Keeps the page visible if the old and the new category use the same one.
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
