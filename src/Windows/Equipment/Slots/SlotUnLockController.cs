/*
 * Spends one item to unlock a slot: Open lists the equipment that CanSlotUnlockList accepts for
 * that item, and the picked piece becomes the target of UnlockTask.
 */
using System.Collections;
using Equip;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Lists the equipment on which the player can use an item that unlocks a slot.</summary>
public sealed class SlotUnLockController : SlotTargetController
{
    protected override StringTable.TableData commandText => StringTable.TableData.ItemDetailUI41;

    public static IEnumerator Open(Action<bool> result, Bag useItem, FrameWindowNavigation? navigation) =>
        Open<SlotUnLockController>(result, useItem, StringTable.TableData.ItemDetailUI48, navigation);

    protected override List<Bag> Fitting(IEnumerable<Bag> items) => EquipUpgradeUtil.CanSlotUnlockList(useItem, items);

    /// <summary>
    /// Report turns the list of used pieces into true if it holds any, and stays silent if it is
    /// null.
    /// </summary>
    protected override IEnumerator Use(Action<bool> result, Bag equipment) => SlotAction.UnlockTask(SlotWindowController.Report(result), equipment, [useItem]);
}
