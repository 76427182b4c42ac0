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
    readonly HashSet<TournamentTeam> _seen = [];

    public int BattleNo => battleNo;

    protected override IEnumerable<TeamType> Sides => teams.Select((_, at) => TeamType.Pc + at);

    protected override TournamentTeam? TeamOn(TeamType side) => teams.ElementAtOrDefault(side - TeamType.Pc);

    // Once both are there, nobody waits long for the rest of a team.
    public override void OnArrive(Player player)
    {
        if (!IsWaiting || TeamOn(player.Side) is not { } team)
            return;
        if (_seen.Add(team) && Sides.All(side => Players.Any(other => other.Side == side)))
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
