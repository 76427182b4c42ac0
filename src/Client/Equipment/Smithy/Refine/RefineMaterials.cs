using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

/// <summary>
/// Selects materials automatically for several refinements in a row, without using any twice. Equipment of the lowest value is used first;
/// improved equipment is never used.
/// </summary>
public sealed class RefineMaterials(Bag target, InventoryDataController inventory)
{
    readonly Dictionary<long, int> used = [];

    /// <summary>Returns the materials for one more refinement; null if there are not enough.</summary>
    public List<Bag>? Take(ItemRefineRecipesElement recipe)
    {
        var taken = new Dictionary<long, Bag>();
        foreach (var row in recipe.materialInfos.Where(row => row.isUsed))
        {
            var need = row.count;
            foreach (var item in RecipeUtil.GetMaterialItems(row.itemNo, row.upgrade, inventory, target.itemUniqueNo).Where(IsPlain)
                .OrderBy(item => (item.itemElement!.itemLv, item.upgrade_count, item.exp)))
            {
                var before = taken.GetValueOrDefault(item.itemUniqueNo).itemCount;
                var count = Math.Min(need, item.itemCount - used.GetValueOrDefault(item.itemUniqueNo) - before);
                if (count < 1)
                    continue;
                taken[item.itemUniqueNo] = item with { itemCount = before + count };
                need -= count;
            }
            if (need > 0)
                return null;
        }
        foreach (var item in taken.Values)
            used[item.itemUniqueNo] = used.GetValueOrDefault(item.itemUniqueNo) + item.itemCount;
        return [.. taken.Values];
    }

    static bool IsPlain(Bag item) => ValuableItemFinder.IsModified(item, checkUpgrade: false) == 0;
}
