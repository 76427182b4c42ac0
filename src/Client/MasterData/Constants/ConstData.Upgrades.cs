// What makes equipment better.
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

    /// <summary>The achievement that allows one more arousal after so many, or 0.</summary>
    public int ArousalLimitAchieveNo(int arousalCount) => FindList("ArousalCountChangeAchieve")
        .Find(row => row.GetValue<int>() <= arousalCount && arousalCount <= row.GetValue<int>(index: 1))?.GetValue<int>(index: 2) ?? 0;
}
