/*
 * Shows the equipment picker on a list that the caller owns, so picks reach the caller through
 * that list.
 */
using Equip;

namespace GELM;

/// <summary>Lets the player pick the equipment that shall be upgraded.</summary>
public sealed class EquipBulkUpgradeSelectTradeListController_Equip : EquipmentPickController
{
    public override string frameTitle => StringTable.GetStringTable(StringTable.TableData.EquipBulkUpgradeUI3);

    protected override bool isPseudo => true;

    public static EquipBulkUpgradeSelectTradeListController_Equip Create(
        ItemSelectInventoryListData listData, ConsumableEquipChecker equipChecker, FrameWindowNavigation navi)
    {
        var window = Create<EquipBulkUpgradeSelectTradeListController_Equip>(navi);
        // Set before the window is returned, so the caller never holds one without its data.
        window.SetData(listData, equipChecker);
        return window;
    }
}
