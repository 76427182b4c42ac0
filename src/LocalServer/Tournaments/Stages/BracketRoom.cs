using static GameConstants;

namespace LocalServer;

/// <summary>A battle of the bracket. Both teams are awaited; a team without an opponent has won, and between equals the one that was better before.</summary>
/// <param name="server">The server.</param>
/// <param name="tournament">The tournament.</param>
/// <param name="rule">How it is fought.</param>
/// <param name="battleNo">Its number in the bracket.</param>
/// <param name="teams">Who meets, the better one first.</param>
/// <param name="wait">For how many seconds they are awaited.</param>
public sealed class BracketRoom(Server server, OfficialPvElement tournament, OfficialPvRulesElement rule, int battleNo, TournamentTeam[] teams, double wait)
    : TournamentRoom(server, tournament, rule, wait, maker: null)
{
    /// <summary>Seconds after which those who are still missing hear of it again: a cup of tea should cost nobody the crown.</summary>
    const double TimeToCall = 180;

    readonly HashSet<TournamentTeam> _seen = [];
    double _nextCall;
    bool _haveMet;

    public int BattleNo => battleNo;

    protected override IEnumerable<TeamType> Sides => teams.Select((_, at) => TeamType.Pc + at);

    protected override TournamentTeam? TeamOn(TeamType side) => teams.ElementAtOrDefault(side - TeamType.Pc);

    /// <summary>Tells all who are missing that they are awaited, and again after a while.</summary>
    public void CallAll()
    {
        if (Server.Time < _nextCall)
            return;
        _nextCall = Server.Time + TimeToCall;
        foreach (var member in teams.SelectMany(Entered.MembersOf))
            Call(member);
    }

    /// <summary>Tells somebody of both teams until when he is awaited, if he still can come.</summary>
    public void Call(Character member)
    {
        var own = Entered.TeamOf(member, Terms.MasterNo);
        // Of a guild only some can fight.
        var mayCome = Has(member) || member.Level >= Tournament.limit_level_lower && Seats.Count(seat => TeamOn(seat.Side) == own) < Rule.team_max_num;
        if (!IsWaiting || IsInside(member) || !mayCome)
            return;
        var opponents = teams.First(team => team != own);
        Server.Presence.Notify(member.No, "notify_cup_awaits", Terms.MasterNo, Server.Now.AddSeconds(TimeToStart).ToUnixTimeSeconds(), Entered.NameOf(opponents));
    }

    // Once both are there, nobody waits long for the rest of a team.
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

    // Without a fight the winner is the team that is there in the end, or at least was.
    protected override void OnClose()
    {
        TournamentTeam[] there = [.. Seats.Select(seat => TeamOn(seat.Side)).OfType<TournamentTeam>().Distinct()];
        Decide(there.Length == 1 ? there[0] : _seen.Count == 1 ? _seen.Single() : teams[0]);
    }

    void Decide(TournamentTeam winner) => Server.Get<TournamentStages>().Decide(Terms.MasterNo, battleNo, winner);
}
