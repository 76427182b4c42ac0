using System.Collections;
using static GELM.IntegrateEquip.EquipPart;

namespace GELM.IntegrateEquip;

// Pets that accompany the character, or strengthen it while they are in the pet case.
public partial class EquipData
{
    /// <summary>All pets of the account.</summary>
    public List<PetData>? petBoxInfoList { get; set; }

    public int usedPetCaseCapacity => (Worn.petCaseAffectList ?? []).Sum(uid => GetPetInfoByUid(uid).petsElement?.caseCapacitySize ?? 0);

    public IEnumerator PetBoxInfoList(Action<List<PetData>>? callback = null, bool isForce = false) =>
        Load(() => petBoxInfoList, () => CommonApi.PetListingStart(pets => petBoxInfoList = [.. pets]), callback, isForce);

    /// <summary>Pet with this unique ID; an empty one if there is none.</summary>
    public PetData GetPetInfoByUid(long uid) => petBoxInfoList?.FindIndex(pet => pet.pet_uid == uid) is >= 0 and var at ? petBoxInfoList[at] : new();

    /// <summary>Calls back with the pets for a slot: the pet that is in it now, and all pets that no character is using.</summary>
    public IEnumerator PetCandidateInfoList(Action<List<PetData>> callback, EquipPart equipPart, bool isForce = false) =>
        PetBoxInfoList(pets => callback(pets.FindAll(pet => pet.pet_uid == GetUidInCurrentEquipSet(equipPart)
            || pet is { taking_mode: 0, crystal_flg: false, petsElement: not null } && IsFor(equipPart, pet))), isForce);

    static bool IsFor(EquipPart part, PetData pet) => !Constants.enableAvatarPet || pet.petsElement!.isAvatar == (part == AccompanyPet);

    /// <summary>Updates the list of pets after the pet in a slot has been replaced or removed.</summary>
    void ApplyForPetBoxList(EquipPart part, long uid)
    {
        Mark(GetUidInCurrentEquipSet(part), isThere: false);
        Mark(uid, isThere: true);
        if (part == AccompanyPet)
            PlayerController.inst.TakePetNo = GetPetInfoByUid(uid).pet_no;

        void Mark(long pet, bool isThere)
        {
            if (petBoxInfoList?.FindIndex(other => other.pet_uid == pet) is not (>= 0 and var at))
                return;
            var own = PlayerController.inst;
            string[] names = isThere ? [own.playerName] : [];
            petBoxInfoList[at] = part == AccompanyPet
                ? petBoxInfoList[at] with { taking_mode = isThere ? 1 : 0, taking_character_no = isThere ? own.playerNo : 0, taking_character_name = names }
                : petBoxInfoList[at] with { crystal_flg = isThere, crystal_character_name = names };
        }
    }
}
