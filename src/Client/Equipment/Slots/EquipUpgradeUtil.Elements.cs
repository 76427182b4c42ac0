using Bag = InventoryListResponsePacket.Bag;
using EquipParts = EquipListResponsePacket.EquipParts;

namespace Equip;

// Rules for the elements of equipment.
public static partial class EquipUpgradeUtil
{
    /// <summary>Job rank from which on the strongest elements can be used.</summary>
    public const int RankOfStrongElements = 6;

    /// <summary>Whether an element is one of the strongest, which are restricted to late jobs.</summary>
    public static bool IsStrongElement(ElementType element) => CommonUtilBase.GetElementLevel(element) > MostElementLevel;

    /// <summary>
    /// Whether an item can get one of the strongest elements: it must be fully upgraded, and made for the character's job.
    /// </summary>
    public static bool CanHaveStrongElement(Bag item, int job) =>
        item.itemElement is { isMebiusFlg: true } kind && item.upgrade_count >= kind.upgMaxLv && kind.CheckEquipJobAllTree(job);

    /// <summary>
    /// Places whose items have to be taken off when a worn item gets a strong element, since different strong elements cannot be worn
    /// together.
    /// </summary>
    /// <param name="worn">Equipment that is worn now.</param>
    /// <param name="target">Unique number of the item that gets the element.</param>
    /// <param name="given">The new element.</param>
    public static List<EquipParts> GetRepelledParts(IReadOnlyDictionary<EquipParts, Bag> worn, long target, ElementType given)
    {
        if (!IsStrongElement(given) || !worn.Values.Any(item => item.itemUniqueNo == target))
            return [];
        List<EquipParts> repelled = [.. worn.Where(other => other.Value.itemUniqueNo != target && CommonUtilBase.GetElementType(other.Value) is var element
            && IsStrongElement(element) && CommonUtilBase.GetElementLevel1(element) is not 0 and var kind
            && kind != CommonUtilBase.GetElementLevel1(given)).Select(other => other.Key)];
        // The left hand cannot hold anything without a weapon in the right hand.
        if (repelled.Contains(EquipParts.Right) && worn.ContainsKey(EquipParts.Left) && !repelled.Contains(EquipParts.Left))
            repelled.Add(EquipParts.Left);
        return repelled;
    }

    /// <summary>
    /// Whether a stone can raise the element of an item: either an added element of the first level, or a natural element, for which there
    /// are special stones.
    /// </summary>
    public static bool CheckElementStrengthening(ItemElement stone, Bag target)
    {
        if (!stone.isElementStrengtheningCategory || target.itemElement is not { } equipment)
            return false;
        var element = CommonUtilBase.GetElementLevel1ByBuffItem(stone);
        return !stone.isElementStrengthening2 && (int)CommonUtilBase.GetElementTypeByBuffItem(target.tables.itemData.Find(target.element)) == element
            || equipment.IsSameGroupElementFixEquip((ElementType)element);
    }

    /// <summary>The stones that can raise an item's element, by their unique numbers.</summary>
    public static Dictionary<long, Bag> CanElementStrengtheningUseList(Bag target, IEnumerable<Bag> allItems) =>
        Where(allItems, item => !item.locked && CheckElementStrengthening(item.itemElement!, target)).ToDictionary(item => item.itemUniqueNo);
}
