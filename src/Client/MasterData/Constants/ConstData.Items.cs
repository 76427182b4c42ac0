// Constants for the bag, the storage, the cases for special items, and the shortcut bar.
public sealed partial class ConstData
{
    public bool enableIntegrateEquip => GetValue("EnableIntegrateEquip", false);
    public bool enableIntegratePet => GetValue("EnableIntegratePet", false);
    public bool enableIntegratePetBox => GetValue("EnableIntegratePetBox", false);
    public bool enableAvatarPet => GetValue("EnableAvatarPet", false);
    public bool enableAvatarToAvatarGarage => GetValue("EnableAvatarToAvatarGarage", false);
    public bool enableBagBlacksmith => GetValue("EnableBagBlacksmith", false);
    public bool enableBoxFullOpenFunc => GetValue("EnableBoxFullOpenFunc", true);
    public bool enableSetBoxOpenOptimize => GetValue("EnableSetBoxOpenOptimize", false);
    public bool enableFunctionalItemsAggregate => GetValue("EnableFunctionalItemsAggregate", false);
    public bool enableSortOutItems => GetValue("EnableSortOutItems", false);
    public bool enableUpgradePenalty => GetValue("EnableUpgradePenalty", false);
    public bool enableSoulOrbRank => GetValue("EnableSoulOrbRank", false);
    public int skillBookLearnMax => GetValue("ItemSkillILearningMax", 5);
    public int skillBookReLearnTime => GetValue("ItemSkillIReLearningTime", 5);
    /// <summary>
    /// Size limits of a new bag and a new storage (items, weight and stack size), and the amounts by which players can increase them.
    /// </summary>
    public int bagLimitBase => GetValue("BagLimitBase", 100);
    public int bagLimitExtendMax => GetValue("BagLimitExtendMax", 0);
    public int bagLimitExExtendMax => GetValue("BagLimitExExtendMax", 0);
    public int bagWeightBase => GetValue("BagWeightBase", 1000);
    public int bagWeightExtendMax => GetValue("BagWeightExtendMax", 0);
    public int bagStackExtendMax => GetValue("BagStackExtendMax", 0);
    public int garageLimitBase => GetValue("GarageLimitBase", 100);
    public int garageLimitExtendMax => GetValue("GarageLimitExtendMax", 0);
    public int garageLimitExExtendMax => GetValue("GarageLimitExExtendMax", 0);
    public int garageStackExtendMax => GetValue("GarageStackExtendMax", 0);
    public int bagStackDefaultExtend => GetValue("BagStackDefaultExtend", 0);
    public int garageStackDefaultExtend => GetValue("GarageStackDefaultExtend", 0);
    public int inventoryOnePageQuantity => GetValue("InventoryOnePageQuantity", 100);
    public int inventoryRequestQuantity => GetValue("InventoryRequestQuantity", 1000);
    public int inventoryRequestParallelCount => AtOnce(inventoryRequestQuantity, inventoryOnePageQuantity);
    public int garageOnePageQuantity => GetValue("GarageOnePageQuantity", 100);
    public int garageRequestQuantity => GetValue("GarageRequestQuantity", 1000);
    public int garageRequestParallelCount => AtOnce(garageRequestQuantity, garageOnePageQuantity);
    public int extraAccessoryExpand => GetValue("EquipAccessoriesExpansionQuest", 0);

    static readonly string[] Cases = ["Crystal", "Element", "BadStatusResist", "Pet", "SoulOrb", "ExtraSoulOrb", "Arousal", "LimitOver", "Refine"];

    /// <summary>
    /// Cases (containers whose items give bonuses): the player level that unlocks them, their initial and maximum sizes, and the size that
    /// each slot needs.
    /// </summary>
    public Func<string, int> caseReleaseLv => Each("*CaseReleaseLv", Cases, 20);
    public Func<string, int> caseDefaultSize
    {
        get
        {
            // The constant for the size of the protection case does not follow the naming pattern of the other cases.
            var resist = GetValue("BadStatusResistCaseLimitBase", 0);
            var others = Each("*CaseDefaultSize", [.. Cases.Where(name => name != "BadStatusResist")], 0);
            return name => name == "BadStatusResist" ? resist : others(name);
        }
    }

    public Func<string, int> caseExtendMax => Each("*CaseLimitExtendMax", Cases, 0);
    public Func<string, int> caseCompressRate => Each("*CaseCompressRate", Cases, 20);
    public float crystalCaseCompressRate => caseCompressRate("Crystal");
    public float elementCaseCompressRate => caseCompressRate("Element");
    public float resistCaseCompressRate => caseCompressRate("BadStatusResist");
    public float petCaseCompressRate => caseCompressRate("Pet");
    public int crystalCaseExtendMax => caseExtendMax("Crystal");
    public int elementCaseExtendMax => caseExtendMax("Element");
    public int resistCaseExtendMax => caseExtendMax("BadStatusResist");
    public int petCaseExtendMax => caseExtendMax("Pet");

    public bool enableCommonCaseIn => GetValue("CommonCaseMode", true);
    public bool enableCommonCaseOut => GetValue("CommonCaseMode", index: 1, true);
    public bool enableCrystalCaseIn => GetValue("CrystalCaseMode", true);
    public bool enableCrystalCaseOut => GetValue("CrystalCaseMode", index: 1, true);
    public bool enableElementCaseIn => GetValue("ElementCaseMode", true);
    public bool enableElementCaseOut => GetValue("ElementCaseMode", index: 1, true);
    public bool enableResistCaseIn => GetValue("ResistCaseMode", true);
    public bool enableResistCaseOut => GetValue("ResistCaseMode", index: 1, true);

    public bool enableCaseInOut => enableCommonCaseIn || enableCommonCaseOut || enableCrystalCaseIn || enableCrystalCaseOut
        || enableElementCaseIn || enableElementCaseOut || enableResistCaseIn || enableResistCaseOut;

    static int AtOnce(int quantity, int page) => page > 0 ? Math.Max(quantity / page, 1) : 1;

    /// <summary>Highest level of items that can be put into the rune case, a container whose items give bonuses.</summary>
    public int crystalCaseLimitEquipLv => GetValue("CrystalCaseLimitEquipLv", 100);

    /// <summary>
    /// Lowest rarity at which a dropped item gets a special effect, and the rarity by which coins of the digital currency are recognised.
    /// </summary>
    public int rareDropThresholdItemRank => GetValue("RareDropThresholdItemRank", 3);
    public int coinGetThresholdItemRank => GetValue("CoinGetThresholdItemRank", 3);
    /// <summary>Cooldown in seconds of items that have none of their own, and the factor for item cooldowns in PvP battles.</summary>
    public float itemUsedCoolTime => GetValue("ItemUsedCoolTime", 2f);
    public float pvItemUsedCoolTime => GetValue("PvItemUsedCoolTime", 10f);
    /// <summary>Number of boxes that are opened at the same time.</summary>
    public int boxOpenParallelCount => GetValue("BoxOpenparallelCount", 1);
    /// <summary>Number of temporary effects from items that can be active at the same time.</summary>
    public int buffExItemUseLimit => GetValue("BuffExItemUseLimit", 10);

    /// <summary>Numbers of pages and of slots in the shortcut bar, each without and with all subscriptions.</summary>
    public int shortcutPageMax => GetValue("ShortcutPageMax", 3);
    public int shortcutPageMaxWithCourses => GetValue("ShortcutPageMax", index: 1, 5);
    public int shortcutSlotMax => GetValue("ShortcutSlotMax", 6);
    public int shortcutSlotMaxWithCourses => GetValue("ShortcutSlotMax", index: 1, 7);
    /// <summary>Number of shortcut bar layouts that a player can save.</summary>
    public int shortcutGroupSaveMax => GetValue("ShortcutGroupSaveMax", 7);
}
