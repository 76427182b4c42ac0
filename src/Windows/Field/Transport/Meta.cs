using static MainTowerTransportElement;
using static StringTable.TableData;

namespace GELM.Transport;

/// <summary>What opens a destination of the transporters, and how that is told.</summary>
public static partial class Meta
{
    const string Red = "red", Yellow = "yellow";

    public static string GetViewPath(string name) => $"GELM/Transport/{name}";

    /// <summary>The conditions of a destination, and which of them are met.</summary>
    public static string CreateClearConditionText(MainTowerTransportElement transportElement)
    {
        List<string> lines = [.. ConditionLines(transportElement.unlock_condition_id1, transportElement.condition1Type)];
        if (lines.Count > 0)
            lines.Add("");
        lines.AddRange(ConditionLines(transportElement.unlock_condition_id2, transportElement.condition2Type));
        lines.Add("");
        if (transportElement.conditionComparison is ConditionComparison.AND or ConditionComparison.OR)
            lines.Add(StringTable.GetStringTable(transportElement.conditionComparison == ConditionComparison.AND ? TransportUI10 : TransportUI11));
        return string.Join('\n', lines);
    }

    /// <summary>The player rank that the conditions ask for; 0 for none.</summary>
    public static int SearchPlayerRankCondition(MainTowerTransportElement transportElement)
    {
        var first = RankOf(transportElement.unlock_condition_id1, transportElement.condition1Type);
        if (RankOf(transportElement.unlock_condition_id2, transportElement.condition2Type) is not { } second)
            return first ?? 0;
        return transportElement.conditionComparison switch
        {
            ConditionComparison.OR => Math.Min(first ?? 0, second),
            ConditionComparison.AND => Math.Max(first ?? 0, second),
            _ => first ?? 0,
        };
    }

    static IEnumerable<string> ConditionLines(int id, ConditionType type)
    {
        if (id == 0)
            yield break;
        var name = type switch
        {
            ConditionType.Quest => GlobalResources.instance.questData.Find(id)?.name,
            ConditionType.Achievement => GlobalResources.instance.achievementData.Find(id)?.name,
            _ => null,
        };
        if (type is ConditionType.Quest or ConditionType.Achievement)
            yield return StringTable.GetStringTable(type == ConditionType.Quest ? TransportUI6 : TransportUI7);
        if (name is not null)
            yield return name;
        var isMet = type is ConditionType.Quest or ConditionType.Achievement && CheckClearCondition(id, type);
        yield return $"<color={(isMet ? Yellow : Red)}>{StringTable.GetStringTable(isMet ? AchievementResultUI3 : AchievementResultUI2)}</color>";
    }

    static int? RankOf(int id, ConditionType type) =>
        type == ConditionType.Achievement && GlobalResources.instance.achievementData.Find(id) is { kind: AchieveType.ReachedEquipRank } rank
            ? (int)rank.denominatorValue : null;
}
