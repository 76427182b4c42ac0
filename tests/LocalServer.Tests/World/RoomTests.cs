namespace LocalServer;

/// <summary>Private rooms for the game's own quests: one for a single player, one for several players.</summary>
public sealed class RoomTests() : ServerTest(isGame: true)
{
    const int Alone = 21, Together = 22;

    Rooms Rooms => Server.Get<Rooms>();

    [Fact]
    public void OpeningQuestRoomNeedsQuestAndClosesPlayersPreviousRoom()
    {
        using var peer = Arrive("Rowan", level: 14);
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_FAIL, Make(peer, Together));
        Take(peer, Together, Alone);
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, Make(peer, Together));
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, Make(peer, Together));
        var first = Assert.Single(Rooms.Open);
        Make(peer, Alone);
        Server.Step(1);
        Assert.Equal(Alone, Assert.Single(Rooms.Open).Terms.MasterNo);
        Assert.Null(Server.World.Copies.Find(first.Copy.Owner, first.Copy.Field.No));
    }

    [Fact]
    public void SinglePlayerQuestRoomStartsAtOnceAndCanBeReentered()
    {
        var peer = Arrive("Rowan", level: 9);
        Take(peer, Alone);
        Make(peer, Alone);
        var room = Rooms.Open.Single();
        Go(ref peer, room);
        Server.Step(1);
        Assert.False(room.IsWaiting);
        Assert.Equal((7, 7), peer.Wait<DungeonEnemyRest>() is var rest ? (rest.remainingCount, rest.maxCount) : default);

        Travel.SendBack(Player(peer));
        Back(ref peer);
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, Make(peer, Alone));
        Go(ref peer, Assert.Single(Rooms.Open));
        Assert.Equal(7, Player(peer).Field.Monsters.Count);

        // When the room's time is over, its players are sent out.
        for (var left = room.Duration + 10; left > 0; left--)
        {
            Server.Step(1);
            if (left % 30 == 0)
                peer.Ask("GetSrvTime");
        }
        Assert.Equal(PvpNotifyType.PvpNotifyType_Stop, peer.Wait<PvpNotifyResponsePacket>(notice => notice.type != PvpNotifyType.PvpNotifyType_Start).type);
        Back(ref peer);
        Assert.Equal(0, Player(peer).Character.Quests[Alone][0]);
        peer.Dispose();
    }

    [Fact]
    public void QuestRoomLimitsSeatsAndReusesCancelledReservations()
    {
        var leader = Arrive("Rowan", level: 14);
        Take(leader, Together);
        Make(leader, Together);
        var room = Rooms.Open.Single();
        Go(ref leader, room);
        using var weak = Arrive("Linden", level: 5);
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_INVAILD_STATE, Reserve(weak, room));
        Assert.Empty(weak.Ask<PvpListRoomResponsePacket>(new PvpListRequest { serch_mode = PvpRoomMode.MapQuest }).infoS!);
        var helpers = Enumerable.Range(0, 3).Select(i => Arrive($"Helper{i}", level: 14)).ToArray();
        Assert.All(helpers, helper => Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, Reserve(helper, room)));
        using var late = Arrive("Bram", level: 14);
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_INVAILD_STATE, Reserve(late, room));
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_INVAILD_STATE, helpers[0].Ask<PvpForceStartResponsePacket>(new PvpForceStartRequest(room.Copy.No)).result);
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, helpers[0].Ask<PvpCancelResponsePacket>(new PvpReserveCancelRequest(room.Copy.No)).result);
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, Reserve(late, room));
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, leader.Ask<PvpForceStartResponsePacket>(new PvpForceStartRequest(0)).result);
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_BAD_TIMING, Reserve(helpers[0], room));
        leader.Dispose();
        Array.ForEach(helpers, helper => helper.Dispose());
    }

    [Fact]
    public void PlayersEnteringRoomStandOnGroundWithoutOverlapping()
    {
        var leader = Arrive("Rowan", level: 14);
        var helper = Arrive("Linden", level: 14);
        Take(leader, Together);
        Make(leader, Together);
        var room = Rooms.Open.Single();
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, Reserve(helper, room));
        Go(ref leader, room);
        Go(ref helper, room);
        var places = room.Copy.Field.Players.Select(player => player.Position).ToArray();
        Assert.All(places, place => Assert.Equal(room.Copy.Field.OnGround(place).Y, place.Y, 0.01f));
        Assert.InRange(Vector3.Distance(places[0], places[1]), 1, 2);
        leader.Dispose();
        helper.Dispose();
    }

    [Fact]
    public void AdventurePointsRecoverOverTimeAndWithItems()
    {
        const int plum = 1010060;
        using var peer = Arrive("Rowan", level: 9);
        var character = Player(peer).Character;
        Assert.True(AdventurePoints.Take(character, 95, Server));
        Assert.False(AdventurePoints.Take(character, 6, Server));
        running.Now = running.Now.AddMinutes(7);
        Assert.Equal((7, TimeSpan.FromMinutes(2)), AdventurePoints.Of(character, Server));
        Assert.NotEqual("16", peer.Ask("HealAdventurePoint", plum, 1, 1));
        Player(peer).Bag.Add(Server.Tables.itemData.Find(plum)!, 6);
        for (var i = 0; i < 5; i++)
            Assert.Equal("16", peer.Ask("HealAdventurePoint", plum, 1, 1));
        Assert.NotEqual("16", peer.Ask("HealAdventurePoint", plum, 1, 1));
        Assert.Equal(1, Player(peer).Bag.Free(plum).Sum(pile => pile.Count));
    }

    [Fact]
    public void QuestRoomThatAllowsNoHelpersAdmitsOnlyPartyMembers()
    {
        Server.Tables.rescueableQuestData.Clear();
        using var leader = Arrive("Rowan", level: 14);
        using var other = Arrive("Suli", level: 14);
        Take(leader, Together);
        Make(leader, Together);
        var room = Rooms.Open.Single();
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_INVAILD_STATE, Reserve(other, room));
        leader.FormParty(other);
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, Reserve(other, room));
    }

    [Fact]
    public void PartyMembersStartingSameQuestShareOneRoom()
    {
        using var stranger = Arrive("Bram", level: 14);
        using var first = Arrive("Rowan", level: 14);
        using var second = Arrive("Suli", level: 14);
        using var late = Arrive("Tam", level: 14);
        first.FormParty(second);
        first.FormParty(late);
        foreach (var peer in (Peer[])[stranger, first, second])
        {
            Take(peer, Together);
            Make(peer, Together);
        }
        var names = Rooms.Open.Select(room => string.Join(" ", room.Members.Select(member => member.Name)));
        Assert.Equal(["Bram", "Rowan Suli"], names);
        Assert.Equal(["Rowan Suli", "Bram"], late.Ask<PvpListRoomResponsePacket>(new PvpListRequest { serch_mode = PvpRoomMode.MapQuest }).infoS!
            .Select(room => string.Join(" ", Rooms.Open.Single(open => open.Copy.No == room.room_uid).Members.Select(member => member.Name))));

        // Nobody can join a fight that has begun, so the last one needs another room.
        Rooms.Open[1].Start();
        Take(late, Together);
        Make(late, Together);
        Assert.Equal(["Bram", "Rowan Suli", "Tam"], names);
    }

    Player Player(Peer peer) => Server.World.Find(peer.Entry.inCharacterNumber)!;

    Peer Arrive(string name, int level)
    {
        var peer = Peer.SignedIn(running);
        peer.Enter(peer.Create(name));
        Player(peer).Character.Level = level;
        return peer;
    }

    void Take(Peer peer, params int[] quests) => Array.ForEach(quests, quest => Player(peer).Character.Quests[quest] = new int[3]);

    static ServerApiResult Make(Peer peer, int quest) =>
        peer.Ask<PvpMakeRoomResponsePacket>(new PvpMakeRoomRequest { mode = PvpRoomMode.MapQuest, mission_no = quest }).result;

    static ServerApiResult Reserve(Peer peer, Room room) => peer.Ask<PvpReserveResponsePacket>(new PvpReserveRequest(room.Copy.No)).result;

    void Go(ref Peer peer, Room room)
    {
        peer.Send(new CommandRequestPacket("mapchange", 2_100_000_000 + room.Copy.No));
        Back(ref peer);
        Assert.Equal(room.Copy.Field.No, peer.Entry.inFieldNumber);
    }

    void Back(ref Peer peer)
    {
        peer.Wait<MobfieldChangeResponsePacket>();
        peer.Dispose();
        peer = Peer.SignedIn(running, peer.Account);
        peer.Enter();
    }
}
