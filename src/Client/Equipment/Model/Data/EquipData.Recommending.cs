using System.Collections;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM.IntegrateEquip;

public partial class EquipData
{
    /// <summary>
    /// Calls back with the player's best items for the unlocked slots of an equipment group. Slots without a suitable item are left out.
    /// </summary>
    public IEnumerator RecommendSet(Action<Dictionary<EquipPart, long>> callback, EquipGroup equipGroup)
    {
        // The window shows the accessories on two pages, but they are one group. So the second page is treated like the first.
        if (equipGroup == EquipGroup.Accessory2)
            equipGroup = EquipGroup.Accessory1;
        yield return CurrentEquipSet();
        if (currentEquipSet is null)
            yield break;
        yield return InventoryInfoList();
        // Equipped items come first, so that they are replaced only by better ones.
        List<Bag> items = [.. (inventoryInfoList ?? []).Where(item => IsFreeFor(item, equipGroup))
            .OrderBy(item => GetEquipPartsInCurrentEquipSet(item.itemUniqueNo) == EquipPart.None).ThenBy(item => item.itemUniqueNo)];
        var pets = petBoxInfoList ?? [];
        var best = Search();
        // If the selected items need more space than the case has, the first one that does not fit is excluded and the search is repeated.
        while (FindTooLarge(best, equipGroup) is { } tooLarge)
        {
            items = items.FindAll(item => item.itemUniqueNo != tooLarge);
            pets = pets.FindAll(pet => pet.pet_uid != tooLarge);
            best = Search();
        }
        callback(best);

        Dictionary<EquipPart, long> Search() =>
            (equipGroup == EquipGroup.Pet ? META.SearchRecommendPet(pets, CheckSlotRelease) : META.SearchRecommendEquip(items, equipGroup, CheckSlotRelease))
            .Where(found => found.Value > 0 && CheckSlotRelease(found.Key)).ToDictionary();
    }

    long? FindTooLarge(Dictionary<EquipPart, long> best, EquipGroup group)
    {
        int? room = group switch
        {
            EquipGroup.Crystal => crystalCaseCapacity,
            EquipGroup.Element => elementCaseCapacity,
            EquipGroup.Resist => resistCaseCapacity,
            EquipGroup.Pet => petCaseCapacity,
            _ => null,
        };
        foreach (var (_, uid) in best.OrderBy(found => found.Key))
        {
            room -= (group == EquipGroup.Pet
                ? petBoxInfoList?.Find(pet => pet.pet_uid == uid).petsElement?.caseCapacitySize
                : GetInventoryInfoByUid(uid).itemElement?.caseCapacitySize) ?? 1;
            if (room < 0)
                return uid;
        }
        return null;
    }

    // Whether an item can be used for an equipment group. It must not be equipped in another group, unless it has the same effect in a
    // case.
    bool IsFreeFor(Bag item, EquipGroup group)
    {
        var own = META.ToMeta(GetEquipPartsInCurrentEquipSet(item.itemUniqueNo)).equipGroup;
        return IsAtHand(item, group) && (own is EquipGroup.None || own == group || own == EquipGroup.Accessory2 && group == EquipGroup.Accessory1
            || IsBetterInCase(item, group));
    }
}
