using static PvPvEBattleRoyalEventElement;
using static ServerApiResult;

namespace LocalServer;

/// <summary>Battle royal (all against all): when players may enter, how they are ranked, and how they return.</summary>
public sealed class RoyalTests() : ServerTest(isGame: true)
{
    const int Crosswind = 10004, Rise = 30440, Tumble = 2602, Lid = 6026201, TenHandshakes = 2812;

    RoyalRoom Room => Server.Get<Rooms>().Open.OfType<RoyalRoom>().Last();

    [Fact]
    public void LastSurvivorWinsBattleRoyalAndOthersAreSentBack()
    {
        // Sets the clock to a Tuesday, before players can enter.
        running.Now += TimeSpan.FromDays(4) + new TimeSpan(18, 0, 0) - Server.EventTime.Now.TimeOfDay;
        using var rowan = Arrive("Rowan");
        using var suli = Arrive("Suli");
        using var torvan = Arrive("Torvan");
        Pass(61, rowan, suli, torvan);
        Assert.Equal(GAMEAPIRESULT_PVPVE_BATTLE_ROYAL_NOT_FOUND_ROOM, Ask(rowan).result);
        running.Now += TimeSpan.FromMinutes(31);
        Pass(61, rowan, suli, torvan);
        foreach (var fighter in new[] { rowan, suli, torvan })
        {
            Assert.Equal(GAMEAPIRESULT_OK, Ask(fighter).result);
            fighter.Leave(new PvPvEBattleRoyalEventRoomEntryRequest());
        }
        var room = Room;
        Pass(300, rowan, suli, torvan);
        Assert.True(room.IsPlaying);

        // One player is defeated by another, and one by the wind at the edge of the arena.
        Wounds.Strike(rowan.OnServer, suli.OnServer, suli.OnServer.Hp);
        Assert.Equal((3, 2), (room.RankOf(suli.OnServer.Character), Detail(rowan).alivePlayerNum));
        Pass(6, rowan, suli, torvan);
        suli.Arrive();
        Assert.Equal(Crosswind, suli.OnServer.Field.No);
        for (var time = 0; time < 400 && room.IsPlaying; time++)
        {
            rowan.OnServer.Heal(rowan.OnServer.MaxHp);
            rowan.OnServer.Warp(room.Circle.Center);
            Pass(1, rowan, suli, torvan);
        }
        Assert.True(room.IsOver);
        Assert.Equal((1, 2), (room.RankOf(rowan.OnServer.Character), room.RankOf(torvan.OnServer.Character)));
        Assert.All([rowan, suli, torvan], fighter => Assert.Equal(1, fighter.OnServer.Character.Slain.GetValueOrDefault(TenHandshakes)));
        // For the ranking, each player gets a point for every player who was defeated earlier.
        Assert.Equal([(rowan.OnServer.Character.No, 2), (torvan.OnServer.Character.No, 1)], rowan.Peer.Slate(ranking: 2732));
        Assert.Equal(1, Server.Database.List("SELECT json_extract(record, '$.ItemNo') FROM letters WHERE receiver = $1", row => row.IsDBNull(0) ? 0 : row.GetInt64(0),
            rowan.OnServer.Character.No).Count(no => no == Lid));
    }

    [Fact]
    public void MixedBattleLastsUntilTimeIsUpAndRevivesDefeatedPlayers()
    {
        using var rowan = Arrive("Rowan");
        using var suli = Arrive("Suli");
        using var torvan = Arrive("Torvan");
        var room = Open(new() { mode = Mode.PvPvE, teamNum = 2, teamMemberNum = 10 });
        foreach (var fighter in new[] { rowan, suli, torvan })
            fighter.Leave(new PvPvEBattleRoyalEventRoomEntryRequest());
        Assert.Equal((true, false), (torvan.OnServer.IsFriendOf(rowan.OnServer), suli.OnServer.IsFriendOf(rowan.OnServer)));
        Pass(31, rowan, suli, torvan);
        Assert.True(room.IsPlaying);
        foreach (var monster in room.Copy.Field.Monsters.ToArray())
            Wounds.Strike(rowan.OnServer, monster, monster.Hp);
        Assert.NotEqual(0, room.Copy.Field.MonstersLeft);

        // One player is revived at the entrance, the other one while returning after a lost connection.
        var entrance = suli.OnServer.Position;
        suli.OnServer.Warp(entrance + new Vector3(20, 0, 0));
        Wounds.Strike(rowan.OnServer, suli.OnServer, suli.OnServer.Hp);
        Wounds.Strike(suli.OnServer, rowan.OnServer, rowan.OnServer.Hp);
        rowan.Return();
        Pass(11, rowan, suli, torvan);
        Assert.All([rowan, suli], fighter => Assert.Equal((room, true), (fighter.OnServer.Field.Room, fighter.OnServer.IsAlive)));
        Assert.True(Vector3.Distance(entrance, suli.OnServer.Position) < 5);
        room.Copy.Field.Monsters.ToList().ForEach(monster => room.Copy.Field.Dismiss(monster));
        Pass(60, rowan, suli, torvan);
        Assert.True(room.IsOver);
        // All players get the achievement for fighting players, even those who were defeated.
        Assert.All([rowan, suli, torvan], fighter => Assert.Equal(1, fighter.OnServer.Character.Slain.GetValueOrDefault(TenHandshakes)));
    }

    [Fact]
    public void DefeatedPlayerReturningToBattleRoyalIsSentHome()
    {
        using var rowan = Arrive("Rowan");
        using var suli = Arrive("Suli");
        using var torvan = Arrive("Torvan");
        var room = Open(new() { mode = Mode.Solo, teamNum = 20, teamMemberNum = 1 });
        foreach (var fighter in new[] { rowan, suli, torvan })
            fighter.Leave(new PvPvEBattleRoyalEventRoomEntryRequest());
        Pass(31, rowan, suli, torvan);
        Wounds.Strike(rowan.OnServer, suli.OnServer, suli.OnServer.Hp);
        // If a full disk cannot record the blow, the same player must not be defeated again.
        Assert.True(room.WillRaise(suli.OnServer));
        using (var back = Peer.SignedIn(running, suli.Peer.Account))
        {
            back.Ask<MobfieldInResponse>(new MobfieldInRequest(true, false, 1, 0, 0));
            back.Ask<CharSpecialBonusInfoResponsePacket>(new CharSpecialBonusInfoRequest());
            Pass(11, rowan, torvan);
            back.Wait<MobfieldChangeResponsePacket>();
        }
        suli.Return();
        Assert.Equal((Crosswind, true), (suli.OnServer.Field.No, room.IsPlaying));
    }

    // Poison from the last map can defeat players while they wait. The second player is revived by the start of the battle, and must not be
    // revived again when she falls in it.
    [Fact]
    public void DefeatBeforeStartDoesNotEndBattleRoyalForPlayer()
    {
        using var rowan = Arrive("Rowan");
        using var suli = Arrive("Suli");
        var room = Open(new() { mode = Mode.Solo, teamNum = 20, teamMemberNum = 1 });
        foreach (var fighter in new[] { rowan, suli })
            fighter.Leave(new PvPvEBattleRoyalEventRoomEntryRequest());
        Wounds.Strike(suli.OnServer, suli.OnServer, suli.OnServer.Hp);
        Pass(11, rowan, suli);
        Assert.Equal((true, true), (room.IsWaiting, suli.OnServer.IsAlive));
        Pass(17, rowan, suli);
        Wounds.Strike(rowan.OnServer, rowan.OnServer, rowan.OnServer.Hp);
        Pass(3, rowan, suli);
        Assert.Equal((true, true), (room.IsPlaying, rowan.OnServer.IsAlive));
        Wounds.Strike(suli.OnServer, rowan.OnServer, rowan.OnServer.Hp);
        Pass(3, rowan, suli);
        Assert.False(rowan.OnServer.IsAlive);
    }

    [Fact]
    public void LateArrivalWatchesBattleRoyalWithoutTakingDamage()
    {
        using var rowan = Arrive("Rowan");
        using var suli = Arrive("Suli");
        using var torvan = Arrive("Torvan");
        var room = Open(new() { mode = Mode.Solo, teamNum = 20, teamMemberNum = 1 });
        rowan.Leave(new PvPvEBattleRoyalEventRoomEntryRequest());
        suli.Leave(new PvPvEBattleRoyalEventRoomEntryRequest());
        Pass(31, rowan, suli, torvan);
        Assert.Equal(GAMEAPIRESULT_PVPVE_BATTLE_ROYAL_NOT_FOUND_ROOM, Ask(torvan).result);
        var seen = torvan.Peer.Ask<PvpListRoomResponsePacket>(new PvpListRequest { serch_mode = PvpRoomMode.PvPvEBattleRoyal, is_inspection = true }).infoS!.Single();
        Assert.Equal(room.Copy.No, seen.room_uid);
        torvan.Go(room);
        Assert.Equal(GameConstants.TeamType.Empty, torvan.OnServer.Side);
        foreach (var fighter in new[] { rowan, torvan })
            fighter.OnServer.Warp(new(500, 0, 500));
        Pass(3, rowan, suli, torvan);
        Assert.Equal((true, false), (torvan.OnServer.Hp == torvan.OnServer.MaxHp, rowan.OnServer.Hp == rowan.OnServer.MaxHp));
    }

    [Fact]
    public void GuildBattleRoyalNeedsMinimumLevelAndTopRankedGuild()
    {
        using var rowan = Arrive("Rowan");
        using var suli = Arrive("Suli");
        using var torvan = Arrive("Torvan");
        Found((rowan, "Looms"), (suli, "Kites"));
        Open(new() { mode = Mode.Guild, teamNum = 10, teamMemberNum = 5, leastLevel = 30, rankingLimit = 1 });
        Assert.Equal(GAMEAPIRESULT_PVPVE_BATTLE_ROYAL_TOO_HIGH_LV, Ask(rowan).result);
        foreach (var fighter in new[] { rowan, suli, torvan })
            fighter.OnServer.Character.Level = 30;
        // The server answers "OK" although the guild may not enter, because clients explain the reason themselves.
        Assert.Equal(GAMEAPIRESULT_OK, Ask(suli).result);
        Assert.Equal([GAMEAPIRESULT_FAIL, GAMEAPIRESULT_FAIL],
            new[] { suli, torvan }.Select(fighter => fighter.Peer.Ask<PvPvEBattleRoyalEventRoomEntryResponse>(new PvPvEBattleRoyalEventRoomEntryRequest()).result));
        rowan.Leave(new PvPvEBattleRoyalEventRoomEntryRequest());
        Assert.Equal(PvpRoomMode.PvPvEGuildBattleRoyal, rowan.OnServer.Field.Room!.Mode);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void GuildIsRankedTogetherInBattleRoyalDespiteDisconnection(bool hasLostLine)
    {
        using var rowan = Arrive("Rowan");
        using var linden = Arrive("Linden");
        using var suli = Arrive("Suli");
        using var torvan = Arrive("Torvan");
        Fighter[] all = [rowan, linden, suli, torvan];
        Found((rowan, "Looms"), (suli, "Kites"), (torvan, "Tails"));
        Server.Get<Guilds>().Of(rowan.OnServer.Character)!.Members.Add(new() { No = linden.OnServer.Character.No });
        var room = (RoyalRoom)Open(new() { mode = Mode.Guild, teamNum = 10, teamMemberNum = 5 });
        foreach (var fighter in all)
            fighter.Leave(new PvPvEBattleRoyalEventRoomEntryRequest());
        Pass(31, all);
        var characters = all.Select(fighter => fighter.OnServer.Character).ToArray();
        // Three guilds fight, and the first guild still has a living member.
        if (hasLostLine)
        {
            linden.Peer.Dispose();
            Pass(10, rowan, suli, torvan);
            Assert.Equal(["notify_fighter_lost", "Linden"], suli.Peer.Wait<CommandPacket>(news => news.command == "syschatlog").Arguments);
            room.Leave(characters[1]);
        }
        else
            Fell(linden, by: suli);
        Assert.Equal(3, room.RankOf(characters[1]));
        Fell(suli, by: rowan);
        Fell(rowan, by: torvan);
        Assert.Equal([2, 2, 3, 1], characters.Select(room.RankOf));
        Assert.Equal([(characters[3].No, 3), (characters[1].No, 1), (characters[0].No, 1)], torvan.Peer.Slate(ranking: 2732));

        static void Fell(Fighter fallen, Fighter by) => Wounds.Strike(by.OnServer, fallen.OnServer, fallen.OnServer.Hp);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void GuildKeepsVictoriesOfMemberWhoIsOutOfBattleRoyal(bool hasLeft)
    {
        using var rowan = Arrive("Rowan");
        using var linden = Arrive("Linden");
        using var suli = Arrive("Suli");
        using var torvan = Arrive("Torvan");
        using var bram = Arrive("Bram");
        Found((rowan, "Looms"), (suli, "Kites"), (torvan, "Tails"), (bram, "Socks"));
        Server.Get<Guilds>().Of(rowan.OnServer.Character)!.Members.Add(new() { No = linden.OnServer.Character.No });
        Fighter[] all = [rowan, linden, suli, torvan, bram];
        var room = (RoyalRoom)Open(new() { mode = Mode.Guild, teamNum = 10, teamMemberNum = 5 });
        foreach (var fighter in all)
            fighter.Leave(new PvPvEBattleRoyalEventRoomEntryRequest());
        Pass(31, all);
        // Linden defeats two guilds. At the end, one member of his guild and one opponent with a single victory are left.
        foreach (var fallen in (Fighter[])[suli, bram])
            Wounds.Strike(linden.OnServer, fallen.OnServer, fallen.OnServer.Hp);
        if (hasLeft)
            linden.LeaveRoom(isLineLost: false);
        else
            Wounds.Strike(torvan.OnServer, linden.OnServer, linden.OnServer.Hp);
        while (room.IsPlaying)
        {
            foreach (var fighter in (Fighter[])[rowan, torvan])
            {
                fighter.OnServer.Heal(fighter.OnServer.MaxHp);
                fighter.OnServer.Warp(room.Circle.Center);
            }
            Pass(1, rowan, torvan);
        }
        Assert.Equal((1, 2), (room.RankOf(rowan.OnServer.Character), room.RankOf(torvan.OnServer.Character)));
    }

    [Fact]
    public void CharacterDeletedDuringBattleRoyalIsNotRanked()
    {
        using var rowan = Arrive("Rowan");
        using var linden = Arrive("Linden");
        using var suli = Arrive("Suli");
        using var torvan = Arrive("Torvan");
        Fighter[] all = [rowan, linden, suli, torvan];
        var room = Open(new() { mode = Mode.Solo, teamNum = 20, teamMemberNum = 1 });
        foreach (var fighter in all)
            fighter.Leave(new PvPvEBattleRoyalEventRoomEntryRequest());
        Pass(31, all);
        Wounds.Strike(rowan.OnServer, linden.OnServer, linden.OnServer.Hp);
        Wounds.Strike(rowan.OnServer, suli.OnServer, suli.OnServer.Hp);
        var deleted = suli.OnServer.Character.No;
        suli.Peer.Dispose();
        Pass(12, rowan, torvan);
        using (var peer = Peer.SignedIn(running, suli.Peer.Account))
            Assert.Equal(PacketResult.PACKET_RES_OK, peer.Ask<CharaDelResponse>(new CharaDelRequest(deleted)).result);
        Assert.True(room.IsPlaying);
        Wounds.Strike(torvan.OnServer, rowan.OnServer, rowan.OnServer.Hp);
        Assert.Equal([(torvan.OnServer.Character.No, 3), (rowan.OnServer.Character.No, 2)], torvan.Peer.Slate(ranking: 2732));
    }

    static void Found(params (Fighter master, string name)[] guilds)
    {
        foreach (var (master, name) in guilds)
        {
            master.OnServer.Character.Money = 6000;
            Assert.Equal(GAMEAPIRESULT_OK, master.Peer.Ask<GuildCreateRespons>(new GuildCreateRequest(name, 0)).result);
        }
    }

    // Creates a battle that begins in half a minute and lasts for a minute.
    MixedRoom Open(PvPvEBattleRoyalEventElement battle)
    {
        battle.fieldNo = Rise;
        battle.limitTimeMin = 1;
        battle.startMinPlayer = 2;
        return MixedRoom.Open(Server, battle, wait: 30);
    }

    static PvPvEBattleRoyalEventGetSearchRoomInfoResponse Ask(Fighter fighter) =>
        fighter.Peer.Ask<PvPvEBattleRoyalEventGetSearchRoomInfoResponse>(new PvPvEBattleRoyalEventGetSearchRoomInfoRequest());

    static PvpRoomDetailInfo Detail(Fighter fighter) => fighter.Peer.Ask<PvpRoomDetailResponsePacket>(new PvpRoomDetailRequest(0)).info!.Value;

    Fighter Arrive(string name)
    {
        var fighter = new Fighter(running, name, Crosswind);
        fighter.OnServer.Character.Level = 29;
        fighter.Appear(Server.Tables.npcData.Find(Tumble)!.position);
        return fighter;
    }

    // Lets time pass while the players stay connected. Each sends a message now and then, because the server closes silent connections.
    void Pass(int seconds, params Fighter[] fighters)
    {
        for (var i = 0; i < 10 * seconds; i++)
        {
            Server.Step(0.1);
            if (i % 50 == 0)
                Array.ForEach(fighters, fighter => fighter.Peer.Send(new CommandRequestPacket("GetSrvTime")));
        }
    }
}
