using static GameConstants;
using static PvpNotifyType;

namespace LocalServer;

/// <summary>Rules that apply to every kind of room. They are tested with kinds of rooms that exist only in these tests.</summary>
public sealed class RoomKindTests : IDisposable
{
    const int Loft = 30002;
    const PvpRoomMode Mode = PvpRoomMode.Sport;

    static readonly RoomTerms Duel = new() { Field = TestContent.Hall, Places = 2, LeastPlayers = 2, Sides = 2, Wait = 30, Duration = 100, Price = new(Dp: 10) };

    readonly RunningServer _running = new();
    readonly List<Peer> _peers = [];

    public void Dispose()
    {
        _peers.ForEach(peer => peer.Dispose());
        _running.Dispose();
    }

    Server Server => _running.Server;
    Rooms Rooms => Server.Get<Rooms>();

    [Fact]
    public void ReconnectionToRoomKeepsTeamFloorPaidCostAndKills()
    {
        var room = new Room(Server, Mode, Duel);
        var loft = room.OpenFloor(Loft, id: 7);
        room.AddPortal(room.Copy, TestContent.Portal, player => Travel.Send(player, loft));
        var rowan = Arrive("Rowan");
        var suli = Arrive("Suli");
        Go(ref rowan, room);
        Go(ref suli, room);
        Assert.Equal((-10, 10), (rowan.Position.X, suli.Position.X));
        Assert.NotEqual(Player(rowan).Side, Player(suli).Side);
        _running.Run(31);
        Assert.True(room.IsPlaying);

        Wounds.Strike(Player(rowan), Player(suli), Player(suli).Hp + 5);
        Player(rowan).Warp(TestContent.Portal);
        rowan.Send(new PortalTouchRequestPacket(TestContent.Portal));
        Back(ref rowan);
        _running.Run(1);
        Back(ref rowan, isLost: true);
        Assert.Equal((Loft, TeamType.Pc), (rowan.Entry.inFieldNumber, Player(rowan).Side));
        var seat = room.Find(Player(rowan).Character)!;
        Assert.Equal((1, 90), (seat.Kills, Dp(rowan)));
        Assert.InRange(seat.Damage, 1, 1000);
        var info = rowan.Ask<PvpRoomDetailResponsePacket>(new PvpRoomDetailRequest(0)).info!.Value;
        Assert.Equal((7, TestContent.Lobby, true), (info.floor_id, info.provide_field_no, info.FindPaidInfo(rowan.Entry.inCharacterNumber).paid_cost_dp));
        Assert.Equal([1, 0], rowan.Ask<PvpRoomPlayerDetailResponsePacket>(new PvpRoomPlayerDetailRequest(0)).playerInfoS!.Select(player => player.all_kill_count));

        // The player leaves, and enters again by sending the room's ID.
        Travel.SendBack(Player(rowan));
        Back(ref rowan);
        Go(ref rowan, room);
        Assert.Equal((Loft, 90), (rowan.Entry.inFieldNumber, Dp(rowan)));
    }

    [Fact]
    public void RoomPriceIsRefundedIfRoomNeverStartsOrServerCrashes()
    {
        var lonely = Arrive("Rowan");
        Go(ref lonely, new(Server, Mode, Duel with { Price = new(Dp: 10, Item: TestContent.Apple, Count: 1) }));
        Assert.Equal((90, 0), (Dp(lonely), Apples(lonely)));
        _running.Run(31);
        Assert.Equal(PvpNotifyType_Stop, lonely.Wait<PvpNotifyResponsePacket>().type);
        Assert.Equal(100, Dp(lonely));
        Assert.Contains(lonely.Ask<MailLoadResponse>(new MailLoadRequest(MailGroup.GmPerson)).infoS!, letter => letter.appended_item_no == TestContent.Apple);
        _running.Run();
        Back(ref lonely);

        // Players do not get the price of a room back after playing to its end. They do get it back if the server crashes in between.
        Go(ref lonely, new(Server, Mode, Duel with { LeastPlayers = 1, Sides = 1, Wait = 0, Duration = 5 }));
        _running.Run(10);
        Back(ref lonely);
        Assert.Equal(90, Dp(lonely));
        Go(ref lonely, new(Server, Mode, Duel with { LeastPlayers = 1, Sides = 1, Wait = 0 }));
        _running.Run(10);
        Assert.Equal(80, Dp(lonely));
        _running.Kill();
        Back(ref lonely, isLost: true);
        Assert.Equal((TestContent.Lobby, 90), (lonely.Entry.inFieldNumber, Dp(lonely)));

        // Closing the game stops the server normally. In that case players do not get the price back.
        Go(ref lonely, new(Server, Mode, Duel with { LeastPlayers = 1, Sides = 1, Wait = 0 }));
        _running.Run(10);
        _running.Restart();
        Back(ref lonely, isLost: true);
        Assert.Equal((TestContent.Lobby, 80), (lonely.Entry.inFieldNumber, Dp(lonely)));
    }

    [Fact]
    public void RefusedRoomEntryCostsNothing()
    {
        var room = new Room(Server, Mode, Duel with { Price = new(Dp: 10, Item: TestContent.Apple, Count: 50) });
        var peer = Arrive("Rowan");
        room.Take(Player(peer).Character);
        peer.Send(new CommandRequestPacket("mapchange", 2_100_000_000 + room.Copy.No));
        peer.Wait<PortalTouchResposePacket>();
        Assert.Equal((100, 1), (Dp(peer), Apples(peer)));
    }

    [Fact]
    public void AccountCanReserveOnlyOneRoomAtATime()
    {
        Rooms.AddKind(Mode, (player, request) => new(Server, Mode, Duel with { Maker = player.Character, MasterNo = request.mission_no, Wishes = RoomWishes.Of(request, Server) }));
        var peer = Arrive("Rowan");
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_FAIL, peer.Ask<PvpMakeRoomResponsePacket>(new PvpMakeRoomRequest { mode = PvpRoomMode.League }).result);
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, peer.Ask<PvpMakeRoomResponsePacket>(new PvpMakeRoomRequest { mode = Mode, roomName = "A rude duel" }).result);
        var own = Rooms.Open.Single();
        Assert.DoesNotContain("rude", own.Info.roomName);
        Assert.Equal(own.Copy.No, peer.Ask<PvpListRoomResponsePacket>(new PvpListRequest { serch_mode = Mode }).reserve_map_uid);
        Assert.Equal(0, peer.Ask<PvpListRoomResponsePacket>(new PvpListRequest { serch_mode = PvpRoomMode.Pvp }).reserve_map_uid);

        var other = new Room(Server, Mode, Duel);
        peer.Enter(peer.Create("Linden"));
        var refusal = peer.Ask<PvpReserveResponsePacket>(new PvpReserveRequest(other.Copy.No));
        Assert.Equal((ServerApiResult.GAMEAPIRESULT_USER_DUPLICATE_ENTRY, own.Leader!.No), (refusal.result, refusal.deplicateEntryCharacterNo));
        Assert.Equal(PacketResult.PACKET_RES_OK, peer.Ask<CharaDelResponse>(new CharaDelRequest(own.Leader.No)).result);
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, peer.Ask<PvpReserveResponsePacket>(new PvpReserveRequest(other.Copy.No)).result);
    }

    [Fact]
    public void RoomAdmitsOnlyPlayersWithinLevelPowerAndRankLimits()
    {
        var character = Player(Arrive("Rowan")).Character;
        character.Level = 10;
        (RoomWishes wishes, bool isWelcome)[] cases =
        [
            (new(), true),
            (new() { Level = (10, 10) }, true),
            (new() { Level = (11, 0) }, false),
            (new() { Level = (1, 9) }, false),
            (new() { Power = (1_000_000, -1) }, false),
            (new() { Power = (0, 1_000_000) }, true),
            (new() { Rank = (99, -1) }, false),
        ];
        Assert.All(cases, entry => Assert.Equal(entry.isWelcome, new Room(Server, Mode, Duel with { Wishes = entry.wishes }).Welcomes(character)));
    }

    [Fact]
    public void SpectatorsHaveNoTeamAndPayNothing()
    {
        var room = new Room(Server, Mode, Duel with { Wishes = new() { CanBeWatched = true } });
        var peer = Arrive("Rowan");
        Enter(ref peer, room);
        Assert.Equal((TeamType.Empty, 100), (Player(peer).Side, Dp(peer)));
        Assert.Empty(room.Members);
        Back(ref peer, isLost: true);
        Assert.Equal(TestContent.Lobby, peer.Entry.inFieldNumber);
        // Spectators are not told that they have lost their seat in the room, because they had none.
        Assert.Null(peer.Take<CommandPacket>(news => news.all_args == "notify_room_missed"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void LatePlayerIsToldThatRoomHasClosed(bool hasFallen)
    {
        var room = new Room(Server, Mode, Duel with { LeastPlayers = 1, Sides = 1, Wait = 0 });
        var peer = Arrive("Rowan");
        Go(ref peer, room);
        _running.Run(1);
        if (hasFallen)
            Wounds.Strike(Player(peer), Player(peer), Player(peer).Hp);
        peer.Dispose();
        _running.Run(2);
        room.Stop();
        _running.Run(10);
        Back(ref peer, isLost: true);
        peer.Wait<CommandPacket>(news => news.all_args == "notify_room_missed");
    }

    [Theory]
    [InlineData(0, true)]
    [InlineData(60, false)]
    public void DefeatedPlayerRevivesAtRoomEntrance(int wait, bool hasBegun)
    {
        var room = new Room(Server, Mode, Duel with { LeastPlayers = 1, Sides = 1, Wait = wait, TimeToRise = 10 });
        var peer = Arrive("Rowan");
        Go(ref peer, room);
        _running.Run(1);
        Assert.Equal(hasBegun, room.IsPlaying);
        var player = Player(peer);
        player.Warp(TestContent.Lift);
        Wounds.Strike(player, player, player.Hp);
        _running.Run(9);
        Assert.False(player.IsAlive);
        _running.Run(2);
        Assert.Equal((player.MaxHp, -10), (player.Hp, player.Position.X));
    }

    [Fact]
    public void RoomWithServerErrorSendsPlayersBackAndRefundsThem()
    {
        var peer = Arrive("Rowan");
        Go(ref peer, new Broken(Server));
        _running.Run(1);
        Back(ref peer);
        Assert.Equal((TestContent.Lobby, 100), (peer.Entry.inFieldNumber, Dp(peer)));
        Assert.Empty(Rooms.Open);
    }

    [Theory]
    [InlineData(TestContent.Lobby, true)]
    [InlineData(TestContent.Meadow, false)]
    public void LeavingBattleReturnsPlayerToFormerPosition(int field, bool isOpen)
    {
        var peer = Arrive("Rowan");
        var place = new Vector3(3, 0, 4);
        Player(peer).Warp(place);
        Go(ref peer, new(Server, Mode, Duel));
        peer.Send(new CommandRequestPacket("mapchange_rpos", field, 99999, 0, 0));
        if (!isOpen)
        {
            peer.Wait<PortalTouchResposePacket>();
            return;
        }
        Back(ref peer);
        Assert.Equal((place.X, place.Z), (peer.Position.X, peer.Position.Z));
    }

    sealed class Broken(Server server) : Room(server, RoomKindTests.Mode, Duel with { LeastPlayers = 1, Sides = 1, Wait = 0 })
    {
        protected override void OnTick() => throw new InvalidOperationException("No rule fits.");
    }

    Player Player(Peer peer) => Server.World.Find(peer.Entry.inCharacterNumber)!;

    int Dp(Peer peer) => AdventurePoints.Of(Player(peer).Character, Server).points;

    int Apples(Peer peer) => Player(peer).Bag.Free(TestContent.Apple).Sum(pile => pile.Count);

    Peer Arrive(string name)
    {
        var peer = Peer.SignedIn(_running);
        _peers.Add(peer);
        peer.Enter(peer.Create(name));
        return peer;
    }

    /// <summary>Reserves a seat in a room and enters the room.</summary>
    void Go(ref Peer peer, Room room)
    {
        room.Take(Player(peer).Character);
        Enter(ref peer, room);
    }

    void Enter(ref Peer peer, Room room)
    {
        peer.Send(new CommandRequestPacket("mapchange", 2_100_000_000 + room.Copy.No));
        Back(ref peer);
    }

    /// <summary>Enters the next map, or the same map after a lost connection.</summary>
    void Back(ref Peer peer, bool isLost = false)
    {
        if (!isLost)
            peer.Wait<MobfieldChangeResponsePacket>();
        peer.Dispose();
        peer = Peer.SignedIn(_running, peer.Account);
        _peers.Add(peer);
        peer.Enter(isLogin: isLost);
    }
}
