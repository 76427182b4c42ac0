using static ItemElement;
using Bag = InventoryListResponsePacket.Bag;

namespace GELM.IntegrateEquip;

// Who may wear what.
public static partial class META
{
    /// <summary>From this rank on, both hands hold weapons of the same kind and job. A shield suits everybody who has a hand for it.</summary>
    const int RankOfPairs = 7;

    /// <summary>Whether the own character may wear an item there.</summary>
    public static bool CheckEquipCondition(Bag bag, EquipGroup group, EquipPart part)
    {
        var player = PlayerController.inst;
        return bag.itemElement is { isMateriaFlg: false } item && CheckEquipCondition(bag, group)
            && (item.gender == 0 || (int)item.gender == player.ownAvatarDisplay.sex_no + 1)
            && (!ToMeta(part).checkEquipable || item.CheckEquipJobAllTree(player.playerStatus.featureNo));
    }

    /// <summary>Whether an item does not belong to another character.</summary>
    public static bool CheckEquipCondition(Bag bag, EquipGroup group)
    {
        var own = PlayerController.inst.playerNo;
        return (!bag.isReleasedCharacter || bag.released_character_no == own) && (bag.type_release_character_no == 0 || bag.type_release_character_no == own);
    }

    /// <summary>Whether the own character has come far enough for an item, or may wear it early.</summary>
    public static bool HasLevelFor(Bag item) => PlayerController.inst is var own
        && (own.playerStatus.level >= item.itemElement!.equipLv || item.rift_release_character_no == own.playerNo);

    /// <summary>Whether the left hand can hold something beside the weapon of the right one.</summary>
    public static bool CheckLeftWeaponCombination(ItemElement? rightWeapon, ItemElement? leftWeapon) =>
        CheckLeftWeaponCombination(rightWeapon, leftWeapon, PlayerController.inst.jobElement?.jobRank ?? 0);

    public static bool CheckLeftWeaponCombination(ItemElement? rightWeapon, ItemElement? leftWeapon, int jobRank)
    {
        if (rightWeapon is null || leftWeapon is null)
            return rightWeapon is not null;
        // A bow takes both hands, so there is no second one.
        var fits = ItemUtil.IsTwoHandWeapon(rightWeapon.itemsubKind) ? false
            : rightWeapon.isTwoHandWeapon ? leftWeapon.itemsubKind == rightWeapon.itemsubKind
            : leftWeapon is { isArmor: true, itemsubKind: NewItemSubKind.SHIELD } || !leftWeapon.isTwoHandWeapon;
        return fits && (jobRank < RankOfPairs || leftWeapon.isShield
            || (leftWeapon.itemsubKind, leftWeapon.appropreFeatureNo) == (rightWeapon.itemsubKind, rightWeapon.appropreFeatureNo));
    }
}
