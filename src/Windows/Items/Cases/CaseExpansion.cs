/*
 * Handles items that add capacity to a case. Of selects the case by the item's sub-kind and
 * returns a coroutine, which does nothing until it is run, or null so that the caller can treat
 * the item in another way. The cases share ExpandCaseSlot and differ in the capacity they read,
 * their limit and their rate. It asks the server for the current capacity, lets the player choose
 * a count with a live preview, and leaves the actual use to the bag window.
 */
using System.Collections;
using static ItemElement;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM;

/// <summary>Use of items that enlarge a case. The player chooses how many to use.</summary>
static class CaseExpansion
{
    static ConstData Constants => GlobalResources.instance.constData;

    /// <summary>Coroutine that uses the item; null if the item does not enlarge a case.</summary>
    public static IEnumerator? Of(ItemBagController window, Bag item) => !Constants.enableIntegrateEquip ? null : item.itemElement?.itemsubKind switch
    {
        NewItemSubKind.CRYSTALCASE_FRAME_EXPAND =>
            ExpandCaseSlot(window, item, list => list.crystalCaseCapacity, CrystalCaseUtil.GetCrystalCaseLimitExtend(), Constants.crystalCaseCompressRate),
        NewItemSubKind.ELEMENTCASE_FRAME_EXPAND =>
            ExpandCaseSlot(window, item, list => list.elementCaseCapacity, ElementCaseUtil.GetElementCaseLimitExtend(), Constants.elementCaseCompressRate),
        NewItemSubKind.BADSTATUS_RESIST_CASE_FRAME_EXPAND =>
            ExpandCaseSlot(window, item, list => list.resistCaseCapacity, ConditionCaseUtil.GetConditionCaseLimitExtend(), Constants.resistCaseCompressRate),
        NewItemSubKind.SOUL_CASE_FRAME_EXPAND when Constants.enableSoulOrbCase =>
            ExpandCaseSlot(window, item, list => list.soulOrbCaseCapacity, Constants.soulCaseExtendMax, Constants.caseCompressRate("SoulOrb")),
        NewItemSubKind.PET_CASE_FRAME_EXPAND => ExpandCaseSlot(window, item, list => list.petCaseCapacity, Constants.petCaseExtendMax, Constants.petCaseCompressRate),
        _ => null,
    };

    // A case cannot be enlarged before it is unlocked, because the player could not see its new slots. This text names the level that
    // unlocks the case.
    static string WhenItOpens(NewItemSubKind expansion) => expansion switch
    {
        NewItemSubKind.CRYSTALCASE_FRAME_EXPAND => StringTable.GetStringTable(CrystalCaseMenuUI14, CrystalCaseUtil.GetCrystalCaseReleaseLv()),
        NewItemSubKind.ELEMENTCASE_FRAME_EXPAND => StringTable.GetStringTable(ElementCaseUI27, ElementCaseUtil.GetElementCaseReleaseLv()),
        _ => StringTable.GetStringTable(ConditionCaseUI33, ConditionCaseUtil.GetConditionCaseReleaseLv()),
    };

    /// <summary>
    /// Capacity, limit and the item's step are in the same unit; dividing by rate gives the second
    /// pair of numbers in the preview.
    /// </summary>
    static IEnumerator ExpandCaseSlot(ItemBagController window, Bag item, Func<EquipListResponsePacket, int> capacityOf, int limit, float rate)
    {
        // Stays null if no list arrives, and then nothing more is shown here.
        int? known = null;
        yield return CommonUtilBase.WhileConnecting(CommonApi.GetEquipInfoListStart(list => known = capacityOf(list)));
        if (known is not { } capacity)
            yield break;
        // A capacity of zero marks a case that is still locked.
        if (capacity == 0)
        {
            yield return OkDialog.Create(null, "", WhenItOpens(item.itemElement!.itemsubKind));
            yield break;
        }
        var element = item.itemElement!;
        var count = 0;
        var step = element.generalValue1;
        // An item is not used for a part of its step: at 95 of 100, a step of 10 is refused, with
        // another text than for a full case. Ruling out steps below 1 also protects the division
        // that follows.
        if (capacity >= limit || step < 1 || limit - capacity < step)
        {
            yield return OkDialog.Tell(capacity >= limit ? ItemBagMenuUI69 : ItemBagMenuUI73);
            yield break;
        }
        // Limited by the stack and by the free room: with 5 items, 75 of 100 and a step of 10, at
        // most 2 can be chosen. Cancelling leaves count at 0.
        var dialog = CountInputDialog.Create(answer => count = answer.result ? answer.inputCount : 0, Math.Min(item.itemCount, (limit - capacity) / step), 1, 1, "", "");
        dialog.countInput.onValueChangedEvent.Add(Preview);
        // The dialog is created without text, so the preview for one item is filled in before any
        // change of the count.
        Preview(1);
        yield return dialog;
        if (count > 0)
            yield return window.ItemMultiUseTask(item, count);

        void Preview(int chosen)
        {
            var larger = capacity + chosen * step;
            dialog.messageText.Value = $"{element.fullName}\n\n{StringTable.GetStringTable(ItemBagMenuUI70, rate)}\n\n"
                + $"{StringTable.GetStringTable(ItemBagMenuUI71, capacity, Colored(larger))}\n"
                + StringTable.GetStringTable(ItemBagMenuUI72, (int)(capacity / rate), Colored((int)(larger / rate)));

            // Both new numbers turn red together once the capacity reaches the limit, because the
            // test looks at larger and not at number.
            string Colored(int number) => larger < limit ? $"{number}" : $"<color=red>{number}</color>";
        }
    }
}
