using static EquipListResponsePacket;
using Bag = InventoryListResponsePacket.Bag;

public partial class ItemBagController
{
    protected override IEnumerable<EquipValue> ValuesOf(Bag item) => item.itemElement is { isWeapon: true } or { isArmor: true } && !IsEquip(item)
        ? EquipValue.Compare(item, WornInItsPlace(item.itemElement))
        : EquipValue.Of(item);

    /// <summary>What would be taken off for an item of that kind; an empty item when its place is free.</summary>
    Bag WornInItsPlace(ItemElement kind)
    {
        var worn = equipListPacket?.inEquipItemList ?? [];
        return items.Find(item => kind.isWeapon
            ? item.itemUniqueNo == worn.ElementAtOrDefault((int)EquipParts.Right)
            : worn.Contains(item.itemUniqueNo) && item.itemElement is { isArmor: true } other && other.itemsubKind == kind.itemsubKind);
    }
}
