using System.Collections;
using static ServerApiResult;
using static StringTable.TableData;

namespace GELM.IntegrateEquip;

// Equipment sets that the player has saved. Their numbers start at 1.
public partial class EquipData
{
    public EquipSetLoadResponse?[] equipSetLoadResponses { get; } = new EquipSetLoadResponse?[Constants.equipSetNumMax];

    /// <summary>Items of each saved set, keyed by equipment slot.</summary>
    public Dictionary<EquipPart, long>?[] resistEquipSets { get; } = new Dictionary<EquipPart, long>?[Constants.equipSetNumMax];

    public IEnumerator EquipSetLoadBySeatNo(Action<EquipSetLoadResponse>? callback, int setNo, bool isForce = false) => Load(
        () => equipSetLoadResponses[setNo - 1], () => CommonApi.EquipSetLoadStart(reply => equipSetLoadResponses[setNo - 1] = reply, setNo), callback, isForce);

    public IEnumerator EquipSetLoad(Action<EquipSetLoadResponse?[]>? callback = null, bool isForce = false)
    {
        for (var setNo = 1; setNo <= equipSetLoadResponses.Length; setNo++)
            yield return EquipSetLoadBySeatNo(null, setNo, isForce);
        callback?.Invoke(equipSetLoadResponses);
    }

    /// <summary>Calls back with the display names of all sets. If a set has no name, its number is shown.</summary>
    public IEnumerator EquipSetNameList(Action<string[]> callback, bool isForce = false) => EquipSetLoad(sets =>
        callback([.. sets.Select((set, i) => set?.setName is { Length: > 0 } name ? name : $"{StringTable.GetStringTable(IntegrateEquipSetLabel7)}{i + 1}")]), isForce);

    /// <summary>Calls back with the name that the player has given to a set.</summary>
    public IEnumerator EquipSetName(Action<string> callback, int setNo, bool isForce = false) =>
        EquipSetLoad(sets => callback(sets.ElementAtOrDefault(setNo - 1)?.setName ?? ""), isForce);

    public void UpdateEquipSetName(int setNo, string setName) => equipSetLoadResponses.ElementAtOrDefault(setNo - 1)?.setName = setName;

    public IEnumerator EquipSetBySetNo(Action<Dictionary<EquipPart, long>>? callback, int setNo, bool isForce = false)
    {
        return Load(() => resistEquipSets[setNo - 1], Read, callback, isForce);

        IEnumerator Read()
        {
            yield return InventoryInfoList(isForce: isForce);
            yield return EquipSetLoadBySeatNo(content => resistEquipSets[setNo - 1] = META.ConvertEquipInfo(content, inventoryInfoList ?? []), setNo);
        }
    }

    /// <summary>
    /// Saves the current equipment, the current costume or both as a set. If only one of them is saved, the other one in the set does not
    /// change.
    /// </summary>
    public IEnumerator SaveEquipSet(Action<ServerApiResult>? callback, int setNo, string name, bool isEquip, bool isAvatar)
    {
        var result = GAMEAPIRESULT_FAIL;
        yield return EquipSetBySetNo(null, setNo);
        yield return CurrentEquipSet();
        if (resistEquipSets[setNo - 1] is { } kept && currentEquipSet is { } worn)
        {
            var equipment = META.ConvertToEquipUids(isEquip ? worn : kept);
            var costume = META.ConvertToAvatarUids(isAvatar ? worn : kept);
            yield return CommonApi.EquipSetSaveStart(reply => result = reply.result, setNo, name, equipment, costume);
            if (result == GAMEAPIRESULT_OK)
            {
                META.MargeEquipInfo(kept, equipment);
                META.MargeAvatarInfo(kept, costume);
                META.OverrideCompositeEquip(kept, inventoryInfoList ?? []);
                UpdateEquipSetName(setNo, name);
                if (equipSetLoadResponses[setNo - 1] is { } content)
                {
                    equipment.CopyTo(content.equipItemList, 0);
                    costume.CopyTo(content.avatarItemList, 0);
                }
            }
            else
                yield return EquipSetBySetNo(null, setNo, isForce: true);
        }
        callback?.Invoke(result);
    }

    /// <summary>Equips a saved set. Items that can no longer be equipped are left out.</summary>
    public IEnumerator LoadEquipSet(Action<ServerApiResult>? callback, int setNo, bool isEquip, bool isAvatar)
    {
        var result = GAMEAPIRESULT_FAIL;
        yield return CommonApi.EquipSetEquipStart(reply => result = reply.result, setNo, isEquip, isAvatar);
        // Stores the number of the equipped set, because the skill and the gesture that switch to the next set continue from it.
        if (result == GAMEAPIRESULT_OK && isEquip)
            PlayerController.inst.useEquipSetNo = setNo;
        if (result == GAMEAPIRESULT_OK && isAvatar)
            PlayerController.inst.useAvatarSetNo = setNo;
        yield return CurrentEquipSet(isForce: true);
        // The ranks of the equipment have changed, so the bonuses must be requested again.
        buffAffectInfoResponse = null;
        callback?.Invoke(result);
    }
}
