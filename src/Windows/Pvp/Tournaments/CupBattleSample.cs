/*
 * Supplies made-up data with which tournament windows can be previewed. Register runs when the
 * module loads and gives WindowPreview a callback for each window. The ranking callbacks share
 * Rank, the room callback uses Fill and Duel, and the bracket grows from Battle(1) with the teams
 * in names and the results in Winners.
 */
using System.Runtime.CompilerServices;
using GELM.Ranking;
using static GameConstants;
using static TournamentGraphViewController;

namespace GELM.OfficialTournament;

/// <summary>Sample data for the window preview: a bracket with eight teams, on the day before the final.</summary>
static class CupBattleSample
{
    const TeamType Blue = TeamType.Pc + 1;

    /// <summary>
    /// Team IDs count from 1, so team 7 is names[6]. The order also sets the pairs of the first
    /// round.
    /// </summary>
    static readonly string[] names = ["Suli", "Torvan the Patient", "Kite Tails", "Oddny of the Ember Steps", "Rowan", "Bram", "Isolde", "Wick"];

    // ID of the winning team by number of the battle. The final is battle 1, and battles 4 to 7 are the first round.
    static readonly int[] Winners = [0, 0, 1, 7, 1, 4, 6, 7];

    [ModuleInitializer]
    internal static void Register()
    {
        WindowPreview.AddSample<TournamentGraphContentView>(page => page.Object.GetOrAdd<TournamentGraphContentViewController>().Draw(Battle(1), own: 1));
        WindowPreview.AddSample<OnORankingContentView>(page => Rank(page, isExtraScore: true));
        WindowPreview.AddSample<GroupRankingContentView>(page =>
        {
            Rank(page, isExtraScore: false);
            TournamentSample.AddMembers(page.memberList.Content!.Object, PlayerListCellViewController.Create);
        });
        WindowPreview.AddSample<TounamentContentView>(page => page.Object.GetOrAdd<TounamentContentViewController>().Show(new(2026, 12, 24, 21, 0, 0)));
        WindowPreview.AddSample<RoomContentView>(Fill);
    }

    static void Rank(OnORankingContentView page, bool isExtraScore)
    {
        page.descText.Object.Active = false;
        page.rankingList.onLoadCellEvent.Add((cell, at) =>
        {
            var bar = cell.Get<RankingBar>()!;
            bar.SetInfo(at + 1, names[at], isExtraScore ? 30 + at : 0);
            // The values fall as the index rises, so that they agree with the rank: index 0 gives
            // 9, 41 and 182040000, index 7 gives 2, 13 and 60940000.
            RankingContentViewControllerAbstract.ShowPoints(bar, new() { pvp_point = 9 - at, killdeath_point = 41 - 4 * at, sub_score = (18204 - 1730 * at) * 10000L }, isExtraScore);
        });
        // Called after the handler is added, so that cells loaded during this call are filled too.
        page.rankingList.Show(names.Length, names.Length);
    }

    static void Fill(RoomContentView page)
    {
        foreach (var (wait, name) in new[] { (40, "Suli"), (-60, "Kite Tails"), (-180, "Wick") })
        {
            var cell = page.roomCell.AddCopy();
            cell.Show(Duel(wait, name), 2);
            cell.toggle.IsOn = wait > 0;
        }
        foreach (var team in Duel(40, "Suli").teamInfoS!)
        {
            var block = RoomTeamBlockViewController.Create(page.teamList.Content!.Object);
            block.Object.Get<RoomTeamCell>()!.Show(team, Duel(40, "Suli"), 2);
            TournamentSample.AddMembers(block.contentView.childRoot.Object, PlayerListCellViewController.Create);
        }
        page.statusDescText.Object.Active = false;
    }

    static PvpRoomDetailInfo Duel(int wait, string team) => new()
    {
        room_uid = 1, waitTime_sec = wait, duration_sec = 180,
        teamInfoS = [new() { team_type = TeamType.Pc, guild_no = 1, teamName = team }, new() { team_type = Blue, guild_no = 2, teamName = "Oddny of the Ember Steps" }],
        playerInfoS = [new() { team_type = TeamType.Pc }, new() { team_type = TeamType.Pc }, new() { team_type = Blue }],
    };

    /// <summary>
    /// Builds a battle and, by recursion, those that lead to it. After the first round its teams
    /// are the winners of battles 2n and 2n + 1, so battle 1 sets team 1 against team 7; its own
    /// winner is 0, as it is not decided.
    /// </summary>
    static MatchingInfo Battle(int no)
    {
        // True when the children would lie outside Winners, which ends the recursion. With 8
        // entries, battle 4 takes teams 1 and 2, and battle 7 takes teams 7 and 8.
        var isFirst = 2 * no >= Winners.Length;
        return new()
        {
            matchingNo = no, winTeamNo = Winners[no],
            child1 = isFirst ? null : Battle(2 * no), child2 = isFirst ? null : Battle(2 * no + 1),
            teamInfo1 = Team(isFirst ? 2 * no - Winners.Length + 1 : Winners[2 * no]),
            teamInfo2 = Team(isFirst ? 2 * no - Winners.Length + 2 : Winners[2 * no + 1]),
        };
    }

    /// <summary>
    /// ID 0 means no team and must not reach the array, where it would become index -1.
    /// </summary>
    static EntryInfo? Team(int no) => no == 0 ? null : new() { entryNo = no, entryName = names[no - 1] };
}
