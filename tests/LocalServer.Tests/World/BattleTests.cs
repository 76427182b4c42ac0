using static GameConstants;

namespace LocalServer;

/// <summary>Fights between players, in a room that has two sides.</summary>
public sealed class BattleTests : ServerTest
{
    const int Arena = 30003, Blow = 1, Heal = 225;

    readonly Fighter rowan, suli;
    readonly Room room;

    public BattleTests() : base(isGame: true)
    {
        Server.Tables.fieldData.Find(Arena)!.field_rule = FieldVsRule.Deathmatch;
        rowan = new(running, "Rowan");
        suli = new(running, "Suli");
        room = new(Server, PvpRoomMode.Pvp, new() { Field = Arena, Places = 2, Sides = 2, Duration = 180, Wait = 1000, Wishes = new() { CanBeWatched = true } });
    }

    [Theory]
    [InlineData(1, 2, FieldVsRule.Deathmatch, true, true)]
    [InlineData(1, 2, FieldVsRule.Deathmatch, false, false)]
    [InlineData(1, 1, FieldVsRule.Deathmatch, true, false)]
    [InlineData(1, 2, FieldVsRule.Hunt, true, false)]
    [InlineData(1, 0, FieldVsRule.Deathmatch, true, false)]
    [InlineData(0, 2, FieldVsRule.Deathmatch, true, false)]
    public void OnlyOpponentsHurtEachOtherWhereAndWhileItIsPlayed(int own, int other, FieldVsRule rule, bool isPlaying, bool hurts)
    {
        Server.Tables.fieldData.Find(Arena)!.field_rule = rule;
        Meet((TeamType)own, (TeamType)other);
        if (isPlaying)
            room.Start();
        Strike();
        Assert.Equal(hurts, suli.OnServer.Hp < suli.OnServer.MaxHp);
    }

    [Fact]
    public void BothHearWhoFell()
    {
        Meet(TeamType.Pc, (TeamType)2);
        room.Start();
        suli.OnServer.Hurt(suli.OnServer.MaxHp - 1, Server.Time);
        Strike();
        foreach (var peer in new[] { rowan.Peer, suli.Peer })
        {
            var notice = peer.Wait<PvpKillDeathCountNoticePacket>();
            Assert.Equal((rowan.OnServer.Character.No, suli.OnServer.Character.No), (notice.attack_character_no, notice.defend_character_no));
            Assert.Equal(peer == rowan.Peer ? (1, 0) : (0, 1), (notice.kill_count, notice.dead_count));
        }
    }

    // A player who strikes back has a client that could report what hits him.
    [Fact]
    public void WhoseClientKeepsSilentIsHitAllTheSame()
    {
        Meet(TeamType.Pc, (TeamType)2);
        room.Start();
        for (var i = 0; i < 8; i++)
        {
            suli.Invoke(Blow, rowan.Position);
            rowan.Invoke(Blow, suli.Position);
            rowan.Hit(Blow, suli.Seat);
            suli.Hear();
            rowan.Hear();
            for (var time = 0; time < 15; time++)
                Server.Step(0.1);
            Assert.Equal(i >= 4, suli.OnServer.Hp < suli.OnServer.MaxHp);
        }
        // Then the clients of his opponents may tell.
        var before = suli.OnServer.Hp;
        rowan.Invoke(Blow, suli.Position);
        rowan.Hit(Blow, suli.Seat);
        rowan.Hear();
        Assert.True(suli.OnServer.Hp < before);
    }

    [Fact]
    public void WhoChangesSidesIsSeenToDoSo()
    {
        Meet(TeamType.Pc, TeamType.Pc);
        suli.OnServer.Side = (TeamType)2;
        foreach (var peer in new[] { rowan.Peer, suli.Peer })
            Assert.Equal((suli.Seat, (TeamType)2), peer.Wait<TeamTypeChangeNotifyResponsePacket>() is var change ? (change.seatNo, change.teamType) : default);
        Assert.Equal(2, rowan.Peer.Ask<MapRadarResponsePacket>(new MapRadarRequest(100, 0)).dataS!.Single(near => near.seatNo == suli.Seat).teamType);
        rowan.Peer.Send(new ChrInfoRequestPacket(suli.Seat));
        Assert.Equal((TeamType)2, rowan.Peer.Wait<ChrInfoResponsePacket>(info => info.inSeatNumber == suli.Seat).teamType);
    }

    [Fact]
    public void AFieldMayBringAllToOneStrength()
    {
        var corrections = Server.Tables.fieldStatusData;
        corrections.Create(TestContent.FileOf(corrections, new FieldStatusElement
        {
            field_id = Arena, adjust_min_hp = 2000, adjust_max_hp = 2000, adjust_min_minatk = 300, adjust_max_minatk = 300, adjust_max_vit = 1,
            limitover_atk_rate = 100, limitover_def_rate = 100, refine_atk_rate = 100, refine_def_rate = 100,
        }));
        suli.OnServer.Character.Level = 30;
        suli.OnServer.Character.Vit = 60;
        suli.OnServer.Reckon();
        var before = suli.OnServer.Status;
        Meet(TeamType.Pc, (TeamType)2);
        foreach (var fighter in new[] { rowan, suli })
            Assert.Equal((2000, 2000, 300), (fighter.OnServer.Hp, fighter.OnServer.Status.inHP, fighter.OnServer.Status.inAtkToPlayer));
        Assert.True(suli.OnServer.Status.inAddDefToMob < before.inAddDefToMob);
        suli.Go(Fighter.Field);
        Assert.Equal(before.inMaxHP, suli.OnServer.MaxHp);
    }

    [Fact]
    public void MonstersGoForWhatTheyAreSentToAndStrikeIt()
    {
        const int core = 1, attacker = 2;
        Meet(TeamType.Pc, TeamType.Pc);
        var field = rowan.OnServer.Field;
        var home = Server.Tables.fieldMonsterData.values.First(home => home.field_no == Arena);
        foreach (var kind in new[] { core, attacker })
            field.Spawn(kind, home, rowan.Position + new Vector3(0, 0, 6 * kind));
        var lamp = field.Monsters[^2];
        var raider = field.Monsters[^1];
        lamp.Side = TeamType.Pc;
        raider.Goal = lamp;
        for (var time = 0; time < 200 && lamp.Hp == lamp.MaxHp; time++)
            Server.Step(0.1);
        Assert.True(lamp.Hp < lamp.MaxHp);
    }

    void Meet(TeamType own, TeamType other)
    {
        foreach (var (fighter, side) in new[] { (rowan, own), (suli, other) })
        {
            if (side != TeamType.Empty)
                room.Take(fighter.OnServer.Character, side);
            fighter.Go(room);
        }
        suli.Appear(rowan.Position + new Vector3(0, 0, 1));
        rowan.Step();
    }

    // The client of the one that is hit reports it.
    void Strike()
    {
        rowan.Invoke(Blow, suli.Position);
        rowan.Hear();
        suli.Peer.Send(new HitDefenseRequestPacket(Blow, Blow, rowan.Seat, 0, suli.Position, default));
        suli.Peer.Ask("GetSrvTime");
    }
}
