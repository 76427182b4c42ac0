using static ItemElement.NewItemSubKind;

// Which families an item belongs to.
public partial class ItemElement
{
    string? _fullName;

    /// <summary>The name as players read it. Older tables do not name the level in it.</summary>
    public string fullName => _fullName ??= isFullItemName && GlobalResources.instance.itemData.buildVersion <= 49
        ? StringTable.GetStringTable(StringTable.TableData.Common_ItemFullNameFormat, jpName, itemLv)
        : jpName;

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
    public bool isUpgradePossibleEquipType => upgMaxLv > 1 && (isWeapon || isArmor);

    public bool isSlotAttachItemType => itemsubKind is >= SLOT_ATTACH_WEAPON and <= SLOT_ATTACH_BODY
        or SLOT_ATTACH_SHIELD or SLOT_ATTACH_ACCESSORY or >= SLOT_ATTACH_PIERCE and <= SLOT_ATTACH_EX_ACCESSORY;

    public bool isAccessory => isArmorCategory
        && itemsubKind is ACCESSORY or (>= PIERCE and <= BELT) or FEATURE_RING or ELEMENT_ACCESSORY;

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

    public bool isPet => itemsubKind == PET_ITEM;
    public bool isRecoveryItem => itemsubKind == RECOVERY;
    public bool isFullItemName => itemLv != 0 && (isWeapon || isArmor || isPet);
    public bool isRandomStatusItem => randomstatus_id > 0;

    public bool IsRareDrop => rare >= GlobalResources.instance.constData.GetValue("RareDropThresholdItemRank", 3);
    public bool IsDigialCurrencyCoin => rare == GlobalResources.instance.constData.GetValue("CoinGetThresholdItemRank", 3);

    public NewItemSubKind itemSubKindType => itemsubKind;

    /// <summary>The model for a sex: 0 man, 1 woman.</summary>
    public string GetModelPath(int sex)
    {
        var own = sex switch { 0 => modelPathMan, 1 => modelPathWoman, _ => "" };
        var isForBoth = isArmor && isHead && isHairDisp == 1 && modelPath.Length > 0;
        return isForBoth || own.Length == 0 ? modelPath : own;
    }

    bool IsArmorOf(NewItemSubKind subKind) => isArmorCategory && itemsubKind == subKind;
}
