using SystemExtension.GameNumber;
using static GrowSoulOrbElement;
using static StringTable.TableData;

namespace Equip;

/// <summary>The rules of soul orbs that grow.</summary>
public static class GrowSoulOrbUtil
{
    /// <summary>What an orb gives; an empty text for what the game does not know.</summary>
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
        return label.Length == 0 ? "" : label + (isRate ? effectVal.StatusPercent() : ((long)effectVal).StatusText());

        string Races() => string.Join(',', (optionValS ?? []).Select(CommonUtilBase.GetRaceName));

        static string Text(StringTable.TableData key, params object[] values) => StringTable.GetStringTable(key, values);
    }

    /// <summary>How much of its level an orb has gathered, in percent.</summary>
    public static int GetExpRatio(InventoryListResponsePacket.Bag item)
    {
        var levels = GlobalResources.instance.growSoulOrbLevelData;
        return levels.Find(item.growSoulOrbData.soulOrbLevel) is { } now && levels.Find(now.level + 1) is { } next && next.exp > now.exp
            ? (int)MathF.Floor((float)item.growSoulOrbData.soulOrbExp / (next.exp - now.exp) * 100)
            : 0;
    }
}
