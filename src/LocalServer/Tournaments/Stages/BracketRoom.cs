using static GameConstants;

namespace LocalServer;

/// <summary>
/// A knockout battle of a tournament. It waits for both teams. A team wins if its opponents do not come. After a draw, the team that was
/// better in the qualifying battles wins.
/// </summary>
/// <param name="server">Server on which the battle takes place.</param>
/// <param name="tournament">The tournament.</param>
/// <param name="rule">Rules of the battle.</param>
/// <param name="battleNo">ID of the battle in the bracket.</param>
/// <param name="teams">Both teams, the better one first.</param>
/// <param name="wait">Seconds to wait for the teams.</param>
public sealed class BracketRoom(Server server, OfficialPvElement tournament, OfficialPvRulesElement rule, int battleNo, TournamentTeam[] teams, double wait)
    : TournamentRoom(server, tournament, rule, wait, maker: null)
{
    /// <summary>
    /// Seconds until missing players are reminded again, so that they do not lose the tournament because of a short break.
    /// </summary>
    const double TimeToCall = 180;

    readonly HashSet<TournamentTeam> _seen = [];
    double _nextCall;
    bool _haveMet;

    public int BattleNo => battleNo;

    protected override IEnumerable<TeamType> Sides => teams.Select((_, at) => TeamType.Pc + at);

    protected override TournamentTeam? TeamOn(TeamType side) => teams.ElementAtOrDefault(side - TeamType.Pc);

    /// <summary>Reminds all missing players that their battle is waiting. Called again at regular intervals.</summary>
    public void CallAll()
    {
        if (Server.Time < _nextCall)
            return;
        _nextCall = Server.Time + TimeToCall;
        foreach (var member in teams.SelectMany(Entered.MembersOf))
            Call(member);
    }

    /// <summary>Tells a member of one of the teams how long the battle will wait, if that member can still take part.</summary>
    public void Call(Character member)
    {
        var own = Entered.TeamOf(member, Terms.MasterNo);
        // Only members of a guild who meet the tournament's conditions can take part.
        var mayCome = Has(member) || member.Level >= Tournament.limit_level_lower && Seats.Count(seat => TeamOn(seat.Side) == own) < Rule.team_max_num;
        if (!IsWaiting || IsInside(member) || !mayCome)
            return;
        var opponents = teams.First(team => team != own);
        Server.Presence.Notify(member.No, "notify_cup_awaits", Terms.MasterNo, Server.Now.AddSeconds(TimeToStart).ToUnixTimeSeconds(), Entered.NameOf(opponents));
    }

    // Once players of both teams are there, the battle does not wait long for the others.
    public override void OnArrive(Player player)
    {
        if (!IsWaiting || TeamOn(player.Side) is not { } team)
            return;
        _seen.Add(team);
        if (_haveMet || !Sides.All(side => Players.Any(other => other.Side == side)))
            return;
        _haveMet = true;
        StartIn(Rule.wait_time);
    }

    // A team whose players have all gone loses, and must not have more points than the winner. Players who leave after the end change nothing.
    protected override IEnumerable<Seat> ScoringFor(TeamType side) => IsPlaying && Seats.All(seat => seat.Side != side) ? [] : base.ScoringFor(side);

    protected override void Credit(TournamentTeam team, int points, bool hasWon, long damage)
    {
        team.FinalPoints += points;
        Entered.Save(team);
    }

    protected override void OnResult()
    {
        Winner ??= TeamType.Pc;
        base.OnResult();
        Decide(TeamOn(Winner.Value)!);
    }

    // If there was no fight, the only team that is there at the end wins, or else the only team that had come at all. In all other cases
    // the better team wins.
    protected override void OnClose()
    {
        TournamentTeam[] there = [.. Seats.Select(seat => TeamOn(seat.Side)).OfType<TournamentTeam>().Distinct()];
        var winner = there.Length == 1 ? there[0] : _seen.Count == 1 ? _seen.Single() : teams[0];
        Decide(winner);
        // Players who waited in vain only see that the battle was called off, so they are told that they have won.
        if (Winner is null && _seen.Contains(winner))
        {
            Server.Presence.Notify(Entered.MembersOf(winner).Select(member => member.No), "notify_cup_unopposed", Terms.MasterNo,
                Entered.NameOf(teams.First(team => team != winner)));
        }
    }

    void Decide(TournamentTeam winner) => Server.Get<TournamentStages>().Decide(Terms.MasterNo, battleNo, winner);
}
