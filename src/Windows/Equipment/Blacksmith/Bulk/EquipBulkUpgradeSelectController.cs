/*
 * Gathers two selections, equipment and materials, and hands both to the detail window.
 * StartWindow checks whether upgrading is allowed and sets the limits before the base window
 * starts. Load fetches items and money, and Offer fills both lists from upgradeData. The pickers
 * and the detail window work on these same lists and borrow upgradeData, which this window owns.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using Equip;
using static StringTable.TableData;

namespace GELM;

/// <summary>Lets the player pick equipment to upgrade, and the materials for it.</summary>
public sealed class EquipBulkUpgradeSelectController : BulkUpgradeSelectController
{
    readonly EquipUpgradeDataController upgradeData = new();

    public override string frameTitle => StringTable.GetStringTable(EquipBulkUpgradeUI2);

    protected override (StringTable.TableData, StringTable.TableData, StringTable.TableData) wordings => (EquipBulkUpgradeUI3, EquipBulkUpgradeUI4, EquipBulkUpgradeUI7);

    /// <summary>
    /// Both lists share one checker, so they judge by the same data which equipment is in use.
    /// </summary>
    protected override (ConsumableEquipChecker?, ConsumableEquipChecker?) checkers => (upgradeData.EquipChecker, upgradeData.EquipChecker);

    public static EquipBulkUpgradeSelectController Create() => Create<EquipBulkUpgradeSelectController>(null);

    [ModuleInitializer]
    internal static void Register() => UpgradeUISelectMenu.Add(EquipUpgradeCommand.BulkUpgrade, EquipBulkUpgradeUI1, Create);

    protected override IEnumerator StartWindow()
    {
        UIUtil.Visible(frameWindow, false);
        if (EquipUpgradeFlows.GetUpgradeRefusal() is { } refusal)
        {
            yield return OkDialog.Create(null, StringTable.GetStringTable(Common_Confirm_Title), refusal);
            Close();
            yield break;
        }
        var consts = GlobalResources.instance.constData;
        // The limits are set before the base window starts, so the lists have them from the
        // beginning.
        targets.maxBorderNum = consts.bulkUpgradeEquipMax;
        materials.maxBorderNum = consts.bulkUpgradeMaterialMax;
        yield return base.StartWindow();
    }

    // Fetches the player's money again, because the price is shown beside it.
    protected override IEnumerator Load()
    {
        yield return upgradeData.Initialize();
        // EquipBulkUpgradeDetailController.Create copies the money from playerStatus into its
        // plan, so the new value must be there before the detail window is created.
        yield return CommonApi.GetCharaStatusStart(PlayerController.inst.playerStatus.UpdateStatus);
    }

    // Equipment that is picked for an upgrade is not offered as material.
    protected override void Offer()
    {
        // Collected once before either call, so both lists are offered items against the same
        // picks, even if the first call changes a selection.
        ItemSelectInventoryListData.SelectItemInfo[] picked = [.. targets.selectItemInfoList, .. materials.selectItemInfoList];
        targets.Offer(upgradeData.InventoryTypes, upgradeData.GetTargetItemList, picked);
        materials.Offer(upgradeData.MaterialInventoryTypes, upgradeData.GetMaterialItemList, picked);
    }

    /// <summary>
    /// The picker gets the list object itself, so what the player picks there is in targets without
    /// being passed back.
    /// </summary>
    protected override FrameWindowController CreateTargetPicker() =>
        EquipBulkUpgradeSelectTradeListController_Equip.Create(targets, upgradeData.EquipChecker, frameWindowNavigation);

    protected override FrameWindowController CreateMaterialPicker() =>
        EquipBulkUpgradeSelectTradeListController_Material.Create(materials, upgradeData.EquipChecker, frameWindowNavigation);

    protected override BulkDetailController CreateDetail() =>
        EquipBulkUpgradeDetailController.Create(upgradeData, targets.selectItemInfoList, materials.selectItemInfoList, frameWindowNavigation);

    protected override void OnDestroy()
    {
        base.OnDestroy();
        // Disposed with this window, because the pickers use its checker and the detail window
        // sends its upgrades through it.
        upgradeData.Dispose();
    }
}
