using static ItemElement.NewItemSubKind;

// Groups of items. Sub-types of different item types can have the same ID, so most properties test both type and sub-type.
public partial class ItemElement
{
    public bool isWeapon => itemKind == NewItemKind.WEAPON;
    public bool isArmor => itemKind == NewItemKind.ARMOR;
    public bool isAvatarWeapon => itemKind == NewItemKind.AVATAR_WEAPON;
    public bool isAvatarArmor => itemKind == NewItemKind.AVATAR_ARMOR;
    public bool isAvatar => isAvatarWeapon || isAvatarArmor;
    public bool isWeaponCategory => isWeapon || isAvatarWeapon;
    public bool isArmorCategory => isArmor || isAvatarArmor;
    public bool isCollectItem => itemKind == NewItemKind.COLLECTION;
    public bool isSlotAttachItem => itemKind == NewItemKind.USE && isSlotAttachItemType;
    public bool isEquipItem => isWeaponCategory || isArmorCategory || isSlotAttachItem;

    public bool isSlotAttachItemType => itemsubKind is >= SLOT_ATTACH_WEAPON and <= SLOT_ATTACH_BODY
        or SLOT_ATTACH_SHIELD or SLOT_ATTACH_ACCESSORY or >= SLOT_ATTACH_PIERCE and <= SLOT_ATTACH_EX_ACCESSORY;

    /// <summary>Whether the item can be used from the bag. Beads (soul orbs) cannot, if there is a case for them.</summary>
    public bool isUseItem =>
        itemKind == NewItemKind.USE && !(isSlotAttachItemType && tables.constData.enableSoulOrbCase);

    public bool isAccessory => isArmorCategory && isAccessoryType;
    public bool isJewel => IsArmorOf(JEWEL);
    public bool isHead => IsArmorOf(HEAD);
    public bool isTop => IsArmorOf(TOP_BODY);
    public bool isBottom => IsArmorOf(UNDER_BODY);
    public bool isShield => IsArmorOf(SHIELD);
    public bool isCompositeHTU => IsArmorOf(COMPOSITE_HEAD_TOP_UNDER);
    public bool isCompositeHT => IsArmorOf(COMPOSITE_HEAD_TOP);
    public bool isCompositeTU => IsArmorOf(COMPOSITE_TOP_UNDER);
    public bool isCompositeALL => IsArmorOf(COMPOSITE_ALL);
    public bool isCompositeArmor => isCompositeHTU || isCompositeHT || isCompositeTU || isCompositeALL;
    public bool isMountKeyItem => isJewel && generalValue2 >= 1;

    public bool isShortSword => IsWeaponOf(SHORT_SWORD);
    public bool isSword => IsWeaponOf(SWORD);
    public bool isTwoHandSword => IsWeaponOf(TWO_HAND_SWORD);
    public bool isBlunt => IsWeaponOf(BLUNT);
    public bool isAxe => IsWeaponOf(AX);
    public bool isGun => IsWeaponOf(GUN);
    public bool isTwoHandBow => IsWeaponOf(TWO_HAND_BOW);
    public bool isCane => IsWeaponOf(CANE);
    public bool isBow => IsWeaponOf(BOW);
    public bool isTwoHandGun => IsWeaponOf(TWO_HAND_GUN);
    public bool isTwoHandBlunt => IsWeaponOf(TWO_HAND_BLUNT);
    public bool isTwoHandAxe => IsWeaponOf(TWO_HAND_AX);
    public bool isTwoHandSpear => IsWeaponOf(TWO_HAND_SPEAR);
    public bool isSpear => IsWeaponOf(SPEAR);
    public bool isKatana => IsWeaponOf(KATANA);
    public bool isTwoHandKatana => IsWeaponOf(TWO_HAND_KATANA);
    public bool isMagicTool => IsWeaponOf(MAGIC_TOOL);
    public bool isKnuckle => IsWeaponOf(KNUCKLE);
    public bool isOneHandCane => IsWeaponOf(ONE_HAND_CANE);
    public bool isTwoHandWeapon => isWeaponCategory && !dualEquip;

    /// <summary>Whether the item can be held in the left hand.</summary>
    public bool isLeftHandAllow => dualEquip || isShield;

    public NewItemKind itemKindType => itemKind;
    public NewItemSubKind itemSubKindType => itemsubKind;
    public int ItemSubKindId => (int)itemsubKind;

    /// <summary>Item type and sub-type, combined in a single number.</summary>
    public int ItemKindId => (int)itemKind * 1000 + ItemSubKindId;

    bool isAccessoryType => itemsubKind is ACCESSORY or (>= PIERCE and <= BELT) or FEATURE_RING or ELEMENT_ACCESSORY;

    bool IsArmorOf(NewItemSubKind subKind) => isArmorCategory && itemsubKind == subKind;
    bool IsWeaponOf(NewItemSubKind subKind) => isWeaponCategory && itemsubKind == subKind;
}
