/*
 * Lets an NPC change the player's gender and name, each for an item of its own kind. ChangeExec
 * searches bag and garage for both items, runs the gender step and then the name step, and starts
 * a new login at the end if the gender was changed. The steps are coroutines that hand results
 * back through callbacks, since an iterator cannot return them.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using static ItemElement.NewItemSubKind;
using static StringTable.TableData;
using static StringTable;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>Service of NPCs who change the gender and name of characters in exchange for an item.</summary>
public static class CharaGenderNameChange
{
    /// <summary>
    /// With Release, ExecNpcBehaviorTask finishes with HandBack instead of its callback, and
    /// HandBack does nothing while a login is in progress.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => NpcServices.Add(NPCType.CharaGenderNameChanger, (_, _) => ChangeExec(), NpcServices.Ending.Release);

    public static IEnumerator ChangeExec()
    {
        Bag[]? bag = null;
        Bag[]? garage = null;
        yield return CommonUtilBase.WhileConnecting(CommonApi.ListupBagStart((items, _) => bag = items));
        yield return CommonUtilBase.WhileConnecting(CommonApi.ListupGarageStart((items, _) => garage = items));
        // A list stays null if its callback has not delivered one. The service then stops, rather
        // than claim that an item is missing.
        if (bag is null || garage is null)
        {
            yield return Tell(SystemUI1);
            yield break;
        }
        Bag[] items = [.. bag, .. garage];
        // The bag comes first in the array, so its item is used before one in the garage. Without
        // a match Array.Find returns the default value, whose itemUniqueNo of 0 means "no item"
        // below.
        var mirror = Array.Find(items, item => !item.locked && item.itemElement?.itemSubKindType == GENDER_CHANGE);
        var ribbon = Array.Find(items, item => !item.locked && item.itemElement?.itemSubKindType == CHARACTER_NAME_CHANGE);
        if (mirror.itemUniqueNo == 0 && ribbon.itemUniqueNo == 0)
        {
            yield return Tell(GetStringTable(CharaGenderNameChangeUI1));
            yield break;
        }
        var isOther = false;
        if (mirror.itemUniqueNo != 0)
            yield return ChangeGenderExec(isChanged => isOther = isChanged, mirror);
        if (ribbon.itemUniqueNo != 0)
            yield return ChangeNameExec(ribbon);
        // Only a changed gender needs the new login. It comes after the name step, so one visit
        // can use both items.
        if (!isOther)
            yield break;
        yield return Tell(GetStringTable(CharaGenderNameChangeUI4));
        NetManager.inst.ReloginStart(in_isLogin: false, isAvaUpdate: true);
    }

    static IEnumerator ChangeGenderExec(Action<bool> dest, Bag item)
    {
        // Only a declined confirmation leads back to the selection; cancelling or choosing the
        // current gender ends the step.
        while (true)
        {
            var choice = YesNoCancelDialog.Result.Cancel;
            yield return GenderSelectDialog.Create(result => choice = result, "", GetStringTable(ChangeGenderUI2, item.fullName),
                GetStringTable(CharacterCreateUI5), GetStringTable(CharacterCreateUI6), GetStringTable(CancelUI1));
            if (choice == YesNoCancelDialog.Result.Cancel)
                yield break;
            var name = GetStringTable(choice == YesNoCancelDialog.Result.Yes ? CharacterCreateUI5 : CharacterCreateUI6);
            // Compares the number of the dialog result with sex_no, so the values of Yes and No
            // must match the gender numbers.
            if ((int)choice == PlayerController.inst.ownAvatarDisplay.sex_no)
            {
                yield return Tell(GetStringTable(CharaGenderNameChangeUI5, name));
                yield break;
            }
            var isConfirmed = false;
            yield return YesNoDialog.Create(isYes => isConfirmed = isYes, GetStringTable(CharaGenderNameChangeUI6, name));
            if (isConfirmed)
                break;
        }
        // Starts as a failure, so an exchange without a response is treated like a refusal.
        var body = new ChrGenderChangeResponse { result = ServerApiResult.GAMEAPIRESULT_FAIL };
        yield return ChangeGenderController.Exchange(answer => body = answer, item.itemUniqueNo);
        if (body.result != ServerApiResult.GAMEAPIRESULT_OK)
        {
            yield return Tell(GetStringTable(ChangeGenderUI6, item.itemElement!.jpName));
            yield break;
        }
        // Stores the new body immediately. If the connection is lost later in the conversation, the client would otherwise still have the
        // old body.
        ChangeGenderController.TakeBody(body);
        dest(true);
        yield return Tell(GetStringTable(CharaGenderNameChangeUI3));
    }

    static IEnumerator ChangeNameExec(Bag item)
    {
        var isWanted = false;
        yield return YesNoDialog.Create(isYes => isWanted = isYes, GetStringTable(CharaGenderNameChangeUI2, item.fullName, CharacterNameChange.IntervalDays));
        // The callback can be empty, because Ask itself updates the name in the client and no new
        // login depends on it.
        if (isWanted)
            yield return CharacterNameChange.Ask((_, _) => { }, item, title: "");
    }

    static OkDialog Tell(string message) => OkDialog.Create(null, "", message);
}
