using System.Collections;
using Equip;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Lets the player pick the tools to use up, and then the beads that these tools take out of an item's slots.</summary>
public sealed class EquipSlotDetachController : SlotWindowController
{
    protected override StringTable.TableData text => StringTable.TableData.ItemDetailUI40;

    protected override int most => EquipUpgradeUtil.FilledSlots(target);

    public static EquipSlotDetachController Create(Action<bool> result, IEnumerable<Bag> tools, Bag target, FrameWindowNavigation? navigation) =>
        Create<EquipSlotDetachController>(result, tools, target, navigation);

    protected override IEnumerator Begin(Action<bool> result, List<Bag> chosen)
    {
        yield return chosen.Count == 0 ? SlotAction.TellNothingChosen() : SelectDetachSoulController.Open(result, target, chosen, frameWindowNavigation);
    }
}
