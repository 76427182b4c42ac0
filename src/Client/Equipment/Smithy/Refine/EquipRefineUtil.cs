using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

/// <summary>The rules of refining. The server applies the same ones, with its own tables.</summary>
public static class EquipRefineUtil
{
    /// <summary>How far an item can be refined now: as often as it was awakened, and no further than the recipes go.</summary>
    public static int GetMaxLv(Bag item, DateTime now)
    {
        var most = item.tables.ItemRefineRecipesData.GetMaxLv(now);
        return item.tables.constData.enableSplitEquipSpecialUpgrade ? most : Math.Min(most, item.arousalCount);
    }

    /// <summary>What is said of an item that can be refined no further: whether awakening it helps, or a better rank, or nothing.</summary>
    public static StringTable.TableData GetFullText(Bag item, DateTime now) =>
        item.tables.constData.enableSplitEquipSpecialUpgrade ? StringTable.TableData.ItemRefineError4
        : item.refineData.refineLevel >= item.tables.ItemRefineRecipesData.GetMaxLv(now) ? StringTable.TableData.ItemRefineError3
        : item.arousalCount >= EquipArousalUtil.GetMaxCount(item.itemElement!) ? StringTable.TableData.ItemRefineError4
        : StringTable.TableData.ItemRefineUI10;

    /// <summary>Whether an item has the rank and the level that a recipe asks for.</summary>
    public static bool IsGoodEnough(Bag item, ItemRefineRecipesElement recipe) => item.itemElement?.itemLv >= recipe.baseRank && item.upgrade_count >= recipe.baseLv;
}
