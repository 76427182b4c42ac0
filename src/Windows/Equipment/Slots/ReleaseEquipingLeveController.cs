using System.Collections;
using Equip;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>
/// Lets the player's character wear an item below its level. The player picks which of several items is used up for that.
/// </summary>
public sealed class ReleaseEquipingLeveController : SlotWindowController
{
    protected override StringTable.TableData text => StringTable.TableData.ItemBagMenuUI33;

    public static ReleaseEquipingLeveController Create(Action<bool> result, IEnumerable<Bag> stones, Bag target, FrameWindowNavigation? navigation) =>
        Create<ReleaseEquipingLeveController>(result, stones, target, navigation);

    protected override IEnumerator Begin(Action<bool> result, List<Bag> chosen)
    {
        if (chosen.Count == 0)
            yield return SlotAction.TellNothingChosen();
        else
            yield return LevelRelease.Ask(result, target, chosen[0].itemElement!, 1, 1);
    }
}
