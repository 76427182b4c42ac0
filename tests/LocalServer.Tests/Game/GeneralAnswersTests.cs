namespace LocalServer;

public sealed class GeneralAnswersTests : ServerTest
{
    [Fact]
    public void DefaultResponseRepeatsIdsOfUnsupportedRequest()
    {
        var reply = new ShortcutGroupInfoRsponsePacket();
        GeneralAnswers.Fill(reply, new ShortcutGroupInfoRequestPacket(7, 2), 1);
        Assert.Equal((ServerApiResult.GAMEAPIRESULT_FAIL, 7, 2), (reply.result, reply.character_no, reply.group_set_no));

        var page = new GarageListByPageResponsePacket();
        GeneralAnswers.Fill(page, new GarageListByPageRequest(InventoryType.GARAGE, 3), 16);
        Assert.Equal((3, 1), (page.splitIdx, page.maxSplit));
    }

    sealed class Hen : Feature
    {
        public Hen(Server server) : base(server) => server.Get<Egg>();
    }

    sealed class Egg : Feature
    {
        public Egg(Server server) : base(server) => server.Get<Hen>();
    }

    [Fact]
    public void CircularFeatureDependencyIsReportedWithNames() =>
        Assert.Contains("Hen > Egg > Hen", Assert.Throws<InvalidOperationException>(() => Server.Get<Hen>()).Message);

    // Clients wait for these responses without a time limit. If one was missing, the player would see a black screen forever.
    [Fact]
    public void EveryRequestThatExpectsResponseIsAnswered()
    {
        using var peer = Peer.SignedIn(running);
        peer.Enter(peer.Create("Rowan"));
        var leaving = new[] { PacketType.PACKET_TYPE_MOBFIELDOUT, PacketType.PACKET_TYPE_MOBFIELDIN_V2, PacketType.PACKET_TYPE_AUTH };
        foreach (var id in PacketRegistry.Requests.Keys)
        {
            if (GeneralAnswers.WithoutReply.Contains((PacketType)id) || !ResponsePacket.ResponsPacketMap.TryGetValue(id, out var type)
                || leaving.Contains((PacketType)id) || id is 33 or 37)
                continue;
            peer.Send(PacketRegistry.CreateRequest(id));
            peer.Wait<ResponsePacket>(packet => packet.GetType() == type || packet is ErrorResponsePacket error && (int)error.requestPacketType == id);
        }
    }

    [Fact]
    public void UnsupportedRequestReportsFailure()
    {
        using var peer = Peer.SignedIn(running);
        peer.Enter(peer.Create("Rowan"));
        Assert.Equal(ServerApiResult.GAMEAPIRESULT_FAIL, peer.Ask<GoogleReviewGainResponse>(new GoogleReviewGainRequest()).result);
        Assert.Equal("1", peer.Ask("GainFortReward", 1));
        // This response cannot express a failure, so the server sends an error message instead.
        peer.Ask<ErrorResponsePacket>(new PushNotificationModeRequestPacket(), error => error.requestPacketType == PacketType.PACKET_TYPE_PUSH_NOTIFICATION_MODE);
        Assert.Empty(peer.Ask<FortInfoListResponse>(new FortInfoListRequest()).infoS!);
    }
}
