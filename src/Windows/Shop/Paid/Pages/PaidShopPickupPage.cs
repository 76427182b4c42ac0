using static StringTable;
using static StringTable.TableData;

namespace PaidShop;

/// <summary>The first page of the shop, with new, free and temporary offers.</summary>
public sealed class PaidShopPickupPage : PaidShopPageBase
{
    [Bound] ScrollView contentScroll = null!;

    protected override void CreatePage(PaidShopImageManager manager, List<GachaDetailInfo> gachas, List<ProductData> products)
    {
        var section = UIUtil.CreateUI<PaidShopGridCell>("GELM/PaidShop/PickupGridCell", contentScroll.Content!.Object);
        section.SetText(GetStringTable(PaidShopUI9), GetStringTable(PaidShopUI10));
        // Order of the page: web pages, prize draws and products for coins, free prize draws, and prize draws that are paid with items.
        foreach (var gacha in gachas.Where(gacha => KindOf(gacha) < 2).OrderBy(KindOf))
            AddIcon(Create(section), gacha);
        foreach (var product in products)
            AddIcon(Create(section), product);
        foreach (var gacha in gachas.Where(gacha => KindOf(gacha) >= 2).OrderBy(KindOf))
            AddIcon(Create(section), gacha);
    }

    static int KindOf(GachaDetailInfo gacha) => gacha switch
    {
        { inGameGachaElement: not null } => 3,
        { category: (int)GachaCategory.Free } => 2,
        { category: (int)GachaCategory.WebView } => 0,
        _ => 1,
    };

    static PaidShopPickupIconCell Create(PaidShopGridCell section) => UIUtil.CreateUI<PaidShopPickupIconCell>("GELM/PaidShop/PickupIconCell", section.gridRoot);
}
