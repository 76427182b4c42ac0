using static EquipListResponsePacket;
using static ItemElement;
using static ItemElement.NewItemSubKind;
using static StringTable.TableData;

public static class ItemUtil
{
    /// <summary>ID of the fighting style for two different weapons. It also applies to two equal weapons without a special style.</summary>
    const int MixedPair = 6;

    [Flags]
    public enum UseRecoveryItemState { OK = 0, HPMAX = 1, SPMAX = 2, HP_SPMAX = 3 }

    /// <summary>Type of a weapon. Without a weapon, characters fight with their bare hands.</summary>
    public static NewItemSubKind GetWeaponCategory(int itemNo) => SubKindOf(itemNo) ?? KNUCKLE;

    public static NewItemSubKind GetLeftWeaponCategory(int itemNo) => SubKindOf(itemNo) ?? Non;

    public static bool IsTwoHandWeapon(NewItemSubKind weaponCate) => weaponCate is TWO_HAND_SWORD or TWO_HAND_BOW or CANE or TWO_HAND_GUN
        or TWO_HAND_BLUNT or TWO_HAND_AX or TWO_HAND_SPEAR or TWO_HAND_KATANA or MAGIC_TOOL;

    public static byte GetDualType(int equipRightWeaponNo, int equipLeftWeaponNo) =>
        GetDualTypeByCategory(SubKindOf(equipRightWeaponNo) ?? Non, SubKindOf(equipLeftWeaponNo) ?? Non);

    /// <summary>
    /// ID of the fighting style for two weapons: the weapon type for an equal pair, a common ID for mixed pairs, or 0 if the weapons are
    /// not a pair.
    /// </summary>
    public static byte GetDualTypeByCategory(NewItemSubKind equipRightWeaponCategory, NewItemSubKind equipLeftWeaponCategory)
    {
        var right = equipRightWeaponCategory;
        var left = equipLeftWeaponCategory;
        if (left == Non || IsTwoHandWeapon(right) || IsTwoHandWeapon(left))
            return 0;
        return right == left && right is SHORT_SWORD or SWORD or BLUNT or AX or BOW ? (byte)right : (byte)MixedPair;
    }

    /// <summary>Whether a healing item would have an effect. If not, the result tells which values are already full.</summary>
    public static UseRecoveryItemState UseCheckRecoveryItem(ItemElement? itemEle, bool isHPMax, bool isSPMax)
    {
        if (itemEle is not { isUseItem: true, isRecoveryItem: true } item)
            return UseRecoveryItemState.OK;
        var healsHp = item.adjustHP >= 1;
        var healsSp = item.adjustSP >= 1;
        if (healsHp && !isHPMax || healsSp && !isSPMax)
            return UseRecoveryItemState.OK;
        return (healsHp ? UseRecoveryItemState.HPMAX : 0) | (healsSp ? UseRecoveryItemState.SPMAX : 0);
    }

    /// <summary>Whether a healing item would have an effect. If not, the player is told why.</summary>
    public static bool UseCheckRecoveryItemWithPopUp(ItemElement? itemEle, bool isHPMax, bool isSPMax)
    {
        var state = UseCheckRecoveryItem(itemEle, isHPMax, isSPMax);
        if (state == UseRecoveryItemState.OK)
            return true;
        var hp = StringTable.GetStringTable(StatusStrUI1);
        var sp = StringTable.GetStringTable(StatusStrUI2);
        var full = state switch { UseRecoveryItemState.HPMAX => hp, UseRecoveryItemState.SPMAX => sp, _ => $"{hp},{sp}" };
        InformTextWindow.ShowText(StringTable.GetStringTable(ItemCheckUI32, full), isDuplicationCheck: true);
        return false;
    }

    public static string NameOfEquip(EquipSite equipSite) => equipSite switch
    {
        EquipSite.RightHand => AvatarUtil.NameOfPart(AvatarParts.Right),
        EquipSite.LeftHand => AvatarUtil.NameOfPart(AvatarParts.Left),
        EquipSite.Head => AvatarUtil.NameOfPart(AvatarParts.Head),
        EquipSite.Tops => AvatarUtil.NameOfPart(AvatarParts.Top),
        EquipSite.Bottoms => AvatarUtil.NameOfPart(AvatarParts.Under),
        EquipSite.Mount => StringTable.GetStringTable(ItemDetailUI36),
        EquipSite.Accessory1 or EquipSite.Accessory2 or >= EquipSite.Accessory3 and <= EquipSite.Accessory8 =>
            StringTable.GetStringTable($"Common_AvatarPartName_{equipSite}"),
        _ => "",
    };

    static NewItemSubKind? SubKindOf(int itemNo) => GlobalResources.instance.itemData.Find(itemNo)?.itemsubKind;
}
