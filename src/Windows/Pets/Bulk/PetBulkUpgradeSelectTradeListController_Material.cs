/*
 * Shows the food that can be given to several pets, and writes the picks into the list handed to
 * Create. The experience in each cell comes from a dictionary that is read once for the window.
 */
using Equip;
using Bag = InventoryListResponsePacket.Bag;
using SortKind = SortFilterUtil.SortKind;

/// <summary>Lets the player pick the food for several pets.</summary>
public sealed class PetBulkUpgradeSelectTradeListController_Material : MaterialPickController
{
    /// <summary>
    /// No single pet is the target here, so the lookup uses 0 instead of a pet's item ID.
    /// </summary>
    readonly Dictionary<int, PetFoodItemElement> foodItemDic = GlobalResources.instance.petFoodItemData.GetUseFoodElementDic(0);

    public override string frameTitle => StringTable.GetStringTable(StringTable.TableData.PetBulkUpgradeUI14);

    protected override SortKind[] sortKinds => [SortKind.PetUpgExp, SortKind.CATEGORY, SortKind.ALPHABET_ASC];

    /// <summary>
    /// Items missing from the dictionary show 0.
    /// </summary>
    protected override Action<ItemCellDispData, Bag> onLoadCell => (cell, item) => cell.upgradeAmount = foodItemDic.GetValueOrDefault(item.itemNo)?.exp ?? 0;

    public static PetBulkUpgradeSelectTradeListController_Material Create(
        ItemSelectInventoryListData data, ConsumableEquipChecker equipChecker, FrameWindowNavigation navigation)
    {
        var window = Create<PetBulkUpgradeSelectTradeListController_Material>(navigation);
        window.SetData(data, equipChecker);
        return window;
    }
}
