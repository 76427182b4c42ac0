using static ItemElement;
using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

// Determines which improvements are possible for an item.
public static partial class EquipUpgradeUtil
{
    const int MostElementLevel = 10;

    /// <summary>Whether the player's own character can get permission to equip an item whose required level it has not reached.</summary>
    public static bool IsPossibleLvUnLimit(Bag item) => GlobalResources.instance.constData.enableReleaseItemLvRiftStoneItemCost
        && item.itemElement is { isMountKeyItem: false, isJewel: false, isForOwnJob: true, isForCaseOnly: false, equipLv: >= 1 } element
        && item.rift_release_character_no != PlayerController.inst.playerNo && PlayerController.inst.playerStatus.level < element.equipLv;

    /// <summary>
    /// All improvements that are currently possible for an item. Some require that the item is equipped or in an equipment case.
    /// </summary>
    public static EquipUpgradeCommand[] CreateEquipArmorCommand(Bag item, ConsumableEquipChecker checker)
    {
        if (item.itemElement is not { } element)
            return [];
        var commands = new List<EquipUpgradeCommand>();
        var isGear = element.isWeapon || element.isArmor;
        AddIf(element.isUpgradePossibleEquipType, element.itemsubKind == NewItemSubKind.FEATURE_RING ? EquipUpgradeCommand.JobRingUpgrade : EquipUpgradeCommand.Upgrade);
        AddIf(isGear && !element.isMateriaFlg && RecipeUtil.CheckActiveRecipeAll(item.itemNo).Count > 0, EquipUpgradeCommand.Evolution);
        if (checker.IsUsedEquip(item.itemUniqueNo))
            AddForWorn(item, element, checker.EquipList!.inEquipItemList.Contains(item.itemUniqueNo), AddIf);
        AddIf(item.growSoulOrbData.isGrowSoulOrb || HasOrb(item), EquipUpgradeCommand.GrowSoulOrb);
        if (isGear && item.slot_cap > 0)
        {
            var filled = item.slot_item_no?.Count(no => no > 0) ?? 0;
            AddIf(!HasOrbCase && item.slot_cnt < item.slot_cap, EquipUpgradeCommand.SlotUnLock);
            AddIf(!HasOrbCase && filled < item.slot_cnt, EquipUpgradeCommand.SlotAttach);
            AddIf(filled > 0, EquipUpgradeCommand.SlotDetach);
        }
        return [.. commands];

        void AddIf(bool holds, EquipUpgradeCommand command)
        {
            if (holds)
                commands.Add(command);
        }
    }

    /// <summary>Whether all equipped weapons and armour are in a list of allowed items.</summary>
    public static bool CheckEquip(EquipListResponsePacket equipList, IEnumerable<Bag> items, int[] allowedItemNos)
    {
        var worn = equipList.inEquipItemList.Take((int)EquipListResponsePacket.EquipParts.Under + 1).ToHashSet();
        return items.Where(item => item.itemNo > 0 && worn.Contains(item.itemUniqueNo)).All(item => allowedItemNos.Contains(item.itemNo));
    }

    static bool HasOrbCase => GlobalResources.instance.constData.enableSoulOrbCase;

    static bool HasOrb(Bag item) => !HasOrbCase && (item.slot_item_uid?.Any(uid => uid != 0) ?? false);

    static void AddForWorn(Bag item, ItemElement element, bool isWorn, Action<bool, EquipUpgradeCommand> addIf)
    {
        var constants = GlobalResources.instance.constData;
        addIf(EquipArousalUtil.IsPossible(element), EquipUpgradeCommand.Arousal);
        addIf(element.isMebiusFlg && !constants.enableElementAccessory && !element.IsElementFixEquip(), EquipUpgradeCommand.ElementAssign);
        addIf(EquipInherit.EquipInheritUtil.CheckUpgradeTarget(item), EquipUpgradeCommand.Inheritance);
        addIf(constants.enableElementStoneRepeal && isWorn && item.tables.itemData.values.Any(stone => CheckElementStrengthening(stone, item)),
            EquipUpgradeCommand.ElementStrengthening);
        addIf(item.limitOverData.isEnableLimitOver, EquipUpgradeCommand.LimitOver);
        addIf(item.refineData.isEnableRefine, EquipUpgradeCommand.ItemRefine);
    }
}
