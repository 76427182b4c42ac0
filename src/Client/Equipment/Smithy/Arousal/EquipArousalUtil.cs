using static ItemElement;

namespace Equip;

/// <summary>The rules of awakening. The server applies the same ones, with its own tables.</summary>
public static class EquipArousalUtil
{
    /// <summary>
    /// Whether an item can be awakened at all. Where that is no case of its own, only what evolves or has evolved can; and only that can be refined
    /// and brought past its limit.
    /// </summary>
    public static bool IsPossible(ItemElement item) => item is { isArousalPossibleEquipType: true, defaultArousalCount: 0 }
        && (item.tables.constData.enableSplitEquipSpecialUpgrade || item.tables.clientRecipesData.IsExistSameGroup(item.itemNo));

    /// <summary>How often an item can be awakened.</summary>
    public static int GetMaxCount(ItemElement item) =>
        item.tables.constData.enableSplitEquipSpecialUpgrade ? item.tables.constData.arousalMaxCount : 2 * item.itemLv;

    /// <summary>The rank that an equal must have which is used up.</summary>
    /// <param name="item">What is awakened.</param>
    /// <param name="count">How often it will have been awakened then.</param>
    public static int GetNeededRank(ItemElement item, int count) => Math.Min((count + 1) / 2, item.tables.constData.arousalArmorRankMax);

    /// <summary>How far the item must have been upgraded. Awakenings that live in a case are not upgraded at all.</summary>
    public static int GetNeededLevel(ItemElement item, int count) =>
        item.tables.constData.enableSplitEquipSpecialUpgrade ? 1 : GetNeededLevelOfEqual(item, count);

    /// <summary>How far the equal must have been upgraded that is used up.</summary>
    public static int GetNeededLevelOfEqual(ItemElement item, int count) =>
        Math.Min(GetNeededRank(item, count) * item.tables.constData.arousalThresholdRatio, item.tables.constData.arousalArmorUpgradeMax);

    /// <summary>Whether an equal is used up. The first few times may do without.</summary>
    public static bool NeedsEqual(ItemElement item, int count) => count > item.tables.constData.arousalNonArmorThreshold;

    /// <summary>What counts as an equal, whatever has become of it.</summary>
    public static bool IsEqual(ItemElement item, ItemElement other, int count, DateTime now) => other is { isWeapon: true } or { isArmor: true }
        && other.itemLv >= GetNeededRank(item, count)
        && (item.tables.constData.enableSplitEquipSpecialUpgrade
            ? item.tables.arousalMaterialData.Exists(other.itemNo, now)
            : item.tables.clientRecipesData.CheckSameGroup(item.itemNo, other.itemNo));

    /// <summary>All kinds of things that count as an equal, the simplest first.</summary>
    public static IEnumerable<ItemElement> GetEquals(ItemElement item, int count, DateTime now) =>
        item.tables.itemData.FindAll(other => IsEqual(item, other, count, now)).OrderBy(other => other.itemLv);

    public static StoneNeed GetRiftStones(ItemElement item, int count) => GetStones(item, count,
        item.tables.constData.arousalRiftStoneItemNo, item.tables.constData.arousalRiftStoneItemCostRate, NewItemSubKind.EQ_LV_RELEASE);

    public static StoneNeed GetCrystals(ItemElement item, int count) => GetStones(item, count,
        item.tables.constData.arousalCrystalItemNo, item.tables.constData.arousalCrystalItemCostRate, NewItemSubKind.EQUIP_AROUSAL_SUCCESS_ITEM);

    public static long GetCost(ItemElement item) => item.cost * (long)item.tables.constData.equipArousalPriceMultiIndex;

    /// <summary>Tells what awakening a piece once more gives, and what goes with its levels of upgrade.</summary>
    public static string TellGain(InventoryListResponsePacket.Bag item)
    {
        var constants = item.itemElement!.tables.constData;
        var awake = item;
        if (constants.enableArousalItemBuildLvReset)
            CommonUtil.UpdateEquipParam(ref awake, 1);
        var gain = constants.arousalStatusUpValue;
        return $"{string.Format(StringTable.AwakeningGives, gain)}\n{CommonUtil.GetChangeText(item, awake)}".TrimEnd();
    }

    /// <summary>The achievement without which an item cannot be awakened so often; none when it can.</summary>
    public static AchievementElement? GetAchievement(ItemElement item, int count) => item.tables.achievementData.Find(item.tables.constData.ArousalLimitAchieveNo(count));

    // Either one kind of stone does for all, or better items need better stones.
    static StoneNeed GetStones(ItemElement item, int count, int itemNo, int rate, NewItemSubKind kind)
    {
        var constants = item.tables.constData;
        if (rate < 1)
            return new(0, _ => false);
        if (constants.enableFunctionalItemsAggregate)
            return new(Math.Min(count, constants.arousalCostLimitCount) * rate, stone => stone.itemNo == itemNo);
        var rank = (count + 1) / 2 * constants.equipArousalStoneReleaseLevelMultiIndex;
        return new(count, stone => stone.itemsubKind == kind && stone.generalValue1 >= rank);
    }
}

/// <summary>How many stones are needed, and which ones will do.</summary>
public readonly record struct StoneNeed(int Count, Predicate<ItemElement> Fits);
