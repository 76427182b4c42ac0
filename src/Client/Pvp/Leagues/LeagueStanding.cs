using static LeagueUtil;
using static LeagueUtilBase;
using static StringTable;
using static StringTable.TableData;

/// <summary>Numbers of fights won, lost and drawn.</summary>
public readonly record struct LeagueTally(int win, int lose, int draw)
{
    /// <summary>Percentage of fights won, rounded down.</summary>
    public int WinRate => win + lose + draw is > 0 and var all ? (int)((float)win / all * 100) : 0;

    public string Text => GetStringTable(LeagueMenuUI38, win, lose, draw);

    public string TextWithRate => $"{Text} · {GetStringTable(PvCountResultUI4)}: {WinRate}%";
}

/// <summary>A player's results under one rule of the league.</summary>
/// <param name="rank">League rank that results from the points.</param>
/// <param name="place">Position in the ranking of all players; below 1 for none.</param>
/// <param name="points">League points.</param>
/// <param name="total">Fights in all seasons.</param>
/// <param name="season">Fights in this season.</param>
public readonly record struct LeagueStanding(LeagueRank rank, int place, int points, LeagueTally total, LeagueTally season)
{
    public string RankText => $"{GetStringTable(LeagueBattleResultUI2)}: {GetRankText(rank)} / {GetStringTable(ExPvUI53, place < 1 ? "-" : place)}";

    public string TotalText => $"{GetStringTable(LeagueMenuUI36)}: {total.TextWithRate}";

    public string SeasonText => $"{GetStringTable(LeagueMenuUI39)}: {season.TextWithRate}";

    public static LeagueStanding Of(LeagueStatusGetResponse status, LeagueResultGetResponse result, EntryRule rule) => IsOfFeature(rule)
        ? new(status.feature_rank_match_rank, status.feture_ranking_rank, status.feature_rank_point,
            new(result.featureRankMatchTotalWin, result.featureRankMatchTotalLose, result.featureRankMatchTotalDraw),
            new(result.featureRankMatchSeasonWin, result.featureRankMatchSeasonLose, result.featureRankMatchSeasonDraw))
        : new(status.rank, status.total_ranking_rank, status.rank_point,
            new(result.rankMatchTotalWin, result.rankMatchTotalLose, result.rankMatchTotalDraw),
            new(result.rankMatchSeasonWin, result.rankMatchSeasonLose, result.rankMatchSeasonDraw));

    /// <summary>Text with the name of a player's job, such as "Job: …".</summary>
    public static string JobText(PvpRoomPalyerInfo player) =>
        $"{GetStringTable(ProfileUI3)}: {GlobalResources.instance.jobData.GetFullName(player.feature_no)}";
}
