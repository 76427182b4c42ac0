/*
 * Carries out the tasks by which a pet is locked or unlocked, converted into crystal items, or
 * sold. Each starts from the pet's cell and changes the list only after the server has answered
 * with success. Converting and selling first ask Hindrance whether the pet may go, then the
 * player, and finally remove the cell with TakeOut. Results start as failures, so a missing answer
 * counts as a refusal.
 */
using System.Collections;
using Morvik.Util;
using SystemExtension.GameNumber;
using static DialogBase;
using static ServerApiResult;
using static StringTable.TableData;

// Keeping pets, and letting them go.
public sealed partial class PetBoxWindowController
{
    IEnumerator ChangeLock(PetContentCellViewController cell)
    {
        var (isLocked, result) = (!cell.PetData.lock_flg, GAMEAPIRESULT_FAIL);
        yield return CommonUtilBase.WhileConnecting(pets.ChangeFavorite(answer => result = answer, cell.PetData.pet_uid, isLocked));
        if (result != GAMEAPIRESULT_OK)
        {
            yield return OkDialog.Tell(PetBoxUI22);
            yield break;
        }
        // The cell receives a changed copy of its data; until here it still shows the old lock.
        cell.PetData = cell.PetData with { lock_flg = isLocked };
        InformTextWindow.ShowText(StringTable.GetStringTable(isLocked ? PetBoxUI19 : PetBoxUI21));
        view.GenericButton2Text.Value = StringTable.GetStringTable(isLocked ? PetBoxUI15 : PetBoxUI13);
    }

    IEnumerator ConvertCrystal(PetContentCellViewController cell)
    {
        var (pet, consts) = (cell.PetData, GlobalResources.instance.constData);
        // Ends without a message if the pet has no petsElement or the crystal item is not in the
        // item data.
        if (pet.petsElement is not { } kind || GlobalResources.instance.itemData.Find(consts.petCrystalItemNo) is not { } crystal)
            yield break;
        // A lock or an outing is reported before a low level. A free pet at level 10 of 30 gives
        // PetBoxUI36, while at level 30 there is no reason and the task goes on.
        if ((Hindrance(pet) ?? (pet.st_lv < kind.max_lv ? PetBoxUI36 : default(StringTable.TableData?))) is { } reason)
        {
            yield return OkDialog.Tell(reason);
            yield break;
        }
        var (isMeant, result) = (false, GAMEAPIRESULT_FAIL);
        // Rounded up: a rate of 0.5 and rank 3 give 1.5, shown as 2. The number is for the
        // question only, as the request sends just the pet's uid.
        var count = (int)MathF.Ceiling(consts.petCrystalRate * kind.rank);
        yield return YesNoDialog.Create(isYes => isMeant = isYes,
            $"{kind.pet_name} Lv{pet.st_lv} {PetUtil.GetLvPer(pet)}%\n{StringTable.GetStringTable(PetBoxUI29)}\n{crystal.fullName} x {count}\n", BackgroundType.Tint).ForGood();
        if (!isMeant)
            yield break;
        yield return CommonUtilBase.WhileConnecting(CommonApi.PetConvertItemStart(answer => result = answer, pet.pet_uid));
        if (result == GAMEAPIRESULT_OK)
            TakeOut(cell);
        // The four results about amount, stack and weight share one message; other failures get
        // PetBoxUI31.
        yield return OkDialog.Tell(result switch
        {
            GAMEAPIRESULT_OK => PetBoxUI30,
            GAMEAPIRESULT_TOO_MANY_AMOUNT or GAMEAPIRESULT_INVENTRY_STACK_OVERFLOW
            or GAMEAPIRESULT_INVENTRY_WEIGHT_OVER or GAMEAPIRESULT_INVENTRY_STACK_TOO_MANY
            => ItemDetailUI94,
            _ => PetBoxUI31,
        });
    }

    IEnumerator Sell(PetContentCellViewController cell)
    {
        var pet = cell.PetData;
        if (pet.petsElement is not { } kind)
            yield break;
        // Unlike for converting, the level does not matter here.
        if (Hindrance(pet) is { } reason)
        {
            yield return OkDialog.Tell(reason);
            yield break;
        }
        var (isMeant, result) = (false, GAMEAPIRESULT_FAIL);
        yield return YesNoDialog.Create(isYes => isMeant = isYes,
            $"{StringTable.GetStringTable(PetSellUI6)}\n{StringTable.GetStringTable(PetSellUI4)}: {kind.PriceWith(styleBonusRate).MoneyText().MoneyPrefixed()}",
            BackgroundType.Tint).ForGood();
        if (!isMeant)
            yield break;
        yield return CommonUtilBase.WhileConnecting(CommonApi.PetSellStart(answer => result = answer, pet.pet_uid));
        yield return OkDialog.Tell(result == GAMEAPIRESULT_OK ? ShopSellCountInputUI6 : PetSellUI19);
        // The cell is removed after the message is closed, so the pet stays visible behind it.
        if (result == GAMEAPIRESULT_OK)
            TakeOut(cell);
    }

    /// <summary>Why a pet cannot go; none when it can.</summary>
    static StringTable.TableData? Hindrance(PetData pet) => pet.lock_flg ? PetBoxUI37 : pet.IsOutWithSomebody ? PetBoxUI38 : null;
}
