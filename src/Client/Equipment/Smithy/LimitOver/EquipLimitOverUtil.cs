using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

/// <summary>
/// Rules for upgrading equipment beyond its normal maximum level. The server applies the same rules with its own tables and clock.
/// </summary>
public static class EquipLimitOverUtil
{
    static DateTime Now => SceneManager.serverTimeManager.EmulationTime;

    /// <summary>
    /// Number of levels that an item can currently gain beyond its normal maximum. Each awakening allows one more level, until after a
    /// certain number of awakenings all levels are allowed. Items for an equipment case need no awakenings for this.
    /// </summary>
    public static int GetMaxLv(Bag item, DateTime now)
    {
        var constants = item.tables.constData;
        var most = item.tables.itemLimitOverLevelData.GetMaxLv(item, now);
        var threshold = constants.enableSplitEquipSpecialUpgrade ? 0 : constants.limitOverStopArousalThreshold;
        return threshold > 0 && item.arousalCount <= threshold ? Math.Min(most, item.arousalCount) : most;
    }

    /// <summary>
    /// Text for an item that cannot be upgraded further now. Either it must be awakened first, or it has reached its final limit.
    /// </summary>
    public static StringTable.TableData GetFullText(Bag item, DateTime now) =>
        GetMaxLv(item, now) < item.tables.itemLimitOverLevelData.GetMaxLv(item, now) && item.arousalCount < EquipArousalUtil.GetMaxCount(item.itemElement!)
            ? StringTable.TableData.EquipLimitOverUI36 : StringTable.TableData.EquipLimitOverUI3;

    public static bool CheckUpgradeMaterial(Bag item, ConsumableEquipChecker checker) => IsUpgradeMaterial(item) && !checker.CheckConsumable(item.itemUniqueNo);

    /// <summary>Whether an item can be used as a material. Does not check whether it is equipped or belongs to a saved set.</summary>
    public static bool IsUpgradeMaterial(Bag item) => item is { locked: false, itemElement.limitOverUpgExp: > 0 };

    public static long CalculateUpgradeExp(ItemElement item) => item.limitOverUpgExp;

    /// <summary>Price in gold for an amount of experience.</summary>
    public static long GetCost(long exp, GlobalResources tables) => (long)(tables.constData.limitOverCostMoney * exp);

    /// <summary>
    /// Calculates an item's growth with additional experience. The callback receives the new level, the experience that is then missing for
    /// the next level, and the total experience between these two levels.
    /// </summary>
    public static void GetLevelInfoForAdditionAfter(Action<int, long, long> result, Bag item, long addExp)
    {
        var (level, gathered, need) = After(item, addExp, Now);
        result(level, need - gathered, need);
    }

    /// <summary>Adds experience to an item that is upgraded beyond its normal maximum level, and updates its level.</summary>
    public static void AddExp(ref Bag item, long addExp, DateTime now) =>
        (item.limitOverData.limitOverLevel, item.limitOverData.limitOverExp, _) = After(item, addExp, now);

    /// <summary>
    /// Level of an item beyond its normal maximum. A level counts as reached once some experience for it has been collected.
    /// </summary>
    public static int GetBegunLevel(Bag item, DateTime now) =>
        Math.Min(item.tables.itemLimitOverLevelData.GetMaxLv(now), item.limitOverData.limitOverLevel + (item.limitOverData.limitOverExp > 0 ? 1 : 0));

    /// <summary>Progress of an item towards its next level beyond the normal maximum, in percent.</summary>
    public static int GetExpRatio(Bag item)
    {
        var (_, gathered, need) = After(item, 0, Now);
        return need == 0 ? 0 : (int)(100 * gathered / need);
    }

    /// <summary>Experience that an item can still gain beyond its normal maximum level.</summary>
    public static long GetExpForMax(Bag item) => GetExpForMax(item, Now);

    public static long GetExpForMax(Bag item, DateTime now)
    {
        var levels = item.tables.itemLimitOverLevelData;
        var limit = item.limitOverData;
        return GetMaxLv(item, now) is var most && most > limit.limitOverLevel && levels.Find(most, now) is { } last
            ? Math.Max(last.exp - (levels.Find(limit.limitOverLevel, now)?.exp ?? 0) - limit.limitOverExp, 0)
            : 0;
    }

    // Level and experience of an item after adding experience. Collected experience is counted from the beginning of the level. At the
    // maximum level, no more is collected.
    static (int level, long gathered, long need) After(Bag item, long addExp, DateTime now)
    {
        var levels = item.tables.itemLimitOverLevelData;
        var limit = item.limitOverData;
        var most = GetMaxLv(item, now);
        var level = limit.limitOverLevel;
        var start = levels.Find(limit.limitOverLevel, now)?.exp ?? 0;
        var points = start + limit.limitOverExp + addExp;
        while (level < most && levels.Find(level + 1, now) is { } next)
        {
            if (points < next.exp)
                return (level, points - start, next.exp - start);
            level = next.level;
            start = next.exp;
        }
        return (level, 0, 0);
    }
}
