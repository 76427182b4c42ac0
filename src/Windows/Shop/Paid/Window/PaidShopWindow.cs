namespace PaidShop;

/// <summary>The window of the paid shop, with a page for each kind of product. The class PaidShopManager handles all clicks.</summary>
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

    /// <summary>Returns the control selected first with a gamepad while the details of a product cover the pages.</summary>
    public Func<Selectable?> detailControl { get; set; } = () => null;

    /// <summary>
    /// Whether the pages accept clicks. They do not while the details of a product are open, but the buttons around them still do.
    /// </summary>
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
        // Scrolling to the page that is already shown raises no event, so it is reported here.
        OnPageChanged(index, index);
    }

    /// <summary>Switches to the previous or next page.</summary>
    public void StepCategory(int step)
    {
        var index = categoryArea.categoryList.FindIndex(tab => tab.type == currentCategory) + step;
        if (index >= 0 && index < categoryArea.categoryList.Count)
            SwitchPage(categoryArea.categoryList[index].type, immediate: false);
    }

    /// <summary>Clicks the icon of a prize draw or product; returns false if it is not on the current page.</summary>
    public bool SelectProduct(int productId)
    {
        if (GetProductIcon(productId) is not { } icon)
            return false;
        icon.onClick.Raise(icon);
        return true;
    }

    public PaidShopIconBase? GetPrevProduct() => lastSelected is { } icon ? currentPage?.FindPrevCell(icon) : null;

    public PaidShopIconBase? GetNextProduct() => lastSelected is { } icon ? currentPage?.FindNextCell(icon) : null;

    // A prize draw and a product can have the same ID. The prize draw is returned then.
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

    // Distribution of prize draws and products among the pages.

    /// <summary>Creates all pages that have any content.</summary>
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
