/*
 * Defines the checks for items that go into equipment slots. They share the kind USE with
 * consumables, so only their sub-kinds set them apart, and even the check for the category has to
 * list some. The narrower checks split the sub-kinds by the equipment they are for, without
 * overlap.
 */
using static ItemElement.NewItemKind;
using static ItemElement.NewItemSubKind;
using static StringTable.TableData;

// What goes into the slots of equipment.
public partial class ItemDispCheck
{
    /// <summary>
    /// Because it has sub-kinds, IsFilled looks for a matching item here too, unlike for
    /// WeaponGroup, which is always kept.
    /// </summary>
    public static DetailFilteringElement SoulGroup => new($"{Text(ItemBagMenuUI6)}-{Text(CollectBookUI6)}", FilteringArea.soulKind, Category.soul, USE,
    [
        SLOT_ATTACH_ACCESSORY, SLOT_ATTACH_ALL, SLOT_ATTACH_ARMOR, SLOT_ATTACH_BODY, SLOT_ATTACH_HEAD, SLOT_ATTACH_SHIELD, SLOT_ATTACH_TOP_BODY,
        SLOT_ATTACH_UNDER_BODY, SLOT_ATTACH_WEAPON
    ]);

    public static DetailFilteringElement WeaponSoulGroup => new(Text(ItemDetailUI6), FilteringArea.soul, Category.soul, USE, [SLOT_ATTACH_WEAPON]);

    public static DetailFilteringElement ShieldSoulGroup => new(Text(ItemDetailUI52), FilteringArea.soul, Category.soul, USE, [SLOT_ATTACH_SHIELD]);

    public static DetailFilteringElement AccessorySoulGroup => new(Text(ItemDetailUI16), FilteringArea.soul, Category.soul, USE,
    [
        SLOT_ATTACH_ACCESSORY, SLOT_ATTACH_PIERCE, SLOT_ATTACH_NECKLACE, SLOT_ATTACH_BRACELET, SLOT_ATTACH_ANKLET, SLOT_ATTACH_CROWN, SLOT_ATTACH_BELT,
        SLOT_ATTACH_EX_ACCESSORY
    ]);

    public static DetailFilteringElement HeadSoulGroup => new(Text(ItemDetailUI13), FilteringArea.soul, Category.soul, USE, [SLOT_ATTACH_HEAD]);

    public static DetailFilteringElement TopBodySoulGroup => new(Text(ItemDetailUI15), FilteringArea.soul, Category.soul, USE, [SLOT_ATTACH_TOP_BODY]);

    public static DetailFilteringElement UnderBodySoulGroup => new(Text(ItemDetailUI14), FilteringArea.soul, Category.soul, USE, [SLOT_ATTACH_UNDER_BODY]);

    /// <summary>
    /// SLOT_ATTACH_ALL is listed here and in SoulGroup, but not in the checks for single parts.
    /// </summary>
    public static DetailFilteringElement ArmorSoulGroup => new(Text(CollectBookUI17), FilteringArea.soul, Category.soul, USE,
    [
        SLOT_ATTACH_ALL, SLOT_ATTACH_ARMOR, SLOT_ATTACH_BODY
    ]);
}
