/*
 * Keeps the loaded contents of the normal and the extra bead case in step with the server. The
 * public methods pass the matching request and list to PutOrbIn or TakeOrbOut, which change the
 * list only after the server has answered OK. Taking a bead out also lowers the cached number of
 * payment items, so SoulOrbCaseCostItemCount should have run before.
 */
using System.Collections;
using static ServerApiResult;

namespace GELM.IntegrateEquip;

// The two bead cases (for soul orbs), which do not belong to the equipment slots.
public partial class EquipData
{
    /// <summary>
    /// Null means not counted yet and makes SoulOrbCaseCostItemCount request the data; 0 is a known
    /// count and does not.
    /// </summary>
    int? _soulOrbCaseCostItemCount;

    public List<long> soulOrbCaseAffectList => Worn.soulOrbCaseAffectList ?? [];
    public List<long> soulOrbExCaseAffectList => Worn.extraSoulOrbCaseAffectList ?? [];
    public int soulOrbCaseCapacity => Worn.soulOrbCaseCapacity;
    public int soulOrbExCaseCapacity => Worn.extraSoulOrbCaseAffectCount;
    public int usedSoulOrbCaseCapacity => CalcUsedCaseCapacity(soulOrbCaseAffectList);
    public int usedSoulOrbExCaseCapacity => CalcUsedCaseCapacity(soulOrbExCaseAffectList);
    public int usedSoulOrbCaseMaxIndex => soulOrbCaseAffectList.FindLastIndex(uid => uid > 0);
    public int usedSoulOrbExCaseMaxIndex => soulOrbExCaseAffectList.FindLastIndex(uid => uid > 0);
    /// <summary>
    /// -1 if no slot is free, which PutOrbIn rejects. With the contents 5, 0, 7 this is 1, while
    /// usedSoulOrbCaseMaxIndex is 2.
    /// </summary>
    public int emptySoulOrbCaseIndex => soulOrbCaseAffectList.FindIndex(uid => uid <= 0);
    public int emptySoulOrbExCaseIndex => soulOrbExCaseAffectList.FindIndex(uid => uid <= 0);

    /// <summary>Number of the player's items that can be used to pay for taking out a bead.</summary>
    public int soulOrbCaseCostItemCount
    {
        get => _soulOrbCaseCostItemCount ?? 0;
        set => _soulOrbCaseCostItemCount = value;
    }

    public int GetSoulOrbCaseIndex(long uid) => soulOrbCaseAffectList.IndexOf(uid);
    public int GetSoulOrbExCaseIndex(long uid) => soulOrbExCaseAffectList.IndexOf(uid);

    /// <summary>Number of beads with this item ID in both cases.</summary>
    public int CalcSoulOrbCaseSameCount(int itemNo) =>
        soulOrbCaseAffectList.Concat(soulOrbExCaseAffectList).Count(uid => GetInventoryInfoByUid(uid).itemNo == itemNo);

    public IEnumerator SoulOrbCaseCostItemCount(Action<int>? callback = null, bool isForce = false)
    {
        if (isForce || _soulOrbCaseCostItemCount is null)
        {
            var costItem = Constants.soulOrbCaseUnmarkCostItemNo;
            var count = 0;
            // Add runs for the bag and for the garage and sums both into count. The bag may come
            // from loaded data, but the garage is requested for each new count.
            yield return InventoryInfos(Add, isForce);
            yield return CommonApi.ListupGarageStart((items, _) => Add(items));
            _soulOrbCaseCostItemCount = count;

            // Stacks count with their size and locked ones not at all: stacks of 5 and 3 and a
            // locked one of 4 give 8.
            void Add(InventoryListResponsePacket.Bag[] items) => count += items.Where(item => item.itemNo == costItem && !item.locked).Sum(item => item.itemCount);
        }
        callback?.Invoke(soulOrbCaseCostItemCount);
    }

    /// <summary>
    /// The parameter counts beads, not items. If a bead costs 3 items, taking out 2 lowers the
    /// number from 10 to 4.
    /// </summary>
    public void UsedSoulOrbCaseCost(int count) => soulOrbCaseCostItemCount -= count * Constants.soulOrbCaseUnmarkCostCount;

    public IEnumerator PutOnSoulOrbCase(Action<ServerApiResult>? callback, long uid, int index) =>
        PutOrbIn(callback, uid, index, CommonApi.SoulOrbCaseMarkingStart, soulOrbCaseAffectList);

    public IEnumerator PutOnSoulOrbCaseEx(Action<ServerApiResult>? callback, long uid, int index) =>
        PutOrbIn(callback, uid, index, CommonApi.SoulOrbExCaseMarkingStart, soulOrbExCaseAffectList);

    public IEnumerator TakeOffSoulOrbCase(Action<ServerApiResult> callback, int index) =>
        TakeOrbOut(callback, index, CommonApi.SoulOrbCaseUnMarkingStart, soulOrbCaseAffectList);

    public IEnumerator TakeOffSoulOrbCaseEx(Action<ServerApiResult> callback, int index) =>
        TakeOrbOut(callback, index, CommonApi.SoulOrbExCaseUnMarkingStart, soulOrbExCaseAffectList);

    // Puts a bead into a slot of its case. If the case is full, the slot's index is negative, which counts as a failure.
    static IEnumerator PutOrbIn(Action<ServerApiResult>? callback, long uid, int index, Func<Action<ServerApiResult>, long, int, TaskHandle> send, List<long> orbs)
    {
        var result = GAMEAPIRESULT_FAIL;
        if (uid > 0 && index >= 0)
            yield return send(answer => result = answer, uid, index);
        if (result == GAMEAPIRESULT_OK)
            Write(orbs, index, uid);
        callback?.Invoke(result);
    }

    IEnumerator TakeOrbOut(Action<ServerApiResult> callback, int index, Func<Action<ServerApiResult>, long, TaskHandle> send, List<long> orbs)
    {
        var result = GAMEAPIRESULT_FAIL;
        // An index outside the list gives 0, just like an empty slot, so in both cases no request
        // is sent and the failure is reported.
        if (orbs.ElementAtOrDefault(index) is > 0 and var uid)
            yield return send(answer => result = answer, uid);
        if (result == GAMEAPIRESULT_OK)
        {
            Write(orbs, index, 0);
            UsedSoulOrbCaseCost(1);
        }
        callback(result);
    }

    /// <summary>
    /// Skips a missing list or an index outside it instead of throwing. An ID of 0 empties the
    /// slot. Apply uses this for the equipment cases too.
    /// </summary>
    static void Write(List<long>? slots, int index, long uid)
    {
        if (index >= 0 && index < slots?.Count)
            slots[index] = uid;
    }
}
