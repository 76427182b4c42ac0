using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

/// <summary>Rules for upgrades. The server applies the same rules with its own tables.</summary>
public static partial class EquipUpgradeUtil
{
    /// <summary>Factor by which awakenings increase the experience that is needed for each level.</summary>
    public static double GetRateOfRequiredExp(int arousalCount) => GetRateOfRequiredExp(arousalCount, GlobalResources.instance);

    public static double GetRateOfRequiredExp(int arousalCount, GlobalResources tables) => arousalCount < 1 ? 1
        : 1 + tables.constData.equipUpgradeArousalRate * Math.Min(arousalCount, tables.constData.equipUpgradeArousalCount);

    /// <summary>Level that an item reaches with the given experience.</summary>
    /// <param name="item">Item to upgrade.</param>
    /// <param name="points">Total experience, counted from level 1.</param>
    /// <param name="limitLevel">Highest level to consider.</param>
    /// <param name="firstLevel">Level that the item already has.</param>
    /// <param name="arousalRate">Factor by which awakenings increase the required experience.</param>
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

    /// <summary>
    /// Calculates an item's growth with additional experience. The callback receives the new level, the experience that is then missing for
    /// the next level, and the total experience between these two levels.
    /// </summary>
    public static void GetLevelInfoForAdditionAfter(Action<int, long, long> result, Bag item, long addExp)
    {
        var (row, gathered, need) = After(item, addExp);
        result(row?.level ?? item.upgrade_count, need - gathered, need);
    }

    /// <summary>Adds experience to an item and updates its level and values.</summary>
    public static void AddExp(ref Bag item, long addExp)
    {
        var (row, gathered, _) = After(item, addExp);
        if (row is not null && row.level != item.upgrade_count)
            CommonUtil.UpdateEquipParam(ref item, row.level);
        item.exp = gathered;
    }

    /// <summary>Progress of an item towards its next level, in percent.</summary>
    public static int GetExpRatio(Bag item)
    {
        var (_, gathered, need) = After(item, 0);
        return need == 0 ? 0 : (int)(100 * gathered / need);
    }

    /// <summary>
    /// Experience that is needed to get from the current level to a higher one. Experience already collected on the current level is
    /// subtracted.
    /// </summary>
    public static long GetItemLevelExp(ItemElement item, int targetLevel, int currentLevel, long currentExp, double arousalRate)
    {
        var levels = LevelsOf(item);
        return levels.Find(currentLevel) is { } current && levels.Find(Math.Min(levels.maxLv, targetLevel)) is { } target
            ? Needed(target, arousalRate) - Needed(current, arousalRate) - currentExp
            : 0;
    }

    /// <summary>Experience that an item still needs to reach its maximum level.</summary>
    public static long GetExpForMax(Bag item) => item.itemElement is { upgMaxLv: > 0 } element
        ? GetItemLevelExp(element, element.upgMaxLv, item.upgrade_count, item.exp, GetRateOfRequiredExp(item.arousalCount, item.tables))
        : 0;

    // Level and experience of an item after adding experience. Collected experience is counted from the beginning of the level. At the
    // maximum level, no more is collected.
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

    // Rounds to a whole number here, because with fractions the last point of a level would count too early or too late.
    static long Needed(ItemLevelElement row, double rate) => (long)(row.exp * rate);

    internal static ItemLevelData LevelsOf(ItemElement item) =>
        item.itemsubKind == ItemElement.NewItemSubKind.FEATURE_RING && item.tables.constData.enableSplitItemLevelData
            ? item.tables.itemLevelFeatureRingData
            : item.tables.itemLevelData;
}
