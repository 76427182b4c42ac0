namespace LocalServer;

// The best teams are drawn, and each stage of their battles opens and closes by the clock. All of it is stored, and goes on after a restart.
public sealed partial class TournamentStages
{
    /// <summary>The long slate tells of the last five of a kind, which come every four weeks.</summary>
    const int DaysOfFame = 5 * 28;

    /// <summary>Notes who has won a battle of the bracket; nobody has when none of the teams is left. Only the first time counts.</summary>
    public void Decide(int tournament, int battleNo, TournamentTeam? winner)
    {
        if (Find(tournament) is not { } bracket || bracket.Battle(battleNo) is not { Winner: null } battle)
            return;
        // A guild may end in the middle of its battle.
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
            // It was drawn while the clock was ahead. One with a result stays: the clock may as well be behind now.
            else if (tournament is not null && Find(no) is { } early && !early.Battles.Exists(battle => battle is { Winner: not null, Team1: > 0, Team2: > 0 }))
                _brackets.Remove(early);
            // A player who comes back after half a year still gets the prizes first.
            if (tournament is null || Now > tournament.tournament_end_date.AddDays(DaysOfFame) && Find(no)?.Battle(1) is not { Winner: null })
                Forget(no);
        }
    }

    OfficialPvTournamentElement.TournamentDates[] StagesOf(int tournament) => Server.Tables.officialPvTournamentData.Find(tournament)?.tournament_dates ?? [];

    // The best meets the last, and the best two can only meet in the final. Free places are byes.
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

    // The winner goes on, at once through battles to which nobody else can come.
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

    // The clock may be ahead for an evening. What nobody could fight for is decided on the next day that the world runs, or when others wait for the winner.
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

    // After a restart of the server there is enough time to come back.
    void Open(BracketBattle battle, TournamentTeam[] teams, OfficialPvElement tournament, OfficialPvRulesElement rule, DateTime start)
    {
        var wait = Server.Tables.officialPvTournamentData.Find(tournament.tournament_no)!.wait_time - (Now - start).TotalSeconds;
        new BracketRoom(Server, tournament, rule, battle.No, teams, Math.Max(wait, rule.wait_time)).CallAll();
    }

    BracketRoom? RoomOf(TournamentBracket bracket, BracketBattle battle) =>
        Server.Get<Rooms>().Open.OfType<BracketRoom>().FirstOrDefault(room => room.Terms.MasterNo == bracket.Tournament && room.BattleNo == battle.No);

    OfficialPvTournamentElement.TournamentDates StageOf(TournamentBracket bracket, BracketBattle battle) => StagesOf(bracket.Tournament)[RoundOf(bracket, battle) - 1];

    /// <summary>The first round is 1.</summary>
    static int RoundOf(TournamentBracket bracket, BracketBattle battle) => BitOperations.Log2((uint)bracket.Battles.Count + 1) - BitOperations.Log2((uint)battle.No);

    void Forget(int tournament) => Server.Database.Transact(() =>
    {
        _entered.Forget(tournament);
        if (Find(tournament) is { } bracket)
            _brackets.Remove(bracket);
    });
}
