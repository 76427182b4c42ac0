/*
 * Fills a preview of the exchange page with three categories, ten products and one chosen item,
 * all with empty click handlers.
 */
using System.Runtime.CompilerServices;
using static Sample;

/// <summary>Sample data for the window preview: items that can be exchanged for others.</summary>
static class ItemExchangeSample
{
    [ModuleInitializer]
    internal static void Register() => WindowPreview.AddSample<ItemExchangeContentView>(Fill);

    static void Fill(ItemExchangeContentView exchange)
    {
        foreach (var kind in (string[])["For the road", "To wear", "For a spark"])
            exchange.AddCategoryCell(() => { }, kind);
        // Needs lineup entries with the keys 1 to 10; the stock shown rises with them from 2 to
        // 20.
        for (var offer = 1; offer <= 10; offer++)
            exchange.AddProductCell(() => { }, GlobalResources.instance.itemExchangeLineupData.Find(offer)!, stockNum: 2 * offer);
        exchange.ShowItem(Item(StrawHat));
    }
}
