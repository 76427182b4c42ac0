using static ItemElement.NewItemSubKind;

// Properties that describe how an item can be used.
public partial class ItemElement
{
    bool? _isGrowSoulOrb;

    /// <summary>Names of the values that the item restores, such as hit points; empty for most items.</summary>
    public string restoredNames => StringTable.Enumerate(new (long Amount, StringTable.TableData Name)[]
        {
            (adjustHP, StringTable.TableData.StatusStrUI1), (adjustSP, StringTable.TableData.StatusStrUI2),
        }
        .Where(value => value.Amount > 0).Select(value => StringTable.GetStringTable(value.Name)));

    public bool isRecoveryItem => itemsubKind == RECOVERY;
    public bool isStatusReset => itemsubKind == STATUS_RESET;
    public bool isPet => itemsubKind == PET_ITEM;
    public bool isUserRaidStart => itemsubKind == USER_RAID_START;
    public bool isVoice => itemsubKind == VOICE;
    public bool isEmotion => itemsubKind == EMOTION;
    public bool isFurniture => itemsubKind == GUILD_FURNITURE;
    public bool isElementStrengtheningCategory => itemsubKind is ELEMENT_STRENGTHENING or ELEMENT_STRENGTHENING2;
    public bool isElementStrengthening2 => itemsubKind == ELEMENT_STRENGTHENING2;
    public bool isChangeReincarnationBonusSkill => itemsubKind == CHANGE_REINCARNATION_BONUS_SKILL;
    public bool isNameChangeItem => itemsubKind == CHARACTER_NAME_CHANGE;
    public bool isRestorationCharaItem => itemsubKind == RESTORATION_DELETED_CHARACTER;
    public bool isSellItem => itemsubKind == SELL_ITEM;
    public bool isEnhanceStoneItem => itemsubKind == ENHANCE_STONE;
    public bool isGpExcahngeItem => itemsubKind == GP_EXCHANGE;
    public bool isGenderChangeItem => itemsubKind == GENDER_CHANGE;
    public bool isGemCoupon => itemsubKind == GEM_COUPON;
    public bool isMyRoomContentItem => itemsubKind is CreateFurnitureExtend or MY_ROOM_FURNITURE_GARAGE_EXPAND;
    public bool isFeatureRingUpgradeMaterial => itemsubKind is FEATURE_RING or FEATURE_RING_UPGRADE_MATERIAL;
    public bool isSupportMultiEvolution => itemsubKind != FEATURE_RING;

    /// <summary>Whether several of these items can be used at once.</summary>
    public bool isMultiUseItem => isFullMultiUseItem || itemsubKind is BAG_LIMIT_EXPAND or GARAGE_LIMIT_EXPAND or WEIGHT_LIMIT_EXPAND or PET_ITEM
        or PET_BOX_FRAME_EXPAND or CRYSTALCASE_FRAME_EXPAND or GUILD_FURNITURE or ELEMENTCASE_FRAME_EXPAND or PET_CASE_FRAME_EXPAND
        or BADSTATUS_RESIST_CASE_FRAME_EXPAND or GEM_COUPON or MY_ROOM_FURNITURE_GARAGE_EXPAND or BAG_ITEM_STACK_EXPAND
        or GARAGE_ITEM_STACK_EXPAND or GACHA_TICKET_COUPON or BAG_LIMIT_EXPAND_EX or SOUL_CASE_FRAME_EXPAND;

    /// <summary>Whether a whole stack of the item can be opened at once.</summary>
    public bool isFullMultiUseItem => itemsubKind is RANDOM_BOX or SETS_BOX;

    public bool isUpgradePossibleEquipType => upgMaxLv > 1 && (isWeapon || isArmor);

    public bool isArousalPossibleEquipType => tables.constData.enableSplitEquipSpecialUpgrade
        ? isArousalCase
        : isMebiusFlg && !isMateriaFlg && defaultArousalCount == 0 && (isWeapon || isArmor && !isAccessoryType && itemsubKind != JEWEL);

    /// <summary>Whether the server has more details of an individual item than lists contain.</summary>
    public bool isEquipUniqueInfo => isWeapon || isArmor && itemsubKind != JEWEL;

    public bool isArousalCase => itemsubKind == AROUSAL_CASE_ITEM;
    public bool isLimitoverCase => itemsubKind == LIMITOVER_CASE_ITEM;
    public bool isRefineCase => itemsubKind == REFINE_CASE_ITEM;
    public bool isSulOrbCase => isSlotAttachItem && maxStack < 2;
    public bool isCommonCaseItem => badStatusResistCaseInFlg || isAstra || isRuneFlg;

    /// <summary>Whether the item is an accessory that has an effect only in a case.</summary>
    public bool isForCaseOnly => (isAstra || badStatusResistCaseInFlg) && this is
        { itemsubKind: ACCESSORY, adjustHP: 0, adjustSP: 0, adjustSTR: 0, adjustINT: 0, adjustVIT: 0, adjustMEN: 0, adjustDEX: 0, defToPlayer: 0, mdefToPlayer: 0 };

    public bool isGrowSoulOrb => _isGrowSoulOrb ??= tables.growSoulOrbData.Find(itemNo) is not null;

    public bool isShowRandomStatus => isWeapon || isArmor;
    public bool isRandomStatusItem => randomstatus_id > 0;

    public bool IsRareDrop => rare >= tables.constData.rareDropThresholdItemRank;
    public bool IsDigialCurrencyCoin => rare == tables.constData.coinGetThresholdItemRank;

    public float defaultArousalRank => defaultArousalCount * 0.5f;
    public float defaultLimitOverRank => defaultLimitOverCount * 0.5f;
    public float defaultRefineRank => defaultRefineCount * 0.5f;

    public bool IncludeMaterialGroup(int groupdId) => targetMaterialGroupIds.Contains(groupdId);

    public ItemElementFixEquipElement? GetElementFixEquipElement() => tables.itemElementFixEquipData.Find(itemNo);
    public bool IsElementFixEquip() => GetElementFixEquipElement() is not null;
    public string GetFixElementIconPath() => GetElementFixEquipElement()?.GetElementIconPath() ?? "";

    /// <summary>Whether the item has an unchangeable element of this type, at any level.</summary>
    public bool IsSameGroupElementFixEquip(ElementType element_type) => GetElementFixEquipElement() is { } own
        && CommonUtilBase.GetElementLevel1(own.GetElementType()) == CommonUtilBase.GetElementLevel1(element_type);

    public int GetAssignElementCost() => (int)MathF.Floor(cost * 0.5f);
    public int GetAssignRaceTypeCost() => GetAssignElementCost();
}
