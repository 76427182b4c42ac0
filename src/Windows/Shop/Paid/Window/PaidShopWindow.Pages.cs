using System.Globalization;

namespace PaidShop;

// What stands on which page.
public partial class PaidShopWindow
{
    const string UsualOrder = "0,30,31,32,33,34,35,36,37,38,39,40,41,42,43,44,45,46,47,48,49,50,1,2,3,4,5,6";

    /// <summary>Makes the pages that have something to show.</summary>
    public void SetInfo(PaidShopImageManager imageManager, List<GachaDetailInfo> gachaDatas, List<ProductData> productDatas,
        List<GachaDetailInfo>? inGameGachaDatas, FreeGachaRemainData? freeData)
    {
        var order = GlobalResources.instance.constData.GetValue("ClientConst_PaidShopCategoryOrder", UsualOrder);
        foreach (var number in order.Split(',', StringSplitOptions.RemoveEmptyEntries))
        {
            var category = (PaidShopCategory)int.Parse(number, CultureInfo.InvariantCulture);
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
