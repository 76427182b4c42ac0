using static TechnicalBattleElement;

namespace LocalServer;

/// <summary>A skill battle. Depending on its rules, the score is the number of defeated monsters, the damage dealt or the time.</summary>
public sealed partial class SkillBattleRoom : Room
{
    const double NewsInterval = 1;

    readonly TechnicalBattleElement _battle;
    double _begin, _lastNews;
    long _kills, _damageOfThoseWhoLeft;
    int _most, _rulers, _gaveUp;

    public SkillBattleRoom(Server server, TechnicalBattleElement battle, RoomTerms terms) : base(server, PvpRoomMode.TechnicalBattle, TermsOf(server, battle, terms))
    {
        _battle = battle;
        if (server.Tables.technicalBattleFloorData.Find(battle.id) is [var first, ..])
            AddWay(Copy, first);
    }

    /// <summary>ID of the table row from which the battle was opened automatically; 0 if a player opened it.</summary>
    public int AutoRoom { get; init; }

    RuleType Rule => _battle.ruleType;
    long Damage => _damageOfThoseWhoLeft + Seats.Sum(seat => seat.Damage);

    // A player who leaves gives up, and may start another battle at once.
    protected override bool KeepsPlaces => false;

    // All players are notified when one loses the connection, because in a race each wants to know who is still taking part.
    protected override bool Misses(Player player, Seat seat) => true;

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
        // Spawns new monsters when few or none are left, so that there is always something to fight. In a boss rush the bosses appear one
        // after the other.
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

    protected override void OnDeath(Monster monster, Player? by) => _kills += monster.IsCalled ? 0 : 1;

    protected override void OnLeave(Seat seat)
    {
        _damageOfThoseWhoLeft += seat.Damage;
        _gaveUp += IsPlaying && seat.HasArrived ? 1 : 0;
    }

    // In battles that measure the time, there is no result if the time limit was exceeded.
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

    // The number of players and other conditions come from the tables; values sent by the client are ignored.
    static RoomTerms TermsOf(Server server, TechnicalBattleElement battle, RoomTerms terms)
    {
        var limits = Dungeons.LimitsOf(battle);
        return terms with
        {
            MasterNo = battle.id, LeastPlayers = battle.minJoinNum,
            Sides = battle.ruleType == RuleType.BattleWay ? terms.Places : 1,
            IsFor = guest => server.Get<Dungeons>().IsFor(guest, battle, isGuest: true), KeepsEquipment = battle.hasEntryApproveEquip,
            Price = Dungeons.PriceOf(server, battle, battle.joinCost), TimeToRise = server.Tables.constData.pvDeathWaitSec,
            Wishes = terms.Wishes with { Level = limits.Level, Power = limits.Power },
        };
    }
}
