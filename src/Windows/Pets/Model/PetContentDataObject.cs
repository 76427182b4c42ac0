using System.Collections;
using static ServerApiResult;

namespace Morvik.Pet;

/// <summary>All pets of a player. Windows that open one another share these data.</summary>
public sealed class PetContentDataObject(int playerNo)
{
    List<PetData> pets = [];

    public IReadOnlyList<PetData> PossessionPets => pets;

    /// <summary>Pet that accompanies the player's character; null if there is none.</summary>
    public PetData? TakePet { get; private set; }

    public int MaxPossessionCount { get; private set; }
    public int NowPossessionCount => pets.Count;

    /// <summary>Number of pets and its limit, such as "3/10"; red if the limit is reached.</summary>
    public string possessionText
    {
        get
        {
            var text = StringTable.GetStringTable(StringTable.TableData.PetManageUI26, NowPossessionCount, MaxPossessionCount);
            return NowPossessionCount < MaxPossessionCount ? text : $"<color=#FF0000>{text}</color>";
        }
    }

    /// <summary>Fetches the player's pets.</summary>
    public static IEnumerator Load(Action<PetContentDataObject> dst)
    {
        var pets = new PetContentDataObject(PlayerController.inst.playerNo);
        yield return pets.Update_PetInfo();
        yield return pets.Update_MaxPossessionCount();
        dst(pets);
    }

    /// <summary>Returns the pet at an index; an empty one if there is none.</summary>
    public PetData GetPetData(int index) => index >= 0 && index < pets.Count ? pets[index] : new();

    public PetData GetPetDataWithUniqueID(long uniqueId) => GetPetData(pets.FindIndex(pet => pet.pet_uid == uniqueId));

    public void Remove(long uniqueId) => pets.RemoveAll(pet => pet.pet_uid == uniqueId);

    /// <summary>Fetches the list of pets again. The old list stays until the answer arrives.</summary>
    public IEnumerator Update_PetInfo()
    {
        yield return CommonApi.PetListingStart(listed =>
        {
            pets = [.. listed];
            var taken = pets.FindIndex(pet => pet is { pet_no: > 0, pet_uid: > 0 } && pet.IsTakenBy(playerNo));
            TakePet = taken < 0 ? null : pets[taken];
        });
    }

    public IEnumerator Update_MaxPossessionCount(Action<int>? callback = null)
    {
        yield return CommonApi.PetGetBoxLimitStart(limit => MaxPossessionCount = limit);
        callback?.Invoke(MaxPossessionCount);
    }

    public IEnumerator ChangeFavorite(Action<ServerApiResult>? callback, long uniqueId, bool isFavorite)
    {
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonApi.PetChangeLockStart(answer => result = answer, uniqueId, isFavorite);
        if (result == GAMEAPIRESULT_OK && pets.FindIndex(pet => pet.pet_uid == uniqueId) is >= 0 and var at)
            pets[at] = pets[at] with { lock_flg = isFavorite };
        callback?.Invoke(result);
    }

    /// <summary>Lets a pet accompany the character, or sends it back. To send it back, the kind of pet is 0.</summary>
    public IEnumerator ChangeTaking(Action<ServerApiResult>? callback, long uniqueId, bool isTaking, int petNo)
    {
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonApi.PetChangeTakingStart(answer => result = answer, uniqueId, isTaking ? 1 : 0);
        if (result == GAMEAPIRESULT_OK)
        {
            yield return Update_PetInfo();
            PlayerController.inst.TakePetNo = petNo;
        }
        callback?.Invoke(result);
    }
}
