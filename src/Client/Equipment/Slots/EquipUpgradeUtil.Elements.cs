using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

// Which stones raise the element of which equipment.
public static partial class EquipUpgradeUtil
{
    /// <summary>Whether a stone raises the element of an item: one of the first level, or one that the item has by nature, which some stones alone can raise.</summary>
    public static bool CheckElementStrengthening(ItemElement stone, Bag target)
    {
        if (!stone.isElementStrengtheningCategory || target.itemElement is not { } equipment)
            return false;
        var element = CommonUtilBase.GetElementLevel1ByBuffItem(stone);
        return !stone.isElementStrengthening2 && (int)CommonUtilBase.GetElementTypeByBuffItem(target.tables.itemData.Find(target.element)) == element
            || equipment.IsSameGroupElementFixEquip((ElementType)element);
    }

    /// <summary>The stones among some items that raise an item's element, by their own numbers.</summary>
    public static Dictionary<long, Bag> CanElementStrengtheningUseList(Bag target, IEnumerable<Bag> allItems) =>
        Where(allItems, item => !item.locked && CheckElementStrengthening(item.itemElement!, target)).ToDictionary(item => item.itemUniqueNo);
}
