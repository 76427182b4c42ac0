using System.Collections;
using Equip;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Takes beads out of the slots of an item. Each bead costs one tool, which is used up.</summary>
public sealed class SelectDetachSoulController : SlotWindowController
{
    List<Bag> tools = [];

    protected override StringTable.TableData text => StringTable.TableData.ItemDetailUI40;

    protected override int most => tools.Count;

    /// <summary>
    /// Fetches the beads in the slots, and waits until the player has chosen. The callback is not called if they go back.
    /// </summary>
    public static IEnumerator Open(Action<bool> result, Bag target, List<Bag> tools, FrameWindowNavigation? navigation)
    {
        List<Bag> orbs = [];
        yield return CommonUtilBase.WhileConnecting(SlotAction.GetSlottedSoulOrbs(found => orbs = found, target));
        var window = Create<SelectDetachSoulController>(result, orbs, target, navigation);
        window.tools = tools;
        yield return Until.Gone(window);
    }

    protected override IEnumerator Begin(Action<bool> result, List<Bag> chosen) => SlotAction.DetachTask(Report(result), target, chosen, tools);
}
