namespace PaidShop;

/// <summary>Base class of the shop's pages. The icons of a page are created when it is first shown.</summary>
public abstract class PaidShopPageBase : Component
{
    /// <summary>Icons by section, in the order of the sections.</summary>
    protected readonly List<(int group, List<PaidShopIconBase> icons)> iconCells = [];

    PaidShopImageManager manager = null!;
    List<GachaDetailInfo> gachaList = [];
    List<ProductData> productList = [];
    FreeGachaRemainData? freeData;
    bool isCreated;

    public ButtonControlBase<PaidShopIconBase>.ClickEvent onClickIcon { get; } = new();

    protected static ShopGachaTutorialTask? tutorialTask => PaidShopManager.tutorialTask;

    public void SetInfo(PaidShopImageManager manager, List<GachaDetailInfo> gachaList, List<ProductData> productList, FreeGachaRemainData? freeData)
    {
        this.manager = manager;
        this.gachaList = gachaList;
        this.productList = productList;
        this.freeData = freeData;
    }

    public void ActivePage()
    {
        if (!isCreated)
        {
            CreatePage(manager, gachaList, productList);
            SortIconCell();
            foreach (var icon in AllIcons)
                icon.RequestResource(manager);
            isCreated = true;
        }
        this.GroupState.Interactable = true;
        LeadLesson();
    }

    public void InactivePage() => this.GroupState.Interactable = false;

    public PaidShopIconBase? Find(Func<PaidShopIconBase, bool> match) => AllIcons.FirstOrDefault(match);

    // Skips products that have just been sold out.
    public PaidShopIconBase? FindNextCell(PaidShopIconBase current) => AllIcons.SkipWhile(icon => icon != current).Skip(1).FirstOrDefault(icon => icon.Object.Active);

    public PaidShopIconBase? FindPrevCell(PaidShopIconBase current) => AllIcons.TakeWhile(icon => icon != current).LastOrDefault(icon => icon.Object.Active);

    public void UpdateCellPrice()
    {
        foreach (var icon in AllIcons)
            icon.UpdatePrice();
    }

    /// <summary>Sorts the icons again, because a product that is sold out moves to the end.</summary>
    public void SortIconCell()
    {
        foreach (var (_, icons) in iconCells)
        {
            var sorted = icons.OrderBy(icon => icon.cellSortPriority).ToArray();
            icons.Clear();
            icons.AddRange(sorted);
            foreach (var icon in icons)
                icon.Object.SiblingIndex = icon.Object.Parent!.Children.Count - 1;
        }
    }

    protected abstract void CreatePage(PaidShopImageManager manager, List<GachaDetailInfo> gachas, List<ProductData> products);

    /// <summary>Scrolls to the prize draw that a tutorial explains.</summary>
    protected virtual void Reveal(GachaDetailInfo gacha)
    {
    }

    protected void AddIcon(PaidShopIconBase icon, GachaDetailInfo gacha)
    {
        icon.SetInfo(gacha);
        if (gacha.category == (int)GachaCategory.Free && freeData is { } free)
        {
            icon.badgeEnable = free.isRemaining;
            free.onSpinChanged.Add(isRemaining => icon.badgeEnable = isRemaining);
        }
        AddIconCell(gacha.sub_category_view_num, icon);
    }

    protected void AddIcon(PaidShopIconBase icon, ProductData product)
    {
        icon.SetInfo(product);
        AddIconCell(product.sub_category_view_num, icon);
    }

    IEnumerable<PaidShopIconBase> AllIcons => iconCells.SelectMany(group => group.icons);

    void AddIconCell(int group, PaidShopIconBase icon)
    {
        icon.onClick.Add(onClickIcon.Raise);
        var at = iconCells.FindIndex(known => known.group == group);
        if (at < 0)
            iconCells.Add((group, [icon]));
        else
            iconCells[at].icons.Add(icon);
    }

    // Lets the tutorial point at the tab of the right page, then at the prize draw, and finally at the button to close the shop.
    void LeadLesson()
    {
        if (tutorialTask is not { isTutorial: true, targetGachaInfo: { } gacha } lesson || PaidShopManager.window is not { } window)
            return;
        Selectable close = window.frameArea.close;
        if (lesson.CheckStep(TutorialTaskAbstract.BaseStep.ToClose))
            lesson.SetFocus(window, close, null);
        else if (window.currentCategory != lesson.targetCategory)
            lesson.SetFocus(window, window.categoryArea.categoryList.Find(tab => tab.type == lesson.targetCategory)?.button ?? close, null);
        else if (Find(icon => icon.gachaDetailInfo?.gacha_id == gacha.gacha_id) is { } icon)
        {
            Reveal(gacha);
            lesson.SetFocus(window, icon.button, null);
        }
        else
            lesson.SetFocus(window, close, null);
    }
}
