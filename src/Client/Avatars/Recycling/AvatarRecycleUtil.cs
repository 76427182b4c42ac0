using Equip;
using Bag = InventoryListResponsePacket.Bag;

/// <summary>What may become of costumes that nobody wears any more. The server asks the same rules.</summary>
public static partial class AvatarRecycleUtil
{
    /// <summary>Whether an item may be given away for a token.</summary>
    public static bool CheckMaterialToAvatarRecycle(Bag item, ConsumableEquipChecker? equipChecker) =>
        item is { itemUniqueNo: > 0, locked: false, itemElement: { isAvatar: true, isRecycle: false } } && equipChecker?.CheckConsumable(item.itemUniqueNo) != true;

    /// <summary>Whether an item may become another one together with others.</summary>
    public static bool CheckAvatarRecycle2FromInventory(Bag item, ConsumableEquipChecker? checker) =>
        item is { locked: false, itemElement: { isAvatar: true } element } && checker?.IsUsedAnyAvatar(item.itemUniqueNo) != true
        && element.tables.avatarRecycle2Data.values.Any(recipe => recipe.base_item == item.itemNo);

    /// <summary>Whether a recipe can use an item up. Whether it is locked is asked elsewhere.</summary>
    public static bool CheckMaterialToAvatarRecycle2(Bag item, AvatarRecycle2Element? recipe, ConsumableEquipChecker? checker) =>
        recipe is not null && item.itemElement is { isTrade: 1, isRecycle: false } element
        && (element.itemKind, element.itemsubKind) == (recipe.material_category, recipe.material_sub_category) && element.itemNo != recipe.create_item
        && checker?.IsUsedAnyAvatar(item.itemUniqueNo) != true;
}
