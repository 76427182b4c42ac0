using static GameConstants;

namespace LocalServer;

/// <summary>Two teams that found each other, and fight for points.</summary>
public sealed class QualifyingRoom(Server server, OfficialPvElement tournament, OfficialPvRulesElement rule, Character maker)
    : TournamentRoom(server, tournament, rule, rule.wait_time, maker)
{
    /// <summary>As they were when it began. Changing one's team meanwhile takes nothing along.</summary>
    readonly Dictionary<TeamType, TournamentTeam> _fighting = [];

    bool _isForPoints = true;

    // Beating the same ones again and again is worth nothing, and costs nothing.
    protected override bool IsForPoints => _isForPoints;

    public override bool Welcomes(Character character) => base.Welcomes(character) && Server.Get<TournamentStages>().MayFight(character, Tournament, this);

    // His window has closed, and with it the search.
    protected override bool WaitsForTravellers => false;

    protected override TournamentTeam? TeamOn(TeamType side) => _fighting.GetValueOrDefault(side) ??
        (Seats.FirstOrDefault(seat => seat.Side == side) is { } first ? Entered.TeamOf(first.Character, Terms.MasterNo) : null);

    protected override IEnumerable<Seat> Credited => Faithful;

    protected override void OnComplete() => Judge();

    // Some may have begun without the rest of their team.
    protected override void OnStart()
    {
        base.OnStart();
        Judge();
        foreach (var side in Sides)
        {
            if (TeamOn(side) is { } team)
                _fighting[side] = team;
        }
        if (!_isForPoints)
            return;
        Server.Database.Transact(() =>
        {
            foreach (var seat in Seats)
                Opponents.Meet(seat.Character, OpponentsOf(seat), Server, isCup: true);
            foreach (var team in _fighting.Values)
            {
                team.Battles++;
                Entered.Save(team);
            }
        });
    }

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

    // It counts if any two of them have not met too often. Otherwise all hear so before they fight.
    void Judge()
    {
        if (!_isForPoints || Seats.Any(seat => Opponents.Count(seat.Character, OpponentsOf(seat), Server, isCup: true)))
            return;
        _isForPoints = false;
        Server.Presence.Notify(Members.Select(member => member.No), "notify_cup_friendly");
    }
}
