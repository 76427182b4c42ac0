using Bag = InventoryListResponsePacket.Bag;

namespace Equip;

/// <summary>The rules for equipment that is brought past its last level. The server applies the same ones, with its own tables and clock.</summary>
public static class EquipLimitOverUtil
{
    static DateTime Now => SceneManager.serverTimeManager.EmulationTime;

    /// <summary>
    /// How far an item can be brought now. Up to some number of awakenings, it goes no further than it was awakened; what lives in a case of
    /// its own is never awakened.
    /// </summary>
    public static int GetMaxLv(Bag item, DateTime now)
    {
        var constants = item.tables.constData;
        var most = item.tables.itemLimitOverLevelData.GetMaxLv(item, now);
        var threshold = constants.enableSplitEquipSpecialUpgrade ? 0 : constants.limitOverStopArousalThreshold;
        return threshold > 0 && item.arousalCount <= threshold ? Math.Min(most, item.arousalCount) : most;
    }

    /// <summary>What is said of an item that can go no further: whether it has to be awakened for that, or that was all.</summary>
    public static StringTable.TableData GetFullText(Bag item, DateTime now) =>
        GetMaxLv(item, now) < item.tables.itemLimitOverLevelData.GetMaxLv(item, now) && item.arousalCount < EquipArousalUtil.GetMaxCount(item.itemElement!)
            ? StringTable.TableData.EquipLimitOverUI36 : StringTable.TableData.EquipLimitOverUI3;

    public static bool CheckUpgradeMaterial(Bag item, ConsumableEquipChecker checker) => IsUpgradeMaterial(item) && !checker.CheckConsumable(item.itemUniqueNo);

    /// <summary>The same without a look at what is worn or kept in sets.</summary>
    public static bool IsUpgradeMaterial(Bag item) => item is { locked: false, itemElement.limitOverUpgExp: > 0 };

    public static long CalculateUpgradeExp(ItemElement item) => item.limitOverUpgExp;

    /// <summary>What it costs to gain so much experience.</summary>
    public static long GetCost(long exp, GlobalResources tables) => (long)(tables.constData.limitOverCostMoney * exp);

    /// <summary>Calls back with the level that an item reaches by so much experience, with what is missing then to the next one, and with all that leads there.</summary>
    public static void GetLevelInfoForAdditionAfter(Action<int, long, long> result, Bag item, long addExp)
    {
        var (level, gathered, need) = After(item, addExp, Now);
        result(level, need - gathered, need);
    }

    /// <summary>Lets an item grow by so much experience.</summary>
    public static void AddExp(ref Bag item, long addExp, DateTime now) =>
        (item.limitOverData.limitOverLevel, item.limitOverData.limitOverExp, _) = After(item, addExp, now);

    /// <summary>The level that an item has, or the next one once it has begun with that.</summary>
    public static int GetBegunLevel(Bag item, DateTime now) =>
        Math.Min(item.tables.itemLimitOverLevelData.GetMaxLv(now), item.limitOverData.limitOverLevel + (item.limitOverData.limitOverExp > 0 ? 1 : 0));

    /// <summary>How much of its level an item has gathered, in percent.</summary>
    public static int GetExpRatio(Bag item)
    {
        var (_, gathered, need) = After(item, 0, Now);
        return need == 0 ? 0 : (int)(100 * gathered / need);
    }

    /// <summary>What an item can still take in.</summary>
    public static long GetExpForMax(Bag item) => GetExpForMax(item, Now);

    public static long GetExpForMax(Bag item, DateTime now)
    {
        var levels = item.tables.itemLimitOverLevelData;
        var limit = item.limitOverData;
        return GetMaxLv(item, now) is var most && most > limit.limitOverLevel && levels.Find(most, now) is { } last
            ? Math.Max(last.exp - (levels.Find(limit.limitOverLevel, now)?.exp ?? 0) - limit.limitOverExp, 0)
            : 0;
    }

    // The experience of an item counts from the beginning of its level. On the last one there is nothing left to gather.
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
