using static ServerApiResult;

namespace LocalServer;

/// <summary>Raids: a player summons a huge monster, and others come to help.</summary>
public sealed class RaidTests : IDisposable
{
    const int Shoals = 10105, Heights = 10106, FogBank = 30340, Bittern = 2202;
    const int Whistle = 6022001, Feather = 6022002, Lamp = 360011;

    readonly RunningServer _running = new(isGame: true);

    Server Server => _running.Server;

    public void Dispose() => _running.Dispose();

    [Fact]
    public void RaidRewardDependsOnDamageAndIsPaidOnce()
    {
        var caller = Arrive("Rowan", Shoals);
        var friend = Arrive("Suli", Heights);
        var idler = Arrive("Bram", Heights);
        Assert.Equal(GAMEAPIRESULT_USERRAID_NOT_ACCEPT, caller.Ask<UserRaidStartUIDResponsePacket>(new UserRaidStartUIDRequestPacket()).result);
        var uid = Call(caller);
        Assert.Equal(GAMEAPIRESULT_OK, Make(caller, uid));
        var room = Assert.IsType<RaidRoom>(Server.Get<Rooms>().Open.Single());
        Assert.Equal(uid, friend.Wait<CommandPacket>(command => command.command == "makePortal_uraid").Arguments.Int(4));
        Go(ref caller, room);
        caller.Ask<PvpForceStartResponsePacket>(new PvpForceStartRequest(0));

        // The helpers come after the fight has begun.
        Assert.Equal(2210, friend.Ask<UserRaidInfoResponsePacket>(new UserRaidInfoRequestPacket(uid)).bossMobNo);
        Accept(ref friend, uid);
        Accept(ref idler, uid);
        Assert.Equal(FogBank, friend.Entry.inFieldNumber);
        var boss = room.Copy.Field.Monsters.Single(monster => monster.Kind.monster_no == 2210);
        Strike(friend, boss, 0.7);
        Strike(caller, boss, 1);
        Pass(1);
        Assert.True(room.IsOver);

        var first = Fetch(friend, uid);
        var second = Fetch(caller, uid);
        Assert.Equal((1, 8, 4000), (first.reward_info.reward_rank, Count(friend, Feather), first.reward_info.add_money));
        Assert.Equal((2, 5, 7000), (second.reward_info.reward_rank, Count(caller, Feather), second.reward_info.add_money));
        Assert.All([friend, idler], peer => Assert.Equal(GAMEAPIRESULT_USERRAID_ALREADY_REWARD_GET, Fetch(peer, uid).result));
        Assert.Equal((8, 0), (Count(friend, Feather), Count(idler, Feather)));

        friend.Send(new CommandRequestPacket("mapchange", Heights));
        Back(ref friend);
        Assert.Equal(Heights, friend.Entry.inFieldNumber);
        foreach (var peer in new[] { caller, friend, idler })
            peer.Dispose();
    }

    [Fact]
    public void JoiningFullRaidReportsThatRaidIsFull()
    {
        var bank = Server.Tables.fieldData.Find(FogBank)!;
        var places = bank.capacity;
        bank.capacity = 1;
        try
        {
            using var caller = Arrive("Rowan", Shoals);
            using var friend = Arrive("Suli", Heights);
            var uid = Call(caller);
            Make(caller, uid);
            Server.Get<Rooms>().Place(Player(caller).Character, Server.Get<Rooms>().Open.Single());
            Assert.Equal(GAMEAPIRESULT_TOO_MANY_AMOUNT, friend.Ask<UserRaidAcceptResponsePacket>(new UserRaidAcceptRequestPacket(uid)).result);
        }
        finally
        {
            bank.capacity = places;
        }
    }

    [Fact]
    public void FurnitureFromRaidRewardGoesToHomeStorage()
    {
        var peer = Arrive("Rowan", Shoals);
        var uid = Call(peer);
        Make(peer, uid);
        var room = (RaidRoom)Server.Get<Rooms>().Open.Single();
        room.Raid.ranking_reward1.itemID = Lamp;
        Go(ref peer, room);
        peer.Ask<PvpForceStartResponsePacket>(new PvpForceStartRequest(0));
        Strike(peer, room.Copy.Field.Monsters.Single(monster => monster.Kind.monster_no == 2210), 1);
        Pass(1);
        var prize = Assert.Single(Fetch(peer, uid).reward_info.item_infoS!);
        Assert.Equal((int)InventoryType.MYROOM_FURNITURE, Server.Items.Find(Player(peer).Character, prize.unique_id)!.Place);
        peer.Dispose();
    }

    [Fact]
    public void UncollectedRaidRewardIsMailedEvenAfterServerCrash()
    {
        var peer = Arrive("Rowan", Shoals);
        Make(peer, Call(peer));
        var room = Server.Get<Rooms>().Open.Single();
        Go(ref peer, room);
        peer.Ask<PvpForceStartResponsePacket>(new PvpForceStartRequest(0));
        Strike(peer, room.Copy.Field.Monsters.Single(monster => monster.Kind.monster_no == 2210), 1);
        _running.Kill();
        peer.Dispose();
        peer = Peer.SignedIn(_running, peer.Account);
        peer.Enter();
        var letters = peer.Ask<MailLoadResponse>(new MailLoadRequest(MailGroup.GmPerson)).infoS!;
        Assert.Contains(letters, letter => letter.appended_item_no == Feather && letter.appended_item_count == 8);
        Assert.Empty(Player(peer).Character.RaidRewards);
        Assert.Equal(GAMEAPIRESULT_USERRAID_NOT_ACCEPT, peer.Ask<UserRaidStartUIDResponsePacket>(new UserRaidStartUIDRequestPacket()).result);
        peer.Dispose();
    }

    // The helper is in a dungeon when the monster dies, and the winner leaves without collecting the reward. Both must still get their full
    // share.
    [Fact]
    public void PlayersWhoLeftRaidEarlyStillGetFullReward()
    {
        var caller = Arrive("Rowan", Shoals);
        var friend = Arrive("Suli", Shoals);
        var uid = Call(caller);
        Make(caller, uid);
        var room = (RaidRoom)Server.Get<Rooms>().Open.Single();
        Go(ref caller, room);
        caller.Ask<PvpForceStartResponsePacket>(new PvpForceStartRequest(0));
        Accept(ref friend, uid);
        var boss = room.Copy.Field.Monsters.Single(monster => monster.Kind.monster_no == 2210);
        Strike(friend, boss, 0.7);
        friend.Send(new CommandRequestPacket("mapchange", Shoals));
        Back(ref friend);
        Server.Get<Rooms>().Place(Player(friend).Character, new(Server, PvpRoomMode.Challenge, new() { Field = 30333, Duration = 900 }));

        // Players who have left the raid can return by talking to the NPC Bittern.
        caller.Send(new CommandRequestPacket("mapchange", Shoals));
        Back(ref caller);
        Assert.Equal(uid, caller.Ask<UserRaidStartUIDResponsePacket>(new UserRaidStartUIDRequestPacket()).raid_uid);
        Assert.Equal(GAMEAPIRESULT_OK, Make(caller, uid));
        Go(ref caller, room);
        Strike(caller, boss, 1);
        Pass(1);
        Assert.Equal((24000, 8000), Gain(friend));
        caller.Send(new CommandRequestPacket("mapchange", Shoals));
        Back(ref caller);
        Assert.Equal((24000, 8000), Gain(caller));
        Assert.Equal([8, 5], new[] { friend, caller }.Select(peer => peer.Ask<MailLoadResponse>(new MailLoadRequest(MailGroup.GmPerson)).infoS!
            .Single(letter => letter.appended_item_no == Feather).appended_item_count));
        friend.Dispose();
        caller.Dispose();

        static (long, int) Gain(Peer peer) => peer.Wait<ExpResponsePacket>() is var gain ? (gain.inGotExp, gain.inGotJobExp) : default;
    }

    [Fact]
    public void RaidInterruptedByServerCrashCanBeStartedAgain()
    {
        var peer = Arrive("Rowan", Shoals);
        var uid = Call(peer);
        Make(peer, uid);
        Go(ref peer, Server.Get<Rooms>().Open.Single());
        peer.Ask<PvpForceStartResponsePacket>(new PvpForceStartRequest(0));
        _running.Kill();
        peer.Dispose();
        peer = Peer.SignedIn(_running, peer.Account);
        peer.Enter();
        Assert.Equal(GAMEAPIRESULT_OK, Make(peer, uid));
        peer.Dispose();
    }

    [Fact]
    public void AbandonedRaidFailsAndPlayersAreNotified()
    {
        var peer = Arrive("Rowan", Shoals);
        Make(peer, Call(peer));
        var room = (RaidRoom)Server.Get<Rooms>().Open.Single();
        Go(ref peer, room);
        peer.Ask<PvpForceStartResponsePacket>(new PvpForceStartRequest(0));
        peer.Send(new CommandRequestPacket("mapchange", Shoals));
        Back(ref peer);
        for (var i = 0; i < 31; i++)
        {
            Pass(10);
            peer.Send(new CommandRequestPacket("GetSrvTime"));
        }
        peer.Wait<CommandPacket>(news => news.all_args == $"notify_user_raid_fail {room.Index} 0 {room.Uid}");
        Assert.Equal(GAMEAPIRESULT_USERRAID_NOT_ACCEPT, peer.Ask<UserRaidStartUIDResponsePacket>(new UserRaidStartUIDRequestPacket()).result);
        peer.Dispose();
    }

    [Fact]
    public void SummonedRaidCanBeOpenedAgainIfNobodyEnteredInTime()
    {
        using var peer = Arrive("Rowan", Shoals);
        var uid = Call(peer);
        // A player can have one raid at a time.
        Player(peer).Bag.Add(Server.Tables.itemData.Find(Whistle)!, 1);
        Assert.NotEqual(InventoryUseResponsePacket.Result.OK, Blow(peer));
        Assert.Equal(1, Count(peer, Whistle));
        Assert.NotEqual(GAMEAPIRESULT_OK, Make(peer, uid + 1));
        Assert.Equal(GAMEAPIRESULT_OK, Make(peer, uid));
        for (var i = 0; i < 12; i++)
        {
            Pass(10);
            peer.Send(new CommandRequestPacket("GetSrvTime"));
        }
        Assert.Empty(Server.Get<Rooms>().Open);
        Assert.Equal(uid, peer.Ask<UserRaidStartUIDResponsePacket>(new UserRaidStartUIDRequestPacket()).raid_uid);
    }

    Player Player(Peer peer) => Server.World.Find(peer.Entry.inCharacterNumber)!;

    int Count(Peer peer, int item) => Server.Items.In((int)InventoryType.BAG, Player(peer).Character).Where(pile => pile.No == item).Sum(pile => pile.Count);

    Peer Arrive(string name, int field)
    {
        var peer = Peer.SignedIn(_running);
        peer.Enter(peer.Create(name));
        Player(peer).Character.Level = 25;
        var place = field == Shoals ? Server.Tables.npcData.Find(Bittern)!.position : new(0, 0, -38);
        Travel.Send(Player(peer), new Place(field, 0, place, 0));
        Back(ref peer);
        return peer;
    }

    int Call(Peer peer)
    {
        Player(peer).Bag.Add(Server.Tables.itemData.Find(Whistle)!, 1);
        Assert.Equal(InventoryUseResponsePacket.Result.OK, Blow(peer));
        return peer.Ask<UserRaidStartUIDResponsePacket>(new UserRaidStartUIDRequestPacket()).raid_uid;
    }

    InventoryUseResponsePacket.Result Blow(Peer peer)
    {
        var whistle = Server.Items.In((int)InventoryType.BAG, Player(peer).Character).Find(pile => pile.No == Whistle)!;
        return peer.Ask<InventoryUseResponsePacket>(new InventoryUseRequestPacket(whistle.Uid, false, 0)).inResult;
    }

    static ServerApiResult Make(Peer peer, int uid) =>
        peer.Ask<PvpMakeRoomResponsePacket>(new PvpMakeRoomRequest { mode = PvpRoomMode.UserRaid, mission_no = uid, waitTime_sec = 30 }).result;

    static UserRaidRewardResponsePacket Fetch(Peer peer, int uid) => peer.Ask<UserRaidRewardResponsePacket>(new UserRaidRewardRequestPacket(uid));

    void Strike(Peer peer, Monster boss, double part) => Wounds.Strike(Player(peer), boss, (long)Math.Ceiling(part * boss.Hp));

    void Accept(ref Peer peer, int uid)
    {
        Assert.Equal(GAMEAPIRESULT_OK, peer.Ask<UserRaidAcceptResponsePacket>(new UserRaidAcceptRequestPacket(uid)).result);
        Back(ref peer);
    }

    void Go(ref Peer peer, Room room)
    {
        peer.Send(new CommandRequestPacket("mapchange", 2_100_000_000 + room.Copy.No));
        Back(ref peer);
    }

    void Pass(int seconds)
    {
        for (var i = 0; i < 10 * seconds; i++)
            Server.Step(0.1);
    }

    void Back(ref Peer peer)
    {
        peer.Wait<MobfieldChangeResponsePacket>();
        peer.Dispose();
        peer = Peer.SignedIn(_running, peer.Account);
        peer.Enter(isLogin: false);
    }
}
