/*
 * Offers a list of beads for one item and passes the chosen ones to SlotAction.SlotItemAttachTask,
 * once SlotFlows has checked that a slot is free.
 */
using System.Collections;
using Equip;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Sets beads into the free slots of an item.</summary>
public sealed class EquipSlotItemAttachController : SlotWindowController
{
    protected override StringTable.TableData text => StringTable.TableData.ItemDetailUI39;

    /// <summary>
    /// Open slots minus filled ones: slot_cnt 3 with one bead set gives 2. Slots that are still
    /// locked do not count.
    /// </summary>
    protected override int most => target.slot_cnt - EquipUpgradeUtil.FilledSlots(target);

    public static EquipSlotItemAttachController Create(Action<bool> result, IEnumerable<Bag> orbs, Bag target, FrameWindowNavigation? navigation) =>
        Create<EquipSlotItemAttachController>(result, orbs, target, navigation);

    protected override IEnumerator Begin(Action<bool> result, List<Bag> chosen) => SlotAction.SlotItemAttachTask(Report(result), target, chosen);
}
