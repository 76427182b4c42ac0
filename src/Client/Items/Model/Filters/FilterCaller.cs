using static AvatarWarehouseConstants;
using static ItemElement;
using Bag = InventoryListResponsePacket.Bag;

namespace Morvik.Filter;

public static class FilterCaller
{
    /// <summary>Removes all items from a list that at least one of the filters rejects.</summary>
    public static void Filter(List<Bag> bags, ItemKindFilter? kind, KeywordFilter? keyword, ItemSubKindFilter? subKind, Predicate<Bag>? check) =>
        bags.RemoveAll(bag => bag.itemElement is not { } item
            ? kind is not null || subKind is not null || keyword is not null || !(check?.Invoke(bag) ?? true)
            : !(kind?.Check(item.itemKind) ?? true) || !(subKind?.Check(item) ?? true) || !(keyword?.Check(item.jpName) ?? true) || !(check?.Invoke(bag) ?? true));

    /// <summary>Sets the filters for a category of weapons and armour, or of costumes.</summary>
    public static void GenerateItemKindFilter(ItemKindFilter kind, ref ItemSubKindFilter? subKind, ItemCategory category, bool isAvatar)
    {
        if (category != ItemCategory.ARMOR_ALL)
            kind.AddKind(isAvatar ? NewItemKind.AVATAR_WEAPON : NewItemKind.WEAPON);
        if (category != ItemCategory.WEAPON_ALL)
            kind.AddKind(isAvatar ? NewItemKind.AVATAR_ARMOR : NewItemKind.ARMOR);
        if (category is ItemCategory.ALL or ItemCategory.WEAPON_ALL or ItemCategory.ARMOR_ALL)
            subKind = null;
        else if (Enum.IsDefined(category))
            // For all other categories, the sub-type has the same name as the category.
            (subKind ??= new()).AddKind(Enum.Parse<NewItemSubKind>(category.ToString()), isWeapon: category <= ItemCategory.ONE_HAND_CANE);
    }
}
