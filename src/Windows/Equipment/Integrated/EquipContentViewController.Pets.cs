/*
 * Handles pets in equipment slots: finding the pet in a slot, choosing its texts, and putting it
 * in or taking it out. PetIn is the common lookup, and a null petsElement in its result means that
 * there is no pet. PutPetIn and TakePetOut send the request and pass the answer to ShowPet, which
 * reports it and redraws the pet.
 */
using System.Collections;
using static ServerApiResult;
using static StringTable.TableData;

namespace GELM.IntegrateEquip;

// The pet that accompanies the player, and pets in a case, where they improve the character's stats.
public partial class EquipContentViewController
{
    PetData PetIn(EquipPart part) => META.IsPet(part) ? data.GetPetInfoByUid(data.GetUidInCurrentEquipSet(part)) : new();

    // Describes a pet without its name, because the name is shown above the description.
    static string DescribePet(PetData pet) => PetUtil.CreatePetDesc(pet)[(pet.petsElement!.pet_name.Length + 1)..];

    /// <summary>Texts for putting on, taking off and improving, and for an empty slot. Pets have other texts than equipment.</summary>
    static (StringTable.TableData putOn, StringTable.TableData takeOff, StringTable.TableData improve, StringTable.TableData nothing) WordsFor(EquipPart part, PetData pet)
    {
        if (!META.IsPet(part))
            return (IntegrateEquipUI1, IntegrateEquipUI2, IntegrateEquipUI7, IntegrateEquipUI6);
        // A pet below its maximum level gets the text for feeding. At the maximum, or with no pet,
        // the other text is used.
        var care = HasMoreToLearn(pet) ? PetStrollUI2 : PetSynEvoMenuUI2;
        return part == EquipPart.AccompanyPet ? (PetBoxUI7, PetBoxUI11, care, PetManageUI32) : (IntegrateEquipUI20, IntegrateEquipUI21, care, PetManageUI32);
    }

    static bool HasMoreToLearn(PetData pet) => pet.petsElement is { } kind && pet.st_lv < kind.max_lv;

    /// <summary>
    /// A pet at its maximum level can still grow if a next rank exists for its kind. An empty slot
    /// gives false.
    /// </summary>
    static bool CanGrow(PetData pet) => HasMoreToLearn(pet) || pet.petsElement is { } kind && GlobalResources.instance.petsData.FindNextRankPet(kind) is not null;

    IEnumerator ChoosePet(EquipPart part, Action<long?> choose)
    {
        List<PetData> pets = [];
        yield return CommonUtilBase.WhileConnecting(data.PetCandidateInfoList(found => pets = found, part));
        // Without another pet to offer, the message depends on the pet box: if it holds some other
        // pet, the pets are busy; otherwise there is no other one. The default pet passed to
        // WordsFor does not matter, because putOn depends on the slot alone.
        yield return pets.Exists(pet => pet.pet_uid != data.GetUidInCurrentEquipSet(part))
            ? PetSelectWindowController.Create(choose, StringTable.GetStringTable(WordsFor(part, default).putOn), pets, frameWindowController.frameWindowNavigation)
            : OkDialog.Create(null, "", data.petBoxInfoList?.Exists(pet => pet.pet_uid != data.GetUidInCurrentEquipSet(part)) is true
                ? StringTable.OtherPetsAreBusy : StringTable.NoOtherPet);
    }

    IEnumerator PutPetIn(EquipPart part, long uid)
    {
        // Stays a failure if no answer arrives, so ShowPet then reports an error.
        var result = GAMEAPIRESULT_FAIL;
        yield return data.PutOn(answer => result = answer, part, uid);
        ShowPet(part, result, part == EquipPart.AccompanyPet ? IntegrateEquipError1 : PetCaseUI12, PetBoxUI10, data.GetPetInfoByUid(uid));
    }

    IEnumerator TakePetOut(EquipPart part)
    {
        // Read before the request, because once the slot is empty the name of the pet for the
        // message could no longer be found through it.
        var pet = PetIn(part);
        var result = GAMEAPIRESULT_FAIL;
        yield return data.TakeOff(answer => result = answer, part);
        ShowPet(part, result, IntegrateEquipUI9, PetBoxUI12, pet);
    }

    void ShowPet(EquipPart part, ServerApiResult result, StringTable.TableData failure, StringTable.TableData success, PetData pet)
    {
        // A failure is reported for any slot, but a success only for the accompanying pet. A pet
        // put into a case slot successfully gives no message.
        if (result != GAMEAPIRESULT_OK || part == EquipPart.AccompanyPet)
            Tell(result == GAMEAPIRESULT_OK ? success : failure, pet.petsElement?.pet_name);
        contentView.petViewer.PreviewStart(PlayerController.inst.TakePetNo);
    }
}
