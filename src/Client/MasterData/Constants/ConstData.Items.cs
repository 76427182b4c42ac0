// The bag, the garage and the cases.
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
    public int bagStackDefaultExtend => GetValue("BagStackDefaultExtend", 0);
    public int garageStackDefaultExtend => GetValue("GarageStackDefaultExtend", 0);
    public int inventoryOnePageQuantity => GetValue("InventoryOnePageQuantity", 100);
    public int inventoryRequestQuantity => GetValue("InventoryRequestQuantity", 1000);
    public int inventoryRequestParallelCount => AtOnce(inventoryRequestQuantity, inventoryOnePageQuantity);
    public int garageOnePageQuantity => GetValue("GarageOnePageQuantity", 100);
    public int garageRequestQuantity => GetValue("GarageRequestQuantity", 1000);
    public int garageRequestParallelCount => AtOnce(garageRequestQuantity, garageOnePageQuantity);
    public int extraAccessoryExpand => GetValue("EquipAccessoriesExpansionQuest", 0);

    public float crystalCaseCompressRate => GetValue("CrystalCaseCompressRate", 20);
    public float elementCaseCompressRate => GetValue("ElementCaseCompressRate", 20);
    public float resistCaseCompressRate => GetValue("BadStatusResistCaseCompressRate", 20);
    public float petCaseCompressRate => GetValue("PetCaseCompressRate", 20);
    public int crystalCaseExtendMax => GetValue("CrystalCaseLimitExtendMax", 0);
    public int elementCaseExtendMax => GetValue("ElementCaseLimitExtendMax", 0);
    public int resistCaseExtendMax => GetValue("BadStatusResistCaseLimitExtendMax", 0);
    public int petCaseExtendMax => GetValue("PetCaseLimitExtendMax", 0);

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
}
