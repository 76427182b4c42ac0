/*
 * Adds two commands to both bag menus when the module is loaded. A chosen command first passes
 * AsOneself, which refuses it while the character is transformed, and then AskBeforeLoss, which
 * may need the player's consent. Only then does PutOn or TakeOff send its request, refresh the
 * gear in the window and report the outcome with a sound or a message.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using GELM.IntegrateEquip;
using static BagCommandMenu;
using static ServerApiResult;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>Bag commands for putting on and taking off items.</summary>
static class WearingCommands
{
    [ModuleInitializer]
    internal static void Register()
    {
        foreach (var menu in (BagCommandMenu[])[V1, V2])
        {
            // The conditions of the two commands differ only in IsEquip, so a wearable item offers
            // one or the other, never both.
            menu.Add(Kind.PutOn, item => item.itemElement!.isForCaseOnly ? StringTable.PutIntoCase : StringTable.GetStringTable(IntegrateEquipUI1), AsOneself(PutOn), (window, item) => CanBeWorn(item) && !window.IsEquip(item));
            menu.Add(Kind.TakeOff, IntegrateEquipUI2, AsOneself(TakeOff), (window, item) => CanBeWorn(item) && window.IsEquip(item));
        }
    }

    /// <summary>
    /// An item without an itemElement matches neither pattern and gets neither command.
    /// </summary>
    static bool CanBeWorn(Bag item) => item.itemElement is { isWeaponCategory: true } or { isArmorCategory: true };

    // A transformed character cannot change its equipment, because nobody would see it.
    static BagCommandMenu.Task AsOneself(BagCommandMenu.Task change)
    {
        return Run;

        IEnumerator Run(ItemBagController window, Bag item)
        {
            // Checked when the command runs, not when it is added, so the current state of the
            // character counts.
            if (PlayerController.inst.isTransformed)
                yield return OkDialog.Tell(TransformUI1);
            else
                yield return change(window, item);
        }
    }

    static IEnumerator PutOn(ItemBagController window, Bag item)
    {
        var data = window.GetWorn();
        var part = data.PlaceFor(item);
        var isMeant = false;
        // Starts as a failure, so that leaving out the request below also ends in the error
        // message.
        var result = GAMEAPIRESULT_FAIL;
        // The loss concerns the item now worn in that place, which the new one would replace, not
        // the new item.
        yield return AskBeforeLoss(data.GetItemInfoInCurrentEquipSet(part), () => isMeant = true);
        if (!isMeant)
            yield break;
        // Without a place for the item nothing is sent, and the dialog below gives the reason from
        // WhyNot.
        if (part != EquipPart.None)
        {
            yield return CommonUtilBase.WhileConnecting(data.Wear(answer => result = answer, part, item.itemUniqueNo));
            yield return window.ShowGear(item);
            LateClicks.Catch();
        }
        if (result == GAMEAPIRESULT_OK)
            UISoundManager.PlaySound(UISoundManager.SoundType.Equipment);
        else
            yield return OkDialog.Create(null, StringTable.GetStringTable(EquipMainUI11), data.WhyNot(item));
    }

    // Items that are in use in a case are taken out of it.
    static IEnumerator TakeOff(ItemBagController window, Bag item)
    {
        var data = window.GetWorn();
        var isMeant = false;
        var result = GAMEAPIRESULT_FAIL;
        yield return AskBeforeLoss(item, () => isMeant = true);
        if (!isMeant)
            yield break;
        yield return CommonUtilBase.WhileConnecting(data.Undress(answer => result = answer, data.GetEquipPartsInCurrentEquipSet(item.itemUniqueNo)));
        // The gear is refreshed whether or not the request succeeded.
        yield return window.ShowGear(item);
        LateClicks.Catch();
        if (result == GAMEAPIRESULT_OK)
            UISoundManager.PlaySound(UISoundManager.SoundType.Disarmament);
        else
            InformTextWindow.ShowText(StringTable.GetStringTable(IntegrateEquipUI9, item.fullName), isDuplicationCheck: false);
    }

    /// <summary>Continues if nothing is lost by taking off the worn item, or if the player agrees to the loss.</summary>
    public static IEnumerator AskBeforeLoss(Bag worn, Action goOn)
    {
        // Starts as true if nothing would be lost, which skips the dialog. If the player declines,
        // goOn is not called, and the caller's own flag stays false and stops it.
        var isMeant = !EquipData.IsLostWhenOff(worn);
        if (!isMeant)
            yield return YesNoDialog.Create(yes => isMeant = yes, StringTable.GetStringTable(EquipChangeUI1),
                StringTable.GetStringTable(EquipChangeUI13), DialogBase.BackgroundType.Tint);
        if (isMeant)
            goOn();
    }
}
