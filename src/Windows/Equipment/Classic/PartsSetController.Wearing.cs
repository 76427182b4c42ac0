/*
 * Shows the chosen item and lets the player put it on or take it off. ShowItem runs after a click
 * in the list and at the end of SelectParts, and its main button starts PutOn or TakeOff as a
 * command. Both keep the server's answer in a local result and pass it to Tell, which refreshes
 * the page. That refresh leads back to ShowItem, so the button matches the new state.
 */
using System.Collections;
using GELM.IntegrateEquip;
using static ServerApiResult;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;
using SoundType = UISoundManager.SoundType;

// The chosen thing: what it is like, how it looks, and that it is put on or taken off.
public abstract partial class PartsSetController
{
    /// <summary>Adds what can be done with the chosen thing, apart from wearing it.</summary>
    protected virtual void AddCommands(Bag item)
    {
    }

    void ShowItem(Bag item)
    {
        var chosen = view.chosen;
        // Cleared before the check, so that an empty selection leaves no details or buttons of the
        // previous item.
        chosen.Clear();
        if (item.itemElement is null)
            return;
        var worn = data.GetItemInfoInCurrentEquipSet(selectingParts);
        chosen.Show(item, view.itemList, (callback, shown) =>
            ItemDescription.SetDescription(callback, shown, data.equipListResponse, worn.itemUniqueNo, worn.itemNo, ItemDescription.SpecialFlag.None));
        chosen.TryOn(item, META.SiteOf(selectingParts), data.CurrentEquipAvatarDisplay());
        // Compares unique numbers, not item numbers, so a second copy of the worn item can still
        // be put on.
        var isWorn = worn.itemUniqueNo == item.itemUniqueNo;
        // Some are gone once they are taken off.
        if (!isWorn || !IsLostWhenOff(worn))
            chosen.AddButton(StringTable.GetStringTable(isWorn ? EquipChangeUI3 : EquipChangeUI2), item,
                one => StartCommand(isWorn ? TakeOff(selectingParts) : PutOn(selectingParts, one)), isActive: true, isMain: true);
        // Comes after the main button, and also runs when that button was left out.
        AddCommands(item);
    }

    IEnumerator PutOn(EquipPart part, Bag item)
    {
        // The question is skipped if nothing would be lost from the slot. The result starts as a
        // failure, so that a request without an answer isn't reported as a success.
        var (isMeant, result) = (!IsLostWhenOff(data.GetItemInfoInCurrentEquipSet(part)), GAMEAPIRESULT_FAIL);
        if (!isMeant)
            yield return YesNoDialog.Create(yes => isMeant = yes, StringTable.GetStringTable(EquipChangeUI1),
                StringTable.GetStringTable(EquipChangeUI13), DialogBase.BackgroundType.Tint);
        if (!isMeant)
            yield break;
        yield return CommonUtilBase.WhileConnecting(data.Wear(answer => result = answer, part, item.itemUniqueNo));
        yield return Tell(result, SoundType.Equipment, item.isRestrictEquip ? EquipMainUI25 : EquipMainUI13, WearingCommands.Refusal(item));
    }

    IEnumerator TakeOff(EquipPart part)
    {
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonUtilBase.WhileConnecting(data.Undress(answer => result = answer, part));
        yield return Tell(result, SoundType.Disarmament, EquipMainUI12, StringTable.GetStringTable(BlackListReportUI9));
    }

    // Something may have changed, even if it failed in the end.
    IEnumerator Tell(ServerApiResult result, SoundType sound, StringTable.TableData success, string failure)
    {
        // Comes before the dialog, so that the new state is already visible behind it.
        UpdateContent(selectingParts);
        if (result == GAMEAPIRESULT_OK)
            UISoundManager.PlaySound(sound);
        yield return OkDialog.Create(null, frameTitle, result == GAMEAPIRESULT_OK ? StringTable.GetStringTable(success) : failure);
    }

    /// <summary>
    /// An empty slot has no itemElement and gives false. ShowTimes uses the same condition for
    /// jewels with a remaining time.
    /// </summary>
    static bool IsLostWhenOff(Bag item) => item.itemElement is { isJewel: true, generalValue1: > 0 };
}
