/*
 * Gathers what decides whether a pet can evolve, and carries the evolution out. Update_Info must
 * run first: it fetches bag, storage and money, stores the pet, and builds the list of materials
 * from them. EvolutionTask then works on the stored pet and, on success, fetches it again through
 * Update_TakePetInfo before it reports the result.
 */
using System.Collections;
using static ServerApiResult;
using Bag = InventoryListResponsePacket.Bag;

namespace Morvik.Pet;

/// <summary>Materials that a pet needs for its next form, and how many of them the player has.</summary>
public sealed class PetEvolutionDataObject
{
    public sealed record MaterialData(string name, int need_count, int possession_count)
    {
        public bool IsMaterialEnough() => possession_count >= need_count;
    }

    /// <summary>
    /// Both are replaced by Update_Info, and GetPossessionNum counts over the two together.
    /// </summary>
    Bag[] bag = [], garage = [];

    public List<MaterialData> NeedMaterial { get; } = [];
    public PetData PetData { get; private set; } = new();
    public bool IsLvEnough { get; private set; }
    /// <summary>
    /// True for an empty list, as when a kind needs no items.
    /// </summary>
    public bool IsMaterialEnough => NeedMaterial.TrueForAll(need => need.IsMaterialEnough());
    public long TotalCostMoney { get; private set; }
    public long PossessionMoney { get; private set; }

    public IEnumerator Update_Info(PetData target)
    {
        // Bag and storage are fetched before the materials are listed, because GetPossessionNum
        // counts in them.
        yield return CommonApi.GetInventoryItemListStart(reply => bag = reply.inBag);
        yield return CommonApi.ListupGarageStart((items, _) => garage = items);
        yield return CommonApi.GetCharaMoneyStart(reply => PossessionMoney = reply.inAccountMoney);
        PetData = target;
        NeedMaterial.Clear();
        if (target.petsElement is not { } kind)
            yield break;
        TotalCostMoney = kind.evo_cost;
        // A pet must have reached the last level of its present form.
        IsLvEnough = target.st_lv >= kind.max_lv;
        foreach (var need in kind.evo_items)
        {
            // Entries without an item number or a count are skipped, and so are items that the
            // item data do not know.
            if (need is { evo_item_no: > 0, need_cnt: > 0 } && GlobalResources.instance.itemData.Find(need.evo_item_no) is { } item)
                NeedMaterial.Add(new(item.jpName, need.need_cnt, GetPossessionNum(need.evo_item_no)));
        }
    }

    public IEnumerator EvolutionTask(Action<ServerApiResult>? callback)
    {
        // Starts as a failure, so the callback gets one if no answer is delivered.
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonApi.PetEvolveStart(answer => result = answer, PetData.pet_uid);
        if (result == GAMEAPIRESULT_OK)
            yield return Update_TakePetInfo();
        callback?.Invoke(result);
    }

    /// <summary>Fetches the pet again after it has changed, and with it the materials for its next form.</summary>
    public IEnumerator Update_TakePetInfo()
    {
        PetData? evolved = null;
        yield return CommonApi.GetPetInfoStart(pet => evolved = pet, PetData.pet_uid);
        // Without an answer the old pet stays.
        if (evolved is not { } now)
            yield break;
        // The old data tell whether the pet accompanies the character. If so, the character gets
        // the new kind, and the server is told again that the pet comes along.
        if (PetData.IsTakenBy(PlayerController.inst.playerNo))
        {
            PlayerController.inst.TakePetNo = now.pet_no;
            yield return CommonApi.PetChangeTakingStart(_ => { }, PetData.pet_uid, 1);
        }
        // Only the pet is replaced here; the materials and the money stay as Update_Info left
        // them.
        PetData = now;
    }

    /// <summary>Number of pieces of an item in bag and storage that the player has not locked.</summary>
    public int GetPossessionNum(int item_no) => bag.Concat(garage).Where(item => item.itemNo == item_no && !item.locked).Sum(item => item.itemCount);
}
