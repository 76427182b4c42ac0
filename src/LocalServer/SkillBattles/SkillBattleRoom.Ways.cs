using static TechnicalBattleElement;

namespace LocalServer;

// Races: skill battles in which players run through one or more maps to the last portal.
public partial class SkillBattleRoom
{
    readonly List<int> _reached = [];
    double? _leftAt;
    Vector3 _goal;
    Character? _winner;

    // Time for loading the next map does not count, so that players with slow machines have no disadvantage. Players who return after the end
    // see the result again, but their client has forgotten the prizes.
    public override void OnArrive(Player player)
    {
        TellGains(player.Character);
        if (Rule == RuleType.FreeWay && _leftAt is { } time)
            _begin += Server.Time - time;
        _leftAt = null;
    }

    void AddWay(Copy copy, TechnicalBattleFloorElement floor)
    {
        if (_reached.Contains(floor.floor_id))
            return;
        _reached.Add(floor.floor_id);
        copy.FloorId = floor.floor_id;
        if (Server.Tables.fieldPortalData.FindFieldIDList(floor.field_no) is not [var portal, ..])
            throw new InvalidDataException($"The battle {_battle.id} ends nowhere: field {floor.field_no} has no portal.");
        _goal = portal.position;
        AddPortal(copy, portal.position, player => Pass(player, floor));
    }

    void Pass(Player player, TechnicalBattleFloorElement floor)
    {
        if (!IsPlaying || Find(player.Character) is not { } seat)
            return;
        if (Server.Tables.technicalBattleFloorData.Find(_battle.id, floor.moveToFlooorId) is not { } next)
        {
            _winner = player.Character;
            Conclude();
            return;
        }
        var isNew = !_reached.Contains(next.floor_id);
        var copy = OpenFloor(next.field_no, next.floor_id);
        AddWay(copy, next);
        if (isNew)
            copy.Field.Populate();
        if (!Travel.Send(player, copy))
            return;
        seat.Floor = copy;
        _leftAt = Server.Time;
    }

    // In a race each player is a team of their own. The second score is the remaining distance in centimetres.
    protected override void Describe(ref PvpRoomTeamInfo info)
    {
        var side = info.team_type;
        if (Rule != RuleType.BattleWay || Seats.FirstOrDefault(seat => seat.Side == side)?.Character is not { } runner)
            return;
        info.teamName = runner.Name;
        info.subScore = LeftOf(runner);
    }

    int LeftOf(Character runner) => runner == _winner ? 0 : (int)(100 * Vector3.Distance(Server.World.Find(runner.No)?.Position ?? runner.Position, _goal));
}
