using static ItemElement;
using static ItemElement.NewItemSubKind;
using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

// Rules for slots: which beads (soul gems) fit into which equipment, and which tools unlock and empty slots.
public static partial class EquipUpgradeUtil
{
    static readonly Dictionary<NewItemSubKind, NewItemSubKind[]> FittingAttachments = new()
    {
        [HEAD] = [SLOT_ATTACH_HEAD, SLOT_ATTACH_ARMOR, SLOT_ATTACH_ALL],
        [TOP_BODY] = [SLOT_ATTACH_TOP_BODY, SLOT_ATTACH_ARMOR, SLOT_ATTACH_ALL, SLOT_ATTACH_BODY],
        [UNDER_BODY] = [SLOT_ATTACH_UNDER_BODY, SLOT_ATTACH_ARMOR, SLOT_ATTACH_ALL, SLOT_ATTACH_BODY],
        [SHIELD] = [SLOT_ATTACH_ARMOR, SLOT_ATTACH_ALL, SLOT_ATTACH_SHIELD],
        [PIERCE] = [SLOT_ATTACH_PIERCE, SLOT_ATTACH_EX_ACCESSORY],
        [NECKLACE] = [SLOT_ATTACH_NECKLACE, SLOT_ATTACH_EX_ACCESSORY],
        [BRACELET] = [SLOT_ATTACH_BRACELET, SLOT_ATTACH_EX_ACCESSORY],
        [ANKLET] = [SLOT_ATTACH_ANKLET, SLOT_ATTACH_EX_ACCESSORY],
        [CROWN] = [SLOT_ATTACH_CROWN, SLOT_ATTACH_EX_ACCESSORY],
        [BELT] = [SLOT_ATTACH_BELT, SLOT_ATTACH_EX_ACCESSORY],
        [FEATURE_RING] = [],
        [ELEMENT_ACCESSORY] = [],
    };

    /// <summary>Whether a bead (soul gem) fits into this type of equipment, such as weapons or headgear.</summary>
    public static bool CheckSlotItemAttachType(ItemElement attachment, ItemElement equipment) =>
        equipment.isWeapon ? attachment.itemsubKind is SLOT_ATTACH_WEAPON or SLOT_ATTACH_ALL
        : FittingAttachments.TryGetValue(equipment.itemsubKind, out var fitting) ? fitting.Contains(attachment.itemsubKind)
        : equipment.isAccessory && attachment.itemsubKind == SLOT_ATTACH_ACCESSORY;

    /// <summary>Whether a bead (soul gem) is made for this family of equipment, such as runes or astra.</summary>
    public static bool CheckSlotItemAttachArmsType(ItemElement attachment, ItemElement equipment) =>
        attachment.installingArmsType == ArmsType.All || attachment.installingArmsType.HasFlag(equipment switch
        {
            { isRuneFlg: true } => ArmsType.RandomStatus,
            { isAstra: true } => ArmsType.Astra,
            { isMebiusFlg: true } => ArmsType.Mevius,
            _ => ArmsType.Normal,
        });

    public static bool CheckSlotItemAttach(ItemElement attachment, ItemElement equipment) => attachment.isSlotAttachItem
        && CheckSlotItemAttachType(attachment, equipment) && CheckSlotItemAttachArmsType(attachment, equipment);

    /// <summary>
    /// Whether a tool works on equipment of this level, because some tools have a maximum level. This applies to tools for slots, and to
    /// tools for equipping an item before its required level.
    /// </summary>
    public static bool ServesLevel(ItemElement useItem, ItemElement equipment) => useItem.generalValue1 < 1 || equipment.equipLv <= useItem.generalValue1;

    public static int FilledSlots(Bag item) => item.slot_item_no?.Count(no => no > 0) ?? 0;

    /// <summary>Finds the beads (soul gems) that fit into an item's slots.</summary>
    public static List<Bag> CanSlotAttachUseList(IEnumerable<Bag> allItems, Bag target) =>
        Where(allItems, item => !item.locked && CheckSlotItemAttach(item.itemElement!, target.itemElement!));

    /// <summary>Finds the tools that can unlock a slot of an item.</summary>
    public static List<Bag> CanSlotUnlockUseList(IEnumerable<Bag> allItems, Bag target) => UseListOf(SLOT_UNLOCK, allItems, target);

    /// <summary>Finds the tools that can take beads (soul gems) out of an item's slots.</summary>
    public static List<Bag> CanSloDetachUseList(IEnumerable<Bag> allItems, Bag target) => UseListOf(SLOT_DETACH, allItems, target);

    /// <summary>Finds the tools that allow a character to equip an item before its required level.</summary>
    public static List<Bag> CanRiftStoneUseList(IEnumerable<Bag> allItems, Bag target) => UseListOf(EQ_LV_RELEASE, allItems, target);

    /// <summary>Finds the equipment on which a tool can unlock a slot.</summary>
    public static List<Bag> CanSlotUnlockList(Bag useItem, IEnumerable<Bag> targets) =>
        Where(targets, item => item.slot_cnt < item.slot_cap && ServesLevel(useItem.itemElement!, item.itemElement!));

    /// <summary>Finds the equipment with a free slot for a bead (soul gem).</summary>
    public static List<Bag> CanSlotAttachList(Bag useItem, IEnumerable<Bag> targets) =>
        Where(targets, item => FilledSlots(item) < item.slot_cnt && item.itemElement!.slot_cap > 0 && CheckSlotItemAttach(useItem.itemElement!, item.itemElement));

    /// <summary>Finds the equipment from whose slots a tool can take out beads (soul gems).</summary>
    public static List<Bag> CanSlotDetachList(Bag useItem, IEnumerable<Bag> targets) =>
        Where(targets, item => FilledSlots(item) > 0 && item.itemElement!.slot_cap > 0 && ServesLevel(useItem.itemElement!, item.itemElement));

    // Locked items are never used up, so they are not offered.
    static List<Bag> UseListOf(NewItemSubKind kind, IEnumerable<Bag> allItems, Bag target) =>
        Where(allItems, item => !item.locked && item.itemElement!.itemsubKind == kind && ServesLevel(item.itemElement, target.itemElement!));

    // An item can be in several of the combined lists, but must be offered only once.
    static List<Bag> Where(IEnumerable<Bag> items, Predicate<Bag> fits) =>
        [.. items.Where(item => item.itemElement is not null && fits(item)).DistinctBy(item => item.itemUniqueNo)];
}
