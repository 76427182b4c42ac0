using System.Collections;
using static TournamentGraphViewController;
using ServerAPI = Morvik.ServerAPI;

namespace GELM.OfficialTournament;

// The bracket of the final rounds as a tree. The final is battle 1, and the winners of battles 2n and 2n + 1 meet in battle n.
public abstract partial class TournamentData
{
    TournamentFullListResponse? tournamentListResponse;

    /// <summary>The final, with all earlier battles below it; null if there is no bracket yet.</summary>
    public MatchingInfo? tournamentBlockRoot { get; private set; }

    public TaskHandle OfficialTournamentList(Action<TournamentFullListResponse?, MatchingInfo?> dest, bool forceUpdate = false) =>
        StartTask(OfficialTournamentListInternal(dest, forceUpdate));

    /// <summary>Adds the names of teams to the server's answer, where it does not contain them.</summary>
    protected virtual IEnumerator NameTeams(TournamentFullListResponse list)
    {
        yield break;
    }

    IEnumerator OfficialTournamentListInternal(Action<TournamentFullListResponse?, MatchingInfo?> dest, bool isForce)
    {
        if (isForce || tournamentBlockRoot is null)
        {
            TournamentFullListResponse? list = null;
            yield return ServerAPI.OfficialTournamentList(answer => list = answer, no);
            if (list is not null)
                yield return NameTeams(list);
            tournamentListResponse = list;
            tournamentBlockRoot = list is null ? null : RootOf(list);
        }
        dest(tournamentListResponse, tournamentBlockRoot);
    }

    /// <summary>Builds the tree of battles and returns the final; null if there is none.</summary>
    public static MatchingInfo? RootOf(TournamentFullListResponse list)
    {
        var final = FindBattle(list, 1);
        if (final.combination_no == 0)
            return null;
        var root = UpdateTtournamenBlock(list, final);
        if (final.finish_date > 0 && FindTeam(list, list.champion_team_no) is { } champion)
            root.winTeamNo = champion.entryNo;
        return root;
    }

    static MatchingInfo UpdateTtournamenBlock(TournamentFullListResponse list, TournamentFullListResponse.BattleInfo battle)
    {
        var first = FindBattle(list, battle.combination_no * 2);
        var second = FindBattle(list, battle.combination_no * 2 + 1);
        var node = new MatchingInfo
        {
            matchingNo = battle.combination_no, isRoomCreate = battle.room_create_flg, startDate = battle.start_date, finishDate = battle.finish_date,
            child1 = first.combination_no == 0 ? null : UpdateTtournamenBlock(list, first),
            child2 = second.combination_no == 0 ? null : UpdateTtournamenBlock(list, second),
            teamInfo1 = FindTeam(list, battle.team1), teamInfo2 = FindTeam(list, battle.team2),
        };
        // The server does not name the winners of earlier battles. A team that takes part in this battle has won the one before.
        if (node.teamInfo1 is { } team1 && (IsIn(team1, first) ? node.child1 : node.child2) is { } wonBy1)
            wonBy1.winTeamNo = team1.entryNo;
        if (node.teamInfo2 is { } team2 && (IsIn(team2, second) ? node.child2 : node.child1) is { } wonBy2)
            wonBy2.winTeamNo = team2.entryNo;
        return node;
    }

    static TournamentFullListResponse.BattleInfo FindBattle(TournamentFullListResponse list, int no) => Array.Find(list.battleInfoS!, battle => battle.combination_no == no);

    static EntryInfo? FindTeam(TournamentFullListResponse list, int no) =>
        no > 0 && Array.Exists(list.teamInfoS!, team => team.team_no == no)
            ? new() { entryNo = no, entryName = Array.Find(list.teamInfoS!, team => team.team_no == no).team_name ?? "" } : null;

    static bool IsIn(EntryInfo team, TournamentFullListResponse.BattleInfo battle) => battle.team1 == team.entryNo || battle.team2 == team.entryNo;
}
