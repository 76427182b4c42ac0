using System.Collections;

public abstract partial class FrameWindowControllerAbstract
{
    /// <summary>Shows the page of a window without tabs, and a back button that leads to the previous window.</summary>
    protected void ShowPage(string contentViewPath, UiWindowNameEnum helpBookId = UiWindowNameEnum.Unknown)
    {
        AddCategory(0, "", contentViewPath, helpBookId);
        SelectCategoryById(0);
        frameWindowNavigation.PushFrameWindow(this, isOverlay: false);
    }

    /// <summary>
    /// Switches to the page of another category. Returns false if the page has not changed. Features can override this to prevent the
    /// player from leaving a page.
    /// </summary>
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

    /// <summary>Creates the page of a category. Features override this to add their controller to the page.</summary>
    public virtual FrameContentViewAbstract? CreateContent(CategoryInfo info) =>
        info.contentView.Exists() ? info.contentView
        : string.IsNullOrEmpty(info.contentViewPath) ? null
        : UIUtil.CreateUI<FrameContentViewAbstract>(info.contentViewPath);

    /// <summary>Called after every change of the category, so that features can fill the new page.</summary>
    public virtual void OnStartContent(CategoryInfo info) { }

    /// <summary>Destroys the page that the player leaves. A new page is created when the player returns to the category.</summary>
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

    /// <summary>Shows the header buttons for a category, and sets the window's background and size as the page requires.</summary>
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
        // Disables the old page while it fades out, because the pad's cursor may still be on one of its controls.
        page.GroupState.Interactable = false;
        yield return UIUtil.Hide(page);
        page.Destroy();
    }
}
