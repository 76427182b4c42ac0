// Constants for upgrading, awakening, refining and evolving gear.
public sealed partial class ConstData
{
    public bool enableSplitEquipSpecialUpgrade => GetValue("EnableSplitEquipSpecialUpgrade", false);
    public bool enableItemRefine => GetValue("EnableItemRefine", false);
    public bool enableMultiItemRefine => GetValue("EnableMultiItemRefine", false);
    public bool enableMultiItemRefineDefault => GetValue("EnableMultiItemRefineDefault", false);
    public bool enableMultiArousalDefault => GetValue("EnableMultiArousalDefault", false);
    public bool enable7thFeature => GetValue("Enable7thFeature", false);
    public bool enableElementAccessory => GetValue("EnableElementAccessory", false);
    public bool enableElementStoneRepeal => GetValue("EnableElementStoneRepeal", false);
    public bool enableSplitMount => GetValue("EnableSplitMount", false);
    public bool enableEquipSetNameChange => GetValue("EnableEquipSetNameChange", false);
    public int equipSetNumMax => GetValue("EquipSetDefaultSetNoMax", 3);
    public int equipSetNameLength => GetValue("EquipSetNameLength", 30);
    public bool enableArousalItemBuildLvReset => GetValue("ArousalItemBuildLvReset", 1) == 1;
    public bool enableEvolutionItemBuildLvReset => GetValue("EvolutionItemBuildLvReset", 1) == 1;
    public int arousalThresholdRatio => GetValue("ArousalThresholdRatio", 10);
    public int arousalCrystalItemCostRate => GetValue("ArousalCrystalItemCostRate", 1);
    public bool enableArousalCrystalItemCost => arousalCrystalItemCostRate > 0;
    public int arousalCrystalItemNo => GetValue("ArousalCrystalItemNoS", 0);
    public ItemElement? arousalCrystalItemElement => tables.itemData.Find(arousalCrystalItemNo);
    public int arousalRiftStoneItemCostRate => GetValue("ArousalRiftStoneItemCostRate", 1);
    public bool enableArousalRiftStoneItemCost => arousalRiftStoneItemCostRate > 0;
    public int arousalRiftStoneItemNo => GetValue("ArousalRiftStoneItemNoS", 0);
    public ItemElement? arousalRiftStoneItemElement => tables.itemData.Find(arousalRiftStoneItemNo);
    public int arousalNonArmorThreshold => GetValue("ArousalNoCostEquipItemArousalCount", 0);
    public int limitOverStopArousalThreshold => GetValue("LimitOverStopArousalThreshold", 0);
    public int arousalCostLimitCount => GetValue("ArousalCostLimitCount", 999);
    public int arousalCrystalItemMax => arousalCostLimitCount * arousalCrystalItemCostRate;
    public int arousalRiftStoneItemMax => arousalCostLimitCount * arousalRiftStoneItemCostRate;
    public int arousalArmorRankMax => 999;
    public int arousalArmorUpgradeMax => (arousalCostLimitCount + 1) / 2 * arousalThresholdRatio;
    public int arousalMaxCount => GetValue("ArousalMaxCount", 0);
    public int releaseItemLvRiftStoneItemCostRate => GetValue("ReleaseItemLvRiftStoneItemCostRate", 1);
    public bool enableReleaseItemLvRiftStoneItemCost => releaseItemLvRiftStoneItemCostRate > 0;
    public int releaseItemLvRiftStoneItemNo => GetValue("ReleaseItemLvRiftStoneItemNoS", 0);
    public ItemElement? lvLimitUnlockItemElement => tables.itemData.Find(releaseItemLvRiftStoneItemNo);
    public int evolutionSuccessItemCostRate => GetValue("EvolutionSuccessItemCostRate", 1);
    public int evolutionSuccessItemNo => GetValue("EvolutionSuccessItemNoS", 0);
    public ItemElement? evolutionSuccessItemElement => tables.itemData.Find(evolutionSuccessItemNo);
    public int[] autoSelectUpgradeMaterialItemNos => Numbers("AutoSelectUpgradeMaterialItemNos", "1023893,1023894,1023895,101016003,101016004,101016005");
    public int[] attributeItemNos => Numbers("AttributeItemNos", "1023031,1023032,1023033,1023034,1023035,1023036,1023037");
    public float equipMultiCustomDelay => GetValue("EquipMultiCustomDelay", 1f);
    public float equipMultiArousalDbDelay => GetValue("EquipMultiArousalDbDelay", 1f);
    public long maxUpgradeExpPerPacket => GetValue("BuildupMaxExperience", 999999999L);
    public int petCrystalItemNo => GetValue("PetConvertItemNo", 0);
    public float petCrystalRate => GetValue("PetConvertRate", 0f);

    List<ConstElement> arousalAchieves => Rows("ArousalCountChangeAchieve", typeof(int), typeof(int), typeof(int));

    /// <summary>Returns the ID of the achievement that is required to awaken an item this many times; 0 if there is none.</summary>
    public int ArousalLimitAchieveNo(int arousalCount) => arousalAchieves
        .Find(row => row.GetValue<int>() <= arousalCount && arousalCount <= row.GetValue<int>(index: 1))?.GetValue<int>(index: 2) ?? 0;

    /// <summary>Player levels that unlock the different ways to improve gear.</summary>
    public int equipUpgradeReleaseLevel => GetValue("EquipUpgradeReleaseLevel", 0);
    public int equipEvolutionReleaseLevel => GetValue("EquipEvolutionReleaseLevel", 0);
    public int equipArousalReleaseLevel => GetValue("EquipArousalReleaseLebel", 0);
    public int itemRefineReleaseLevel => GetValue("ItemRefineReleaseLevel", 0);
    public int equipInheritReleaseLevel => GetValue("EquipInheritReleaseLevel", 0);
    public int equipLimitOverReleaseLevel => GetValue("EquipLimitOverReleaseLevel", 0);
    public int equipAssignAttributeReleaseLevel => GetValue("EquipAssignAttributeReleaseLevel", 0);
    public int equipAssignRaceTypeReleaseLevel => GetValue("EquipAssignRaceTypeReleaseLevel", 0);
    public int growSoulOrbReleaseLevel => GetValue("GrowSoulOrbReleaseLevel", 0);

    /// <summary>
    /// Price in gold of each hundred points of upgrade experience, and the greatest number of stacks that one upgrade can use.
    /// </summary>
    public int buildupCostRate => GetValue("BuildupCostRate", 100);
    public int buildupMaxSendItem => GetValue("BuildupMaxSendItem", 99);
    /// <summary>Percentage of upgrades that are a great success, which gives one and a half times the experience.</summary>
    public double upgradeGreatSuccessRate => GetValue("UpgradeGreatSuccessRate", 0.0);
    /// <summary>
    /// Share by which each awakening of an item increases its gains from upgrades, and the greatest number of awakenings that count.
    /// </summary>
    public double equipUpgradeArousalRate => GetValue("EquipUpgradeArousalRate", 0.1);
    public int equipUpgradeArousalCount => GetValue("EquipUpgradeArousalCount", 90);
    /// <summary>Number of points that each awakening adds to the basic attributes of an item.</summary>
    public int arousalStatusUpValue => GetValue("ArousalStatusUpValue", 5);
    /// <summary>
    /// Price of an awakening as a multiple of the item's price, and the amount by which the required grade of the stones that it uses up
    /// rises with every second awakening.
    /// </summary>
    public int equipArousalPriceMultiIndex => GetValue("EquipArousalPriceMultiIndex", 500);
    public int equipArousalStoneReleaseLevelMultiIndex => GetValue("EquipArousalStoneReleaseLevelMultiIndex", 20);
    /// <summary>Price in gold of transferring the bonuses of an echo (materia) to gear, for each level of the echo.</summary>
    public int materiaOptionInheritCostRate => GetValue("MateriaOptionInheritCostRate", 10000000);
    /// <summary>
    /// Raising the level limit of gear: the price in gold of each point of experience, the greatest number of stacks that can be used at
    /// once, and the greatest experience that they give.
    /// </summary>
    public double limitOverCostMoney => GetValue("LimitOverCostMoney", 0.0);
    public int limitOverMaxSendItem => GetValue("LimitOverMaxSendItem", 99);
    public long limitOverMaxExperience => GetValue("LimitOverMaxExperience", 999999999L);
    /// <summary>ID of the item that lets gear keep its level when it evolves.</summary>
    public int evolutionLevelSaveItemNo => GetValue("EvolutionLevelSaveItemNo", 0);

    /// <summary>
    /// Greatest numbers of items and of materials that can be selected for a bulk upgrade, first for gear, then for pets.
    /// </summary>
    public int bulkUpgradeEquipMax => GetValue("EquipBulkUpgrade_EquipItemBorderNumber", 10);
    public int bulkUpgradeMaterialMax => GetValue("EquipBulkUpgrade_MaterialItemBorderNumber", 300);
    public int bulkPetUpgradePetMax => GetValue("EquipBulkPetUpgrade_EquipItemBorderNumber", 100);
    public int bulkPetUpgradeMaterialMax => GetValue("EquipBulkPetUpgrade_MaterialItemBorderNumber", 300);
}
