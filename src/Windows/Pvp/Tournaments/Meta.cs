using static StringTable;
using static StringTable.TableData;

namespace GELM.OfficialTournament;

/// <summary>Constants, paths and date formats shared by the windows of tournaments.</summary>
public static class Meta
{
    /// <summary>
    /// Search for an opponent: seconds that an open room must have left, seconds between two checks for an opponent, and number of checks.
    /// </summary>
    public const int matchingRoomRemainTime = 180, matchingCheckInterval = 2, matchingCheckTryCount = 5;

    /// <summary>Colour of the text with a tournament's current stage.</summary>
    public const string tournamentStatusColor = "yellow";

    public static string LoadPrefabPath(string name) => $"GELM/OfficialTournament/{name}";

    public static FieldVsRule TournamentTypeToFieldVsRule(OfficialPvElement.TournamentType type) =>
        type is OfficialPvElement.TournamentType.Pvp or OfficialPvElement.TournamentType.TPvP ? FieldVsRule.OfficialPvP : FieldVsRule.OfficialGvG;

    public static string MakeEntryScaduleText(OfficialPvElement tournament, OfficialPvRulesElement rule) =>
        $"{GetStringTable(OfficialTournamentRuleUI11)}：{Day(tournament.qualifying_end_date)} {Time(rule.gameEndDate)}";

    public static string MakeQualifyBattleScaduleText(OfficialPvElement tournament, OfficialPvRulesElement rule)
    {
        var days = $"{GetStringTable(OfficialTournamentRuleUI5)}：{Day(tournament.qualifying_start_date)}～{Day(tournament.qualifying_end_date)}";
        return tournament.isCombatPowerQualify ? days
            : $"{days}\n{GetStringTable(OfficialTournamentRuleUI6)}：{Time(rule.gameStartDate)}～{Time(rule.gameEndDate)}";
    }

    /// <summary>Text with the dates of all final rounds, two on each line.</summary>
    public static string MakeFinallyBattleScaduleText(OfficialPvTournamentElement? rounds)
    {
        var texts = (rounds?.tournament_dates ?? []).Select((round, i) => MakeFinallyBattlePeriodStr(i + 1, round.start_dates, round.end_dates));
        return string.Join('\n', texts.Chunk(2).Select(pair => string.Join('\u3000', pair)));
    }

    public static string MakeFinallyBattlePeriodStr(int matchPhase, DateTime startDate, DateTime endDate) => GetStringTable(OfficialTournamentRuleUI7, matchPhase,
        Morvik.DateUtil.MomentText(startDate), startDate.Date == endDate.Date ? Time(endDate) : Morvik.DateUtil.MomentText(endDate));

    public static string Day(DateTime date) => Morvik.DateUtil.DayText(date);

    static string Time(DateTime date) => Morvik.DateUtil.HourText(date);
}
