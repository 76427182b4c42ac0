/*
 * Fills the ranking window's league page, for this week and the last one. The base class loads and
 * caches the list, then calls RankingBarSetting for the rows and the player's own bar. This week's
 * rows with a league rank also show a season record, which ShowResult takes from the cache in
 * rankingData or puts in a queue. One coroutine works through the queue, stores the replies in
 * that cache and calls ShowResult again for the rows concerned.
 */
using System.Collections;
using System.Runtime.CompilerServices;
using SystemExtension.GameNumber;
using static LeagueUtil;
using static RankingController;
using static RankingData;
using static StringTable;
using static StringTable.TableData;

/// <summary>Ranking of the league. The week's results of a player are loaded when their row comes into view, one after the other.</summary>
public sealed class League_RankingContentViewController : RankingContentViewController
{
    /// <summary>
    /// Character numbers that wait for a request. A number can be queued twice, for example when
    /// its row leaves the view and returns before the reply.
    /// </summary>
    readonly Queue<int> leagueResultGetResponseQueue = [];

    /// <summary>Player shown in each row. Rows are reused while the list scrolls.</summary>
    readonly Dictionary<RankingBar, int> shown = [];
    /// <summary>
    /// True while the loop runs, so that ShowResult does not start a second one beside it.
    /// </summary>
    bool isAsking;

    protected override Category category => Category.League;
    protected override int ownId => rankingData.playerNo;
    protected override bool hasPeriods => true;

    [ModuleInitializer]
    internal static void Register() => AddPage(Category.League, PvRunkingUI15, "league-s",
        Create<League_RankingContentViewController>, (page, window) => page.SetRankingData(window.rankingData));

    protected override TaskHandle GetBarInfoTask(PeriodType period, Action<List<BarInfo>> dst)
    {
        // Rows are sorted by sort_index, while the place they show is league_RankingRank.
        Action<PvpTotalRanking[]> take = rows => dst([.. rows.OrderBy(row => row.sort_index).Select(row =>
            new BarInfo(row.character_no, row.league_RankingRank, row.name ?? "", row.level, row.job_no, row.pvp_point, leagueRank: row.league_rank))]);
        return period == PeriodType.ThisWeek ? CommonApi.LeagueGetPvRankingStart(take, RankingType.Total) : CommonApi.LeagueGetLastPvRankingStart(take, RankingType.Total);
    }

    protected override TaskHandle GetOwnBarInfoOutsideRankingTask(Action<BarInfo> dst)
    {
        var level = rankingData.playerLevel;
        var job = rankingData.playerJobNo;
        if (periodType == PeriodType.ThisWeek)
            return CommonApi.LeagueStatusGetStart(status =>
                dst(new(ownId, status.total_ranking_rank, rankingData.playerName, level, job, status.rank_point, leagueRank: (int)status.rank)));
        // The base class waits for a task, so even this ready answer is wrapped in a coroutine.
        return StartTask(TakeNothing());

        // Players without a place last week have no further data, so the server is not asked.
        IEnumerator TakeNothing()
        {
            dst(new(ownId, 0, GetStringTable(PvRunkingUI18), level, job));
            yield break;
        }
    }

    protected override void RankingBarSetting(RankingBar bar, BarInfo info)
    {
        // Overwrites the row's former player, so that a late reply for that player no longer
        // reaches this row.
        shown[bar] = info.id;
        bar.SetInfo(info.ranking, info.name, info.level, GlobalResources.instance.jobData.GetFullName(info.jobNo));
        bar.SetPicture(info.id, isGuild: false);
        // SetInfo has already hidden the rank icon and the record, so returning here leaves both
        // hidden on a reused row.
        if (info.leagueRank == 0)
        {
            bar.pointText.Value = GetStringTable(PvRunkingUI18);
            return;
        }
        bar.pointText.Value = GetStringTable(PvRunkingUI17, info.score.Decoration(isDigit: true, isShrink: false, isColor: false));
        SetRankSprite(bar.rankIcon, (LeagueRank)info.leagueRank);
        bar.rankIcon.Object.Active = true;
        // The cache is keyed by player and not by period, so its records are kept off last week's
        // rows.
        if (periodType == PeriodType.ThisWeek)
            ShowResult(bar, info.id);
    }

    protected override void Open(int id) => ProfileWindowController.Create(id, navi: navigation);

    void ShowResult(RankingBar bar, int characterNo)
    {
        bar.descText.Object.Active = true;
        if (rankingData.leagueResultPacketCacheDic.TryGetValue(characterNo, out var result))
        {
            bar.descText.Value = new LeagueTally(result.rankMatchSeasonWin, result.rankMatchSeasonLose, result.rankMatchSeasonDraw).TextWithRate;
            return;
        }
        bar.descText.Value = GetStringTable(LoadingUI1);
        leagueResultGetResponseQueue.Enqueue(characterNo);
        if (!isAsking)
            StartTask(LeagueResultGetResponseLoop());
    }

    IEnumerator LeagueResultGetResponseLoop()
    {
        isAsking = true;
        while (leagueResultGetResponseQueue.TryDequeue(out var characterNo))
        {
            // Skips the request if an earlier entry in the queue has already brought this player's
            // record.
            if (!rankingData.leagueResultPacketCacheDic.ContainsKey(characterNo))
                yield return CommonApi.LeagueResultGetStart(reply => rankingData.leagueResultPacketCacheDic[characterNo] = reply, characterNo);
            // After a failed request the cache has no entry, and ShowResult would queue the player
            // again, so a lasting failure would repeat without end. The period is checked because
            // the player may have switched to last week during the wait.
            if (!rankingData.leagueResultPacketCacheDic.ContainsKey(characterNo) || periodType != PeriodType.ThisWeek)
                continue;
            // More than one row can match: a player who is in the list also appears in the own bar
            // at the bottom.
            foreach (var (bar, _) in shown.Where(row => row.Value == characterNo && row.Key.Exists()).ToArray())
                ShowResult(bar, characterNo);
            yield return null;
        }
        // Nothing can be queued between the failed dequeue and this line, as the coroutine does
        // not yield there.
        isAsking = false;
    }
}
