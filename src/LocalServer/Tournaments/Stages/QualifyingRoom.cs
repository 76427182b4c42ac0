using static GameConstants;

namespace LocalServer;

/// <summary>A qualifying battle of a tournament, in which two teams fight for points.</summary>
public sealed class QualifyingRoom(Server server, OfficialPvElement tournament, OfficialPvRulesElement rule, Character maker)
    : TournamentRoom(server, tournament, rule, rule.wait_time, maker)
{
    /// <summary>
    /// Teams as they were when the battle started. They receive the points even if a player changes teams during the battle.
    /// </summary>
    readonly Dictionary<TeamType, TournamentTeam> _fighting = [];

    bool _isForPoints = true;

    // Battles against the same opponents count only a few times. Further ones bring no points, but do not use up any of the team's battles
    // either.
    protected override bool IsForPoints => _isForPoints;

    public override bool Welcomes(Character character) => base.Welcomes(character) && Server.Get<TournamentStages>().MayFight(character, Tournament, this);

    // If a player goes elsewhere, the search for opponents ends, because the window that shows the search has been closed.
    protected override bool WaitsForTravellers => false;

    protected override TournamentTeam? TeamOn(TeamType side) => _fighting.GetValueOrDefault(side) ??
        (Seats.FirstOrDefault(seat => seat.Side == side) is { } first ? Entered.TeamOf(first.Character, Terms.MasterNo) : null);

    protected override IEnumerable<Seat> Credited => Faithful;

    protected override void OnComplete() => Judge();

    // Some teams may have started without all members, so the server checks again whether the battle counts.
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

    // The battle counts if at least one player has not met these opponents too often. If it does not count, all players are told before it
    // starts.
    void Judge()
    {
        if (!_isForPoints || Seats.Any(seat => Opponents.Count(seat.Character, OpponentsOf(seat), Server, isCup: true)))
            return;
        _isForPoints = false;
        Server.Presence.Notify(Members.Select(member => member.No), "notify_cup_friendly");
    }
}
