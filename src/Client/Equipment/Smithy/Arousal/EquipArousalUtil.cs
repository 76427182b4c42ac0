using static ItemElement;

namespace Equip;

/// <summary>
/// Rules for awakening equipment, which resets its upgrade level in exchange for permanent bonuses. The server applies the same rules with
/// its own tables.
/// </summary>
public static class EquipArousalUtil
{
    /// <summary>
    /// Whether an item can be awakened at all. This is limited to items that can evolve or have evolved, unless the game has a special
    /// equipment case for awakening. Items that cannot be awakened can neither be refined nor upgraded beyond their limit.
    /// </summary>
    public static bool IsPossible(ItemElement item) => item is { isArousalPossibleEquipType: true, defaultArousalCount: 0 }
        && (item.tables.constData.enableSplitEquipSpecialUpgrade || item.tables.clientRecipesData.IsExistSameGroup(item.itemNo));

    /// <summary>Maximum number of awakenings of an item.</summary>
    public static int GetMaxCount(ItemElement item) =>
        item.tables.constData.enableSplitEquipSpecialUpgrade ? item.tables.constData.arousalMaxCount : 2 * item.itemLv;

    /// <summary>Required rank of the equivalent item that an awakening uses up.</summary>
    /// <param name="item">Item to awaken.</param>
    /// <param name="count">Total number of awakenings afterwards.</param>
    public static int GetNeededRank(ItemElement item, int count) => Math.Min((count + 1) / 2, item.tables.constData.arousalArmorRankMax);

    /// <summary>
    /// Upgrade level that an item needs for an awakening. Items for the awakening case need none, because they cannot be upgraded.
    /// </summary>
    public static int GetNeededLevel(ItemElement item, int count) =>
        item.tables.constData.enableSplitEquipSpecialUpgrade ? 1 : GetNeededLevelOfEqual(item, count);

    /// <summary>Required upgrade level of the equivalent item that an awakening uses up.</summary>
    public static int GetNeededLevelOfEqual(ItemElement item, int count) =>
        Math.Min(GetNeededRank(item, count) * item.tables.constData.arousalThresholdRatio, item.tables.constData.arousalArmorUpgradeMax);

    /// <summary>Whether an awakening uses up an equivalent item. The first few awakenings may not require one.</summary>
    public static bool NeedsEqual(ItemElement item, int count) => count > item.tables.constData.arousalNonArmorThreshold;

    /// <summary>
    /// Whether an item can be used up as the equivalent of another one in an awakening. Improvements of the items do not matter.
    /// </summary>
    public static bool IsEqual(ItemElement item, ItemElement other, int count, DateTime now) => other is { isWeapon: true } or { isArmor: true }
        && other.itemLv >= GetNeededRank(item, count)
        && (item.tables.constData.enableSplitEquipSpecialUpgrade
            ? item.tables.arousalMaterialData.Exists(other.itemNo, now)
            : item.tables.clientRecipesData.CheckSameGroup(item.itemNo, other.itemNo));

    /// <summary>Table records of all items that count as equivalent for an awakening, beginning with the lowest rank.</summary>
    public static IEnumerable<ItemElement> GetEquals(ItemElement item, int count, DateTime now) =>
        item.tables.itemData.FindAll(other => IsEqual(item, other, count, now)).OrderBy(other => other.itemLv);

    public static StoneNeed GetRiftStones(ItemElement item, int count) => GetStones(item, count,
        item.tables.constData.arousalRiftStoneItemNo, item.tables.constData.arousalRiftStoneItemCostRate, NewItemSubKind.EQ_LV_RELEASE);

    public static StoneNeed GetCrystals(ItemElement item, int count) => GetStones(item, count,
        item.tables.constData.arousalCrystalItemNo, item.tables.constData.arousalCrystalItemCostRate, NewItemSubKind.EQUIP_AROUSAL_SUCCESS_ITEM);

    public static long GetCost(ItemElement item) => item.cost * (long)item.tables.constData.equipArousalPriceMultiIndex;

    /// <summary>
    /// Text about the status values that an item gains by its next awakening, and those that it loses because its upgrade level is reset.
    /// </summary>
    public static string TellGain(InventoryListResponsePacket.Bag item)
    {
        var constants = item.itemElement!.tables.constData;
        var awake = item;
        if (constants.enableArousalItemBuildLvReset)
            CommonUtil.UpdateEquipParam(ref awake, 1);
        var gain = constants.arousalStatusUpValue;
        return $"{string.Format(StringTable.AwakeningGives, gain)}\n{CommonUtil.GetChangeText(item, awake)}".TrimEnd();
    }

    /// <summary>Achievement that is required to awaken an item this many times; null if there is none.</summary>
    public static AchievementElement? GetAchievement(ItemElement item, int count) => item.tables.achievementData.Find(item.tables.constData.ArousalLimitAchieveNo(count));

    // Depending on the game's settings, either one type of stone works for all items, or better items need better stones.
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

/// <summary>Number of stones that an awakening uses up, and a function that tells whether a stone is suitable.</summary>
public readonly record struct StoneNeed(int Count, Predicate<ItemElement> Fits);
