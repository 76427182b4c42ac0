/*
 * Provides the ranking window's two pages for battle points, one for players and one for guilds.
 * Each picks the request for the chosen period, and both pass the reply through
 * ConvertBarInfoGroupFromPvpTotalRankings, so their lists are sorted alike. The base class keeps
 * each loaded period in the cache of rankingData and does not request it again. If the own entry
 * is not in the list, a second request brings its score.
 */
using System.Runtime.CompilerServices;
using static RankingController;
using static RankingData;
using static StringTable.TableData;

/// <summary>Ranking of players by the points that they have won in battles against others, for this week and the last one.</summary>
public sealed class PvP_RankingContentViewController : RankingContentViewController
{
    protected override Category category => Category.PvP;
    protected override int ownId => rankingData.playerNo;
    /// <summary>
    /// Makes the base class show the dropdown for the period; without it the page would stay on
    /// this week.
    /// </summary>
    protected override bool hasPeriods => true;

    /// <summary>
    /// The order of registration does not matter, as the window places its tabs by its own list of
    /// categories.
    /// </summary>
    [ModuleInitializer]
    internal static void Register() => AddPage(Category.PvP, PvRunkingUI13, "item-sword",
        Create<PvP_RankingContentViewController>, (page, window) => page.SetRankingData(window.rankingData));

    /// <summary>Converts a ranking of battles into rows, sorted by place.</summary>
    internal static List<BarInfo> ConvertBarInfoGroupFromPvpTotalRankings(PvpTotalRanking[] rows) =>
    [
        .. rows.OrderBy(row => row.rankingRank).ThenByDescending(row => row.pvp_point)
            .Select(row => new BarInfo(row.character_no, row.rankingRank, row.name ?? "", row.level, row.job_no, row.pvp_point)),
    ];

    protected override TaskHandle GetBarInfoTask(PeriodType period, Action<List<BarInfo>> dst)
    {
        // Both requests reply with the same type of rows, so one callback serves them. Equal
        // places are sorted by points, highest first: places 2, 1, 1 with 50, 80 and 90 points
        // come out as 90, 80, 50.
        Action<PvpTotalRanking[]> take = rows => dst(ConvertBarInfoGroupFromPvpTotalRankings(rows));
        return period == PeriodType.ThisWeek
            ? CommonApi.PvpGetTotalRankingStart(take, PvpTotalRankingCorse.Person, 0, rankingData.playerBaseJobNo)
            : CommonApi.PvpGetLastWeekTotalRankingStart(take, PvpTotalRankingCorse.Person, rankingData.playerBaseJobNo);
    }

    /// <summary>
    /// The reply holds just a score, so the place is given as 0, which SetInfo shows as a text
    /// instead of a number.
    /// </summary>
    protected override TaskHandle GetOwnBarInfoOutsideRankingTask(Action<BarInfo> dst) => CommonApi.GetPvpScoreStart(score =>
        dst(new(ownId, 0, rankingData.playerName, rankingData.playerLevel, rankingData.playerJobNo, score)));

    /// <summary>
    /// SetInfo resets what a reused row showed before, so it comes ahead of the points and the
    /// picture.
    /// </summary>
    protected override void RankingBarSetting(RankingBar bar, BarInfo info)
    {
        bar.SetInfo(info.ranking, info.name, info.level, GlobalResources.instance.jobData.GetFullName(info.jobNo));
        bar.SetPoints(info.score);
        bar.SetPicture(info.id, isGuild: false);
    }

    protected override void Open(int id) => ProfileWindowController.Create(id, navi: navigation);
}

/// <summary>Ranking of guilds by the points that they have won in battles against others, for this week and the last one.</summary>
public sealed class GvG_RankingContentViewController : RankingContentViewController
{
    protected override Category category => Category.GvG;
    protected override int ownId => rankingData.guildNo;
    protected override bool hasPeriods => true;

    [ModuleInitializer]
    internal static void Register() => AddPage(Category.GvG, PvRunkingUI14, "guild-emblem",
        Create<GvG_RankingContentViewController>, (page, window) => page.SetRankingData(window.rankingData));

    /// <summary>
    /// The shared conversion takes the row's ID from character_no, so in this ranking that field
    /// has to hold the guild's number. The base class compares it with ownId, and the picture and
    /// Open use it as a guild ID.
    /// </summary>
    protected override TaskHandle GetBarInfoTask(PeriodType period, Action<List<BarInfo>> dst)
    {
        Action<PvpTotalRanking[]> take = rows => dst(PvP_RankingContentViewController.ConvertBarInfoGroupFromPvpTotalRankings(rows));
        return period == PeriodType.ThisWeek
            ? CommonApi.PvpGetTotalRankingStart(take, PvpTotalRankingCorse.Guild)
            : CommonApi.PvpGetLastWeekTotalRankingStart(take, PvpTotalRankingCorse.Guild, featureNo: 1);
    }

    /// <summary>
    /// Gives place 0 as on the players' page, with the guild's name taken from rankingData.
    /// </summary>
    protected override TaskHandle GetOwnBarInfoOutsideRankingTask(Action<BarInfo> dst) =>
        CommonApi.GetGuildPvpScoreStart(score => dst(new(ownId, 0, rankingData.guildName, score: score)));

    protected override void RankingBarSetting(RankingBar bar, BarInfo info)
    {
        // Level and job are left out, so SetInfo hides both texts, although the conversion copies
        // these values from the rows.
        bar.SetInfo(info.ranking, info.name);
        bar.SetPoints(info.score);
        bar.SetPicture(info.id, isGuild: true);
    }

    /// <summary>
    /// Receives the guild number of the clicked row, not a character number.
    /// </summary>
    protected override void Open(int id) => GuildMemberController.Create(id, navigation);
}
