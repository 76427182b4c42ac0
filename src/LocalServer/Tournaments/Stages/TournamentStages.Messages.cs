namespace LocalServer;

// Describes the bracket to clients.
public sealed partial class TournamentStages
{
    TournamentFullListResponse Show(TournamentBracket bracket) => new()
    {
        battleInfoS = [.. bracket.Battles.Select(battle => Show(bracket, battle))],
        teamInfoS = [.. OrderOf(bracket).Select(team => new TournamentFullListResponse.TeamInfo { team_no = team.Id, team_name = _entered.NameOf(team) })],
        champion_team_no = bracket.Battle(1).Winner ?? 0,
    };

    TournamentFullListResponse.BattleInfo Show(TournamentBracket bracket, BracketBattle battle)
    {
        var start = StageOf(bracket, battle).start_dates;
        return new()
        {
            combination_no = battle.No, round_no = RoundOf(bracket, battle), team1 = battle.Team1, team2 = battle.Team2,
            room_create_flg = RoomOf(bracket, battle) is not null, start_date = Now < start ? 0 : SecondsOf(start), finish_date = battle.End,
        };
    }

    /// <summary>The next battle of a team, with all opponents that it may meet there.</summary>
    TournamentData NextBattle(int tournament, int teamNo)
    {
        if (Find(tournament) is not { } bracket || NextOf(bracket, teamNo) is not { } next)
            return default;
        var feeding = bracket.Battles.Where(battle => battle.No / 2 == next.No && battle.Winner is null);
        int[] teams = [next.Team1, next.Team2, .. feeding.SelectMany(battle => new[] { battle.Team1, battle.Team2 })];
        return new()
        {
            round_no = RoundOf(bracket, next), team1 = teams[0], team2 = teams[1], team3 = teams.ElementAtOrDefault(2), team4 = teams.ElementAtOrDefault(3),
            start = SecondsOf(StageOf(bracket, next).start_dates), finish = SecondsOf(StageOf(bracket, next).end_dates),
        };
    }

    static BracketBattle? NextOf(TournamentBracket bracket, int teamNo) =>
        bracket.Battles.Find(battle => battle.Winner is null && (battle.Team1 == teamNo || battle.Team2 == teamNo));

    // After login, tells players when their next battle is, or that it is waiting for them.
    void Remind(Player player)
    {
        if (!player.IsBeginning)
            return;
        foreach (var bracket in _brackets.All)
        {
            if (_entered.TeamOf(player.Character, bracket.Tournament) is not { } team || NextOf(bracket, team.Id) is not { } next)
                continue;
            var start = StageOf(bracket, next).start_dates;
            if (Now < start)
                Server.Presence.Notify(player.Character.No, "notify_cup_next", bracket.Tournament, SecondsOf(start));
            else
                RoomOf(bracket, next)?.Call(player.Character);
        }
    }

    long SecondsOf(DateTime date) => Server.EventTime.MomentOf(date).ToUnixTimeSeconds();
}
