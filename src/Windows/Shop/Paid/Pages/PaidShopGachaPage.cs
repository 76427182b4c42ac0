using System.Collections;

namespace PaidShop;

/// <summary>A page divided into sections, with an index that scrolls to them.</summary>
public sealed class PaidShopGachaPage : PaidShopPageBase
{
    [Bound] ScrollView indexScroll = null!;
    [Bound] IndexScrollRect contentScroll = null!;
    readonly List<PaidShopGridCell> gridCells = [];
    readonly List<PaidShopGachaIndexCell> indexCells = [];
    List<Section> sections = [];

    sealed record Section(string name, string explain, string iconUrl, int viewNum)
    {
        public readonly List<GachaDetailInfo> gachas = [];
        public readonly List<ProductData> products = [];

        /// <summary>Position of the section on the page. Products without a section come last.</summary>
        public int order => name.Length == 0 ? int.MaxValue : viewNum;
    }

    protected override void OnCreate() => contentScroll.onIndexChanged.Add(SelectIndex);

    protected override void CreatePage(PaidShopImageManager manager, List<GachaDetailInfo> gachas, List<ProductData> products)
    {
        foreach (var gacha in gachas.Where(gacha => IsShown(gacha.gacha_id)))
            SectionOf(gacha.sub_category, gacha.sub_category_explain, gacha.sub_category_img_url, gacha.sub_category_view_num).gachas.Add(gacha);
        foreach (var product in products.Where(product => IsShown(product.product_id)))
            SectionOf(product.sub_category, product.sub_category_explain, product.sub_category_img_url, product.sub_category_view_num).products.Add(product);
        sections = [.. sections.OrderBy(section => section.order)];
        foreach (var section in sections)
            Create(manager, section);
        iconCells.Sort((a, b) => PlaceOf(a.group).CompareTo(PlaceOf(b.group)));
        contentScroll.children = gridCells.ConvertAll(cell => cell.Object.Rect);
        indexScroll.Object.Active = sections.Count > 1;
        contentScroll.ScrollToImmediate(0);
        SelectIndex(0);
        StartTask(FitLastContentTask());
    }

    protected override void Reveal(GachaDetailInfo gacha)
    {
        LayoutPass.Run();
        contentScroll.ScrollToImmediate(sections.FindIndex(section => section.name == gacha.sub_category));
    }

    // Some products are only shown to testers while an app store reviews the game.
    static bool IsShown(int id) => GameSystemBase.isUnderReview || MorvikSetting.Instance.GetDataOnPlatform()?.ACShopInReviewProductIds.Contains(id) != true;

    Section SectionOf(string name, string explain, string iconUrl, int viewNum)
    {
        if (sections.Find(section => section.name == name) is not { } section)
        {
            section = new(name, explain, iconUrl, viewNum);
            sections.Add(section);
        }
        return section;
    }

    int PlaceOf(int viewNum) => sections.FindIndex(section => section.viewNum == viewNum);

    void Create(PaidShopImageManager manager, Section section)
    {
        var grid = UIUtil.CreateUI<PaidShopGridCell>("GELM/PaidShop/GachaGridCell", contentScroll.Content!.Object);
        grid.SetText(section.name, section.explain);
        gridCells.Add(grid);
        var index = UIUtil.CreateUI<PaidShopGachaIndexCell>("GELM/PaidShop/GachaIndexCell", indexScroll.Content!.Object);
        index.SetInfo(manager, section.name, section.iconUrl);
        var place = indexCells.Count;
        index.onClick.Add(_ => contentScroll.ScrollTo(place));
        indexCells.Add(index);
        foreach (var gacha in section.gachas)
            AddIcon(UIUtil.CreateUI<PaidShopGachaIconCell>("GELM/PaidShop/GachaIconCell", grid.gridRoot), gacha);
        foreach (var product in section.products)
            AddIcon(UIUtil.CreateUI<PaidShopGachaIconCell>("GELM/PaidShop/GachaIconCell", grid.gridRoot), product);
    }

    void SelectIndex(int selected)
    {
        for (var i = 0; i < indexCells.Count; i++)
            indexCells[i].SetSelect(i == selected);
    }

    // Adds space at the bottom, so that the last section can also be scrolled to the top.
    IEnumerator FitLastContentTask()
    {
        yield return null;
        if (gridCells is [.., var last] && gridCells.Count > 1 && MathF.Floor(contentScroll.View.Height - last.Object.Rect.Height) is > 0 and var rest)
        {
            var group = contentScroll.Content!.Object.Get<VerticalGroup>()!;
            group.Padding = group.Padding with { Bottom = rest };
        }
    }
}
