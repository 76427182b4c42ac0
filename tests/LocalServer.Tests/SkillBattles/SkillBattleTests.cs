using static ServerApiResult;

namespace LocalServer;

/// <summary>Skill battles (challenges with a score and a ranking): their scores, their rewards, and the weekly ranking.</summary>
public sealed class SkillBattleTests() : ServerTest(isGame: true)
{
    const int Rush = 2306, Way = 2305, Quick = 2304, Race = 2303, Pot = 2302, FullHour = 2301;
    const int Underloom = 10003, SecondField = 30364, Pouch = 6036001;

    [Fact]
    public void SkillBattleCountsKillsAndPaysOnlyFirstBattleOfDay()
    {
        // Moves the clock to 03:00, an hour before the game's day ends.
        running.Now += TimeSpan.FromHours(15);
        var peer = Arrive("Rowan", 14);
        Fight(ref peer, Rush, kills: 30);
        var result = Result(peer);
        // Defeating thirty monsters gives the grade B, four grades below the best.
        Assert.Equal((30, 30L, 2857L), (result.kill_count, result.best_score, result.reward_money));
        Assert.Equal(2857, Player(peer).Character.Money);
        Assert.Equal(90, AdventurePoints.Of(Player(peer).Character, Server).points);

        Fight(ref peer, Rush, kills: 55);
        Assert.Equal((55, 55L, 0L), (Result(peer).kill_count, Result(peer).best_score, Result(peer).reward_money));
        running.Now += TimeSpan.FromHours(1);
        Fight(ref peer, Rush, kills: 1);
        Assert.Equal((1, 55L, 500L), (Result(peer).kill_count, Result(peer).best_score, Result(peer).reward_money));
        peer.Dispose();
    }

    [Fact]
    public void SkillBattleCountsHelperKillsButNoSummonedMonsters()
    {
        const int ram = 3921;
        var peer = Arrive("Rowan", 14);
        Begin(ref peer, Rush);
        var field = Player(peer).Field;
        var (moth, next) = (field.Monsters[0], field.Monsters[1]);
        Assert.True(Player(peer).Call(ram, 90));
        var helper = field.Monsters[^1];
        Wounds.Strike(helper, moth, moth.Hp);
        Wounds.Strike(next, helper, helper.Hp);
        var called = field.Spawn(moth.Kind.monster_no, moth.Home, moth.Position, leader: next)!;
        Wounds.Strike(Player(peer), called, called.Hp);
        Pass(2, peer);
        var news = peer.TakeAll().OfType<CommandPacket>().Last(news => news.all_args.StartsWith("notify_techbtl_progress")).Arguments;
        // The message contains the number of defeated monsters, the number of monsters that this player defeated, and the damage.
        Assert.Equal(["1", "1", $"{moth.MaxHp + called.MaxHp}"], (string[])[news[1], news[3], news[4]]);
        peer.Dispose();
    }

    [Fact]
    public void WeeklySkillBattlePrizesArePaidAfterWeekEnds()
    {
        var rowan = Arrive("Rowan", 14);
        var suli = Arrive("Suli", 14);
        Fight(ref rowan, Rush, kills: 5, suli);
        Fight(ref suli, Rush, kills: 7, rowan);
        Assert.Equal([("Suli", 7L), ("Rowan", 5L)], Ranking(isLast: false));
        Assert.Equal(5, rowan.Ask<TechnicalBattleBestRankingListResponsePacket>(new TechnicalBattleBestRankingListRequest(1, false)).infoS!.Single().max_score);
        running.Now += TimeSpan.FromDays(7);
        Pass(61, rowan, suli);
        Assert.Empty(Ranking(isLast: false));
        Assert.Equal([("Suli", 7L), ("Rowan", 5L)], Ranking(isLast: true));
        Assert.Equal([3, 0], new[] { suli, rowan }.Select(Pouches));
        rowan.Dispose();
        suli.Dispose();

        IEnumerable<(string?, long)> Ranking(bool isLast) => rowan.Ask<TechnicalBattleRankingResponsePacket>(new TechnicalBattleRankingRequestPacket(Rush, isLast))
            .single_dataS!.Select(row => (row.name, row.points.score));
    }

    [Fact]
    public void TwoMapSkillBattleUsesOneTimeLimit()
    {
        var peer = Arrive("Rowan", 16);
        Begin(ref peer, Way);
        Pass(20, peer);
        Touch(peer);
        Back(ref peer);
        Assert.Equal(SecondField, peer.Entry.inFieldNumber);
        Assert.InRange(peer.Ask<PvpRoomDetailResponsePacket>(new PvpRoomDetailRequest(0)).info!.Value.duration_sec, 210, 220);
        Pass(10, peer);
        Touch(peer);
        Assert.InRange(Result(peer).past_time_ms, 30_000, 33_000);
        peer.Dispose();
    }

    [Fact]
    public void NewSkillBattleCanStartImmediatelyAfterGivingUp()
    {
        var peer = Arrive("Rowan", 16);
        Begin(ref peer, Way);
        Leave(ref peer);
        Pass(1, peer);
        Assert.Null(Server.Get<Rooms>().Of(Player(peer).Character));
        Begin(ref peer, Rush);
        peer.Dispose();
    }

    [Fact]
    public void FirstPlayerWinsRaceAndLastGetsNoReward()
    {
        var rowan = Arrive("Rowan", 20);
        var suli = Arrive("Suli", 20);
        Assert.Equal(GAMEAPIRESULT_OK, Make(rowan, Race));
        Go(ref rowan);
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, rowan.Ask<PvpForceStartResponsePacket>(new PvpForceStartRequest(0)).result);
        suli.Ask<PvpReserveResponsePacket>(new PvpReserveRequest(Room.Copy.No));
        Go(ref suli);
        Assert.Equal(GAMEAPIRESULT_OK, rowan.Ask<PvpForceStartResponsePacket>(new PvpForceStartRequest(0)).result);
        Pass(5);
        Touch(suli);
        var room = rowan.Ask<PvpRoomDetailResponsePacket>(new PvpRoomDetailRequest(0)).info!.Value;
        Assert.Equal("Suli", room.teamInfoS![room.winTeamIndex].teamName);
        Assert.Equal([("Suli", 0), ("Rowan", 6600)], TechBattleUtil.ConvertTeamRankList(room).Select(rank => (rank.teamInfo.teamName, rank.teamInfo.subScore / 100 * 100)));
        Assert.Equal([6000L, 0L], new[] { suli, rowan }.Select(peer => Result(peer).reward_money));
        rowan.Dispose();
        suli.Dispose();
    }

    [Fact]
    public void SkillBattleRewardIsPaidDespiteQuitterOrDisconnection()
    {
        var rowan = Arrive("Rowan", 20);
        var suli = Arrive("Suli", 20);
        Make(rowan, Race);
        Go(ref rowan);
        suli.Ask<PvpReserveResponsePacket>(new PvpReserveRequest(Room.Copy.No));
        Go(ref suli);
        rowan.Ask<PvpForceStartResponsePacket>(new PvpForceStartRequest(0));
        Pass(5);
        Leave(ref rowan);
        Pass(5);
        suli.Wait<CommandPacket>(news => news.all_args == "notify_companion_left Rowan");
        Touch(suli);
        Assert.Equal(6000, Result(suli).reward_money);
        rowan.Dispose();
        suli.Dispose();

        var linden = Arrive("Linden", 16);
        Begin(ref linden, Rush);
        var room = Room;
        foreach (var monster in room.Copy.Field.Monsters.Take(30).ToArray())
            Wounds.Strike(Player(linden), monster, monster.Hp);
        Pass((int)room.Duration - 10, linden);
        linden.Dispose();
        Pass(20);
        Assert.True(room.IsOver);
        linden = Peer.SignedIn(running, linden.Account);
        linden.Enter();
        Assert.NotEqual(0, Result(linden).reward_money);
        linden.Dispose();
    }

    [Fact]
    public void PublicSkillBattleOpensHourlyInEvening()
    {
        running.Now += new TimeSpan(18, 0, 30) - Server.EventTime.Now.TimeOfDay;
        var peer = Arrive("Rowan", 14);
        Pass(61, peer);
        Assert.NotEqual(GAMEAPIRESULT_OK, Make(peer, FullHour));
        var open = peer.Ask<PvpListRoomResponsePacket>(new PvpListRequest { serch_mode = PvpRoomMode.TechnicalBattle }).infoS!.Single();
        Assert.Equal(GAMEAPIRESULT_OK, peer.Ask<PvpReserveResponsePacket>(new PvpReserveRequest(open.room_uid)).result);
        Go(ref peer);
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, peer.Ask<PvpForceStartResponsePacket>(new PvpForceStartRequest(0)).result);
        Pass(300, peer);
        Assert.True(Room.IsPlaying);
        peer.Dispose();
    }

    [Fact]
    public void SkillBattleRankingShowsGuildAndItsFighters()
    {
        var rowan = Arrive("Rowan", 22);
        var suli = Arrive("Suli", 22);
        Assert.NotEqual(GAMEAPIRESULT_OK, Make(rowan, Pot));
        Player(rowan).Character.Money = 1_000_000;
        Assert.Equal(GAMEAPIRESULT_OK, Server.Get<Guilds>().Found(Player(rowan), "Ladles"));
        var guild = Server.Get<Guilds>().Of(Player(rowan).Character)!;
        Server.Get<SkillBattles>().Offer(Server.Tables.technicalBattleData.Find(Pot)!, [Player(rowan).Character], 500);
        Assert.Equal(("Ladles", 500L), rowan.Ask<TechnicalBattleRankingResponsePacket>(new TechnicalBattleRankingRequestPacket(Pot, false))
            .guild_dataS!.Select(row => (row.guild_name, row.points.score)).Single());
        Assert.Equal("Rowan", suli.Ask<TechnicalBattleGuildMemberListResponsePacket>(new TechnicalBattleGuildMemberListRequest(Pot, guild.Id, false)).infoS!.Single().name);
        rowan.Dispose();
        suli.Dispose();
    }

    [Fact]
    public void SkillBattleRefusesForbiddenEquipmentAndEquipmentChanges()
    {
        const int shirtsleeves = 2292, wool = 4010021, slipknot = 2010067;
        var rowan = Arrive("Rowan", 16);
        var character = Player(rowan).Character;
        Player(rowan).Bag.Add(Server.Tables.itemData.Find(wool)!, 6);
        Player(rowan).Bag.Add(Server.Tables.itemData.Find(slipknot)!, 1);
        var sword = Server.Items.In((int)InventoryType.BAG, character).Single(item => item.No == slipknot).Uid;
        var old = character.Worn[EquipListResponsePacket.EquipParts.Right];
        character.Worn[EquipListResponsePacket.EquipParts.Right] = sword;
        Assert.NotEqual(GAMEAPIRESULT_OK, Make(rowan, shirtsleeves));
        character.Worn[EquipListResponsePacket.EquipParts.Right] = old;
        Assert.Equal(GAMEAPIRESULT_OK, Make(rowan, shirtsleeves));
        // Players who change to forbidden gear after opening the room are not let in.
        character.Worn[EquipListResponsePacket.EquipParts.Right] = sword;
        Assert.False(Room.Copy.Admits(character));
        character.Worn[EquipListResponsePacket.EquipParts.Right] = old;
        Go(ref rowan);
        Assert.Equal(1, Server.Items.In((int)InventoryType.BAG, character).Single(item => item.No == wool).Count);
        Assert.False(Equipping.MayChange(Player(rowan)));
        rowan.Dispose();
    }

    [Fact]
    public void PartyRankingIgnoresOrderOfMembers()
    {
        using var rowan = Arrive("Rowan", 18);
        using var suli = Arrive("Suli", 18);
        Assert.NotEqual(GAMEAPIRESULT_OK, Make(rowan, Quick));
        var first = Player(rowan).Character;
        var second = Player(suli).Character;
        Offer(90_000, first, second);
        Offer(80_000, second, first);
        Offer(85_000, second);
        Assert.Equal([(2, 80_000L), (1, 85_000L)], rowan.Ask<TechnicalBattleRankingResponsePacket>(new TechnicalBattleRankingRequestPacket(Quick, false))
            .multi_dataS!.Select(row => (row.memberS!.Length, row.points.score)));

        void Offer(long time, params Character[] members) => Server.Get<SkillBattles>().Offer(Server.Tables.technicalBattleData.Find(Quick)!, members, time);
    }

    SkillBattleRoom Room => Server.Get<Rooms>().Open.OfType<SkillBattleRoom>().Last();

    Player Player(Peer peer) => Server.World.Find(peer.Entry.inCharacterNumber)!;

    int Pouches(Peer peer) => (int)Server.Database.List(
        "SELECT json_extract(record, '$.ItemCount') FROM letters WHERE receiver = $1 AND json_extract(record, '$.ItemNo') = $2 AND json_extract(record, '$.Text') LIKE '%Tempo'", row => row.GetInt64(0), Player(peer).Character.No, Pouch).Sum();

    static TechnicalBattleResult Result(Peer peer) => peer.Ask<TechnicalBattleResultResponsePacket>(new TechnicalBattleResultRequestPacket()).info;

    Peer Arrive(string name, int level)
    {
        var peer = Peer.SignedIn(running);
        peer.Enter(peer.Create(name));
        Player(peer).Character.Level = level;
        Leave(ref peer);
        return peer;
    }

    // Lets time pass while the players stay connected. Each sends a message now and then, because the server closes silent connections.
    void Pass(int seconds, params Peer[] peers)
    {
        for (var i = 0; i < 10 * seconds; i++)
        {
            Server.Step(0.1);
            if (i % 50 == 0)
                Array.ForEach(peers, peer => peer.Send(new CommandRequestPacket("GetSrvTime")));
        }
    }

    // Returns to Tempo, the NPC who offers the skill battles.
    void Leave(ref Peer peer)
    {
        Travel.Send(Player(peer), new Place(Underloom, 0, new(-6, 0, -3), 0));
        Back(ref peer);
    }

    static ServerApiResult Make(Peer peer, int battle) =>
        peer.Ask<PvpMakeRoomResponsePacket>(new PvpMakeRoomRequest { mode = PvpRoomMode.TechnicalBattle, mission_no = battle, comment = "0", waitTime_sec = 60 }).result;

    void Go(ref Peer peer)
    {
        peer.Send(new CommandRequestPacket("mapchange", 2_100_000_000 + Room.Copy.No));
        Back(ref peer);
    }

    void Begin(ref Peer peer, int battle)
    {
        Assert.Equal(GAMEAPIRESULT_OK, Make(peer, battle));
        Go(ref peer);
        Pass(1);
        Assert.True(Room.IsPlaying);
    }

    void Fight(ref Peer peer, int battle, int kills, params Peer[] others)
    {
        if (Player(peer).Field.No != Underloom)
            Leave(ref peer);
        Begin(ref peer, battle);
        for (var i = 0; i < kills; i++)
        {
            var monster = Player(peer).Field.Monsters[0];
            Wounds.Strike(Player(peer), monster, monster.Hp);
            Pass(1, [peer, .. others]);
        }
        while (Room.IsPlaying)
        {
            Player(peer).Heal(Player(peer).MaxHp);
            Pass(5, [peer, .. others]);
        }
    }

    void Touch(Peer peer)
    {
        var portal = Server.Tables.fieldPortalData.FindFieldIDList(Player(peer).Field.No)[0];
        Player(peer).Warp(portal.position);
        peer.Send(new PortalTouchRequestPacket(portal.position));
        Pass(1);
    }

    void Back(ref Peer peer)
    {
        peer.Wait<MobfieldChangeResponsePacket>();
        peer.Dispose();
        peer = Peer.SignedIn(running, peer.Account);
        peer.Enter(isLogin: false);
    }
}
