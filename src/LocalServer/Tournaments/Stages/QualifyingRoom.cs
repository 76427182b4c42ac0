using static GameConstants;

namespace LocalServer;

/// <summary>Two teams that found each other, and fight for points.</summary>
public sealed class QualifyingRoom(Server server, OfficialPvElement tournament, OfficialPvRulesElement rule, Character maker)
    : TournamentRoom(server, tournament, rule, rule.wait_time, maker)
{
    /// <summary>As they were when it began. Changing one's team meanwhile takes nothing along.</summary>
    readonly Dictionary<TeamType, TournamentTeam> _fighting = [];

    public override bool Welcomes(Character character) => base.Welcomes(character) && Server.Get<TournamentStages>().MayFight(character, Tournament, this);

    protected override TournamentTeam? TeamOn(TeamType side) => _fighting.GetValueOrDefault(side) ??
        (Seats.FirstOrDefault(seat => seat.Side == side) is { } first ? Entered.TeamOf(first.Character, Terms.MasterNo) : null);

    protected override void OnStart()
    {
        base.OnStart();
        foreach (var side in Sides)
        {
            if (TeamOn(side) is { } team)
                _fighting[side] = team;
        }
        Server.Database.Transact(() =>
        {
            foreach (var team in _fighting.Values)
            {
                team.Battles++;
                Entered.Save(team);
            }
        });
    }

    // Beating the same ones again and again is worth nothing.
    protected override bool IsPaid(IReadOnlyCollection<Character> team, IReadOnlyCollection<Character> opponents) =>
        team.Count(member => Opponents.Meet(member, opponents, Server)) > 0;

    protected override void Credit(TournamentTeam team, int points, bool hasWon, long damage)
    {
        team.Points += points;
        if (points > 0)
        {
            team.Wins += hasWon ? 1 : 0;
            team.Damage += damage;
        }
        Entered.Save(team);
    }
}
