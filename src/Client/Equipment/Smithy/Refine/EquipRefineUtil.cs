using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

/// <summary>
/// Rules for refining, which raises the values of equipment in exchange for materials. The server applies the same rules with its own
/// tables.
/// </summary>
public static class EquipRefineUtil
{
    /// <summary>
    /// Maximum refinement level that an item can currently reach: its number of awakenings, limited by the available recipes.
    /// </summary>
    public static int GetMaxLv(Bag item, DateTime now)
    {
        var most = item.tables.ItemRefineRecipesData.GetMaxLv(now);
        return item.tables.constData.enableSplitEquipSpecialUpgrade ? most : Math.Min(most, item.arousalCount);
    }

    /// <summary>
    /// Text for an item that cannot be refined further now. It must be awakened first, needs a higher rank, or has reached the final limit.
    /// </summary>
    public static StringTable.TableData GetFullText(Bag item, DateTime now) =>
        item.tables.constData.enableSplitEquipSpecialUpgrade ? StringTable.TableData.ItemRefineError4
        : item.refineData.refineLevel >= item.tables.ItemRefineRecipesData.GetMaxLv(now) ? StringTable.TableData.ItemRefineError3
        : item.arousalCount >= EquipArousalUtil.GetMaxCount(item.itemElement!) ? StringTable.TableData.ItemRefineError4
        : StringTable.TableData.ItemRefineUI10;

    /// <summary>Whether an item has the rank and the upgrade level that a recipe requires.</summary>
    public static bool IsGoodEnough(Bag item, ItemRefineRecipesElement recipe) => item.itemElement?.itemLv >= recipe.baseRank && item.upgrade_count >= recipe.baseLv;
}
