using System.Collections;
using Equip;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Lists the equipment on which the player can use a tool that takes a bead out of a slot.</summary>
public sealed class SlotDetachController : SlotTargetController
{
    protected override StringTable.TableData commandText => StringTable.TableData.ItemDetailUI40;

    public static IEnumerator Open(Action<bool> result, Bag useItem, FrameWindowNavigation? navigation) =>
        Open<SlotDetachController>(result, useItem, StringTable.TableData.ItemDetailUI48, navigation);

    protected override List<Bag> Fitting(IEnumerable<Bag> items) => EquipUpgradeUtil.CanSlotDetachList(useItem, items);

    protected override IEnumerator Use(Action<bool> result, Bag equipment) => SelectDetachSoulController.Open(result, equipment, [useItem], frameWindowNavigation);
}
