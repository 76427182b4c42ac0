using static ItemElement;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM.IntegrateEquip;

// Conditions for equipping items.
public static partial class META
{
    /// <summary>
    /// Job rank from which on both hands must hold weapons of the same type and for the same job. Shields are always allowed if a hand is
    /// free.
    /// </summary>
    const int RankOfPairs = 7;

    /// <summary>Whether the player's own character may equip an item in this slot.</summary>
    public static bool CheckEquipCondition(Bag bag, EquipGroup group, EquipPart part)
    {
        var player = PlayerController.inst;
        return bag.itemElement is { isMateriaFlg: false } item && CheckEquipCondition(bag, group)
            && (item.gender == 0 || (int)item.gender == player.ownAvatarDisplay.sex_no + 1)
            && (!ToMeta(part).checkEquipable || item.CheckEquipJobAllTree(player.playerStatus.featureNo));
    }

    /// <summary>Whether an item is available to the player's own character. It must not be bound to another character.</summary>
    public static bool CheckEquipCondition(Bag bag, EquipGroup group)
    {
        var own = PlayerController.inst.playerNo;
        return (!bag.isReleasedCharacter || bag.released_character_no == own) && (bag.type_release_character_no == 0 || bag.type_release_character_no == own);
    }

    /// <summary>Whether the player's own character has reached an item's required level, or has permission to equip it earlier.</summary>
    public static bool HasLevelFor(Bag item) => PlayerController.inst is var own
        && (own.playerStatus.level >= item.itemElement!.equipLv || item.rift_release_character_no == own.playerNo);

    /// <summary>Whether the left hand can hold an item in addition to the weapon in the right hand.</summary>
    public static bool CheckLeftWeaponCombination(ItemElement? rightWeapon, ItemElement? leftWeapon) =>
        CheckLeftWeaponCombination(rightWeapon, leftWeapon, PlayerController.inst.jobElement?.jobRank ?? 0);

    public static bool CheckLeftWeaponCombination(ItemElement? rightWeapon, ItemElement? leftWeapon, int jobRank)
    {
        if (rightWeapon is null || leftWeapon is null)
            return rightWeapon is not null;
        // A two-handed weapon, such as a bow, leaves no hand free for a second one.
        var fits = ItemUtil.IsTwoHandWeapon(rightWeapon.itemsubKind) ? false
            : rightWeapon.isTwoHandWeapon ? leftWeapon.itemsubKind == rightWeapon.itemsubKind
            : leftWeapon is { isArmor: true, itemsubKind: NewItemSubKind.SHIELD } || !leftWeapon.isTwoHandWeapon;
        return fits && (jobRank < RankOfPairs || leftWeapon.isShield
            || (leftWeapon.itemsubKind, leftWeapon.appropreFeatureNo) == (rightWeapon.itemsubKind, rightWeapon.appropreFeatureNo));
    }
}
