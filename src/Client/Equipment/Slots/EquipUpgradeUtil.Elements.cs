using Bag = InventoryListResponsePacket.Bag;
using EquipParts = EquipListResponsePacket.EquipParts;

namespace Equip;

// Rules for the elements of equipment, such as fire.
public static partial class EquipUpgradeUtil
{
    /// <summary>Job rank from which on characters can use the strongest elements.</summary>
    public const int RankOfStrongElements = 6;

    /// <summary>Whether an element is one of the strongest, which only high-ranking jobs can use.</summary>
    public static bool IsStrongElement(ElementType element) => CommonUtilBase.GetElementLevel(element) > MostElementLevel;

    /// <summary>
    /// Whether an item can get one of the strongest elements. It must be fully upgraded and made for the character's job.
    /// </summary>
    public static bool CanHaveStrongElement(Bag item, int job) =>
        item.itemElement is { isMebiusFlg: true } kind && item.upgrade_count >= kind.upgMaxLv && kind.CheckEquipJobAllTree(job);

    /// <summary>
    /// Equipment slots whose items must be taken off when an equipped item gets a strong element, because items with different strong
    /// elements cannot be equipped together.
    /// </summary>
    /// <param name="worn">Items that are currently equipped.</param>
    /// <param name="target">Unique ID of the item that gets the element.</param>
    /// <param name="given">The new element.</param>
    public static List<EquipParts> GetRepelledParts(IReadOnlyDictionary<EquipParts, Bag> worn, long target, ElementType given)
    {
        if (!IsStrongElement(given) || !worn.Values.Any(item => item.itemUniqueNo == target))
            return [];
        List<EquipParts> repelled = [.. worn.Where(other => other.Value.itemUniqueNo != target && CommonUtilBase.GetElementType(other.Value) is var element
            && IsStrongElement(element) && CommonUtilBase.GetElementLevel1(element) is not 0 and var kind
            && kind != CommonUtilBase.GetElementLevel1(given)).Select(other => other.Key)];
        // If the right hand's weapon is taken off, the left hand is emptied as well, because it cannot hold anything without that weapon.
        if (repelled.Contains(EquipParts.Right) && worn.ContainsKey(EquipParts.Left) && !repelled.Contains(EquipParts.Left))
            repelled.Add(EquipParts.Left);
        return repelled;
    }

    /// <summary>
    /// Whether a stone can raise the element of an item. An element that was added must be at level 1; an element that belongs to the item
    /// by nature needs a special stone.
    /// </summary>
    public static bool CheckElementStrengthening(ItemElement stone, Bag target)
    {
        if (!stone.isElementStrengtheningCategory || target.itemElement is not { } equipment)
            return false;
        var element = CommonUtilBase.GetElementLevel1ByBuffItem(stone);
        return !stone.isElementStrengthening2 && (int)CommonUtilBase.GetElementTypeByBuffItem(target.tables.itemData.Find(target.element)) == element
            || equipment.IsSameGroupElementFixEquip((ElementType)element);
    }

    /// <summary>Stones that can raise an item's element, keyed by unique ID.</summary>
    public static Dictionary<long, Bag> CanElementStrengtheningUseList(Bag target, IEnumerable<Bag> allItems) =>
        Where(allItems, item => !item.locked && CheckElementStrengthening(item.itemElement!, target)).ToDictionary(item => item.itemUniqueNo);
}
