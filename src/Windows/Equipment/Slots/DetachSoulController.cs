using System.Collections;
using Equip;
using static DialogBase;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>
/// Takes beads (gems that strengthen an item) out of the item's slots. This costs stones, more of them for better equipment.
/// </summary>
public sealed class DetachSoulController : SlotWindowController
{
    int detouchCostItemCount, slots;

    protected override StringTable.TableData text => ItemDetailUI40;

    protected override int most => slots;

    static ConstData Constants => GlobalResources.instance.constData;

    /// <param name="result">Receives whether anything was taken out.</param>
    /// <param name="orbs">Beads in the slots.</param>
    /// <param name="target">The item.</param>
    /// <param name="stones">Number of stones that the player has.</param>
    /// <param name="navigation">Stack of windows on which the window opens.</param>
    public static DetachSoulController Create(Action<bool> result, List<Bag> orbs, Bag target, int stones, FrameWindowNavigation? navigation)
    {
        var window = Create<DetachSoulController>(result, orbs, target, navigation);
        window.detouchCostItemCount = stones;
        window.slots = orbs.Count;
        return window;
    }

    protected override void UpdateSelectionCount()
    {
        var cost = CostOf(itemList.selectingCellCount);
        currentContent!.SelectCountText.Value = NeedText.Count(detouchCostItemCount, cost);
    }

    protected override IEnumerator Begin(Action<bool> result, List<Bag> chosen)
    {
        var cost = CostOf(chosen.Count);
        var stone = Constants.slotStoneItemElement!;
        if (chosen.Count == 0)
            yield return SlotAction.TellNothingChosen();
        else if (cost > detouchCostItemCount)
            yield return OkDialog.Create(null, "", Words(ItemBagMenuUI62), BackgroundType.TintButton);
        else
        {
            var isMeant = false;
            yield return YesNoDialog.Create(yes => isMeant = yes, Words(ItemBagMenuUI63), BackgroundType.Tint);
            if (isMeant)
                yield return SlotAction.DoAll(done => result(done.Count > 0), chosen, (answer, orb, _) => SlotAction.Detach(answer, target, orb, stone.itemNo));
        }

        string Words(StringTable.TableData key) => StringTable.GetStringTable(key, stone.fullName, cost, detouchCostItemCount);
    }

    int CostOf(int orbs) => Constants.slotStoneItemDetouchCostRate * (target.itemElement?.itemLv ?? 0) * orbs;
}
