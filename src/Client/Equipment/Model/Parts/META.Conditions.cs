using static ItemElement;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM.IntegrateEquip;

// Conditions for wearing items.
public static partial class META
{
    /// <summary>
    /// Job rank from which on both hands must hold weapons of the same kind and for the same job. Shields are always allowed if a hand is
    /// free.
    /// </summary>
    const int RankOfPairs = 7;

    /// <summary>Whether the player's own character may wear an item in this place.</summary>
    public static bool CheckEquipCondition(Bag bag, EquipGroup group, EquipPart part)
    {
        var player = PlayerController.inst;
        return bag.itemElement is { isMateriaFlg: false } item && CheckEquipCondition(bag, group)
            && (item.gender == 0 || (int)item.gender == player.ownAvatarDisplay.sex_no + 1)
            && (!ToMeta(part).checkEquipable || item.CheckEquipJobAllTree(player.playerStatus.featureNo));
    }

    /// <summary>Whether an item is free for the player's own character, and not bound to another one.</summary>
    public static bool CheckEquipCondition(Bag bag, EquipGroup group)
    {
        var own = PlayerController.inst.playerNo;
        return (!bag.isReleasedCharacter || bag.released_character_no == own) && (bag.type_release_character_no == 0 || bag.type_release_character_no == own);
    }

    /// <summary>Whether the player's own character has the level for an item, or permission to wear it early.</summary>
    public static bool HasLevelFor(Bag item) => PlayerController.inst is var own
        && (own.playerStatus.level >= item.itemElement!.equipLv || item.rift_release_character_no == own.playerNo);

    /// <summary>Whether the left hand can hold an item beside the weapon in the right hand.</summary>
    public static bool CheckLeftWeaponCombination(ItemElement? rightWeapon, ItemElement? leftWeapon) =>
        CheckLeftWeaponCombination(rightWeapon, leftWeapon, PlayerController.inst.jobElement?.jobRank ?? 0);

    public static bool CheckLeftWeaponCombination(ItemElement? rightWeapon, ItemElement? leftWeapon, int jobRank)
    {
        if (rightWeapon is null || leftWeapon is null)
            return rightWeapon is not null;
        // A bow takes both hands, so there can be no second weapon.
        var fits = ItemUtil.IsTwoHandWeapon(rightWeapon.itemsubKind) ? false
            : rightWeapon.isTwoHandWeapon ? leftWeapon.itemsubKind == rightWeapon.itemsubKind
            : leftWeapon is { isArmor: true, itemsubKind: NewItemSubKind.SHIELD } || !leftWeapon.isTwoHandWeapon;
        return fits && (jobRank < RankOfPairs || leftWeapon.isShield
            || (leftWeapon.itemsubKind, leftWeapon.appropreFeatureNo) == (rightWeapon.itemsubKind, rightWeapon.appropreFeatureNo));
    }
}
