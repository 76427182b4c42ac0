namespace LocalServer;

// What clients are told of the bracket.
public sealed partial class TournamentStages
{
    TournamentFullListResponse Show(TournamentBracket bracket) => new()
    {
        battleInfoS = [.. bracket.Battles.Select(battle => new TournamentFullListResponse.BattleInfo
        {
            combination_no = battle.No, round_no = RoundOf(bracket, battle), team1 = battle.Team1, team2 = battle.Team2,
            room_create_flg = RoomOf(bracket, battle) is not null, start_date = Now < StageOf(bracket, battle).start_dates ? 0 : SecondsOf(StageOf(bracket, battle).start_dates), finish_date = battle.End,
        })],
        teamInfoS = [.. OrderOf(bracket).Select(team => new TournamentFullListResponse.TeamInfo { team_no = team.Id, team_name = entered.NameOf(team) })],
        champion_team_no = bracket.Battle(1).Winner ?? 0,
    };

    /// <summary>The next battle of a team, with all whom it may meet there.</summary>
    TournamentData NextBattle(int tournament, int teamNo)
    {
        if (Find(tournament) is not { } bracket || bracket.Battles.Find(battle => battle.Winner is null && (battle.Team1 == teamNo || battle.Team2 == teamNo)) is not { } next)
            return default;
        int[] teams = [.. new[] { 2 * next.No, 2 * next.No + 1 }.Where(no => no <= bracket.Battles.Count).Select(bracket.Battle)
            .Where(before => before.Winner is null).SelectMany(before => new[] { before.Team1, before.Team2 }).Prepend(next.Team2).Prepend(next.Team1)];
        return new()
        {
            round_no = RoundOf(bracket, next), team1 = teams[0], team2 = teams[1], team3 = teams.ElementAtOrDefault(2), team4 = teams.ElementAtOrDefault(3),
            start = SecondsOf(StageOf(bracket, next).start_dates), finish = SecondsOf(StageOf(bracket, next).end_dates),
        };
    }

    long SecondsOf(DateTime date) => Server.EventTime.MomentOf(date).ToUnixTimeSeconds();
}
