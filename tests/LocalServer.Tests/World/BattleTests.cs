using static GameConstants;

namespace LocalServer;

/// <summary>Fights between players in a room with two teams.</summary>
public sealed class BattleTests : ServerTest
{
    const int Arena = 30003, Blow = 1, SlowSkill = 1049;

    readonly Fighter _rowan, _suli;
    readonly Room _room;

    public BattleTests() : base(isGame: true)
    {
        Server.Tables.fieldData.Find(Arena)!.field_rule = FieldVsRule.Deathmatch;
        _rowan = new(running, "Rowan");
        _suli = new(running, "Suli");
        _room = new(Server, PvpRoomMode.Pvp, new()
        {
            Field = Arena, Places = 2, Sides = 2, Duration = 180, Wait = 1000, TimeToRise = 3, Wishes = new() { CanBeWatched = true },
        });
    }

    [Theory]
    [InlineData(1, 2, FieldVsRule.Deathmatch, true, true)]
    [InlineData(1, 2, FieldVsRule.Deathmatch, false, false)]
    [InlineData(1, 1, FieldVsRule.Deathmatch, true, false)]
    [InlineData(1, 2, FieldVsRule.Hunt, true, false)]
    [InlineData(1, 0, FieldVsRule.Deathmatch, true, false)]
    [InlineData(0, 2, FieldVsRule.Deathmatch, true, false)]
    public void PlayersHurtOnlyOpponentsDuringRunningBattle(int own, int other, FieldVsRule rule, bool isPlaying, bool hurts)
    {
        Server.Tables.fieldData.Find(Arena)!.field_rule = rule;
        Meet((TeamType)own, (TeamType)other);
        if (isPlaying)
            _room.Start();
        Strike();
        Assert.Equal(hurts, _suli.OnServer.Hp < _suli.OnServer.MaxHp);
    }

    [Fact]
    public void BothPlayersAreNotifiedOfDefeatInBattle()
    {
        Meet(TeamType.Pc, (TeamType)2);
        _room.Start();
        _suli.OnServer.Hurt(_suli.OnServer.MaxHp - 1, Server.Time);
        Strike();
        foreach (var peer in new[] { _rowan.Peer, _suli.Peer })
        {
            var notice = peer.Wait<PvpKillDeathCountNoticePacket>();
            Assert.Equal((_rowan.OnServer.Character.No, _suli.OnServer.Character.No), (notice.attack_character_no, notice.defend_character_no));
            Assert.Equal(peer == _rowan.Peer ? (1, 0) : (0, 1), (notice.kill_count, notice.dead_count));
        }
    }

    // The messages of a request that fails are discarded. A client that does not know of the defeat could never revive its player.
    [Fact]
    public void NobodyIsDefeatedWhileDiskIsFull()
    {
        Meet(TeamType.Pc, (TeamType)2);
        _room.Start();
        _suli.OnServer.Hurt(_suli.OnServer.MaxHp - 1, Server.Time);
        running.FillDisk(true);
        Strike();
        Assert.Equal(1, _suli.OnServer.Hp);
        running.FillDisk(false);
        running.Run(3);
        Strike();
        _suli.Peer.Wait<PvpKillDeathCountNoticePacket>();
    }

    // A disk is often found to be full only when the request is finished, and the room has already counted the defeat.
    [Fact]
    public void DefeatThatDiskCannotRecordCountsOnce()
    {
        Meet(TeamType.Pc, (TeamType)2);
        _room.Start();
        _suli.OnServer.Hurt(_suli.OnServer.MaxHp - 1, Server.Time);
        Server.Database.Run("CREATE TABLE unstored (no INTEGER REFERENCES characters DEFERRABLE INITIALLY DEFERRED)");
        Server.Database.Run("CREATE TRIGGER full_disk AFTER UPDATE ON characters BEGIN INSERT INTO unstored VALUES (0); END");
        Strike();
        Strike();
        Assert.Equal(1, _room.Find(_suli.OnServer.Character)!.Deaths);
        running.Run(4);
        Assert.Equal(_suli.OnServer.MaxHp, _suli.OnServer.Hp);
    }

    // Clients report the attacks that hit their own player, but not while the player reads the text of a lesson. The server counts such hits after
    // some seconds in the room, and later if the player does not fight back.
    [Theory]
    [InlineData(true, 8)]
    [InlineData(false, 14)]
    public void PlayerWhoseClientReportsNoHitsStillTakesDamage(bool fightsBack, int first)
    {
        Meet(TeamType.Pc, (TeamType)2);
        _room.Start();
        for (var i = 0; i < first + 4; i++)
        {
            if (fightsBack)
                _suli.Invoke(Blow, _rowan.Position);
            _rowan.Invoke(Blow, _suli.Position);
            _rowan.Hit(Blow, _suli.Seat);
            _suli.Hear();
            _rowan.Hear();
            for (var time = 0; time < 15; time++)
                Server.Step(0.1);
            Assert.Equal(i >= first, _suli.OnServer.Hp < _suli.OnServer.MaxHp);
        }
        // By now, the server also accepts the hits against this player that the opponents' clients report.
        var before = _suli.OnServer.Hp;
        _rowan.Invoke(Blow, _suli.Position);
        _rowan.Hit(Blow, _suli.Seat);
        _rowan.Hear();
        Assert.True(_suli.OnServer.Hp < before);
    }

    // After a lost connection, the opponent may go on striking at the same place until the player has finished loading.
    [Fact]
    public void LoadingPlayerIsNeitherHurtNorDistrusted()
    {
        Meet(TeamType.Pc, (TeamType)2);
        _room.Start();
        _suli.Peer.Ask<MobfieldInResponse>(new MobfieldInRequest(true, false, 1, 0, 0));
        for (var i = 0; i < 12; i++)
        {
            _rowan.Invoke(Blow, _suli.OnServer.Position);
            _rowan.Hear();
            _suli.Hear();
            for (var time = 0; time < 15; time++)
                Server.Step(0.1);
        }
        Assert.Equal((_suli.OnServer.MaxHp, false), (_suli.OnServer.Hp, _suli.OnServer.IsDistrusted));
    }

    // Players could avoid attacks by stopping the game again and again, for example by holding its window. On a bad line, the same happens to honest
    // players. Neither is distrusted afterwards.
    [Theory]
    [InlineData(9, true)]
    [InlineData(4, false)]
    public void AttacksCountOnlyWhileGameStandsStillForLong(int seconds, bool isHurt)
    {
        Meet(TeamType.Pc, (TeamType)2);
        _room.Start();
        running.Run(20);
        for (var i = 0; i < 4; i++)
        {
            Strike();
            _suli.OnServer.Refresh();
            for (var time = 0; time < seconds * 10; time++)
            {
                if (time % 10 == 5)
                {
                    _rowan.Invoke(Blow, _suli.Position);
                    _rowan.Hear();
                }
                Server.Step(0.1);
            }
            Assert.Equal((isHurt, false), (_suli.OnServer.Hp < _suli.OnServer.MaxHp, _suli.OnServer.IsDistrusted));
        }
    }

    // On the screen of the other player, these attacks miss, so an honest client does not report them either.
    [Theory]
    [InlineData("jump")]
    [InlineData("roll")]
    [InlineData("hover")]
    [InlineData("aim high")]
    public void NobodyIsDistrustedForAttacksThatMiss(string way)
    {
        Meet(TeamType.Pc, (TeamType)2);
        _room.Start();
        running.Run(10);
        for (var i = 0; i < 8; i++)
        {
            var place = _rowan.Position + (way == "hover" ? Vector3.UnitY : Vector3.Zero);
            _suli.Invoke(Blow, _rowan.Position);
            _rowan.Peer.Send(new InvokeSkillRequestPacket(Blow, _suli.Position + (way == "aim high" ? 9 : 0) * Vector3.UnitY, place, true));
            if (way == "jump")
                _rowan.Peer.Send(new JumpRequestPacket(0, 0, place));
            else if (way == "roll")
                _rowan.Peer.Send(new RollingRequestPacket(default, place));
            _suli.Hear();
            _rowan.Hear();
            running.Run(2);
        }
        Assert.Equal((false, _suli.OnServer.MaxHp), (_suli.OnServer.IsDistrusted, _suli.OnServer.Hp));
    }

    // Only the attacker sees sparks follow their target. On the screen of the other player, they fly to where that player has just been.
    [Theory]
    [InlineData(0, true)]
    [InlineData(2, false)]
    public void SparksMustHitOnlyPlayersWhoStayInPlace(float step, bool isHurt)
    {
        const int sparks = 224;
        Meet(TeamType.Pc, (TeamType)2);
        _room.Start();
        running.Run(10);
        var skill = Server.Skills.Find(sparks)!;
        skill.Skill.cool_time = 0;
        for (var i = 0; i < 12; i++)
        {
            var place = _suli.OnServer.Position;
            _rowan.OnServer.Refresh();
            Assert.True(_rowan.OnServer.Invoke(skill, Server.Time, place));
            _rowan.OnServer.AimAt(place, skill, Server.Time);
            _suli.Peer.Send(new MoveDetailRequestPacket(place + (i % 2 == 0 ? step : -step) * Vector3.UnitX, default));
            running.Run(4);
        }
        Assert.Equal(isHurt, _suli.OnServer.Hp < _suli.OnServer.MaxHp);
    }

    // Other clients load a player again whose pet was put away. With hundreds of such changes, nobody could see or attack the player.
    [Fact]
    public void FighterStaysVisibleWithoutPet()
    {
        Meet(TeamType.Pc, (TeamType)2);
        _room.Start();
        var pets = Server.Get<Pets>();
        pets.Give(_rowan.OnServer.Character, 11);
        pets.Join(_rowan.OnServer, 11);
        var pet = pets.Store.With(_rowan.OnServer.Character.No)!;
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, _rowan.Peer.Ask<PetChangeStateResponse>(new PetChangeStateRequest(pet.Uid, null, 0)).result);
        Assert.True(_suli.OnServer.Sees(_rowan.OnServer));
    }

    // After a lost connection, clients show all skills as ready, and protect their player for a moment. Honest players lose it a few times.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ReturningAllTheTimeNeitherProtectsNorRestoresSkills(bool logsOut)
    {
        Meet(TeamType.Pc, (TeamType)2);
        _room.Start();
        running.Run(10);
        var slow = Server.Skills.Find(SlowSkill)!;
        var uses = new List<bool>();
        var isHurt = new List<bool>();
        for (var i = 0; i < 8; i++)
        {
            _suli.OnServer.Refresh();
            uses.Add(_suli.OnServer.Invoke(slow, Server.Time));
            running.Run(1);
            for (var time = 0; time < 4; time++)
            {
                _suli.Invoke(Blow, _rowan.Position);
                _suli.Hear();
                _rowan.Invoke(Blow, _suli.Position);
                _rowan.Hear();
                running.Run(1);
            }
            isHurt.Add(_suli.OnServer.Hp < _suli.OnServer.MaxHp);
            if (logsOut)
                _suli.Peer.Send(new MobfieldOutRequest());
            _suli.Return();
        }
        Assert.Equal([true, true, true, true, false, false, false, false], uses);
        Assert.Equal((false, true), (isHurt.Take(4).Any(hurt => hurt), isHurt[^1]));
    }

    // A changed client could report a height at which no attack reaches its player, or at which nobody sees the player.
    [Theory]
    [InlineData(3)]
    [InlineData(5000)]
    [InlineData(-4)]
    public void PlayerCanBeHurtWhateverHeightItsClientReports(float height)
    {
        Meet(TeamType.Pc, (TeamType)2);
        _room.Start();
        running.Run(10);
        for (var i = 0; i < 400 && _suli.OnServer.Hp == _suli.OnServer.MaxHp; i++)
        {
            if (i % 20 == 0)
            {
                _rowan.Invoke(Blow, _suli.Position);
                _suli.Invoke(Blow, _rowan.Position);
            }
            _suli.Peer.Send(new MoveDetailRequestPacket(_suli.Position + new Vector3(0, height, 0), default));
            _rowan.Peer.Send(new MoveDetailRequestPacket(_rowan.Position, default));
            _rowan.Step();
        }
        Assert.True(_suli.OnServer.Hp < _suli.OnServer.MaxHp);
    }

    // Players without a connection can be hit, too. After reconnecting, their own client reports the hits again.
    [Theory]
    [InlineData(FieldVsRule.Deathmatch)]
    // This setting is used in the league, in tournaments and in forts.
    [InlineData(FieldVsRule.PvP)]
    [InlineData(FieldVsRule.PvPvEBattleRoyal)]
    public void DisconnectedPlayerTakesDamageUntilReconnected(FieldVsRule rule)
    {
        Server.Tables.fieldData.Find(Arena)!.field_rule = rule;
        Meet(TeamType.Pc, (TeamType)2);
        _room.Start();
        Assert.Equal(0, LossAfter(8, isReported: true));
        Assert.NotEqual(0, LossAfter(5, isReported: false));
        Assert.NotEqual(0, LossAfter(0, isReported: true));
        _suli.Hear();
        Assert.Equal(0, LossAfter(1, isReported: true));

        long LossAfter(int seconds, bool isReported)
        {
            for (var time = 0; time < seconds; time++)
                Server.Step(1);
            var before = _suli.OnServer.Hp;
            _rowan.Invoke(Blow, _suli.Position);
            if (isReported)
                _rowan.Hit(Blow, _suli.Seat);
            _rowan.Hear();
            for (var time = 0; time < 20 && !isReported; time++)
                Server.Step(0.1);
            return before - _suli.OnServer.Hp;
        }
    }

    [Fact]
    public void ChangeOfTeamIsShownToBothPlayers()
    {
        Meet(TeamType.Pc, TeamType.Pc);
        _suli.OnServer.Side = (TeamType)2;
        foreach (var peer in new[] { _rowan.Peer, _suli.Peer })
            Assert.Equal((_suli.Seat, (TeamType)2), peer.Wait<TeamTypeChangeNotifyResponsePacket>() is var change ? (change.seatNo, change.teamType) : default);
        Assert.Equal(2, _rowan.Peer.Ask<MapRadarResponsePacket>(new MapRadarRequest(100, 0)).dataS!.Single(near => near.seatNo == _suli.Seat).teamType);
        _rowan.Peer.Send(new ChrInfoRequestPacket(_suli.Seat));
        Assert.Equal((TeamType)2, _rowan.Peer.Wait<ChrInfoResponsePacket>(info => info.inSeatNumber == _suli.Seat).teamType);
    }

    [Fact]
    public void EqualStrengthMapGivesAllPlayersSameStats()
    {
        var corrections = Server.Tables.fieldStatusData;
        corrections.Create(TestContent.FileOf(corrections, new FieldStatusElement
        {
            field_id = Arena, adjust_min_hp = 2000, adjust_max_hp = 2000, adjust_min_minatk = 300, adjust_max_minatk = 300, adjust_max_vit = 1, adjust_max_men = 1,
            limitover_atk_rate = 100, limitover_def_rate = 100, refine_atk_rate = 100, refine_def_rate = 100,
        }));
        _suli.OnServer.Character.Level = 30;
        (_suli.OnServer.Character.Vit, _suli.OnServer.Character.Men) = (60, 60);
        _suli.OnServer.Recalculate();
        var before = _suli.OnServer.Status;
        Meet(TeamType.Pc, (TeamType)2);
        foreach (var fighter in new[] { _rowan, _suli })
            Assert.Equal((2000, 2000, 300), (fighter.OnServer.Hp, fighter.OnServer.Status.inHP, fighter.OnServer.Status.inAtkToPlayer));
        Assert.True(_suli.OnServer.Status.inAddDefToMob < before.inAddDefToMob);
        Assert.True(_suli.OnServer.Status.inAddMdefToMob < before.inAddMdefToMob);
        _suli.Go(Fighter.Field);
        Assert.Equal(before.inMaxHP, _suli.OnServer.MaxHp);
    }

    [Fact]
    public void MonsterAttacksItsAssignedTarget()
    {
        const int core = 1, attacker = 2;
        Meet(TeamType.Pc, TeamType.Pc);
        var field = _rowan.OnServer.Field;
        var home = Server.Tables.fieldMonsterData.values.First(home => home.field_no == Arena);
        foreach (var kind in new[] { core, attacker })
            field.Spawn(kind, home, _rowan.Position + new Vector3(0, 0, 6 * kind));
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
        foreach (var (fighter, side) in new[] { (_rowan, own), (_suli, other) })
        {
            if (side != TeamType.Empty)
                _room.Take(fighter.OnServer.Character, side);
            fighter.Go(_room);
        }
        _suli.Appear(_rowan.Position + new Vector3(0, 0, 1));
        _rowan.Step();
    }

    // Attacks the other player. The client of the player who is hit reports the hit.
    void Strike()
    {
        _rowan.Invoke(Blow, _suli.Position);
        _rowan.Hear();
        _suli.Peer.Send(new HitDefenseRequestPacket(Blow, Blow, _rowan.Seat, 0, _suli.Position, default));
        _suli.Peer.Ask("GetSrvTime");
    }
}
