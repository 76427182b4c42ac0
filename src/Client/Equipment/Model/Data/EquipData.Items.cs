using Bag = InventoryListResponsePacket.Bag;

namespace GELM.IntegrateEquip;

// Items that are known already.
public partial class EquipData
{
    /// <summary>The item of that number; an empty one when it is not there.</summary>
    public Bag GetInventoryInfoByUid(long uid) => inventoryInfoList?.Find(item => item.itemUniqueNo == uid) ?? default;

    public bool RemoveFromInventoryInfoByUid(long uid) => Remove(inventoryInfoList, uid);
    public bool RemoveFromAvatarInventoryInfoByUid(long uid) => Remove(avatarInventoryInfoList, uid);

    /// <summary>A costume went back into the wardrobe.</summary>
    public void AddAvatarFromBag(Bag item)
    {
        RemoveFromInventoryInfoByUid(item.itemUniqueNo);
        avatarInventoryInfoList?.Add(item with { isDummy = true });
    }

    /// <summary>A costume came out of the wardrobe.</summary>
    public void AddAvatarFromGarage(Bag item)
    {
        RemoveFromAvatarInventoryInfoByUid(item.itemUniqueNo);
        inventoryInfoList?.Add(item with { isDummy = false });
    }

    /// <summary>Whether something is only hired, and gone once it is taken off.</summary>
    public static bool IsLostWhenOff(Bag item) => item.itemElement is { isJewel: true, generalValue1: > 0 };

    /// <summary>Takes away what went home when it was taken off: hired things, and costumes that were lent.</summary>
    public void RemoveValidJewel(long uid)
    {
        if (IsLostWhenOff(GetInventoryInfoByUid(uid)) || Remove(lent, uid))
            RemoveFromInventoryInfoByUid(uid);
    }

    public long GetUidInCurrentEquipSet(EquipPart part) => currentEquipSet?.GetValueOrDefault(part) ?? 0;

    public Bag GetItemInfoInCurrentEquipSet(EquipPart part) =>
        !META.IsPet(part) && GetUidInCurrentEquipSet(part) is > 0 and var uid ? GetInventoryInfoByUid(uid) : default;

    /// <summary>Where an item is worn; the first place of those that it covers. Pets have numbers of their own.</summary>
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
