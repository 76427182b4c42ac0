/*
 * Works out the element of equipment and its level from three sources: the table of fixed
 * elements, the item's script, and the buff of another item that was used on it. Each source
 * yields one ElementType number, whose last digit is the kind and whose tens are the level minus
 * one. For a bag entry, the item's own element goes first, and the other item is looked up only
 * when that is 0. The level methods take the same number apart, so when nothing is found they see
 * 0, which reads as kind 0 at level 1.
 */
using System.Globalization;
using Bag = InventoryListResponsePacket.Bag;

// Finds the element of equipment. It is either fixed for the type of item, named in the item's script, or added later with another item.
public partial class CommonUtilBase
{
    const string ResistanceEntry = "upProperElementResistRate", AttackEntry = "upProperElementUpRate";

    public static ElementType GetElement(BuffExElement buff) => (ElementType)buff.effect_value;
    /// <summary>
    /// The first buff decides; an empty list gives 0.
    /// </summary>
    public static ElementType GetElement(List<BuffExElement> buffs) => buffs.Count > 0 ? GetElement(buffs[0]) : default;

    public static ElementType GetElementTypeByBuff(int buffId) => GetElement(GlobalResources.instance.buffExData.Find(buffId));

    /// <summary>Element that this item gives to equipment when it is used on it.</summary>
    public static ElementType GetElementTypeByBuffItem(ItemElement? item) => item is null ? default : GetElement(item.tables.buffExData.Find(item.generalValue1));
    public static ElementType GetElementTypeByBuffItem(int itemNo) => GetElementTypeByBuffItem(GlobalResources.instance.itemData.Find(itemNo));

    /// <summary>
    /// Stops at the first matching entry that has an argument. "upProperElementUpRate 3 2" gives 3
    /// + 10 * 2 = 23, wind at level 3; without the last word it gives 3, wind at level 1.
    /// </summary>
    public static ElementType GetElementType(string script)
    {
        foreach (var entry in script.Split(';', StringSplitOptions.RemoveEmptyEntries))
        {
            var words = entry.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if ((entry.Contains(ResistanceEntry) || entry.Contains(AttackEntry)) && words.Length > 1)
                return (ElementType)(Number(words, 1) + 10 * Number(words, 2));
        }
        return default;

        // A missing or unreadable word counts as 0, so a short entry does not throw.
        static int Number(string[] words, int at) =>
            at < words.Length && int.TryParse(words[at], NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : 0;
    }

    /// <summary>
    /// The script is read only if FixedElement returns null; a fixed value of 0 would still win.
    /// </summary>
    public static ElementType GetElementType(ItemElement item) => FixedElement(item) ?? GetElementType(item.script);

    public static ElementType GetElementType(Bag bag) =>
        bag.itemElement is { } item && GetElementType(item) is not 0 and var own ? own : GetElementTypeByBuffItem(bag.tables.itemData.Find(bag.element));

    /// <summary>The element without its level, for example fire for "fire, level 3".</summary>
    public static int GetElementLevel1(ElementType element) => (int)element % 10;
    public static int GetElementLevel1(Bag bag) => GetElementLevel1(GetElementType(bag));
    public static int GetElementLevel1(string script) => GetElementLevel1(GetElementType(script));
    /// <summary>
    /// Takes the number of the item that gives the element, not a buff ID.
    /// </summary>
    public static int GetElementLevel1ByBuff(int itemNo) => GetElementLevel1(GetElementTypeByBuffItem(itemNo));
    public static int GetElementLevel1ByBuffItem(ItemElement? item) => GetElementLevel1(GetElementTypeByBuffItem(item));

    public static int GetElementLevel(ElementType element) => (int)element / 10 + 1;
    public static int GetElementLevel(Bag bag) => GetElementLevel(GetElementType(bag));
    public static int GetElementLevel(string script) => GetElementLevel(GetElementType(script));
    public static int GetElementLevelByBuff(int itemNo) => GetElementLevel(GetElementTypeByBuffItem(itemNo));
    public static int GetElementLevelByBuffItem(ItemElement? item) => GetElementLevel(GetElementTypeByBuffItem(item));

    /// <summary>
    /// Asks the script first, in contrast to GetElementType, because the script can tell attack
    /// from defence.
    /// </summary>
    public static HiElementType CheckResistHightElement(ItemElement item) =>
        CheckResistHightElement(item.script) is not HiElementType.None and var side ? side
        : FixedElement(item) is not null ? HiElementType.Both
        : HiElementType.None;

    /// <summary>
    /// A script with both entries counts as Defense, since that test comes first.
    /// </summary>
    public static HiElementType CheckResistHightElement(string script) =>
        script.Contains(ResistanceEntry) ? HiElementType.Defense : script.Contains(AttackEntry) ? HiElementType.Attack : HiElementType.None;

    static ElementType? FixedElement(ItemElement item) =>
        item.tables.itemElementFixEquipData.Find(item.itemNo)?.GetElementType();
}
