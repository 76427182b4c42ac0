using static AchievementElement;
using static StringTable.TableData;

namespace GELM.Achievement;

/// <summary>Totals that the achievement window shows.</summary>
public enum AchieveRateType { None, All, Standard, Event, Daily, StatusPoint, SkillPoint }

/// <summary>Total number of achievements, or of points that they give, and how many of them the player has reached.</summary>
public sealed class AchieveRateInfo
{
    public int clearedNum, totalNum;
}

public static partial class META
{
    public static AchieveRateType ToAchieveRateType(EtcRewardType rewardType) => rewardType switch
    {
        EtcRewardType.StatusPoint => AchieveRateType.StatusPoint,
        EtcRewardType.SkillPoint => AchieveRateType.SkillPoint,
        _ => AchieveRateType.None,
    };

    /// <summary>
    /// Counts the achievements, and adds up the points that they give. An achievement counts as reached once its reward is claimed.
    /// </summary>
    public static Dictionary<AchieveRateType, AchieveRateInfo> AchieveRateData(IEnumerable<AchievementInfo> achievements)
    {
        var rates = new Dictionary<AchieveRateType, AchieveRateInfo>();
        foreach (var info in achievements)
        {
            Count(AchieveRateType.All, 1, info);
            Count(ToAchieveRateType(info.element.etcRewardType), info.element.etcRewardCount, info);
        }
        return rates;

        void Count(AchieveRateType type, int amount, AchievementInfo info)
        {
            if (!rates.TryGetValue(type, out var rate))
            {
                rate = new();
                rates[type] = rate;
            }
            rate.totalNum += amount;
            rate.clearedNum += info.clearInfo is { gained: true } ? amount : 0;
        }
    }

    public static string AchieveRateDataToDesc(Dictionary<AchieveRateType, AchieveRateInfo> rates, AchieveRateType type)
    {
        if (rates.GetValueOrDefault(type) is not { totalNum: > 0 } rate)
            return "";
        var label = type switch
        {
            AchieveRateType.All => "ALL",
            AchieveRateType.Standard => StringTable.GetStringTable(AchieveRate_Standard),
            AchieveRateType.Event => StringTable.GetStringTable(AchieveRate_Event),
            AchieveRateType.Daily => StringTable.GetStringTable(AchieveRate_Daily),
            AchieveRateType.StatusPoint => StringTable.GetStringTable(AchieveRate_StatusPoint),
            AchieveRateType.SkillPoint => StringTable.GetStringTable(AchieveRate_SkillPoint),
            _ => "",
        };
        return label.Length > 0 ? $"{label}\n{rate.clearedNum}/{rate.totalNum}" : "";
    }
}
