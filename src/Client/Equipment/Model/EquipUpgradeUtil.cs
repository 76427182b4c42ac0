using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

/// <summary>The rules of upgrades. The server applies the same ones, with its own tables.</summary>
public static partial class EquipUpgradeUtil
{
    /// <summary>How much more experience each level needs after an item was awakened.</summary>
    public static double GetRateOfRequiredExp(int arousalCount) => GetRateOfRequiredExp(arousalCount, GlobalResources.instance);

    public static double GetRateOfRequiredExp(int arousalCount, GlobalResources tables) => arousalCount < 1 ? 1
        : 1 + tables.constData.equipUpgradeArousalRate * Math.Min(arousalCount, tables.constData.equipUpgradeArousalCount);

    /// <summary>The level that so much experience reaches, counted from the first level on.</summary>
    /// <param name="item">The item.</param>
    /// <param name="points">The experience.</param>
    /// <param name="limitLevel">Where it ends.</param>
    /// <param name="firstLevel">The level that it has already.</param>
    /// <param name="arousalRate">How much more each level needs.</param>
    public static ItemLevelElement? GetCurrentItemLevelElement(ItemElement item, long points, int limitLevel, int firstLevel, double arousalRate)
    {
        ItemLevelElement? reached = null;
        for (var level = firstLevel; level <= limitLevel && LevelsOf(item).Find(level) is { } row; level++)
        {
            if (points < Needed(row, arousalRate))
                return reached ?? row;
            reached = row;
        }
        return reached;
    }

    /// <summary>Calls back with the level that an item reaches by so much experience, with what is missing then to the next one, and with all that leads there.</summary>
    public static void GetLevelInfoForAdditionAfter(Action<int, long, long> result, Bag item, long addExp)
    {
        var (row, gathered, need) = After(item, addExp);
        result(row?.level ?? item.upgrade_count, need - gathered, need);
    }

    /// <summary>Lets an item grow by so much experience, with the values that belong to the level that it reaches.</summary>
    public static void AddExp(ref Bag item, long addExp)
    {
        var (row, gathered, _) = After(item, addExp);
        if (row is not null && row.level != item.upgrade_count)
            CommonUtil.UpdateEquipParam(ref item, row.level);
        item.exp = gathered;
    }

    /// <summary>How much of its level an item has gathered, in percent.</summary>
    public static int GetExpRatio(Bag item)
    {
        var (_, gathered, need) = After(item, 0);
        return need == 0 ? 0 : (int)(100 * gathered / need);
    }

    /// <summary>What leads from a level, and what was gathered on it, to another level.</summary>
    public static long GetItemLevelExp(ItemElement item, int targetLevel, int currentLevel, long currentExp, double arousalRate)
    {
        var levels = LevelsOf(item);
        return levels.Find(currentLevel) is { } current && levels.Find(Math.Min(levels.maxLv, targetLevel)) is { } target
            ? Needed(target, arousalRate) - Needed(current, arousalRate) - currentExp
            : 0;
    }

    /// <summary>What an item can still take in before it is on its last level.</summary>
    public static long GetExpForMax(Bag item) => item.itemElement is { upgMaxLv: > 0 } element
        ? GetItemLevelExp(element, element.upgMaxLv, item.upgrade_count, item.exp, GetRateOfRequiredExp(item.arousalCount, item.tables))
        : 0;

    // The experience of an item counts from the beginning of its level. On the last one there is nothing left to gather.
    static (ItemLevelElement? row, long gathered, long need) After(Bag item, long addExp)
    {
        if (item.itemElement is not { } element || LevelsOf(element).Find(item.upgrade_count) is not { } now)
            return default;
        var rate = GetRateOfRequiredExp(item.arousalCount, item.tables);
        var points = addExp + item.exp + Needed(now, rate);
        var row = GetCurrentItemLevelElement(element, points, element.upgMaxLv, now.level, rate) ?? now;
        var need = row.level < element.upgMaxLv && LevelsOf(element).Find(row.level + 1) is { } next ? Needed(next, rate) - Needed(row, rate) : 0;
        return (row, Math.Clamp(points - Needed(row, rate), 0, need), need);
    }

    // Whole numbers from here on: else the last point of a level would be missing, or be there too soon.
    static long Needed(ItemLevelElement row, double rate) => (long)(row.exp * rate);

    internal static ItemLevelData LevelsOf(ItemElement item) =>
        item.itemsubKind == ItemElement.NewItemSubKind.FEATURE_RING && item.tables.constData.enableSplitItemLevelData
            ? item.tables.itemLevelFeatureRingData
            : item.tables.itemLevelData;
}
