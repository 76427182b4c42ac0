public abstract partial class FrameWindowControllerAbstract
{
    readonly List<CategoryInfo> _categoryInfoList = [];

    public virtual List<CategoryInfo> categoryInfoList => _categoryInfoList;
    public virtual CategoryInfo[] categoryInfoArray => [.. _categoryInfoList];
    public virtual CategoryInfo? currentCategoryInfo { get; set; }

    public virtual CategoryInfo? FindCategoryInfoById(VEnum id) => _categoryInfoList.Find(info => info.id == id);

    public virtual bool ExistsCategory(VEnum id) => FindCategoryInfoById(id) is not null;

    /// <summary>Finds the help book for a window; null if there is none.</summary>
    public static HelpBookElement? FindHelpBook(UiWindowNameEnum helpBookId) =>
        helpBookId == UiWindowNameEnum.Unknown ? null : GlobalResources.instance.helpBookData.Find(helpBookId);

    public CategoryInfo AddCategory(VEnum id, string name, string? contentViewPath, UiWindowNameEnum helpBookId = UiWindowNameEnum.Unknown, bool enableReload = false) =>
        AddCategory(id, name, name, contentViewPath, FindHelpBook(helpBookId), enableReload);

    public CategoryInfo AddCategory(VEnum id, string name, string? contentViewPath, HelpBookElement? helpBook, bool enableReload = false) =>
        AddCategory(id, name, name, contentViewPath, helpBook, enableReload);

    public CategoryInfo AddCategory(VEnum id, string name, string contentTitle, string? contentViewPath, UiWindowNameEnum helpBookId, bool enableReload = false) =>
        AddCategory(id, name, contentTitle, contentViewPath, FindHelpBook(helpBookId), enableReload);

    public CategoryInfo AddCategory(VEnum id, string name, string contentTitle, string? contentViewPath, HelpBookElement? helpBook, bool enableReload = false)
    {
        var info = new CategoryInfo
        {
            id = id, name = name, contentTitle = contentTitle, contentViewPath = contentViewPath, helpBook = helpBook, enableReloadButton = enableReload,
        };
        AddTab(info, () =>
        {
            var before = currentCategoryInfo;
            OnClickCategory(info);
            // Selects the first control of the page after the player has chosen a tab, so that Enter does not press the tab again. With keys or
            // a pad, this is also the way into a page that was open already.
            if ((currentCategoryInfo != before || CanvasManager.instance.isButtonMode) && CanvasManager.instance.focusedUIPanel == frameWindow)
                frameWindow.SelectFirstObject();
        });
        return info;
    }

    /// <summary>Adds a tab that runs an action instead of showing a page.</summary>
    public CategoryInfo AddCategory(Action action, VEnum id, string name)
    {
        var info = new CategoryInfo { id = id, name = name, contentTitle = name };
        AddTab(info, action);
        return info;
    }

    public virtual void AddCategory(CategoryInfo info)
    {
        _categoryInfoList.Add(info);
        UpdateCategoryArea();
    }

    public void RemoveCategory(VEnum id)
    {
        if (FindCategoryInfoById(id) is not { } info)
            return;
        if (info == currentCategoryInfo)
        {
            OnChangeContent(info, null);
            currentCategoryInfo = null;
        }
        _categoryInfoList.Remove(info);
        DestroyParts(info);
        UpdateCategoryArea();
    }

    public virtual void ClearCategory()
    {
        _categoryInfoList.ForEach(DestroyParts);
        _categoryInfoList.Clear();
        currentCategoryInfo = null;
    }

    public virtual void SetCategoryNotifyIcon(VEnum id, bool enable)
    {
        if (FindCategoryInfoById(id) is { } info)
            info.categoryView.notifyIcon.Object.Active = enable;
    }

    public virtual void SelectCategoryByIndex(int index) => SelectCategory(_categoryInfoList[index]);

    public virtual void SelectCategoryById(VEnum id) => SelectCategory(FindCategoryInfoById(id));

    public virtual void SelectCategory(CategoryInfo? info) => ChangeContent(currentCategoryInfo, info);

    public virtual void OnClickCategory(CategoryInfo info) => SelectCategory(info);

    public virtual FrameCategoryViewAbstract CreateCategory(CategoryInfo info) => info.categoryView.Exists()
        ? info.categoryView
        : UIUtil.CreateUI<FrameCategoryViewAbstract>("GELM/FrameWindow/FrameCategoryView", frameWindow.categoryContentArea?.Object);

    void AddTab(CategoryInfo info, Action onClick)
    {
        info.categoryView = CreateCategory(info);
        info.categoryView.titleText.Value = info.name;
        info.categoryView.button.OnClick.Add(onClick);
        AddCategory(info);
    }

    // Hides the tabs if there is only one category.
    void UpdateCategoryArea() => frameWindow.categoryArea.Object.Active = _categoryInfoList.Count > 1;

    static void DestroyParts(CategoryInfo info)
    {
        if (info.contentView.Exists())
            info.contentView.Object.Destroy();
        if (info.categoryView.Exists())
            info.categoryView.Object.Destroy();
    }
}
