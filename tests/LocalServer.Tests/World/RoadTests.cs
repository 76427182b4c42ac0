namespace LocalServer;

public sealed class RoadTests : ServerTest
{
    [Fact]
    public void NewPlayerCanCreateCharacterEnterAndChangeMaps()
    {
        var account = running.SignIn();
        using (var stranger = new Peer(running))
            Assert.NotEqual(16, stranger.Ask<UniqIdExistsResponse>(new UniqIdExistsRequest(account.id)).inResult);
        int no;
        using (var start = Peer.SignedIn(running, account))
        {
            Assert.Equal(running.Now.ToUnixTimeSeconds().ToString(), start.Ask("GetSrvTime"));
            Assert.Empty(start.Ask<ChrListResponsePacket>(new ChrListRequestPacket()).inCharaInfo!);
            Assert.Equal(ServerApiResult.GAMEAPIRESULT_OK, start.Ask<TosAgreeResponsePacket>(new TosAgreeRequestPacket()).result);
            no = start.Create("Rowan");
            start.Send(new ChrListRequestPacket());
            var look = start.Wait<ChrAvatar2ResponsePacket>();
            Assert.Equal((no, "Rowan", 1, 5, 5), (look.inCharactorNumber, look.inName, look.inSex_no, look.inFace_no, look.inHair_no));
            Assert.Equal(no, Assert.Single(start.Wait<ChrListResponsePacket>().inCharaInfo!).inCharaNo);
        }
        using (var stranger = new Peer(running))
            Assert.Equal(16, stranger.Ask<UniqIdExistsResponse>(new UniqIdExistsRequest(account.id)).inResult);

        using (var title = Peer.SignedIn(running, account))
        {
            Assert.NotEqual("", title.Authenticate().tosAgreeTime);
            Assert.Equal(World.Channels, title.Ask<MobfieldInfoRespons>(new MobfieldInfoRequest(TestContent.Lobby)).infoS!.Length);
        }
        using (var play = Peer.SignedIn(running, account))
        {
            Assert.Equal((16, TestContent.Lobby, 2), (play.Enter(no, 2).inResult, play.Entry.inFieldNumber, play.Entry.in_world_channel));
            play.Send(new MoveDetailRequestPacket(TestContent.Portal, default));
            play.Ask<PortalTouchResposePacket>(new PortalTouchRequestPacket(TestContent.Portal));
            Assert.Equal(TestContent.Meadow, play.Wait<MobfieldChangeResponsePacket>().mapNo);
        }
        using var next = Peer.SignedIn(running, account);
        var entry = next.Enter();
        Assert.Equal((16, no, TestContent.Meadow, TestContent.Arrival, 90f), (entry.inResult, entry.inCharacterNumber, entry.inFieldNumber, entry.inPos, entry.inRot.Y));
    }

    [Fact]
    public void RequestsDuringMapChangeCauseNoError()
    {
        using var play = Peer.SignedIn(running);
        play.Enter(play.Create("Rowan"));
        play.Send(new MoveDetailRequestPacket(TestContent.Portal, default));
        play.Ask<PortalTouchResposePacket>(new PortalTouchRequestPacket(TestContent.Portal));
        play.Send(new MapRadarRequest(60, 0));
        play.Ask("GetSrvTime");
        Assert.DoesNotContain(play.TakeAll(), packet => packet is ErrorResponsePacket);
    }

    [Fact]
    public void SeasonalPortalWorksOnlyDuringItsSeason()
    {
        using var play = Peer.SignedIn(running);
        play.Enter(play.Create("Rowan"));
        play.Send(new MoveDetailRequestPacket(TestContent.Portal, default));
        var portal = Server.Tables.fieldPortalData.FindFieldIDList(TestContent.Lobby)[0];
        var now = Server.EventTime.Now;
        Assert.Equal([0, 0, 16], new[] { 1, -3, -1 }.Select(days =>
        {
            portal.dispStartDate = now.AddDays(days);
            portal.dispEndDate = now.AddDays(days + 2);
            return (int)play.Ask<PortalTouchResposePacket>(new PortalTouchRequestPacket(TestContent.Portal)).inResult;
        }));
    }

    [Fact]
    public void PositionAndHomePointSurviveServerCrash()
    {
        var account = running.SignIn();
        var place = new Vector3(3, 0, 4);
        using (var peer = Peer.SignedIn(running, account))
        {
            peer.Enter(peer.Create("Rowan"));
            Server.Tables.fieldData.Find(TestContent.Lobby)!.field_type = FieldType.Lobby;
            Assert.NotEqual("16", peer.Ask("ChangeHome", TestContent.Meadow, 3));
            Assert.Equal("16", peer.Ask("ChangeHome", TestContent.Lobby, 3));
            peer.Send(new MoveDetailRequestPacket(place, new(0, 45, 0)));
            peer.Ask("GetSrvTime");
            Server.Step(3);
            running.Kill();
        }
        using var again = Peer.SignedIn(running, account);
        var entry = again.Enter();
        Assert.Equal((TestContent.Lobby, place, 45f), (entry.inFieldNumber, entry.inPos, entry.inRot.Y));
        Assert.Equal($"{TestContent.Lobby} 3", again.Ask("GetHomeInfo"));
    }

    [Fact]
    public void InvalidLoginsAndCharacterNamesAreRefusedWithReason()
    {
        using var peer = new Peer(running);
        Assert.Equal(AuthResponse.RESULT_INVTOKEN, peer.Authenticate().inResult);
        using var other = Peer.SignedIn(running);
        foreach (var version in (string[])["0.0.1", "99.0.0"])
            Assert.Equal(AuthResponse.RESULT_NOT_ENOUGH_VERSION, other.Authenticate(version).inResult);
        var no = other.Create("Rowan");

        using var player = Peer.SignedIn(running);
        // A new character cannot get the name of another player or of an NPC, in any spelling, so that nobody can impersonate them.
        foreach (var taken in (string[])["rowan", "\uff32\uff4f\uff57\uff41\uff4e", "delve", "\uff24\uff45\uff4c\uff56\uff45"])
            Assert.Equal(ChrAddResponsePacket.ChrAddResult.NAME_EXIST, Add(taken));
        foreach (var unfit in (string[])["GMork", "\uff27\uff2dork", "\u200b", "Ro\u200bwan", "Rowan\u3164", "Rowan\ufff0", "Rowan\uffff"])
            Assert.Equal(ChrAddResponsePacket.ChrAddResult.NAME_FAILED, Add(unfit));
        Assert.Equal(ChrAddResponsePacket.ChrAddResult.NAME_FAILED, Add("Mrrude"));
        Assert.Equal(ChrAddResponsePacket.ChrAddResult.NAME_FAILED, Add("a b"));
        Assert.Equal(ChrAddResponsePacket.ChrAddResult.NAME_FAILED, Add(new('a', 17)));
        foreach (var (hair, hairColor, skin, face) in new[] { (9, 3, 4, 5), (5, 9, 4, 5), (5, 3, 9, 5), (5, 3, 4, 9) })
            Assert.Equal(ChrAddResponsePacket.ChrAddResult.FAILED, Add("Suli", hair, hairColor, skin, face));
        Assert.Equal(ChrAddResponsePacket.ChrAddResult.FAILED, Add("Suli", sex: 0));
        Assert.NotEqual(16, player.Enter(no).inResult);
        Assert.Equal(PacketResult.PACKET_RES_NG, player.Ask<CharaDelResponse>(new CharaDelRequest(no)).result);
        Assert.Equal(PacketResult.PACKET_RES_OK, other.Ask<CharaDelResponse>(new CharaDelRequest(no)).result);
        player.Create("Rowan");

        ChrAddResponsePacket.ChrAddResult Add(string name, int hair = 5, int hairColor = 3, int skin = 4, int face = 5, int sex = 1) =>
            player.Ask<ChrAddResponsePacket>(new ChrAddRequestPacket(name, sex, hair, hairColor, skin, 1, face, 0)).inResult;
    }

    [Fact]
    public void FullChannelAdmitsNoFurtherPlayers()
    {
        using var first = Peer.SignedIn(running);
        using var second = Peer.SignedIn(running);
        using var third = Peer.SignedIn(running);
        first.Enter(first.Create("A"), channel: 1);
        second.Enter(second.Create("B"), channel: 1);
        var no = third.Create("C");
        Assert.Equal(100, third.Ask<MobfieldInfoRespons>(new MobfieldInfoRequest(TestContent.Lobby)).infoS![0].connection_status_percent);
        Assert.Equal(3, third.Enter(no, channel: 1).inResult);
        Assert.Equal((16, 2), (third.Enter(no).inResult, third.Entry.in_world_channel));
    }

    [Fact]
    public void ClosedPortalsAndInvalidMapsAreRefused()
    {
        using var peer = Peer.SignedIn(running);
        peer.Enter(peer.Create("A"));
        Assert.Equal(0, peer.Ask<PortalTouchResposePacket>(new PortalTouchRequestPacket(-TestContent.Portal)).inResult);
        foreach (var place in (string[])["10001 NaN 0 0 0", "0 9 0 9 0", "10010", "10020", "5", "30001", "2100000001", "2147483647"])
        {
            peer.Send(new CommandRequestPacket("mapchange", place));
            peer.Wait<PortalTouchResposePacket>();
        }
        Assert.Null(peer.Take<MobfieldChangeResponsePacket>());
    }

    [Theory]
    [InlineData(TestContent.Meadow, TestContent.Meadow)]
    [InlineData(TestContent.Peak, TestContent.Lobby)]
    [InlineData(TestContent.Hall, TestContent.Lobby)]
    [InlineData(0, TestContent.Lobby)]
    public void MeetingHallExitReturnsOnlyToMapsPlayerMayEnter(int remembered, int field)
    {
        using var peer = Peer.SignedIn(running);
        peer.Enter(peer.Create("A"));
        Travel.Send(Server.World.Players.Single(), new(TestContent.Reception, 0, TestContent.Portal, 0));
        peer.Wait<MobfieldChangeResponsePacket>();
        peer.Enter();
        peer.Send(new PortalTouchRequestPacket(TestContent.Portal, remembered, 3));
        Assert.Equal(field, peer.Wait<MobfieldChangeResponsePacket>().mapNo);
    }

    [Fact]
    public void ClientThatIgnoresMapChangeIsDisconnected()
    {
        using var peer = Peer.SignedIn(running);
        peer.Enter(peer.Create("A"));
        var player = Server.World.Players.Single();
        Travel.Send(player, new(TestContent.Meadow, 0, default, 0));
        Server.Step(29);
        Assert.True(player.Session.IsOpen);
        Server.Step(2);
        Server.Step(0);
        Assert.False(player.Session.IsOpen);
    }

    [Fact]
    public void PortalWithinSameMapNeedsNoNewConnection()
    {
        using var peer = Peer.SignedIn(running);
        peer.Enter(peer.Create("A"));
        peer.Send(new MoveDetailRequestPacket(TestContent.Lift, default));
        Assert.Equal(16, peer.Ask<PortalTouchResposePacket>(new PortalTouchRequestPacket(TestContent.Lift)).inResult);
        Assert.Equal(TestContent.Arrival, peer.Wait<ForceWarpResponsePacket>().inPos);
        // A movement that was sent before the character used the portal arrives late. It must not move the character back.
        peer.Send(new MoveDetailRequestPacket(TestContent.Lift, default));
        Assert.Equal(TestContent.Arrival, peer.Wait<ForceWarpResponsePacket>().inPos);
        Assert.Null(peer.Take<MobfieldChangeResponsePacket>());
    }

    [Theory]
    [InlineData(1, ServerApiResult.GAMEAPIRESULT_TOO_LOW_MONEY)]
    [InlineData(2, ServerApiResult.GAMEAPIRESULT_TOO_LOW_LV)]
    [InlineData(3, ServerApiResult.GAMEAPIRESULT_OK)]
    [InlineData(4, ServerApiResult.GAMEAPIRESULT_INVAILD_PARAMETER)]
    public void FerryTakesOnlyPlayersWithEnoughMoneyAndLevel(int destination, ServerApiResult result)
    {
        using var peer = Peer.SignedIn(running);
        peer.Enter(peer.Create("A"));
        Assert.Equal(result, peer.Ask<MainTowerTransportResponsePacket>(new MainTowerTransportRequest(destination)).result);
        peer.Ask("GetSrvTime");
        Assert.Equal(result == ServerApiResult.GAMEAPIRESULT_OK, peer.Take<MobfieldChangeResponsePacket>() is not null);
    }
}
