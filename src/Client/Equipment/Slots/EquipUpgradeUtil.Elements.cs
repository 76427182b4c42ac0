using Bag = InventoryListResponsePacket.Bag;
using EquipParts = EquipListResponsePacket.EquipParts;

namespace Equip;

// Which equipment can have which element.
public static partial class EquipUpgradeUtil
{
    /// <summary>From this rank of jobs on, the strongest elements are open.</summary>
    public const int RankOfStrongElements = 6;

    /// <summary>Whether an element is one of the strongest.</summary>
    public static bool IsStrongElement(ElementType element) => CommonUtilBase.GetElementLevel(element) > MostElementLevel;

    /// <summary>Whether a strong element takes to an item: only to what has been upgraded to its end, and in the hands of those for whom it is made.</summary>
    public static bool CanHaveStrongElement(Bag item, int job) =>
        item.itemElement is { isMebiusFlg: true } kind && item.upgrade_count >= kind.upgMaxLv && kind.CheckEquipJobAllTree(job);

    /// <summary>The places from which things come off when a worn item gets a strong element, since two kinds of them do not go together.</summary>
    /// <param name="worn">What is worn now.</param>
    /// <param name="target">The item's own number.</param>
    /// <param name="given">The new element.</param>
    public static List<EquipParts> GetRepelledParts(IReadOnlyDictionary<EquipParts, Bag> worn, long target, ElementType given)
    {
        if (!IsStrongElement(given) || !worn.Values.Any(item => item.itemUniqueNo == target))
            return [];
        List<EquipParts> repelled = [.. worn.Where(other => other.Value.itemUniqueNo != target && CommonUtilBase.GetElementType(other.Value) is var element
            && IsStrongElement(element) && CommonUtilBase.GetElementLevel1(element) is not 0 and var kind
            && kind != CommonUtilBase.GetElementLevel1(given)).Select(other => other.Key)];
        // The left hand holds nothing without the right one.
        if (repelled.Contains(EquipParts.Right) && worn.ContainsKey(EquipParts.Left) && !repelled.Contains(EquipParts.Left))
            repelled.Add(EquipParts.Left);
        return repelled;
    }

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
