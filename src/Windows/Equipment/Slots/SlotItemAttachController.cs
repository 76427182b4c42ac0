using System.Collections;
using Equip;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Lists the equipment with a free slot into which a bead from the bag can be set.</summary>
public sealed class SlotItemAttachController : SlotTargetController
{
    protected override StringTable.TableData commandText => StringTable.TableData.ItemDetailUI39;

    public static IEnumerator Open(Action<bool> result, Bag useItem, FrameWindowNavigation? navigation) =>
        Open<SlotItemAttachController>(result, useItem, StringTable.TableData.ItemDetailUI47, navigation);

    protected override List<Bag> Fitting(IEnumerable<Bag> items) => EquipUpgradeUtil.CanSlotAttachList(useItem, items);

    protected override IEnumerator Use(Action<bool> result, Bag equipment) => SlotAction.SlotItemAttachTask(SlotWindowController.Report(result), equipment, [useItem]);
}
