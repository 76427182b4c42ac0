namespace PaidShop;

/// <summary>Shows what is on sale, a page for each kind. The caller hears what is pressed, and does the rest.</summary>
public sealed class PaidShopWindow : UIPanel
{
    public sealed class IconSelectEvent : GameEvent<PaidShopIconBase>;

    [Bound] SnapScrollRect pageScroll = null!;
    readonly List<PaidShopPageBase> pageList = [];
    PaidShopIconBase? lastSelected;

    [field: Bound] public PaidShopFrameArea frameArea { get; } = null!;
    [field: Bound] public SceneObject detailArea { get; } = null!;
    [field: Bound] public PaidShopCategoryArea categoryArea { get; } = null!;

    public IconSelectEvent onSelect { get; } = new();
    public PaidShopCategory currentCategory { get; private set; } = PaidShopCategory.MAX;
    public PaidShopPageBase? currentPage { get; private set; }
    public bool isPageChanging => pageScroll.animationing;

    /// <summary>Where a pad begins while something lies over the pages.</summary>
    public Func<Selectable?> detailControl { get; set; } = () => null;

    /// <summary>The pages wait while something is shown in full. The frame goes on.</summary>
    public bool interactable
    {
        get;
        set
        {
            field = value;
            categoryArea.GroupState.Interactable = value;
            categoryArea.GroupState.Alpha = value ? 1 : 0.5f;
            pageScroll.GroupState.Interactable = value;
        }
    } = true;

    public static PaidShopWindow Create() => UIUtil.CreatePanelUI<PaidShopWindow>("GELM/PaidShop/PaidShop", CanvasManager.Layer.SceneUI);

    public void SwitchPage(PaidShopCategory category, bool immediate)
    {
        if (category == currentCategory || isPageChanging || !interactable || pageList.Count == 0)
            return;
        var index = Math.Max(categoryArea.categoryList.FindIndex(tab => tab.type == category), 0);
        if (!immediate)
        {
            pageScroll.ScrollTo(index, 0, force: false);
            return;
        }
        pageScroll.ScrollToImmediate(index, 0);
        // It tells nothing about the page on which it stands already.
        OnPageChanged(index, index);
    }

    /// <summary>Goes to the page beside the current one.</summary>
    public void StepCategory(int step)
    {
        var index = categoryArea.categoryList.FindIndex(tab => tab.type == currentCategory) + step;
        if (index >= 0 && index < categoryArea.categoryList.Count)
            SwitchPage(categoryArea.categoryList[index].type, immediate: false);
    }

    /// <summary>Presses what has a number, a draw before a product. False when it is not on the current page.</summary>
    public bool SelectProduct(int productId)
    {
        if (GetProductIcon(productId) is not { } icon)
            return false;
        icon.onClick.Raise(icon);
        return true;
    }

    public PaidShopIconBase? GetPrevProduct() => lastSelected is { } icon ? currentPage?.FindPrevCell(icon) : null;

    public PaidShopIconBase? GetNextProduct() => lastSelected is { } icon ? currentPage?.FindNextCell(icon) : null;

    // Draws and products have numbers of their own, so that one of each can have the same.
    public PaidShopIconBase? GetProductIcon(int productId) =>
        currentPage?.Find(icon => icon.gachaDetailInfo?.gacha_id == productId) ?? currentPage?.Find(icon => icon.productId == productId);

    public void UpdatePrice() => pageList.ForEach(page => page.UpdateCellPrice());

    public override bool OnBackKey()
    {
        frameArea.onClickClose.Raise();
        return true;
    }

    public override void SelectFirstObject()
    {
        var icon = lastSelected ?? currentPage?.Find(icon => icon.Object.ActiveInHierarchy);
        var begin = interactable ? icon?.button : detailControl();
        (begin ?? frameArea.close).Select();
    }

    public override void SelectCancelObject() => frameArea.close.Select();

    protected override void OnEnable() => NoticeEdge.windowCount++;

    protected override void OnDisable() => NoticeEdge.windowCount--;

    protected override void OnCreate()
    {
        pageScroll.onPageChangedH.Add(OnPageChanged);
        Object.GroupState.Alpha = 0;
        StartTask(UIUtil.Display(Object));
    }

    void OnPageChanged(int prevIndex, int selectIndex)
    {
        var tab = categoryArea.categoryList[selectIndex];
        if (tab.type == currentCategory || !interactable)
            return;
        foreach (var other in categoryArea.categoryList)
            other.SetSelect(other == tab);
        currentPage?.InactivePage();
        currentCategory = tab.type;
        currentPage = pageList[selectIndex];
        lastSelected = null;
        currentPage.ActivePage();
        if (CanvasManager.instance.focusedUIPanel == this)
            SelectFirstObject();
    }

    void OnClickIcon(PaidShopIconBase icon)
    {
        if (isPageChanging)
            return;
        lastSelected = icon;
        onSelect.Raise(icon);
    }

    // What stands on which page.

    /// <summary>Makes the pages that have something to show.</summary>
    public void SetInfo(PaidShopImageManager imageManager, List<GachaDetailInfo> gachaDatas, List<ProductData> productDatas,
        List<GachaDetailInfo>? inGameGachaDatas, FreeGachaRemainData? freeData)
    {
        foreach (var number in GlobalResources.instance.constData.paidShopCategoryOrder)
        {
            var category = (PaidShopCategory)number;
            var gachas = category switch
            {
                PaidShopCategory.Pickup => gachaDatas.FindAll(gacha => gacha.pickup_flg || gacha.category == (int)GachaCategory.Free).Concat(inGameGachaDatas ?? []),
                PaidShopCategory.Shop => [],
                _ => gachaDatas.FindAll(gacha => PaidShopUtil.GetGachaCategory(gacha) == category),
            };
            var products = category switch
            {
                PaidShopCategory.Pickup => productDatas.FindAll(product => product.pickup_flg),
                PaidShopCategory.Beginner => productDatas.FindAll(product => product.purchase_end_date is not null),
                PaidShopCategory.Shop => productDatas.FindAll(product => product.purchase_end_date is null),
                _ => [],
            };
            List<GachaDetailInfo> drawn = [.. gachas];
            if (drawn.Count + products.Count > 0)
                CreatePage(category).SetInfo(imageManager, drawn, products, freeData);
        }
        if (freeData is null || categoryArea.categoryList.Find(tab => tab.type == PaidShopCategory.Pickup) is not { } first)
            return;
        first.badgeEnable = freeData.isRemaining;
        freeData.onSpinChanged.Add(isRemaining => first.badgeEnable = isRemaining);
    }

    PaidShopPageBase CreatePage(PaidShopCategory category)
    {
        categoryArea.AddCategory(category).onClick.Add(tab => SwitchPage(tab.type, immediate: false));
        var page = UIUtil.CreateUI<PaidShopPageBase>($"GELM/PaidShop/{(category == PaidShopCategory.Pickup ? "PickupPage" : "GachaPage")}", pageScroll.Content!.Object);
        page.Object.Rect.SizeDelta = pageScroll.View.Size;
        page.onClickIcon.Add(OnClickIcon);
        pageList.Add(page);
        pageScroll.hPageNum = pageList.Count;
        return page;
    }
}
