using System.Collections;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM.IntegrateEquip;

public partial class EquipData
{
    /// <summary>Calls back with the best that the player has for the open parts of a group; parts for which there is nothing are left out.</summary>
    public IEnumerator RecommendSet(Action<Dictionary<EquipPart, long>> callback, EquipGroup equipGroup)
    {
        // Both pages of accessories are filled at once.
        if (equipGroup == EquipGroup.Accessory2)
            equipGroup = EquipGroup.Accessory1;
        yield return CurrentEquipSet();
        if (currentEquipSet is null)
            yield break;
        var found = equipGroup == EquipGroup.Pet
            ? META.SearchRecommendPet(petBoxInfoList ?? [])
            : META.SearchRecommendEquip((inventoryInfoList ?? []).FindAll(item => IsFreeFor(item, equipGroup)), equipGroup);
        callback(found.Where(best => best.Value > 0 && CheckSlotRelease(best.Key)).ToDictionary());
    }

    // What serves another group stays there.
    bool IsFreeFor(Bag item, EquipGroup group)
    {
        var own = META.ToMeta(GetEquipPartsInCurrentEquipSet(item.itemUniqueNo)).equipGroup;
        return IsAtHand(item, group) && (own is EquipGroup.None || own == group || own == EquipGroup.Accessory2 && group == EquipGroup.Accessory1);
    }
}
