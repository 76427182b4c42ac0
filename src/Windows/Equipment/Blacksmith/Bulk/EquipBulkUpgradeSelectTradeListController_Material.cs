/*
 * Shows the material picker on the caller's list, with sort orders that suit feeding equipment.
 */
using Equip;
using SortKind = SortFilterUtil.SortKind;

namespace GELM;

/// <summary>Lets the player pick the materials for upgrading equipment.</summary>
public sealed class EquipBulkUpgradeSelectTradeListController_Material : MaterialPickController
{
    public override string frameTitle => StringTable.GetStringTable(StringTable.TableData.EquipBulkUpgradeUI4);

    /// <summary>
    /// Offers the experience that a material gives as a sort order, ahead of category and name.
    /// </summary>
    protected override SortKind[] sortKinds => [SortKind.UpgExp, SortKind.CATEGORY, SortKind.ALPHABET_ASC];

    public static EquipBulkUpgradeSelectTradeListController_Material Create(
        ItemSelectInventoryListData listData, ConsumableEquipChecker equipChecker, FrameWindowNavigation navi)
    {
        var window = Create<EquipBulkUpgradeSelectTradeListController_Material>(navi);
        // Passes on the caller's own list, so no result has to be returned.
        window.SetData(listData, equipChecker);
        return window;
    }
}
