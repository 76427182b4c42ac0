using static InventoryUseResponsePacket.Result;
using static ServerApiResult;

namespace LocalServer;

/// <summary>Score events, in which players fight for points: the prices and rewards of their rooms, and the weekly prizes.</summary>
public sealed class ScoreEventTests() : ServerTest(isGame: true)
{
    const int Tombola = 3201, Refill = 6032001, Spoon = 6032002, SmallDrum = 1, GrandDraw = 3;

    int EventNo => Server.Tables.totalPointRankingEventData.FindFromTime(Server.EventTime.Now)!.eventID;
    ScoreRoom Room => Server.Get<Rooms>().Open.OfType<ScoreRoom>().Last();

    [Fact]
    public void ScoreEventStaminaAllowsFiveRoomsPerDayPlusRefills()
    {
        var peer = Arrive("Rowan");
        for (var i = 1; i <= 5; i++)
        {
            Play(ref peer, SmallDrum);
            var result = Result(peer);
            Assert.Equal((GAMEAPIRESULT_OK, 1f, 100, 100 * i, i == 5), (result.result, result.info.damageRate, result.info.rankingPoint, result.info.totalRankingPoint, result.info.isPointRewardGet));
        }
        Assert.Equal(5, Server.Accounts.Of(Player(peer).Character).GivenCoins);
        GoToTombola(ref peer);
        Assert.Equal((0, 500, 1), (Status(peer).stamina, Status(peer).ranking_point, Status(peer).ranking_rank));
        Assert.NotEqual(GAMEAPIRESULT_OK, Make(peer, SmallDrum));

        Assert.Equal(NG, Drink(peer));
        Give(peer, Refill, 1);
        Player(peer).Bag.Add(Server.Tables.itemData.Find(Refill)!, 4, InventoryType.GARAGE);
        for (var i = 0; i < 3; i++)
        {
            Assert.Equal(OK, i == 0 ? DrinkFromBag(peer) : Drink(peer));
            Assert.Equal(NG_MAX_DEFENSE_STAMINA, i < 2 ? Drink(peer) : NG_MAX_DEFENSE_STAMINA);
            Server.Get<ScoreEvents>().Tire(Player(peer).Character);
        }
        Assert.Equal(NG_MAX_DEFENSE_ITEM_USE, Drink(peer));
        running.Now += TimeSpan.FromDays(1);
        Assert.Equal(5, Status(peer).stamina);
        peer.Dispose();
    }

    [Fact]
    public void ScoreEventRoomGivesPointsForKillsWhenTimeRunsOut()
    {
        var peer = Arrive("Rowan");
        Begin(ref peer, SmallDrum);
        var blank = Room.Copy.Field.Monsters.MaxBy(monster => monster.MaxHp)!;
        var part = (double)blank.MaxHp / Room.Copy.Field.Monsters.Sum(monster => monster.MaxHp);
        Wounds.Strike(Player(peer), blank, blank.Hp);
        // Monsters that a boss summons do not count towards the score, because they were not there at the start.
        var called = Room.Copy.Field.Spawn(blank.Kind.monster_no, blank.Home, blank.Position, Room.Copy.Field.Monsters[0])!;
        Wounds.Strike(Player(peer), called, called.Hp);
        Pass(241, peer);
        Assert.Equal((int)Math.Round(60 * part), Result(peer).info.rankingPoint);
        peer.Dispose();
    }

    [Fact]
    public void GrandDrawEventRoomCostsOneItemAndOwningAnotherRaisesScore()
    {
        var peer = Arrive("Rowan");
        Assert.NotEqual(GAMEAPIRESULT_OK, Make(peer, GrandDraw));
        Give(peer, Spoon, 2);
        Play(ref peer, GrandDraw);
        Assert.Equal((400, 80, 480), (Result(peer).info.rankingPoint, Result(peer).info.addRankingPoint, Result(peer).info.totalRankingPoint));
        Assert.Equal(1, Player(peer).Bag.Free(Spoon).Sum(pile => pile.Count));
        peer.Dispose();
    }

    [Fact]
    public void WeeklyScorePrizesArePaidOnceEvenIfServerWasOff()
    {
        var rowan = Arrive("Rowan");
        var suli = Arrive("Suli");
        Play(ref rowan, SmallDrum, suli);
        Play(ref suli, SmallDrum, rowan);
        GoToTombola(ref suli);
        Play(ref suli, SmallDrum, rowan);
        var board = rowan.Ask<TotalPointRankingEventRankingResponse>(new TotalPointRankingEventRankingRequestPacket(0, 30)).dataS!;
        Assert.Equal([("Suli", 200, 1), ("Rowan", 100, 2)], board.Select(place => (place.characterName, place.rankingPoint, place.rankingRank)));
        Assert.Equal("Rowan", rowan.Ask<TotalPointRankingEventMyRankingDataResponse>(new TotalPointRankingEventMyRankingDataRequestPacket(0)).dataS!.Single().characterName);
        int[] numbers = [Player(suli).Character.No, Player(rowan).Character.No];
        rowan.Dispose();
        suli.Dispose();
        running.Now += TimeSpan.FromDays(7);
        for (var i = 0; i < 2; i++)
        {
            running.Restart();
            Pass(61);
            Assert.Equal([60, 0], numbers.Select(no => Server.Accounts.Of(Server.Characters.Find(no)!).GivenCoins));
        }
    }

    [Fact]
    public void ScoreHuntCountsInEvenWeeksWithDoublePointsInEvening()
    {
        const int needlehog = 71, dewbell = 1;
        var peer = Arrive("Rowan");
        var hunts = Server.Get<ScoreHunts>();
        var character = Player(peer).Character;
        while (Server.Tables.totalPointRankingEventV2Data.FindFromTime(Server.EventTime.Now) is null)
            running.Now += TimeSpan.FromDays(1);
        hunts.NoteKill(character, needlehog);
        Assert.Equal(0, Hunt().rankingPoint);
        character.Level = 26;
        hunts.NoteKill(character, needlehog);
        hunts.NoteKill(character, dewbell);
        Assert.Equal((5, 1), (Hunt().rankingPoint, Hunt().rankingRank));
        running.Now += new TimeSpan(18, 30, 0) - Server.EventTime.Now.TimeOfDay;
        hunts.NoteKill(character, needlehog);
        Assert.Equal(15, Hunt().rankingPoint);
        running.Now += TimeSpan.FromHours(1);
        for (var i = 0; i < 97; i++)
            hunts.NoteKill(character, needlehog);
        Assert.Equal((500, 5), (Hunt().rankingPoint, Server.Accounts.Of(character).GivenCoins));
        running.Now += TimeSpan.FromDays(7);
        hunts.NoteKill(character, needlehog);
        Assert.Equal((0, 0), (Hunt().eventId, Hunt().rankingPoint));
        peer.Dispose();

        TotalPointRankingEventV2GetStatusResponse Hunt() => peer.Ask<TotalPointRankingEventV2GetStatusResponse>(new TotalPointRankingEventV2GetStatusRequest());
    }

    [Fact]
    public void ScorePrizesArePaidAtRealWeekEndDespiteWrongSystemClock()
    {
        var hunters = new[] { "Rowan", "Suli" }.Select(name =>
        {
            using var peer = Peer.SignedIn(running);
            return Server.Characters.Find(peer.Create(name))!;
        }).ToArray();
        var today = running.Now;
        while (Server.Tables.totalPointRankingEventV2Data.FindFromTime(Server.EventTime.Now) is not null)
            today = running.Now += TimeSpan.FromDays(1);
        running.Now += TimeSpan.FromDays(28);
        var ahead = Server.Tables.totalPointRankingEventV2Data.FindNext(Server.EventTime.Now)!;
        running.Now = Server.EventTime.MomentOf(ahead.startDate.AddHours(1));
        foreach (var hunter in hunters)
        {
            hunter.Level = 26;
            Server.Get<ScoreHunts>().NoteKill(hunter, 71);
        }
        foreach (var (moment, coins) in new[] { (today, 0), (today.AddYears(-60), 0), (Server.EventTime.MomentOf(ahead.endDate), 60), (today, 60), (Server.EventTime.MomentOf(ahead.endDate), 60) })
        {
            running.Now = moment;
            Pass(4);
            Assert.Equal((moment, coins), (moment, Server.Accounts.Of(hunters[0]).GivenCoins));
        }
    }

    Player Player(Peer peer) => Server.World.Find(peer.Entry.inCharacterNumber)!;

    static TotalPointRankingEventStatusGetResponse Status(Peer peer) => peer.Ask<TotalPointRankingEventStatusGetResponse>(new TotalPointRankingEventStatusGetRequest());

    static TotalPointRankingEventResultResponsePacket Result(Peer peer) => peer.Ask<TotalPointRankingEventResultResponsePacket>(new TotalPointRankingEventResultRequestPacket());

    static InventoryUseResponsePacket.Result Drink(Peer peer) =>
        peer.Ask<TotalPointRankingEventStaminaRecoverItemUseResponse>(new TotalPointRankingEventStaminaRecoverItemUseRequestPacket(Refill)).result;

    InventoryUseResponsePacket.Result DrinkFromBag(Peer peer) =>
        peer.Ask<InventoryUseResponsePacket>(new InventoryUseRequestPacket(Player(peer).Bag.Free(Refill)[0].Uid, false, 0)).inResult;

    void Give(Peer peer, int itemNo, int count) => Assert.True(Player(peer).Bag.Add(Server.Tables.itemData.Find(itemNo)!, count));

    Peer Arrive(string name)
    {
        var peer = Peer.SignedIn(running);
        peer.Enter(peer.Create(name));
        Player(peer).Character.Level = 10;
        GoToTombola(ref peer);
        return peer;
    }

    void GoToTombola(ref Peer peer)
    {
        var tombola = Server.Tables.npcData.Find(Tombola)!;
        Travel.Send(Player(peer), new Place(tombola.fieldNo, 0, tombola.position + new Vector3(-2, 0, 0), 0));
        Back(ref peer);
    }

    void Back(ref Peer peer)
    {
        peer.Wait<MobfieldChangeResponsePacket>();
        peer.Dispose();
        peer = Peer.SignedIn(running, peer.Account);
        peer.Enter(isLogin: false);
    }

    ServerApiResult Make(Peer peer, int room) =>
        peer.Ask<PvpMakeRoomResponsePacket>(new PvpMakeRoomRequest { mode = PvpRoomMode.TotalPointRanking, mission_no = 10 * EventNo + room }).result;

    void Begin(ref Peer peer, int room)
    {
        if (Player(peer).Field.No != Server.Tables.npcData.Find(Tombola)!.fieldNo)
            GoToTombola(ref peer);
        Assert.Equal(GAMEAPIRESULT_OK, Make(peer, room));
        peer.Send(new CommandRequestPacket("mapchange", 2_100_000_000 + Room.Copy.No));
        Back(ref peer);
        // Of all rooms, only the Grand Draw has a short waiting time before the fight.
        const int breath = 10;
        Assert.Equal(room == GrandDraw, Room.IsWaiting && Room.Terms.Wait == breath);
        Pass(room == GrandDraw ? breath + 1 : 1, peer);
        Assert.True(Room.IsPlaying);
    }

    void Play(ref Peer peer, int room, params Peer[] others)
    {
        Begin(ref peer, room);
        foreach (var monster in Room.Copy.Field.Monsters.ToArray())
            Wounds.Strike(Player(peer), monster, monster.Hp);
        Pass(1, [peer, .. others]);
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
}
