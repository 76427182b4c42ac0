/*
 * Maps an element to the name, icon, frame and colour that show it. The number from
 * GetElementLevel1 serves as the index into the tables, and LookOf does the lookup with a fallback
 * for numbers outside them. IsHighElement switches icons and frames to the variants for strong
 * elements, while names and colours do not depend on the level. Overloads for items and bags first
 * work out the element and then take the same path.
 */
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;

// Names, icons and colours of elements such as fire. Elements of level 11 or higher have their own icons and frames.
public partial class CommonUtilBase
{
    const int HighLevel = 11;

    /// <summary>
    /// This table and the colour tables below share one index, 0 to 6, so their entries must stay
    /// in the same order.
    /// </summary>
    static readonly StringTable.TableData[] ElementNames =
        [ElementTypeUI1, ElementTypeUI2, ElementTypeUI3, ElementTypeUI4, ElementTypeUI5, ElementTypeUI6, ElementTypeUI7];

    static readonly Color[] AttackColors =
        [Color.White, new(1, 0.168f, 0.082f), new(0, 0.505f, 0.886f), new(0, 1, 0), new(0.901f, 0.772f, 0), new(1, 1, 0), new(0.698f, 0.49f, 0.85f)];

    static readonly Color[] DefenceColors =
        [Color.White, new(0.745f, 0.196f, 0.023f), new(0, 0.207f, 0.619f), new(0, 0.674f, 0), new(0.525f, 0.4f, 0), new(0.772f, 0.752f, 0), new(0.372f, 0.156f, 0.533f)];

    /// <summary>
    /// Entry 0 is fully transparent, unlike the white returned when an item has no fixed element.
    /// </summary>
    static readonly Color[] FixedElementColors =
        [new(0, 0, 0, 0), new(1, 0, 0), new(0, 1, 1), new(0, 1, 0), new(0.94f, 0.55f, 0.39f), new(0.9f, 0.9f, 0.8f), new(0.5f, 0.2f, 0.5f)];

    public static bool IsHighElement(ElementType element) => GetElementLevel(element) >= HighLevel;

    public static string GetElementTypeName(ElementType element) => StringTable.GetStringTable(LookOf(element, ElementNames, ElementTypeUI1));

    /// <summary>
    /// Only numbers 1 to 6 have icons; others give an empty string. Number 3 gives "element_3" at
    /// level 10 and "element_f_3" at level 11.
    /// </summary>
    public static string GetElementIconName(ElementType element) =>
        GetElementLevel1(element) is >= 1 and <= 6 and var kind ? $"element_{(IsHighElement(element) ? "f_" : "")}{kind}" : "";

    /// <summary>Icon of the element that an item gives to equipment.</summary>
    public static string GetElementIconName(int itemNo) => GetElementIconName(GetElementTypeByBuffItem(itemNo));

    public static string GetElementIconFrame(Bag bag) => ElementFrame(GetElementType(bag));
    /// <summary>
    /// Uses the element that the item in itemElement gives, not the element of the bag entry
    /// itself.
    /// </summary>
    public static string GetElementIconFrameForElementGranr(Bag bag) => ElementFrame(GetElementTypeByBuffItem(bag.itemElement));

    public static Color GetElementDamageColor(ElementType elementType, bool isAttack) =>
        LookOf(elementType, isAttack ? AttackColors : DefenceColors, Color.White);

    /// <summary>Background colour for items whose element is fixed and cannot be changed.</summary>
    public static Color GetAstraElementColor(ItemElement item) =>
        FixedElement(item) is { } element ? LookOf(element, FixedElementColors, Color.White) : Color.White;

    static string ElementFrame(ElementType element)
    {
        var frames = GameConstants.ICON_FRAME_ELEMENTS;
        // Frame 0 serves elements below the high level and also numbers without a frame, so the
        // frame table must not be empty.
        return IsHighElement(element) ? LookOf(element, frames, frames[0]) : frames[0];
    }

    /// <summary>
    /// Checks both bounds, so a negative number or one past the end gives the fallback instead of
    /// an exception. With 7 entries, 6 is the last valid number and 7 gives the fallback.
    /// </summary>
    static T LookOf<T>(ElementType element, T[] looks, T other) =>
        GetElementLevel1(element) is var kind && kind >= 0 && kind < looks.Length ? looks[kind] : other;
}
