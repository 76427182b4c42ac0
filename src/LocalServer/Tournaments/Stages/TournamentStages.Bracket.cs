namespace LocalServer;

// Knockout stages of tournaments. The best teams are drawn into a bracket, whose battles open and close at fixed times. Everything is
// stored, and continues after a restart.
public sealed partial class TournamentStages
{
    /// <summary>
    /// Days for which results are kept. Clients show the last five tournaments of a kind, which take place every four weeks.
    /// </summary>
    const int DaysOfFame = 5 * 28;

    /// <summary>Records the winner of a knockout battle; null if neither team is left. Only the first call for a battle counts.</summary>
    public void Decide(int tournament, int battleNo, TournamentTeam? winner)
    {
        if (Find(tournament) is not { } bracket || bracket.Battle(battleNo) is not { Winner: null } battle)
            return;
        // If the winner is a guild that was disbanded during the battle, the other team wins.
        if (winner is { HasEnded: true })
            winner = _entered.TeamsIn(tournament).FirstOrDefault(team => !team.HasEnded && (team.Id == battle.Team1 || team.Id == battle.Team2));
        Server.Database.Transact(() =>
        {
            Settle(bracket, battle, winner?.Id ?? 0);
            _brackets.Save(bracket);
        });
    }

    TournamentBracket? Find(int tournament) => _brackets.All.FirstOrDefault(bracket => bracket.Tournament == tournament);

    void FollowTournaments()
    {
        foreach (var no in _entered.Known)
        {
            var tournament = Server.Tables.officialPvData.Find(no);
            if (tournament is not null && tournament.AfterQualifying(Now) && !tournament.InQualifying(Now))
            {
                if ((Find(no) ?? Draw(tournament)) is { } bracket)
                    Hold(bracket, tournament);
            }
            // The bracket was drawn too early, because the clock was ahead, so it is deleted. If a battle was already decided, the bracket
            // stays, because then the clock may be behind now instead.
            else if (tournament is not null && Find(no) is { } early && !early.Battles.Exists(battle => battle is { Winner: not null, Team1: > 0, Team2: > 0 }))
                _brackets.Remove(early);
            // Results are kept until the final is decided, however old they are, so that players who return after half a year still get
            // their prizes.
            if (tournament is null || Now > tournament.tournament_end_date.AddDays(DaysOfFame) && Find(no)?.Battle(1) is not { Winner: null })
                Forget(no);
        }
    }

    OfficialPvTournamentElement.TournamentDates[] StagesOf(int tournament) => Server.Tables.officialPvTournamentData.Find(tournament)?.tournament_dates ?? [];

    // The best team meets the weakest one, and the best two can only meet in the final. Teams without an opponent go on to the next round.
    TournamentBracket? Draw(OfficialPvElement tournament)
    {
        var no = tournament.tournament_no;
        var places = 1 << StagesOf(no).Length;
        int[] teams = [.. OrderOf(no).Where(team => !team.HasEnded).Take(places).Select(team => team.Id)];
        if (teams.Length < 2)
            return null;
        int[] order = [0];
        while (order.Length < places)
            order = [.. order.SelectMany(place => new[] { place, 2 * order.Length - 1 - place })];
        var bracket = new TournamentBracket { Tournament = no, Battles = [.. Enumerable.Range(1, places - 1).Select(battle => new BracketBattle { No = battle })] };
        var first = bracket.Battles[^(places / 2)..];
        for (var i = 0; i < first.Count; i++)
        {
            first[i].Team1 = teams.ElementAtOrDefault(order[2 * i]);
            first[i].Team2 = teams.ElementAtOrDefault(order[2 * i + 1]);
        }
        Server.Database.Transact(() =>
        {
            _brackets.Add(bracket);
            foreach (var battle in first.Where(battle => battle.Team1 == 0 || battle.Team2 == 0))
                Settle(bracket, battle, battle.Team1 + battle.Team2);
            _brackets.Save(bracket);
        });
        return bracket;
    }

    // The winner goes on to the next round. If no opponent is left there, it goes on through that round at once as well.
    void Settle(TournamentBracket bracket, BracketBattle battle, int winner)
    {
        battle.Winner = winner;
        battle.End = Server.Now.ToUnixTimeSeconds();
        if (battle.No == 1)
        {
            PayPrizes(bracket);
            return;
        }
        var next = bracket.Battle(battle.No / 2);
        if (battle.No % 2 == 0)
            next.Team1 = winner;
        else
            next.Team2 = winner;
        if (bracket.Battle(battle.No ^ 1).Winner is not null && (next.Team1 == 0 || next.Team2 == 0))
            Settle(bracket, next, next.Team1 + next.Team2);
    }

    void Hold(TournamentBracket bracket, OfficialPvElement tournament)
    {
        foreach (var battle in bracket.Battles.Where(battle => battle is { Winner: null, Team1: > 0, Team2: > 0 }).ToArray())
        {
            var stage = StageOf(bracket, battle);
            if (Now < stage.start_dates)
                bracket.MissedOn = null;
            if (Now < stage.start_dates)
                continue;
            if (RoomOf(bracket, battle) is { } room)
            {
                room.CallAll();
                continue;
            }
            TournamentTeam[] teams = [.. OrderOf(bracket.Tournament).Where(team => !team.HasEnded && (team.Id == battle.Team1 || team.Id == battle.Team2))];
            if (teams.Length == 2 && RuleOf(tournament.finalselection_rule_no) is { } rule && Now.AddSeconds(rule.wait_time + rule.game_time) < stage.end_dates)
                Open(battle, teams, tournament, rule, stage.start_dates);
            else if (teams.Length < 2 || IsMissed(bracket, battle))
                Decide(bracket.Tournament, battle.No, teams.FirstOrDefault());
        }
    }

    // If the clock was ahead for an evening, stages may seem to be over. So a battle that missed its time is only decided on the next day
    // on which the server runs, or when the next round needs its winner.
    bool IsMissed(TournamentBracket bracket, BracketBattle battle)
    {
        var today = Server.EventTime.Today;
        if (bracket.MissedOn < today || StagesOf(bracket.Tournament).Skip(RoundOf(bracket, battle)).Any(stage => EventDay.Of(stage.start_dates) == today))
            return true;
        if (bracket.MissedOn != today)
        {
            bracket.MissedOn = today;
            _brackets.Save(bracket);
        }
        return false;
    }

    // After a restart of the server, the battle waits long enough for players to come back.
    void Open(BracketBattle battle, TournamentTeam[] teams, OfficialPvElement tournament, OfficialPvRulesElement rule, DateTime start)
    {
        var wait = Server.Tables.officialPvTournamentData.Find(tournament.tournament_no)!.wait_time - (Now - start).TotalSeconds;
        new BracketRoom(Server, tournament, rule, battle.No, teams, Math.Max(wait, rule.wait_time)).CallAll();
    }

    BracketRoom? RoomOf(TournamentBracket bracket, BracketBattle battle) =>
        Server.Get<Rooms>().Open.OfType<BracketRoom>().FirstOrDefault(room => room.Terms.MasterNo == bracket.Tournament && room.BattleNo == battle.No);

    OfficialPvTournamentElement.TournamentDates StageOf(TournamentBracket bracket, BracketBattle battle) => StagesOf(bracket.Tournament)[RoundOf(bracket, battle) - 1];

    /// <summary>Round of a battle, counted from 1.</summary>
    static int RoundOf(TournamentBracket bracket, BracketBattle battle) => BitOperations.Log2((uint)bracket.Battles.Count + 1) - BitOperations.Log2((uint)battle.No);

    void Forget(int tournament) => Server.Database.Transact(() =>
    {
        _entered.Forget(tournament);
        if (Find(tournament) is { } bracket)
            _brackets.Remove(bracket);
    });
}
