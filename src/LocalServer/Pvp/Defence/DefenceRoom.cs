using static DefenseMissionElement;
using static DefenseMonsterElement;
using static GameConstants;

namespace LocalServer;

/// <summary>A defence: monsters come in waves for something that has to last until the time is up, or until nobody comes any more.</summary>
public sealed class DefenceRoom : Room
{
    readonly DefenseElement _defence;
    readonly List<Wave> _waves = [];

    // What is held, in the order of its rows. It keeps its place when it has fallen.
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

        /// <summary>Seconds after the start; none when all have come.</summary>
        public double? Next { get; set; }
    }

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

    // What a row names first, or else whatever still stands.
    Monster GoalOf(DefenseMonsterElement row)
    {
        var goals = row.goals;
        return _targets.Where(target => target.monster.IsAlive).OrderBy(target => goals.IndexOf(target.row.id) is >= 0 and var at ? at : int.MaxValue)
            .Select(target => target.monster).FirstOrDefault(Main);
    }

    Monster? Spawn(DefenseMonsterElement row)
    {
        // Those who come in numbers leave each other room; a ruler does not wait for his turn.
        var home = new FieldMonsterElement
        {
            field_no = row.fieldNo, monster_no = row.mobNo, mobstatus_no = row.mobStatusNo, respawn_begin = row.spawnBegin, respawn_end = row.spawnEnd,
            dungeonSpownCount = row.isBoss || row.isTarget ? 1 : Math.Max(row.mobSpawnCount, 2),
        };
        return Copy.Field.Spawn(row.mobNo, home, Copy.Field.AnywhereIn(home), level: row.mobLevel, yaw: row.startRotate);
    }

    // How it went, and what that is worth.

    /// <summary>Points for each who has fallen, for each second, and for each percent of life that is left.</summary>
    const int PointsForDefeat = 10, PointsForSecond = 1, PointsForLife = 5;

    readonly List<int> _felled = [];
    readonly Dictionary<Character, DefenseResult?> _results = [];
    DefenseResult _result;
    bool? _isHeld;

    /// <summary>What it brought somebody; nothing during the fight, and nothing without a place at the end.</summary>
    public DefenseResult? ResultOf(Character character) => _results.GetValueOrDefault(character);

    // A player who lost the line in the last moment gets the reward on arrival.
    public override void OnArrive(Player player)
    {
        if (_isHeld is not null)
            Reward(player);
    }

    void Conclude(bool isHeld)
    {
        _isHeld = isHeld;
        var missions = Missions();
        var baseScore = PointsForDefeat * _felled.Count + PointsForSecond * (int)(Server.Time - _begin) + PointsForLife * Main.HpPercent;
        var score = baseScore + missions.Where(mission => mission.clear).Sum(mission => mission.score);
        var rank = Server.Tables.defenseRewardData.Find(_defence.id).Where(row => score >= row.scoreThreshold).MinBy(row => row.scoreRank);
        _result = new()
        {
            score = score, baseScore = baseScore, rank = rank is null ? DefenseResult.Rank.F : (DefenseResult.Rank)rank.scoreRank, missionS = missions,
            reward_exp = (int)(rank?.exp ?? 0), reward_jexp = (int)(rank?.jexp ?? 0),
            reward_itemS = [.. (rank?.itemInfos ?? []).Where(thing => thing is { itemNo: > 0, count: > 0 })
                .Select(thing => new DefenseResult.RewardItem { id = thing.itemNo, cnt = thing.count })],
        };
        foreach (var raider in _raiders.Keys)
            Copy.Field.Dismiss(raider);
        _raiders.Clear();
        foreach (var seat in Seats)
            _results[seat.Character] = null;
        Server.Get<Defences>().Offer(_defence, [.. _results.Keys], score);
        Finish();
        RewardEach(Players, Reward);
    }

    // Later missions may ask for earlier ones.
    DefenseResult.Mission[] Missions()
    {
        var done = new HashSet<int>();
        var missions = Server.Tables.defenseMissionData.FindAllByDefenseID(_defence.id);
        foreach (var mission in missions.Where(mission => mission.missionType switch
        {
            MissionType.MustMission => _isHeld is true,
            MissionType.DefeatMob => _felled.Count(kind => mission.value1 == 0 || kind == mission.value1) >= mission.value2,
            MissionType.Defense => _targets.Exists(target => target.row.id == mission.value1 && target.monster.HpPercent >= mission.value2),
            MissionType.MultiMission => new[] { mission.value1, mission.value2, mission.value3 }.All(other => other == 0 || done.Contains(other)),
            _ => false,
        }))
            done.Add(mission.id);
        return [.. missions.Select(mission => new DefenseResult.Mission { id = mission.id, score = mission.score, clear = done.Contains(mission.id) })];
    }

    void Reward(Player player)
    {
        var character = player.Character;
        if (!_results.TryGetValue(character, out var known) || known is not null)
            return;
        var own = _result with { reward_itemS = [.. _result.reward_itemS!] };
        var tell = () => { };
        Server.Database.Transact(() =>
        {
            foreach (ref var thing in own.reward_itemS.AsSpan())
            {
                var place = Give(player, thing.id, thing.cnt, Texts.DefencePrizeTitle, Texts.DefencePrize);
                thing.sendBag = Bag.IsBag(place);
                thing.sendGarage = place == InventoryType.GARAGE;
                thing.sendMail = place == InventoryType.INVALID;
            }
            character.DefenceScores[_defence.id] = Math.Max(character.DefenceScores.GetValueOrDefault(_defence.id), own.score);
            tell = Growth.Grow(player, monster: null, own.reward_exp, own.reward_jexp);
            Server.Characters.Save(character);
        });
        _results[character] = own;
        tell();
        Deeds.Note(player, AchieveType.DefenceBattle, _defence.id);
        if (_isHeld is true)
            Deeds.Note(player, AchieveType.DefenceBattleClear, _defence.id);
    }
}
