namespace LocalServer;

public sealed class MapInstanceTests : ServerTest
{
    static readonly Owner Guild = new(OwnerKind.Guild, 7);
    static readonly Vector3 Place = new(3, 0, 4);

    readonly HashSet<int> _members = [];

    Copy Hall => Server.World.Copies.Open(Guild, TestContent.Hall, character => _members.Contains(character.No));

    [Fact]
    public void MapInstanceAdmitsOnlyItsMembersWhoSeeEachOther()
    {
        var others = Server.World.Copies.Open(new(OwnerKind.Guild, 8), TestContent.Hall, _ => true);
        using var first = Inside("Rowan");
        using var second = Inside("Linden");
        Assert.Equal((2, 0), (Hall.Field.Players.Count, others.Field.Players.Count));
        first.Wait<MoveLightResponsePacket>(move => move.inSeatNumber == second.Entry.inSeatNumber);

        using var stranger = Peer.SignedIn(running);
        stranger.Enter(stranger.Create("Bram"));
        Ask(stranger);
        stranger.Wait<PortalTouchResposePacket>();
        Assert.Null(stranger.Take<MobfieldChangeResponsePacket>());
    }

    [Fact]
    public void DisconnectedPlayerReturnsToMapInstanceWhileOpen()
    {
        Peer peer;
        (peer = Inside("Rowan")).Dispose();
        using (peer = Peer.SignedIn(running, peer.Account))
            Assert.Equal((0, TestContent.Hall), (Listed(peer), peer.Enter().inFieldNumber));

        running.Restart();
        using (peer = Peer.SignedIn(running, peer.Account))
            Assert.Equal((TestContent.Hall, TestContent.Lobby, Place), (Listed(peer), peer.Enter().inFieldNumber, peer.Position));
    }

    [Fact]
    public void PlayerWhoDiedInMapInstanceMayChooseChannelOfTown()
    {
        using var peer = Inside("Rowan");
        Server.World.Players.Single().Character.Hp = 0;
        Assert.Equal(TestContent.Hall, Listed(peer));
    }

    [Fact]
    public void ClosingMapInstanceSendsPlayersBack()
    {
        var peer = Inside("Rowan");
        Hall.End = Server.Time + 5;
        Server.Step(4);
        Assert.Null(peer.Take<MobfieldChangeResponsePacket>());
        Server.Step(1);
        Assert.Equal(TestContent.Lobby, peer.Wait<MobfieldChangeResponsePacket>().mapNo);
        peer.Dispose();
        using (peer = Peer.SignedIn(running, peer.Account))
            Assert.Equal((TestContent.Lobby, Place), (peer.Enter().inFieldNumber, peer.Position));
        Assert.Empty(Hall.Field.Players);
    }

    [Fact]
    public void ExitOfMapInstanceLeadsToPreviousMap()
    {
        using var peer = Inside("Rowan");
        peer.Send(new CommandRequestPacket("mapchange", TestContent.Meadow));
        peer.Wait<PortalTouchResposePacket>();
        peer.Send(new CommandRequestPacket("mapchange", TestContent.Lobby));
        Assert.Equal(TestContent.Lobby, peer.Wait<MobfieldChangeResponsePacket>().mapNo);
    }

    // Players choose a channel of the listed map before they enter, unless it is 0.
    static int Listed(Peer peer) => peer.Ask<ChrListResponsePacket>(new ChrListRequestPacket()).inCharaInfo!.Single().inFieldNo;

    Peer Inside(string name)
    {
        using var peer = Peer.SignedIn(running);
        var no = peer.Create(name);
        _members.Add(no);
        peer.Enter(no);
        peer.Send(new MoveDetailRequestPacket(Place, default));
        Ask(peer);
        Assert.Equal(TestContent.Hall, peer.Wait<MobfieldChangeResponsePacket>().mapNo);
        var next = Peer.SignedIn(running, peer.Account);
        Assert.Equal((16, TestContent.Hall), (next.Enter().inResult, next.Entry.inFieldNumber));
        return next;
    }

    void Ask(Peer peer) => peer.Send(new CommandRequestPacket("mapchange", 2_100_000_000 + Hall.No));
}
