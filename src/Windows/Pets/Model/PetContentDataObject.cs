using System.Collections;
using static ServerApiResult;

namespace Morvik.Pet;

/// <summary>The pets of a player, as the windows that open one another share them.</summary>
public sealed class PetContentDataObject(int playerNo)
{
    List<PetData> pets = [];

    public IReadOnlyList<PetData> PossessionPets => pets;

    /// <summary>The one that is out with the player's character.</summary>
    public PetData? TakePet { get; private set; }

    public int MaxPossessionCount { get; private set; }
    public int NowPossessionCount => pets.Count;

    /// <summary>How many there are of how many that may be; red when there is no room left.</summary>
    public string possessionText
    {
        get
        {
            var text = StringTable.GetStringTable(StringTable.TableData.PetManageUI26, NowPossessionCount, MaxPossessionCount);
            return NowPossessionCount < MaxPossessionCount ? text : $"<color=#FF0000>{text}</color>";
        }
    }

    /// <summary>The pets of the own character's player, fetched already.</summary>
    public static IEnumerator Load(Action<PetContentDataObject> dst)
    {
        var pets = new PetContentDataObject(PlayerController.inst.playerNo);
        yield return pets.Update_PetInfo();
        yield return pets.Update_MaxPossessionCount();
        dst(pets);
    }

    /// <summary>A pet by its place in the list; one without a number when there is none.</summary>
    public PetData GetPetData(int index) => index >= 0 && index < pets.Count ? pets[index] : new();

    public PetData GetPetDataWithUniqueID(long uniqueId) => GetPetData(pets.FindIndex(pet => pet.pet_uid == uniqueId));

    public void Remove(long uniqueId) => pets.RemoveAll(pet => pet.pet_uid == uniqueId);

    /// <summary>Asks the server. Until it answers, the list stays as it is.</summary>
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

    /// <summary>Takes a pet out, or puts it away with 0 for its kind.</summary>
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
