/*
 * Offers the items that can open slots of one piece of equipment and passes the chosen ones to
 * SlotAction.UnlockTask; SlotFlows opens it only while a slot is still locked.
 */
using System.Collections;
using Equip;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Unlocks slots of an item with special items that are used up.</summary>
public sealed class EquipSlotUnLockController : SlotWindowController
{
    protected override StringTable.TableData text => StringTable.TableData.ItemDetailUI41;

    /// <summary>
    /// Slots still locked: a slot_cap of 5 with a slot_cnt of 3 leaves 2.
    /// </summary>
    protected override int most => target.slot_cap - target.slot_cnt;

    public static EquipSlotUnLockController Create(Action<bool> result, IEnumerable<Bag> keys, Bag target, FrameWindowNavigation? navigation) =>
        Create<EquipSlotUnLockController>(result, keys, target, navigation);

    protected override IEnumerator Begin(Action<bool> result, List<Bag> chosen) => SlotAction.UnlockTask(Report(result), target, chosen);
}
