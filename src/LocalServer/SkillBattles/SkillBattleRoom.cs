using static GameConstants;
using static TechnicalBattleElement;

namespace LocalServer;

/// <summary>A battle of skill: it counts how many fall, how hard one strikes, or how fast one is.</summary>
public sealed partial class SkillBattleRoom : Room
{
    const double NewsInterval = 1;

    readonly TechnicalBattleElement battle;
    double begin, lastNews;
    long kills, damageOfThoseWhoLeft;
    int most;

    public SkillBattleRoom(Server server, TechnicalBattleElement battle, RoomTerms terms) : base(server, PvpRoomMode.TechnicalBattle, TermsOf(server, battle, terms))
    {
        this.battle = battle;
        if (server.Tables.technicalBattleFloorData.Find(battle.id) is [var first, ..])
            AddWay(Copy, first);
    }

    /// <summary>The row by which it opened by itself; 0 if a player made it.</summary>
    public int AutoRoom { get; init; }

    RuleType Rule => battle.ruleType;
    long Damage => damageOfThoseWhoLeft + Seats.Sum(seat => seat.Damage);

    public override bool MayStart(Character character) => AutoRoom == 0 && base.MayStart(character);

    protected override int EntranceOf(Character character, Copy floor) => 0;

    protected override void OnStart()
    {
        begin = Server.Time;
        Copy.Field.Populate();
        most = Copy.Field.MonstersLeft;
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
        if (Rule == RuleType.Rush && left <= most / 2 || Rule is RuleType.BossRush or RuleType.Damage && left == 0)
            Copy.Field.Populate();
        if (Rule is RuleType.Quick or RuleType.BossRush)
            FitToGuests(Copy.Field);
        if (Server.Time - lastNews < NewsInterval)
            return;
        lastNews = Server.Time;
        foreach (var player in Players)
            Server.Presence.Notify(player.Character.No, "notify_techbtl_progress", kills, left, Find(player.Character)?.MonsterKills ?? 0, Damage);
    }

    protected override void OnDeath(Monster monster, Player? by) => kills++;

    protected override void OnLeave(Seat seat) => damageOfThoseWhoLeft += seat.Damage;

    // Whoever was too slow has no time that could be written down.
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
            info.duration_sec = (int)Math.Ceiling(Duration - (Server.Time - begin));
        info.winTeamIndex = winner is { } first ? Array.FindIndex(info.teamInfoS ?? [], team => team.team_type == SideOf(first)) : -1;
    }

    // The room of one is no room for others, whatever the request says.
    static RoomTerms TermsOf(Server server, TechnicalBattleElement battle, RoomTerms terms)
    {
        var limits = Dungeons.LimitsOf(battle);
        return terms with
        {
            MasterNo = battle.id, LeastPlayers = battle.minJoinNum,
            Sides = battle.ruleType == RuleType.BattleWay ? terms.Places : 1,
            Price = Dungeons.PriceOf(server, battle, battle.joinCost), TimeToRise = server.Tables.constData.GetValue("PVDeathWaitSec", 10),
            Wishes = terms.Wishes with { Level = limits.Level, Power = (Math.Max(limits.Power.min, terms.Wishes.Power.min), limits.Power.max) },
        };
    }
}
