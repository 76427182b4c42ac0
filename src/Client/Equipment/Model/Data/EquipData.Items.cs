using Bag = InventoryListResponsePacket.Bag;

namespace GELM.IntegrateEquip;

// Looks up items in the lists that have been loaded, and updates these lists.
public partial class EquipData
{
    /// <summary>Item with this unique ID; an empty one if there is none.</summary>
    public Bag GetInventoryInfoByUid(long uid) => inventoryInfoList?.Find(item => item.itemUniqueNo == uid) ?? default;

    public bool RemoveFromInventoryInfoByUid(long uid) => Remove(inventoryInfoList, uid);
    public bool RemoveFromAvatarInventoryInfoByUid(long uid) => Remove(avatarInventoryInfoList, uid);

    /// <summary>Moves a costume from the bag to the wardrobe in the loaded lists.</summary>
    public void AddAvatarFromBag(Bag item)
    {
        RemoveFromInventoryInfoByUid(item.itemUniqueNo);
        avatarInventoryInfoList?.Add(item with { isDummy = true });
    }

    /// <summary>Moves a costume from the wardrobe to the bag in the loaded lists.</summary>
    public void AddAvatarFromGarage(Bag item)
    {
        RemoveFromAvatarInventoryInfoByUid(item.itemUniqueNo);
        inventoryInfoList?.Add(item with { isDummy = false });
    }

    /// <summary>Whether an item is only rented, and is therefore lost when it is taken off.</summary>
    public static bool IsLostWhenOff(Bag item) => item.itemElement is { isJewel: true, generalValue1: > 0 };

    /// <summary>Removes a rented item or a borrowed costume, which is returned when it is taken off.</summary>
    public void RemoveValidJewel(long uid)
    {
        if (IsLostWhenOff(GetInventoryInfoByUid(uid)) || Remove(lent, uid))
            RemoveFromInventoryInfoByUid(uid);
    }

    public long GetUidInCurrentEquipSet(EquipPart part) => currentEquipSet?.GetValueOrDefault(part) ?? 0;

    public Bag GetItemInfoInCurrentEquipSet(EquipPart part) =>
        !META.IsPet(part) && GetUidInCurrentEquipSet(part) is > 0 and var uid ? GetInventoryInfoByUid(uid) : default;

    /// <summary>
    /// Equipment slot that contains an item. If the item covers several slots, it is the first of them. Pets are looked up separately,
    /// because their IDs can be the same as those of items.
    /// </summary>
    public EquipPart GetEquipPartsInCurrentEquipSet(long uid, bool isPet = false) =>
        currentEquipSet?.FirstOrDefault(worn => worn.Value == uid && META.IsPet(worn.Key) == isPet, new(EquipPart.None, 0)).Key ?? EquipPart.None;

    public bool ExistCurrentEquipSet(Predicate<Bag> predicate) =>
        currentEquipSet?.Keys.Select(GetItemInfoInCurrentEquipSet).Any(item => item.itemUniqueNo > 0 && predicate(item)) ?? false;

    public int GetItemNoInCurrentEquipSet(EquipPart part) => GetItemInfoInCurrentEquipSet(part).itemNo;

    public int? GetItemNoInCurrentTry(EquipPart part) => GetItemNoInCurrentEquipSet(part) is >= 1 and var no ? no : null;

    static bool Remove(List<Bag>? items, long uid)
    {
        var at = items?.FindIndex(item => item.itemUniqueNo == uid) ?? -1;
        if (at >= 0)
            items!.RemoveAt(at);
        return at >= 0;
    }
}
