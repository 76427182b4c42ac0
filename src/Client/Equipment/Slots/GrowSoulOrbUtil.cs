using System.Globalization;
using SystemExtension.GameNumber;
using static GrowSoulOrbElement;
using static StringTable.TableData;
using Bag = InventoryListResponsePacket.Bag;
using OrbGrowth = InventoryListResponsePacket.GrowSoulOrbData;

namespace Equip;

/// <summary>Rules for improving beads (soul orbs). The server applies the same rules with its own tables.</summary>
public static class GrowSoulOrbUtil
{
    /// <summary>Description of a bead's effect; empty for an unknown effect.</summary>
    public static string GetBuffText(int type, int[]? optionValS, float effectVal)
    {
        var (label, isRate) = (GrowType)type switch
        {
            GrowType.GrowType_STR => (Text(StatusMainUI12), false),
            GrowType.GrowType_INT => (Text(StatusMainUI13), false),
            GrowType.GrowType_VIT => (Text(StatusMainUI14), false),
            GrowType.GrowType_MEN => (Text(StatusMainUI15), false),
            GrowType.GrowType_DEX => (Text(StatusMainUI16), false),
            GrowType.GrowType_MOVE_SPEED_RATE => (Text(CrystalCaseMenuUI26), true),
            GrowType.GrowType_ATK_SPEED_RATE => (Text(GrowSoulOrbUI21), true),
            GrowType.GrowType_RACE_DAMAGE_RATE => (Text(GrowSoulOrbUI22, Races()), true),
            GrowType.GrowType_CAST_SPEED_RATE => (Text(GrowSoulOrbUI20), true),
            GrowType.GrowType_COOL_SPEED_RATE => (Text(CrystalCaseMenuUI27), true),
            GrowType.GrowType_RACE_RESIST_RATE => (Text(GrowSoulOrbUI23, Races()), true),
            _ => ("", false),
        };
        // Adds a plus sign before the value, unless the label already ends with one.
        label = label.TrimEnd();
        return label.Length == 0 ? "" : (label.EndsWith('+') ? label : $"{label} +") + (isRate ? effectVal.StatusPercent() : ((long)effectVal).StatusText());

        string Races() => string.Join(',', (optionValS ?? []).Select(CommonUtilBase.GetRaceName));

        static string Text(StringTable.TableData key, params object[] values) => StringTable.GetStringTable(key, values);
    }

    /// <summary>
    /// Whether a bead (soul orb) can still be improved. For equipment: whether it has a bead in a slot, which may be improvable.
    /// </summary>
    public static bool CheckUpgradeTarget(Bag item, ItemElement element) => element.isEquipUniqueInfo
        ? item.slot_item_uid?.Any(uid => uid != 0) ?? false
        : item.growSoulOrbData.isGrowSoulOrb && item.growSoulOrbData.soulOrbLevel < LimitOf(element);

    public static bool CheckUpgradeMaterial(Bag item, ConsumableEquipChecker checker) => IsUpgradeMaterial(item) && !checker.CheckConsumable(item.itemUniqueNo);

    /// <summary>Whether an item can be used as a material. Does not check whether it is equipped or belongs to a saved set.</summary>
    public static bool IsUpgradeMaterial(Bag item) => item is { locked: false, itemElement.growSoulOrbExp: > 0 };

    /// <summary>Experience that one unit of a material gives to a bead.</summary>
    public static int CalculateUpgradeExp(Bag item) => item.itemElement?.growSoulOrbExp ?? 0;

    /// <summary>
    /// Calculates a bead's growth with additional experience. The callback receives the new level, the experience that is then missing for
    /// the next level, and the total experience between these two levels.
    /// </summary>
    public static void GetLevelInfoForAdditionAfter(Action<int, long, long> result, Bag item, long addExp)
    {
        var orb = item.growSoulOrbData;
        var levels = item.tables.growSoulOrbLevelData;
        if (item.itemElement is not { } element || levels.Find(orb.soulOrbLevel) is not { } now)
        {
            result(orb.soulOrbLevel, 0, 0);
            return;
        }
        var total = addExp + now.exp + orb.soulOrbExp;
        var limit = LimitOf(element);
        var row = levels.GetReached(total, limit, orb.soulOrbLevel) ?? now;
        var need = row.level < limit ? levels.GetNeedExp(row) : 0;
        result(row.level, need == 0 ? 0 : row.exp + need - total, need);
    }

    /// <summary>Progress of a bead towards its next level, in percent.</summary>
    public static int GetExpRatio(Bag item)
    {
        var ratio = 0L;
        GetLevelInfoForAdditionAfter((_, rest, need) => ratio = need == 0 ? 0 : 100 * (need - rest) / need, item, 0);
        return (int)ratio;
    }

    /// <summary>Experience that a bead still needs to reach its maximum level.</summary>
    public static long GetExpForMax(Bag item) => item.itemElement is { } element
        ? GetExpForLv(item.growSoulOrbData.soulOrbLevel, LimitOf(element), item.growSoulOrbData.soulOrbExp, item.tables)
        : 0;

    /// <summary>
    /// Experience that is needed to get from the current level to a higher one. Experience already collected on the current level is
    /// subtracted.
    /// </summary>
    public static long GetExpForLv(int currentLv, int targetLv, long currentExp, GlobalResources tables) =>
        currentLv < targetLv && tables.growSoulOrbLevelData.Find(currentLv) is { } current && tables.growSoulOrbLevelData.Find(targetLv) is { } target
            ? target.exp - current.exp - currentExp
            : 0;

    /// <summary>State and effects of a bead at a level; empty for beads that cannot be improved.</summary>
    public static OrbGrowth GetEffectInfo(ItemElement itemElement, int level, long exp)
    {
        if (itemElement.tables.growSoulOrbData.Find(itemElement.itemNo) is not { } orb)
            return default;
        var info = new OrbGrowth.GrowInfo { growType = orb.growType, growValue = orb.initValue + orb.growValue * level };
        return new()
        {
            isGrowSoulOrb = true,
            soulOrbLevel = level,
            soulOrbExp = exp,
            growInfoS = orb.options.Length == 0 ? [info] : Array.ConvertAll(orb.options,
                option => int.TryParse(option, CultureInfo.InvariantCulture, out var value) ? info with { optionValuesS = [value] } : default),
        };
    }

    /// <summary>Maximum level of a bead.</summary>
    public static int LimitOf(ItemElement element) => element.tables.constData.enableGrowSoulMaxUpgrade ? element.upgMaxLv : element.tables.growSoulOrbLevelData.maxLv;
}
