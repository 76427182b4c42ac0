using static StringTable.TableData;

namespace GELM.Transport;

public static partial class Meta
{
    public static string PlayerRankLabel =>
        StringTable.GetStringTable(ParamName_PlayerRank) is { Length: > 0 } label ? label : StringTable.GetStringTable(CommonDungeonUI18);

    /// <summary>Why the player cannot go to a destination; none when only DP may be missing.</summary>
    public static string? FindObstacle(TransportData transportData, MainTowerTransportElement destination, FieldElement field)
    {
        var status = PlayerController.inst.playerStatus;
        if (!destination.CheckClearCondition())
            return $"{StringTable.GetStringTable(TransportUI5)}\n\n{CreateClearConditionText(destination)}";
        if (status.playerRank < SearchPlayerRankCondition(destination))
            return StringTable.GetStringTable(Error_NotEnoughPlayerRank);
        if (status.Inspection < destination.needInspection)
            return StringTable.GetStringTable(Error_NotEnoughCp);
        if (!field.CheckLimitLevel(status.level))
            return StringTable.GetStringTable(TransportUI14);
        return status.money < transportData.Fare(destination) ? StringTable.GetStringTable(Error_NotEnoughGold) : null;
    }

    /// <summary>The levels for which a field is open; empty when it is for all.</summary>
    public static string LimitLevelText(FieldElement field)
    {
        var label = StringTable.GetStringTable(TechBattleMenuUI23);
        return (field.limitLevelMin > 0, field.limitLevelMax > 0) switch
        {
            (false, true) => $"{label}:Lv1～Lv{field.limitLevelMax}",
            (true, false) => $"{label}:Lv{field.limitLevelMin}～",
            (true, true) => $"{label}:Lv{field.limitLevelMin}～Lv{field.limitLevelMax}",
            _ => "",
        };
    }

    /// <summary>Monsters leave less behind for players who are far above them.</summary>
    public static bool IsTooEasy(FieldElement field) => field is { isLobby: false, appropriateLevel: > 0 }
        && PlayerController.inst.playerStatus.level >= field.appropriateLevel + GlobalResources.instance.constData.fieldAppropriateLevelThreshold;
}
