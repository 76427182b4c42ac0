/*
 * Registers a filler when the module loads, which puts made-up items into both lists and shows one
 * as chosen, without a controller.
 */
using System.Runtime.CompilerServices;
using static InventoryListResponsePacket;
using static Sample;

/// <summary>Sample data for the window preview: items that can be moved between two lists.</summary>
static class ItemTradeListSample
{
    const int Thread = 4030011, Skein = 4030012, Spool = 4030013;

    [ModuleInitializer]
    internal static void Register() => WindowPreview.AddSample<ItemTradeListContentView>(Fill);

    static void Fill(ItemTradeListContentView trade)
    {
        int[] things = [Thread, Skein, Spool, StrawHat, LeafBlade];
        var left = trade.left.itemList;
        var right = trade.right.itemList;
        left.equipChecker = new();
        right.equipChecker = new();
        // Stackable items get 40, 27, 14 and so on by position, others get 1.
        left.AddRangeItem(things.Select((no, at) => new Bag
        {
            itemNo = no, itemUniqueNo = at + 1, itemCount = Item(no).maxStack > 1 ? 40 - 13 * at : 1, upgrade_count = 1,
        }));
        right.AddRangeItem([new() { itemNo = Thread, itemUniqueNo = 1, itemCount = 5 }, new() { itemNo = Skein, itemUniqueNo = 2, itemCount = 2 }]);
        // Unique number 1 is the Thread row, and the empty enumerator yields no description steps.
        trade.chosen.Show(left.GetItem(1), left, (_, _) => Array.Empty<object>().GetEnumerator());
    }
}
