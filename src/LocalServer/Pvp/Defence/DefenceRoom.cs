using static DefenseMonsterElement;
using static GameConstants;

namespace LocalServer;

/// <summary>
/// Defence battle: monsters attack a target in waves. The players win if the target survives until the time is up, or until no more
/// monsters come.
/// </summary>
public sealed partial class DefenceRoom : Room
{
    readonly DefenseElement _defence;
    readonly List<Wave> _waves = [];

    // Targets that the players defend, in the order of their table rows. Destroyed targets stay in the list.
    readonly List<(DefenseMonsterElement row, Monster monster)> _targets = [];
    readonly Dictionary<Monster, DefenseMonsterElement> _raiders = [];
    double _begin;

    public DefenceRoom(Server server, DefenseElement defence, RoomTerms terms) : base(server, PvpRoomMode.Defense, terms)
    {
        _defence = defence;
        foreach (var row in server.Tables.defenseMonsterData.Find(defence.id))
        {
            if (!row.isTarget)
                _waves.Add(new(row) { Next = row.spawnBeginTime });
            else if (Spawn(row) is { } target)
            {
                target.Side = TeamType.Pc;
                target.IsHeavy = true;
                _targets.Add((row, target));
            }
        }
        if (!_targets.Exists(target => target.row.mobType == MonsterType.MainTarget))
            throw new InvalidDataException($"In the defence {defence.id} there is nothing to hold: DefenseMonsters has no main target for it.");
    }

    sealed class Wave(DefenseMonsterElement row)
    {
        public DefenseMonsterElement Row => row;

        /// <summary>Seconds from the start until the next monster of the wave appears; null if all have appeared.</summary>
        public double? Next { get; set; }
    }

    // A player who leaves gives up, and may start another defence battle at once.
    protected override bool KeepsPlaces => false;

    Monster Main => _targets.Find(target => target.row.mobType == MonsterType.MainTarget).monster;

    protected override void OnStart() => _begin = Server.Time;

    protected override void OnTick()
    {
        var time = Server.Time - _begin;
        foreach (var wave in _waves.Where(wave => wave.Next <= time))
        {
            Send(wave.Row);
            var next = wave.Next + wave.Row.spawnInterval;
            wave.Next = wave.Row.spawnInterval > 0 && next <= (wave.Row.spawnEndTime > 0 ? wave.Row.spawnEndTime : Duration) ? next : null;
        }
        FitToGuests(Copy.Field);
        if (!_waves.Exists(wave => wave.Next is not null) && _raiders.Count == 0)
            Conclude(isHeld: true);
    }

    protected override void OnTimeUp() => Conclude(isHeld: true);

    protected override void OnDeath(Monster monster, Player? by)
    {
        if (_raiders.Remove(monster))
            _felled.Add(monster.Kind.monster_no);
        foreach (var (raider, row) in _raiders.Where(raider => raider.Key.Goal == monster))
            raider.Goal = GoalOf(row);
        if (monster == Main)
            Conclude(isHeld: false);
    }

    protected override void Describe(Character asker, ref PvpRoomDetailInfo info) => info.winTeamIndex = _isHeld switch { true => 0, false => 1, null => -1 };

    void Send(DefenseMonsterElement row)
    {
        for (var i = 0; i < row.mobSpawnCount; i++)
        {
            if (Spawn(row) is not { } raider)
                return;
            raider.Goal = GoalOf(row);
            raider.Temper = new(row.playerHate, row.playerHateAdd, row.playerHateDec, row.playerHateMax);
            raider.IsHeavy = !row.isEnableBlow;
            raider.Lead(Server.Tables.defenseRouteData.Find(row.rootGroupNo).Select(corner => Copy.Field.OnGround(corner.position)));
            _raiders[raider] = row;
        }
    }

    // Monsters attack the first surviving target listed in their table row, or else any other surviving target.
    Monster GoalOf(DefenseMonsterElement row)
    {
        var goals = row.goals;
        return _targets.Where(target => target.monster.IsAlive).OrderBy(target => goals.IndexOf(target.row.id) is >= 0 and var at ? at : int.MaxValue)
            .Select(target => target.monster).FirstOrDefault(Main);
    }

    Monster? Spawn(DefenseMonsterElement row)
    {
        // Bosses and defended targets get a spawn count of 1, because monsters with a higher count have to take turns in attacking a
        // player.
        var home = new FieldMonsterElement
        {
            field_no = row.fieldNo, monster_no = row.mobNo, mobstatus_no = row.mobStatusNo, respawn_begin = row.spawnBegin, respawn_end = row.spawnEnd,
            dungeonSpownCount = row.isBoss || row.isTarget ? 1 : Math.Max(row.mobSpawnCount, 2),
        };
        return Copy.Field.Spawn(row.mobNo, home, Copy.Field.AnywhereIn(home), level: row.mobLevel, yaw: row.startRotate);
    }
}
