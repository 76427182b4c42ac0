/*
 * Registers preview samples of the three market pages when the module loads, before other code of
 * the module runs. Fill puts rows made from Offers into a page, and OfferOf finds the offer behind
 * a row through its unique number, so both must number the rows alike.
 */
using System.Runtime.CompilerServices;
using static Sample;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>Sample data for the window preview: a market with a few offers.</summary>
static class MarketSamples
{
    static readonly (int no, int count, int price)[] Offers = [(LeafBlade, 1, 120), (StrawHat, 1, 35), (4030011, 20, 60), (4030013, 3, 310), (4010021, 99, 8)];

    [ModuleInitializer]
    internal static void Register()
    {
        WindowPreview.AddSample<ProductsBuyContentView>(page => Fill(page, page.priceView));
        WindowPreview.AddSample<ProductsUnRegistContentView>(page => Fill(page, page.priceView));
        WindowPreview.AddSample<ProductsRegistContentView>(page => Fill(page, prices: null));
    }

    static void Fill(ItemListContentView page, ProductsPriceView? prices)
    {
        var list = page.itemList;
        list.equipChecker = new();
        if (prices is not null)
            list.onLoadCell += (data, item) => UserMarketUtil.SetupItemCellDispData(data, OfferOf(item));
        // Unique numbers start at 1 because ProductsPriceView takes 0 for no offer. StrawHat at
        // index 1 gets number 2, and OfferOf reads Offers[2 - 1] with price 35.
        list.AddRangeItem(Offers.Select((offer, at) => new Bag { itemNo = offer.no, itemUniqueNo = at + 1, itemCount = offer.count, upgrade_count = 1 }));
        page.chosen.Show(list.GetItem(1), list, (_, _) => Array.Empty<object>().GetEnumerator());
        prices?.Show(OfferOf(list.GetItem(1)), haveMoney: 160);
    }

    static AuctionDisplayInfo OfferOf(Bag item)
    {
        var (no, count, price) = Offers[item.itemUniqueNo - 1];
        return new() { itemNo = no, itemUid = item.itemUniqueNo, totalItemCount = count, currentItemCount = count, price = price };
    }
}
