/*
 * Gives the window preview made-up content for the league's pages, dialog and panels. Register
 * hands WindowPreview a callback per view type, and each callback fills the view it receives
 * through the view's own members. The callbacks share one set of static data: the standings of two
 * players, the room in which they met, and the duel built from both. Changing a value there
 * changes several previews at once.
 */
using System.Runtime.CompilerServices;
using static LeagueUtil;
using static LeagueUtilBase;
using static StringTable;
using static StringTable.TableData;

/// <summary>Sample data for the window preview: two players who meet in the league.</summary>
static class LeagueSample
{
    const GameConstants.TeamType Red = (GameConstants.TeamType)1, Blue = (GameConstants.TeamType)2;

    /// <summary>
    /// Suli's total of 21 wins and 12 losses and season of 7 and 3 are typed again in Fight, so a
    /// change here needs the same change there.
    /// </summary>
    static readonly LeagueStanding Suli = new(LeagueRank.Rank_B, 3, 1084, new(21, 12, 1), new(7, 3, 0));
    static readonly LeagueStanding Bram = new(LeagueRank.Rank_C, 0, 968, new(4, 9, 0), new(1, 2, 0));

    /// <summary>
    /// The callbacks pick players by position, so Suli must stay at index 0 and Bram at index 1.
    /// </summary>
    static readonly PvpRoomDetailInfo room = new()
    {
        duration_sec = 120, winTeamIndex = 0, leagueEntryRule = (int)EntryRule.RankMatch,
        teamInfoS = [new() { team_type = Red }, new() { team_type = Blue }],
        playerInfoS =
        [
            new() { character_no = 1, team_type = Red, name = "Suli", feature_no = 1, leagueExtention = new() { getTotalLP = 16 } },
            new() { character_no = 2, team_type = Blue, name = "Bram of the Ember Steps", feature_no = 2, leagueExtention = new() { getTotalLP = -16 } },
        ],
    };

    /// <summary>
    /// The lists run in parallel: index 0 is Suli and index 1 is Bram in the room, the statuses and
    /// the results. Static fields are initialised in the order of the text, so this one must stay
    /// below room, Suli and Bram; above them it would store a null room.
    /// </summary>
    static readonly LeagueInspectionInfo Fight = new()
    {
        roomDetailInfo = room,
        leagueStatusS = [new() { rank = Suli.rank, total_ranking_rank = Suli.place }, new() { rank = Bram.rank }],
        leagueResultS = [new() { rankMatchTotalWin = 21, rankMatchTotalLose = 12, rankMatchSeasonWin = 7, rankMatchSeasonLose = 3 }, new() { rankMatchTotalWin = 4, rankMatchTotalLose = 9 }],
    };

    /// <summary>
    /// The runtime calls this by itself when the module is initialised, so no other code needs to
    /// call it.
    /// </summary>
    [ModuleInitializer]
    internal static void Register()
    {
        WindowPreview.AddSample<LeagueEntryContentView>(page =>
        {
            page.toralRankingTitleText.Value = GetStringTable(LeagueMenuUI29);
            page.toralRankingRankText.Value = PlaceText(Suli.place);
            // The format groups thousands, so 1084 becomes 1,084 in a culture that separates with
            // commas.
            page.rankPointText.Value = GetStringTable(LeagueMenuUI33, $"{Suli.points:#,0}");
            SetRankSprite(page.leagueRankIconImage, Suli.rank);
            page.resultInfoText.Value = LeagueController.RecordText(Suli, new(5, 6, 0), 10);
        });
        WindowPreview.AddSample<LeagueWatchingContentView>(page =>
        {
            // Show fills just the list of duels, so the dropdown gets its option here.
            page.dropdownWrapper.AddOptions<EntryRule>([new(EntryRule.RankMatch, GetStringTable(LeagueMenuUI31))]);
            // The same duel twice gives two rows, and a click on them does nothing.
            page.Show([Fight, Fight], (_, _) => { });
        });
        WindowPreview.AddSample<LeagueRewardContentView>(page =>
        {
            page.dropdownWrapper.AddOptions<LeagueRewardContentView.SearchType>([new(LeagueRewardContentView.SearchType.All, GetStringTable(LeagueRewardUI10))]);
            page.Show(LeagueRewardContentView.SearchType.All, new() { rank = Suli.rank, rank_point = Suli.points });
        });
        WindowPreview.AddSample<LeagueWatchingConfirmDialog>(dialog => dialog.SetInfo(GetWachingPlayerInfo(Fight), Fight));
        WindowPreview.AddSample<VsPlayerInfoPanel>(panel =>
        {
            panel.SetOwnInfo(room.playerInfoS![0], Suli);
            panel.SetEnemyInfo(room.playerInfoS[1], Bram);
            panel.GroupState.Alpha = 1;
        });
        WindowPreview.AddSample<LeagueBattleResultDetail>(panel =>
        {
            panel.SetTitle(EntryRule.RankMatch);
            panel.SetOutcome(room, room.playerInfoS![0], room.playerInfoS[1], isWatching: false);
            panel.SetOwnInfo(room, room.playerInfoS[0], Suli);
            panel.SetEnemyInfo(room, room.playerInfoS[1], Bram);
        });
    }
}
