using static StringTable;
using static StringTable.TableData;

namespace PaidShop;

/// <summary>The first page: what is new, free or only there for a while.</summary>
public sealed class PaidShopPickupPage : PaidShopPageBase
{
    [Bound] ScrollView contentScroll = null!;

    protected override void CreatePage(PaidShopImageManager manager, List<GachaDetailInfo> gachas, List<ProductData> products)
    {
        var section = UIUtil.CreateUI<PaidShopGridCell>("GELM/PaidShop/PickupGridCell", contentScroll.Content!.Object);
        section.SetText(GetStringTable(PaidShopUI9), GetStringTable(PaidShopUI10));
        // Pages of the web, then what costs coins, what costs nothing, and what costs things of the game.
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
