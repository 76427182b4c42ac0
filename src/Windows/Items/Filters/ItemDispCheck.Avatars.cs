/*
 * Defines the checks for costumes, each built anew when it is read so that its label comes from
 * the current string table. AvatarGroup covers both costume kinds, and the others narrow one of
 * them by sub-kinds. The groups property lists them in display order, and AllGroups leaves out
 * those for which IsFilled finds no item.
 */
using static ItemElement.NewItemKind;
using static ItemElement.NewItemSubKind;
using static StringTable.TableData;

// Costumes.
public partial class ItemDispCheck
{
    /// <summary>
    /// Has no sub-kinds, so IsFilled keeps it even if there are no costumes.
    /// </summary>
    public static DetailFilteringElement AvatarGroup => new(Text(SubMenuUI7), FilteringArea.avatarKind, Category.avatar, [AVATAR_WEAPON, AVATAR_ARMOR]);

    /// <summary>
    /// Kind and sub-kind both have to match, so a SWORD counts here only if its kind is
    /// AVATAR_WEAPON.
    /// </summary>
    public static DetailFilteringElement AvatarWeaponGroup => new(Text(ItemBagMenuUI7), FilteringArea.avatar, Category.avatar, AVATAR_WEAPON,
    [
        SHORT_SWORD, SWORD, AX, BLUNT, GUN, CANE, BOW, SPEAR, KATANA, KNUCKLE, ONE_HAND_CANE, TWO_HAND_SWORD, TWO_HAND_BOW, TWO_HAND_GUN, TWO_HAND_BLUNT,
        TWO_HAND_AX, TWO_HAND_SPEAR, TWO_HAND_KATANA, MAGIC_TOOL
    ]);

    public static DetailFilteringElement AvatarHeadGroup => new(Text(ItemDetailUI13), FilteringArea.avatar, Category.avatar, AVATAR_ARMOR, [HEAD]);

    public static DetailFilteringElement AvatarTopGroup => new(Text(ItemDetailUI15), FilteringArea.avatar, Category.avatar, AVATAR_ARMOR, [TOP_BODY]);

    public static DetailFilteringElement AvatarUnderGroup => new(Text(ItemDetailUI14), FilteringArea.avatar, Category.avatar, AVATAR_ARMOR, [UNDER_BODY]);

    public static DetailFilteringElement AvatarShieldGroup => new(Text(ItemDetailUI52), FilteringArea.avatar, Category.avatar, AVATAR_ARMOR, [SHIELD]);

    public static DetailFilteringElement AvatarAccessoryGroup => new(Text(ItemDetailUI16), FilteringArea.avatar, Category.avatar, AVATAR_ARMOR,
    [
        ACCESSORY, PIERCE, NECKLACE, BRACELET, ANKLET, CROWN, BELT, ELEMENT_ACCESSORY
    ]);

    /// <summary>
    /// Costumes with a composite sub-kind are listed here and not under the head, top or under
    /// checks.
    /// </summary>
    public static DetailFilteringElement AvatarOtherGroup => new(Text(CollectBookUI17), FilteringArea.avatar, Category.avatar, AVATAR_ARMOR,
    [
        COMPOSITE_TOP_UNDER, COMPOSITE_HEAD_TOP, COMPOSITE_HEAD_TOP_UNDER, COMPOSITE_ALL
    ]);
}
