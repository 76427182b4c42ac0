/*
 * Defines the checks for consumables, which all have the kind USE. UseGroup covers the whole kind,
 * and the others split it by sub-kind into the areas of daily use, such as recovery, expansion and
 * boxes. A new sub-kind has to be added to one of the lists, or only UseGroup covers it.
 */
using static ItemElement.NewItemKind;
using static ItemElement.NewItemSubKind;
using static StringTable.TableData;

// What is used up.
public partial class ItemDispCheck
{
    /// <summary>
    /// Sets no limit on sub-kinds, so its definition also matches the items of the soul checks,
    /// which have the same kind.
    /// </summary>
    public static DetailFilteringElement UseGroup => new(Text(ItemBagMenuUI6), FilteringArea.useKind, Category.use, USE);

    public static DetailFilteringElement RecoveryGroup => new(Text(ItemBagMenuUI46), FilteringArea.use, Category.use, USE,
    [
        RECOVERY, REVIVAL, TOTAL_POINT_RANKING_EVENT_STAMINA_RECOVER, LEAGUE_STAMINA_RECOVER, DEFENSE_STAMINA_RECOVER, RESTORATION_DELETED_CHARACTER
    ]);

    public static DetailFilteringElement ExpandGroup => new(Text(ItemBagMenuUI35), FilteringArea.use, Category.use, USE,
    [
        BAG_LIMIT_EXPAND, GARAGE_LIMIT_EXPAND, WEIGHT_LIMIT_EXPAND, CRYSTALCASE_FRAME_EXPAND, ELEMENTCASE_FRAME_EXPAND, CreateFurnitureExtend, PET_BOX_FRAME_EXPAND,
        PET_CASE_FRAME_EXPAND, BADSTATUS_RESIST_CASE_FRAME_EXPAND, ACCESSORY_FRAME_EXPAND, CHARACTER_FRAME_EXPAND, AVATAR_ACCESSORY_FRAME_EXPAND,
        MY_ROOM_FURNITURE_GARAGE_EXPAND, BAG_ITEM_STACK_EXPAND, GARAGE_ITEM_STACK_EXPAND, AVATAR_ACCESSORY_FRAME_EXPAND_678, BAG_LIMIT_EXPAND_EX,
        SOUL_CASE_FRAME_EXPAND
    ]);

    public static DetailFilteringElement BullingBuffGroup => new(Text(ItemBagMenuUI50), FilteringArea.use, Category.use, USE, [BILLING_BUFF, ACCOUNT_BUFF, DROP_UP]);

    /// <summary>
    /// Falls back to the second text when the first is empty, so that the check does not go without
    /// a label.
    /// </summary>
    public static DetailFilteringElement BoxGroup => new(Text(ItemDetailUI117) is { Length: > 0 } name ? name : Text(PetManageUI27), FilteringArea.use, Category.use, USE,
    [
        RANDOM_BOX, SETS_BOX
    ]);

    /// <summary>
    /// Covers changes of name and gender as well as resets.
    /// </summary>
    public static DetailFilteringElement ResetGroup => new(Text(ItemBagMenuUI42), FilteringArea.use, Category.use, USE,
    [
        STATUS_RESET, SKILL_RESET, CHANGE_REINCARNATION_BONUS_SKILL, CHARACTER_NAME_CHANGE, GENDER_CHANGE
    ]);

    public static DetailFilteringElement SlotUnlockGroup => new(Text(ItemDetailUI41), FilteringArea.use, Category.use, USE, [SLOT_UNLOCK]);

    public static DetailFilteringElement SlotDetachGroup => new(Text(ItemDetailUI40), FilteringArea.use, Category.use, USE, [SLOT_DETACH]);

    public static DetailFilteringElement ElementStrengtheningGroup => new(Text(ElementUpgradeUI1), FilteringArea.use, Category.use, USE,
    [
        ELEMENT_STRENGTHENING, ELEMENT_STRENGTHENING2
    ]);

    /// <summary>
    /// Takes the sub-kinds that fit no check above, including OTHER and Non. OtherCollectionGroup
    /// lists these two as well, but for the kind COLLECTION.
    /// </summary>
    public static DetailFilteringElement OtherUseGroup => new(Text(ItemBagMenuUI43), FilteringArea.use, Category.use, USE,
    [
        COLLECT_BOOK_COPY_PAPER, USER_RAID_START, VOICE, PET_ITEM, OTHER, EMOTION, GEM_COUPON, GACHA_TICKET_COUPON, FORCE_LEVEL_UP, ADD_MONEY, Non
    ]);
}
