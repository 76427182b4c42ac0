using System.Collections;

public abstract partial class FrameWindowControllerAbstract
{
    /// <summary>Shows the only page of a window that has no tabs, with a way back to where the player came from.</summary>
    protected void ShowPage(string contentViewPath, UiWindowNameEnum helpBookId = UiWindowNameEnum.Unknown)
    {
        AddCategory(0, "", contentViewPath, helpBookId);
        SelectCategoryById(0);
        frameWindowNavigation.PushFrameWindow(this, isOverlay: false);
    }

    /// <summary>True when the page changed. Features override it to keep the player on a page.</summary>
    public virtual bool ChangeContent(CategoryInfo? prev, CategoryInfo? next)
    {
        if (next is null || prev?.id == next.id)
            return false;
        var before = currentCategoryInfo;
        currentCategoryInfo = next;
        if (!next.contentView.Exists() && !PlaceContent(next))
        {
            currentCategoryInfo = before;
            NotOpenYet.Tell($"the page '{next.name}' of {GetType().Name}");
            return false;
        }
        OnChangeContent(prev, next);
        OnStartContent(next);
        return true;
    }

    /// <summary>Makes the page. Features override it to add their controller to it.</summary>
    public virtual FrameContentViewAbstract? CreateContent(CategoryInfo info) =>
        info.contentView.Exists() ? info.contentView
        : string.IsNullOrEmpty(info.contentViewPath) ? null
        : UIUtil.CreateUI<FrameContentViewAbstract>(info.contentViewPath);

    /// <summary>Fills the page, after every change to the category.</summary>
    public virtual void OnStartContent(CategoryInfo info) { }

    /// <summary>A page that is left is gone; the next visit makes a new one.</summary>
    public virtual void OnChangeContent(CategoryInfo? prev, CategoryInfo? next)
    {
        ShowHeaderButtons(next);
        if (prev is not null)
        {
            if (prev.contentView.Exists())
                StartTask(HideAndDestroy(prev.contentView.Object));
            prev.contentView = null;
            prev.contentViewController = null;
            prev.categoryView.enableSelect = false;
        }
        if (next is null || !next.contentView.Exists())
            return;
        StartTask(UIUtil.Wakeup(next.contentView.Object));
        next.categoryView.enableSelect = true;
    }

    /// <summary>Also shows linen below the page, unless the page brings its own, and takes the size that it asks for.</summary>
    protected void ShowHeaderButtons(CategoryInfo? info)
    {
        if (info is null)
            return;
        frameWindow.EnableHelpButton(info.helpBook is not null);
        frameWindow.EnableReloadButton(info.enableReloadButton);
        frameWindow.FitTo(info.contentView);
        if (frameWindow.viewArea.Object.Get<Image>() is { } linen)
            linen.Enabled = info.contentView is not { isOnCloth: true };
    }

    bool PlaceContent(CategoryInfo info)
    {
        var page = CreateContent(info);
        if (!page.Exists())
            return false;
        info.contentView = page;
        page.Object.SetParent(frameWindow.viewArea.Object, keepWorld: false);
        info.contentViewController = page.Get<FrameContentViewControllerAbstract>();
        if (info.contentViewController is { } controller)
        {
            controller.viewObject ??= page.Object;
            controller.frameWindowController = this;
        }
        return true;
    }

    static IEnumerator HideAndDestroy(SceneObject page)
    {
        // A pad still stands on it.
        page.GroupState.Interactable = false;
        yield return UIUtil.Hide(page);
        page.Destroy();
    }
}
