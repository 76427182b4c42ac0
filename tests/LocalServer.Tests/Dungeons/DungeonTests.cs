using static ServerApiResult;

namespace LocalServer;

/// <summary>The rules of the game's dungeons: who may enter, how floors are counted, and what rewards the end brings.</summary>
public sealed class DungeonTests() : ServerTest(isGame: true)
{
    const int Cellar = 2101, Wash = 2102, Whispers = 2115, Frost = 2111, FrostAtWeekends = 2116;
    const int DampDoor = 2121, Underloom = 10003, SecondFloor = 30321, LastFloor = 30323;
    const int LastingBubble = 6021002, DeepThread = 6021001, WayThread = 6021021;

    // The first day of 2027 is a Friday. Like every day of the game, it lasts until 04:00.
    [Theory]
    [InlineData(Whispers, 23, 0, true)]
    [InlineData(Whispers, 22, 0, false)]
    [InlineData(Frost, 23, 0, false)]
    [InlineData(FrostAtWeekends, 23, 0, false)]
    [InlineData(Whispers, 23, 15, true)]
    [InlineData(Whispers, 23, 17, false)]
    [InlineData(FrostAtWeekends, 23, 17, true)]
    [InlineData(FrostAtWeekends, 23, 65, false)]
    [InlineData(Frost, 23, 65, true)]
    public void DungeonOpensOnlyOnScheduledDaysForRequiredLevel(int dungeon, int level, int hoursLater, bool isOpen)
    {
        using var peer = Arrive("Rowan", level);
        running.Now += TimeSpan.FromHours(hoursLater);
        Assert.Equal(isOpen ? GAMEAPIRESULT_OK : GAMEAPIRESULT_FAIL, Make(peer, dungeon));
    }

    [Fact]
    public void DungeonPartyReconnectsToSameFloorAndIsRewardedOncePerDay()
    {
        var leader = Arrive("Rowan", 20);
        var friend = Arrive("Suli", 20);
        Assert.Equal(GAMEAPIRESULT_OK, Make(leader, Wash));
        var room = Assert.IsType<DungeonRoom>(Server.Get<Rooms>().Open.Single());
        Assert.Equal(GAMEAPIRESULT_OK, friend.Ask<PvpReserveResponsePacket>(new PvpReserveRequest(room.Copy.No)).result);
        Go(ref leader, room);
        Go(ref friend, room);
        leader.Ask<PvpForceStartResponsePacket>(new PvpForceStartRequest(0));
        Assert.Equal((80, 90), (Dp(leader), Dp(friend)));

        // The friend is the first to reach the second floor, and loses the connection there.
        Touch(ref friend, 2);
        Assert.Equal(SecondFloor, friend.Entry.inFieldNumber);
        leader.Wait<CommandPacket>(news => news.all_args == "notify_companion_ahead Suli 2");
        Back(ref friend, isLost: true);
        var detail = friend.Ask<PvpRoomDetailResponsePacket>(new PvpRoomDetailRequest(0)).info!.Value;
        Assert.Equal((SecondFloor, 2, 90), (friend.Entry.inFieldNumber, detail.floor_id, Dp(friend)));
        Assert.InRange(detail.duration_sec, 400, 420);

        // The portal to the next floor is closed until all monsters are defeated.
        var way = Way(friend, 4);
        Player(friend).Warp(way);
        friend.Send(new PortalTouchRequestPacket(way));
        Pass(1);
        Assert.Null(friend.Take<MobfieldChangeResponsePacket>());
        Clear(friend);
        Touch(ref friend, 4);
        Clear(friend);
        Assert.All([leader, friend], peer => Assert.Equal(3, Count(peer, LastingBubble)));
        Assert.All([leader, friend], peer => Assert.Contains(Wash, Player(peer).Character.DungeonTimes.Keys));
        // When the dungeon has been cleared, all portals to players on later floors are open, and using them costs no adventure points.
        Touch(ref leader, 3);
        Touch(ref leader, 4);
        Assert.Equal((LastFloor, 80), (leader.Entry.inFieldNumber, Dp(leader)));
        Touch(ref leader, ChallengeDungeonFloorData.EXIT_FLOOR_NO);
        Assert.Equal(Underloom, leader.Entry.inFieldNumber);

        // Clearing the dungeon again on the same day gives no reward; clearing it on the next day does.
        Deeds.Note(Player(leader), AchieveType.ChallengeDungeonClear, Wash);
        Assert.Equal(3, Count(leader, LastingBubble));
        running.Now += TimeSpan.FromDays(1);
        Deeds.Note(Player(leader), AchieveType.ChallengeDungeonClear, Wash);
        Assert.Equal(6, Count(leader, LastingBubble));
        leader.Dispose();
        friend.Dispose();
    }

    [Fact]
    public void PlayerLeavesDungeonWhenFloorTimeLimitExpires()
    {
        var peer = Arrive("Rowan", 12);
        Make(peer, Cellar);
        Go(ref peer, Server.Get<Rooms>().Open.Single());
        for (var i = 0; i < 310; i++)
        {
            Pass(1);
            // Restores the player's health, so that monsters do not end the test early.
            if (Player(peer) is { } player)
                player.Heal(player.MaxHp);
            if (i % 10 == 0)
                peer.Send(new CommandRequestPacket("GetSrvTime"));
        }
        Back(ref peer);
        Assert.Equal(Underloom, peer.Entry.inFieldNumber);
        peer.Dispose();
    }

    [Theory]
    [InlineData(false, 1, 0, 100)]
    [InlineData(true, 1, 1, 90)]
    [InlineData(true, 290, 0, 90)]
    public void AbandonedDungeonStaysOpenOnlyAfterFightAndWithinTimeLimit(bool isFought, int secondsAway, int rooms, int dp)
    {
        var peer = Arrive("Rowan", 12);
        Make(peer, Cellar);
        Go(ref peer, Server.Get<Rooms>().Open.Single());
        peer.Ask<PvpForceStartResponsePacket>(new PvpForceStartRequest(0));
        Pass(20);
        if (isFought)
            Wounds.Strike(Player(peer), Player(peer).Field.Monsters[0], 1);
        Travel.SendBack(Player(peer));
        Back(ref peer);
        for (var i = 0; i < secondsAway; i++)
        {
            Pass(1);
            peer.Send(new CommandRequestPacket("GetSrvTime"));
        }
        Assert.Equal((rooms, dp), (Server.Get<Rooms>().Open.Count, Dp(peer)));
        peer.Dispose();
    }

    [Fact]
    public void DungeonReservationExpiresIfPlayerDoesNotEnterInTime()
    {
        var leader = Arrive("Rowan", 20);
        var friend = Arrive("Suli", 20);
        Make(leader, Wash);
        var room = Server.Get<Rooms>().Open.Single();
        friend.Ask<PvpReserveResponsePacket>(new PvpReserveRequest(room.Copy.No));
        Go(ref leader, room);
        leader.Ask<PvpForceStartResponsePacket>(new PvpForceStartRequest(0));
        Clear(leader);
        Touch(ref leader, 2);
        Clear(leader);
        // The friend has reserved a seat but does not enter in time, and loses the seat. The time limit for this starts again whenever the
        // leader reaches a later floor.
        for (var i = 0; i < 430 && room.Has(Player(friend).Character); i++)
        {
            Pass(1);
            if (i % 10 == 0)
                Array.ForEach([leader, friend], peer => peer.Send(new CommandRequestPacket("GetSrvTime")));
        }
        Assert.Equal([Player(leader).Character], room.Members);
        leader.Dispose();
        friend.Dispose();
    }

    // Both have looked for a room of their companions before the first one opened it.
    [Theory]
    [InlineData(RecruitStyle.AnyOne)]
    [InlineData(RecruitStyle.Guild)]
    public void NewDungeonRoomIsRefusedUntilCompanionsRoomWasListed(RecruitStyle style)
    {
        using var first = Arrive("Rowan", 20);
        using var second = Arrive("Suli", 20);
        using var stranger = Arrive("Tam", 20);
        if (style == RecruitStyle.Guild)
        {
            Player(first).Character.Money = Server.Tables.constData.guildCreateCostMoney;
            Server.Get<Guilds>().Found(Player(first), "Looms");
            Server.Get<Guilds>().Of(Player(first).Character)!.Members.Add(new() { No = second.Entry.inCharacterNumber });
        }
        else
            first.FormParty(second);
        foreach (var peer in (Peer[])[first, second, stranger])
            List(peer);
        Assert.Equal(GAMEAPIRESULT_OK, Make(first, Wash, style));
        Assert.Equal(GAMEAPIRESULT_OK, Make(stranger, Wash));
        Assert.Equal(GAMEAPIRESULT_FAIL, Make(second, Wash, style));
        Assert.Equal([true, false], List(second).Select(room => room.find_ally));
        Assert.Equal(GAMEAPIRESULT_OK, Make(second, Wash, style));
    }

    [Fact]
    public void DungeonRoomPowerLimitAppliesToStrangersButNotToParty()
    {
        using var leader = Arrive("Rowan", 20);
        using var companion = Arrive("Suli", 20);
        using var stranger = Arrive("Tam", 20);
        leader.FormParty(companion);
        leader.Ask<PvpMakeRoomResponsePacket>(new PvpMakeRoomRequest { mode = PvpRoomMode.Challenge, mission_no = Wash, comment = "0", waitTime_sec = 60, combatPowerMin = 9999 });
        Assert.Empty(List(stranger));
        var room = Assert.Single(List(companion)).room_uid;
        Assert.NotEqual(9999, companion.Ask<PvpRoomDetailResponsePacket>(new PvpRoomDetailRequest(room)).info!.Value.combatPowerMin);
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, stranger.Ask<PvpReserveResponsePacket>(new PvpReserveRequest(room)).result);
        Assert.Equal(GAMEAPIRESULT_OK, companion.Ask<PvpReserveResponsePacket>(new PvpReserveRequest(room)).result);
    }

    // It does not matter which of the players inside has blocked the other one.
    [Fact]
    public void BlockedPlayerJoinsDungeonRoomOnlyWithLeadersParty()
    {
        using var leader = Arrive("Rowan", 20);
        using var helper = Arrive("Tam", 20);
        using var blocked = Arrive("Suli", 20);
        helper.Ask<BlackListChangeResponsePacket>(new BlackListChangeRequest(blocked.Entry.inCharacterNumber, true));
        Make(leader, Wash);
        var room = Assert.Single(List(blocked)).room_uid;
        Assert.Equal(GAMEAPIRESULT_OK, helper.Ask<PvpReserveResponsePacket>(new PvpReserveRequest(room)).result);
        Assert.Empty(List(blocked));
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, blocked.Ask<PvpReserveResponsePacket>(new PvpReserveRequest(room)).result);
        leader.FormParty(blocked);
        Assert.Single(List(blocked));
        Assert.Equal(GAMEAPIRESULT_OK, blocked.Ask<PvpReserveResponsePacket>(new PvpReserveRequest(room)).result);
    }

    [Fact]
    public void DungeonPartyIsNotifiedWhenMemberLeaves()
    {
        var (leader, friend, _) = FightInTheWash();
        Pass(1);
        Travel.SendBack(Player(friend));
        Pass(1);
        leader.Wait<CommandPacket>(news => news.all_args == "notify_companion_left Suli");
        leader.Dispose();
        friend.Dispose();
    }

    [Fact]
    public void MonstersAreNoStrongerWhileFriendIsLoadingDungeon()
    {
        var (leader, friend, _) = FightInTheWash();
        Pass(1);
        var monster = Player(leader).Field.Monsters[0];
        var life = monster.MaxHp;
        friend.Ask<MobfieldInResponse>(new MobfieldInRequest(true, false, 1, 0, 0));
        Pass(1);
        Assert.InRange(monster.MaxHp, 1, life - 1);
        friend.Ask<CharSpecialBonusInfoResponsePacket>(new CharSpecialBonusInfoRequest());
        Pass(1);
        Assert.Equal(life, monster.MaxHp);
    }

    [Fact]
    public void ReservingSeatElsewhereRemovesPlayerFromDungeonAndRefundsEntryCost()
    {
        var (leader, friend, room) = FightInTheWash();
        Assert.Equal(90, Dp(friend));
        var other = new Room(Server, PvpRoomMode.Challenge, new() { Field = SecondFloor, Places = 4, Wait = 100, Duration = 900 });
        Assert.Equal(GAMEAPIRESULT_OK, friend.Ask<PvpReserveResponsePacket>(new PvpReserveRequest(other.Copy.No)).result);
        Pass(1);
        Back(ref friend);
        Assert.Equal((Underloom, 100), (friend.Entry.inFieldNumber, Dp(friend)));
        Assert.Equal([Player(leader)], room.Players);
        leader.Dispose();
        friend.Dispose();
    }

    [Theory]
    [InlineData(0, 0, false)]
    [InlineData(0, 61, true)]
    [InlineData(61, 0, true)]
    public void DisconnectedPlayerGetsDungeonRewardOnceDespiteServerStop(int secondsBefore, int secondsAfter, bool isCrash)
    {
        var (leader, friend, _) = FightInTheWash();
        friend.Dispose();
        Wait(secondsBefore);
        Clear(leader);
        Touch(ref leader, 2);
        Clear(leader);
        Touch(ref leader, 4);
        Clear(leader);
        Wait(secondsAfter);
        if (isCrash)
            running.Kill();
        else
            running.Restart();
        for (var i = 0; i < 2; i++)
        {
            Back(ref friend, isLost: true);
            Assert.Equal(3, Count(friend, LastingBubble));
        }
        leader.Dispose();
        friend.Dispose();

        void Wait(int seconds)
        {
            for (; seconds > 0; seconds--)
            {
                Pass(1);
                leader.Send(new CommandRequestPacket("GetSrvTime"));
            }
        }
    }

    [Fact]
    public void QuickClearItemGivesRewardOnlyForClearedDungeon()
    {
        using var peer = Arrive("Rowan", 12);
        Player(peer).Bag.Add(Server.Tables.itemData.Find(WayThread)!, 1);
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Skip());
        Player(peer).Character.DungeonTimes[Cellar] = 1;
        Assert.Equal(GAMEAPIRESULT_OK, Skip());
        Assert.Equal((2, 0, 90), (Count(peer, DeepThread), Count(peer, WayThread), Dp(peer)));
        Assert.Equal(GAMEAPIRESULT_TOO_LOW_COSTITEM, Skip());

        ServerApiResult Skip() => peer.Ask<ChallengeDungeonQuickClearResponsePacket>(new ChallengeDungeeonQuickClearPacket(Cellar)).result;
    }

    Player Player(Peer peer) => Server.World.Find(peer.Entry.inCharacterNumber)!;

    int Dp(Peer peer) => AdventurePoints.Of(Player(peer).Character, Server).points;

    int Count(Peer peer, int item) => Server.Items.In((int)InventoryType.BAG, Player(peer).Character).Where(pile => pile.No == item).Sum(pile => pile.Count);

    Peer Arrive(string name, int level)
    {
        var peer = Peer.SignedIn(running);
        peer.Enter(peer.Create(name));
        Player(peer).Character.Level = level;
        Travel.Send(Player(peer), new Place(Underloom, 0, new(0, 0, 9), 0));
        Back(ref peer);
        // Talks to the NPC "A damp door", because only characters who have heard of the dungeons there get rewards.
        peer.Ask<AchieveEventResponsePacket>(new AchieveEventRequest(AchieveEvent.NPC_TALK, DampDoor));
        return peer;
    }

    (Peer Leader, Peer Friend, Room Room) FightInTheWash()
    {
        var leader = Arrive("Rowan", 20);
        var friend = Arrive("Suli", 20);
        Make(leader, Wash);
        var room = Server.Get<Rooms>().Open.Single();
        friend.Ask<PvpReserveResponsePacket>(new PvpReserveRequest(room.Copy.No));
        Go(ref leader, room);
        Go(ref friend, room);
        leader.Ask<PvpForceStartResponsePacket>(new PvpForceStartRequest(0));
        return (leader, friend, room);
    }

    static PvpRoomInfo[] List(Peer peer) => peer.Ask<PvpListRoomResponsePacket>(new PvpListRequest { serch_mode = PvpRoomMode.Challenge }).infoS!;

    static ServerApiResult Make(Peer peer, int dungeon, RecruitStyle style = RecruitStyle.AnyOne) => peer.Ask<PvpMakeRoomResponsePacket>(new PvpMakeRoomRequest
    {
        mode = PvpRoomMode.Challenge, mission_no = dungeon, comment = $"{(int)style}", waitTime_sec = 60,
    }).result;

    void Go(ref Peer peer, Room room)
    {
        peer.Send(new CommandRequestPacket("mapchange", 2_100_000_000 + room.Copy.No));
        Back(ref peer);
    }

    Vector3 Way(Peer peer, int floor)
    {
        var told = peer.Wait<CommandPacket>(command => command.command == "SetPortalFloorIdNear" && command.Arguments.Int(4) == floor);
        return told.Arguments.Vector(0);
    }

    void Touch(ref Peer peer, int floor)
    {
        var way = Way(peer, floor);
        Pass(1);
        Player(peer).Warp(way);
        peer.Send(new PortalTouchRequestPacket(way));
        Back(ref peer);
    }

    void Clear(Peer peer)
    {
        Pass(1);
        while (Player(peer).Field.Monsters is [var monster, ..])
            Wounds.Strike(Player(peer), monster, monster.Hp);
        Pass(1);
    }

    void Pass(int seconds)
    {
        for (var i = 0; i < 10 * seconds; i++)
            Server.Step(0.1);
    }

    void Back(ref Peer peer, bool isLost = false)
    {
        if (!isLost)
            peer.Wait<MobfieldChangeResponsePacket>();
        peer.Dispose();
        peer = Peer.SignedIn(running, peer.Account);
        peer.Enter(isLogin: isLost);
    }
}
