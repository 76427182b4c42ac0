using static TechnicalBattleElement;

namespace LocalServer;

/// <summary>A battle of skill: it counts how many fall, how hard one strikes, or how fast one is.</summary>
public sealed class SkillBattleRoom : Room
{
    const double NewsInterval = 1;

    readonly TechnicalBattleElement _battle;
    double _begin, _lastNews;
    long _kills, _damageOfThoseWhoLeft;
    int _most, _rulers;

    public SkillBattleRoom(Server server, TechnicalBattleElement battle, RoomTerms terms) : base(server, PvpRoomMode.TechnicalBattle, TermsOf(server, battle, terms))
    {
        _battle = battle;
        if (server.Tables.technicalBattleFloorData.Find(battle.id) is [var first, ..])
            AddWay(Copy, first);
    }

    /// <summary>The row by which it opened by itself; 0 if a player made it.</summary>
    public int AutoRoom { get; init; }

    RuleType Rule => _battle.ruleType;
    long Damage => _damageOfThoseWhoLeft + Seats.Sum(seat => seat.Damage);

    public override bool MayStart(Character character) => AutoRoom == 0 && base.MayStart(character);

    protected override int EntranceOf(Character character, Copy floor) => 0;

    protected override void OnStart()
    {
        _begin = Server.Time;
        if (Rule != RuleType.BossRush)
            Copy.Field.Populate();
        _most = Copy.Field.MonstersLeft;
    }

    protected override void OnTick()
    {
        var left = Copy.Field.MonstersLeft;
        if (Rule == RuleType.Quick && left == 0)
        {
            Conclude();
            return;
        }
        // There is always somebody to fight, but one ruler after the other.
        if (Rule == RuleType.BossRush && left == 0)
            Copy.Field.Populate(turn: _rulers++);
        else if (Rule == RuleType.Rush && left <= _most / 2 || Rule == RuleType.Damage && left == 0)
            Copy.Field.Populate();
        if (Rule is RuleType.Quick or RuleType.BossRush)
            FitToGuests(Copy.Field);
        if (Server.Time - _lastNews < NewsInterval)
            return;
        _lastNews = Server.Time;
        foreach (var player in Players)
            Server.Presence.Notify(player.Character.No, "notify_techbtl_progress", _kills, left, Find(player.Character)?.MonsterKills ?? 0, Damage);
    }

    protected override void OnDeath(Monster monster, Player? by) => _kills++;

    protected override void OnLeave(Seat seat) => _damageOfThoseWhoLeft += seat.Damage;

    // Too slow: there is no time to write down.
    protected override void OnTimeUp()
    {
        if (Rule is RuleType.Quick or RuleType.FreeWay)
            Stop();
        else
            Conclude();
    }

    protected override void Describe(Character asker, ref PvpRoomDetailInfo info)
    {
        info.autoMakeTecnicalRoomID = AutoRoom;
        if (IsPlaying)
            info.duration_sec = (int)Math.Ceiling(Duration - (Server.Time - _begin));
        info.winTeamIndex = _winner is { } first ? Array.FindIndex(info.teamInfoS ?? [], team => team.team_type == SideOf(first)) : -1;
    }

    // The room of one is no room for others, whatever the request says.
    static RoomTerms TermsOf(Server server, TechnicalBattleElement battle, RoomTerms terms)
    {
        var limits = Dungeons.LimitsOf(battle);
        return terms with
        {
            MasterNo = battle.id, LeastPlayers = battle.minJoinNum,
            Sides = battle.ruleType == RuleType.BattleWay ? terms.Places : 1,
            IsFor = guest => server.Get<Dungeons>().IsFor(guest, battle, isGuest: true), KeepsEquipment = battle.hasEntryApproveEquip,
            Price = Dungeons.PriceOf(server, battle, battle.joinCost), TimeToRise = server.Tables.constData.pvDeathWaitSec,
            Wishes = terms.Wishes with { Level = limits.Level, Power = (Math.Max(limits.Power.min, terms.Wishes.Power.min), limits.Power.max) },
        };
    }

    // How it went, and what that is worth. The first battle of a day pays.

    readonly Dictionary<Character, TechnicalBattleResult> _results = [];

    public TechnicalBattleResult? ResultOf(Character character) => _results.TryGetValue(character, out var result) ? result : null;

    void Conclude()
    {
        var time = (long)(1000 * (Server.Time - _begin));
        var score = TechBattleUtil.ScoreAsKillCount(Rule) ? _kills : TechBattleUtil.ScoreAsDamage(Rule) ? Damage : time;
        foreach (var field in Players.Select(player => player.Field).Distinct())
            field.Monsters.ToList().ForEach(field.Dismiss);
        var players = Players.Where(player => Has(player.Character)).OrderBy(player => LeftOf(player.Character)).ToArray();
        RewardEach(players, player =>
        {
            var place = Array.IndexOf(players, player) + 1;
            // Nobody is paid for beating nobody. Those who gave up were beaten, too.
            var prize = Rule != RuleType.BattleWay ? PrizeOf(score) : _winner is not null && place < Seats.Count ? PrizeOfPlace(place) : null;
            var result = new TechnicalBattleResult { kill_count = (int)_kills, past_time_ms = time, damageBattleScore = Damage };
            Reward(player, score, prize, ref result);
            _results[player.Character] = result;
        });
        if (score > 0)
            Server.Get<SkillBattles>().Offer(_battle, [.. players.Select(player => player.Character)], score);
        Finish();
    }

    sealed record Prize(double Share, IEnumerable<(int no, int count)> Things);

    // The lowest rank still gets a twelfth of what the highest does.
    Prize? PrizeOf(long score)
    {
        const double least = 1 / 12d;
        const int ranks = DungeonClearRewardElement.Rank.E - DungeonClearRewardElement.Rank.SSS;
        var reached = Server.Tables.technicalBattleRewardData.Reached(_battle, score);
        return reached is null ? null : new(1 - (1 - least) * (reached.scoreRank - DungeonClearRewardElement.Rank.SSS) / ranks,
            reached.itemInfos.Where(thing => thing is { itemNo: > 0, count: > 0 }).Select(thing => (thing.itemNo, thing.count)));
    }

    Prize? PrizeOfPlace(int place) => Server.Tables.technicalBattleWayRankingRewardData.Find(_battle.id) is not { } prizes ? null
        : new(1d / place, prizes.rewardList.Where(prize => prize.isValid && prize.IsFor(place)).Select(prize => (prize.itemId, prize.itemCnt)));

    void Reward(Player player, long score, Prize? prize, ref TechnicalBattleResult result)
    {
        var character = player.Character;
        var today = Server.EventTime.Today;
        var best = score;
        if (character.BattleScores.TryGetValue(_battle.id, out var former))
            best = _battle.isTimed ? Math.Min(former, score) : Math.Max(former, score);
        var pays = prize is not null && character.LastBattlePay != today;
        if (pays)
        {
            result.reward_exp = (long)(_battle.rewardExp * prize!.Share);
            result.reward_jexp = (long)(_battle.rewardJexp * prize.Share);
            // Money above the limit, after a course has ended, is kept.
            result.reward_money = Math.Clamp(Character.MostMoney(character, Server) - character.Money, 0, (long)(_battle.rewardMoney * prize.Share));
        }
        result.best_score = best;
        var exp = result.reward_exp;
        var jobExp = (int)result.reward_jexp;
        var money = result.reward_money;
        var news = new List<object?>();
        var tell = () => { };
        Server.Database.Transact(() =>
        {
            character.BattleScores[_battle.id] = best;
            if (pays)
            {
                character.LastBattlePay = today;
                character.Money += money;
                foreach (var (no, count) in prize!.Things)
                    news.AddRange([no, count, (int)Give(player, no, count, Texts.SkillBattlePrizeTitle, Texts.SkillBattlePrize)]);
                tell = Growth.Grow(player, monster: null, exp, jobExp);
            }
            Server.Characters.Save(character);
        });
        if (news.Count > 0)
            Server.Presence.Notify(character.No, "notify_techbtl_gain", [.. news]);
        if (pays)
            tell();
        Deeds.Note(player, AchieveType.TechnicalBattle, _battle.id);
        Deeds.Note(player, DeedFlag.Fight);
    }

    // Some battles lead along a way, through one field or several, and end at its last portal.

    readonly List<int> _reached = [];
    double? _leftAt;
    Vector3 _goal;
    Character? _winner;

    // Whose machine needs long for the next field is no slower for it.
    public override void OnArrive(Player player)
    {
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

    // Everybody is a side of his own, and has so many hundredths of a metre before him.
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
