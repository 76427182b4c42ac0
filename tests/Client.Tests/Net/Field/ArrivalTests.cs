/// <summary>
/// Checks how characters of other players and monsters appear, move and vanish through the packets
/// of the server. A position report for an unknown seat makes the client request that character,
/// and the character appears when its data arrives, so the order of position and data matters in
/// these tests. The own player stands at the origin and the helpers place others on the x axis, so
/// x is also the distance. Limits on range and crowd size decide who is requested or replaced.
/// </summary>
public class ArrivalTests : FieldTest
{
    const int Sheep = 7;

    public ArrivalTests()
    {
        // The monster number leads to the mesh name, and the cached model under that name lets a
        // monster appear without loading an asset.
        GlobalResources.instance.monsterData.Fill(new MonsterElement { monster_no = Sheep, msh_name = "sheep" });
        SceneManager.mobManager.AddMonsterCache("sheep", new("sheep"));
        GameLoop.Step();
    }

    static MoveLightResponsePacket At(int seat, float x, float yaw = 0) => new() { inSeatNumber = seat, inPos = new(x, 0, 0), inRotY = yaw };
    /// <summary>
    /// The player number is derived from the seat, so seat 5 is player 1005. The tests for party
    /// members and blocked players rely on this.
    /// </summary>
    static ChrInfoResponsePacket Player(int seat) =>
        new() { inSeatNumber = seat, inPlayerNo = 1000 + seat, inCharaName = "Ada", hp_rate_100 = 100, teamType = GameConstants.TeamType.Pc };
    static MobInfoResponsePacket Monster(int seat) => new() { inSeatNumber = seat, inMonsterNumber = Sheep, hp_rate_100 = 100, teamType = GameConstants.TeamType.Mob };

    /// <summary>
    /// Lists the seats requested since the last call, in order of sending. Clearing the list makes
    /// a second call show just the new requests.
    /// </summary>
    string Asked()
    {
        var seats = server.Received.OfType<ChrInfoRequestPacket>().Select(request => (int)request.outSeatNumber).ToArray();
        server.Received.Clear();
        return string.Join(' ', seats);
    }

    /// <summary>
    /// Brings in the players one frame after another, so those already shown compete with the next
    /// one. The position goes before the data, because data for a seat that was not requested is
    /// dropped.
    /// </summary>
    void Arrive(params (int seat, float x)[] players)
    {
        foreach (var (seat, x) in players)
            Push(At(seat, x), Player(seat));
        server.Received.Clear();
    }

    [Fact]
    public void UnknownPlayerIsRequestedOnceAndAppearsAtLastPosition()
    {
        // Three reports in one frame lead to a single request. The waiting entry keeps following
        // the reports, so the player appears at 12 and not at 10, where it was first seen.
        Push(At(5, 10), At(5, 11), At(5, 12, yaw: 90));
        Assert.Equal("5", Asked());
        Push(Player(5));
        var player = Assert.Single(SceneManager.opcManager.opcList);
        Assert.Equal(("Ada", 12f), (player.playerName, player.Transform.Position.X));
        Assert.Equal(90, player.Transform.WorldAngles.Y, 0.01);
        var news = Player(5);
        news.inCharaName = "Mira";
        news.inProfession = 12;
        // Data for a seat already on the map updates the existing object and leaves its position
        // alone.
        Push(news);
        Assert.Same(player, Assert.Single(SceneManager.opcManager.opcList));
        Assert.Equal(("Mira", 12, 12f), (player.playerName, player.jobNo, player.Transform.Position.X));
        Push(new MobfieldOutResponse { seatId = 5 });
        Assert.Empty(SceneManager.opcManager.opcList);
    }

    [Fact]
    public void UnansweredCharacterRequestIsRepeatedLater()
    {
        Push(At(5, 10));
        // After 9 seconds a new report does not repeat the request, but after 2 more it does.
        // Without the repetition, a lost answer would keep the character invisible.
        GameLoop.Step(9);
        Push(At(5, 10));
        Assert.Equal("5", Asked());
        GameLoop.Step(2);
        Push(At(5, 10));
        Assert.Equal("5", Asked());
    }

    [Fact]
    public void UnrequestedOrDistantCharactersDoNotAppear()
    {
        // Seats 5 and 101 send data without a request, seat 6 is too far away at 61 metres, and
        // seat 0 is not requested although it is near. The forced session below lifts the range
        // limit, so seat 6 appears even at 500 metres.
        Push(Player(5), Monster(FirstMonster), At(6, 61), At(0, 1));
        Assert.Equal("", Asked());
        Assert.Empty(SceneManager.opcManager.opcList);
        Assert.Empty(SceneManager.mobManager.spownMonsterList);
        Push(new ForceShowSessionResponse { seatNo = 6, pos = new(500, 0, 0), ignore_range = true }, Player(6));
        Assert.Equal("6", Seats(SceneManager.opcManager.opcList));
    }

    [Fact]
    public void SeatNumberDistinguishesMonstersFromPlayers()
    {
        // Seats 100 and 101 lie on either side of startMobSeatNo, which is itself the first
        // monster seat.
        Push(At(FirstMonster - 1, 5), At(FirstMonster, 5));
        Assert.Equal((1, 1), (net.opcInfoRequestCount, net.mobInfoRequestCount));
        Push(Player(FirstMonster - 1), Monster(FirstMonster));
        Assert.Equal("101", Seats(SceneManager.mobManager.spownMonsterList));
        Assert.Equal("100", Seats(SceneManager.opcManager.opcList));
    }

    // The client shows at most two other players, who stand 30 and 40 metres away here. All players within 20 metres count as equally near.
    [Theory]
    [InlineData(50, false, "5 6")]
    [InlineData(35, false, "5 7")]
    [InlineData(10, false, "5 7")]
    [InlineData(50, true, "5 6 7")]
    public void NearerNewPlayerReplacesFarthestOneInCrowd(float x, bool isPreferred, string shown)
    {
        net.opcDispMaxCount = 2;
        Arrive((5, 30), (6, 40));
        // At 50 metres the new player is farther away than both others and stays hidden. At 35 it
        // replaces seat 6, which stands at 40. With force_prefer it is shown in addition, beyond
        // the limit of two.
        Push(new MoveLightResponsePacket { inSeatNumber = 7, inPos = new(x, 0, 0), force_prefer = isPreferred });
        Push(Player(7));
        Assert.Equal(shown, Seats(SceneManager.opcManager.opcList));
    }

    [Fact]
    public void PartyMembersAreAlwaysShownInCrowd()
    {
        net.opcDispMaxCount = 2;
        Arrive((5, 10), (6, 10));
        // Party members are shown even in a crowd. Seat 8 belongs to a stranger, although a party member on another map has the same seat
        // number.
        var party = new SceneObject("party").Add<PartyManager>();
        // Number 1007 is the one that Player(7) sends. Player(8) sends 1008, which does not match
        // the member with number 2, so the shared seat number alone is not enough.
        party.SetPartyInfo([new() { playerNo = 1007, seatNo = 7 }, new() { playerNo = 2, seatNo = 8 }], default, is_area: false);
        Arrive((7, 10), (8, 10));
        Assert.Equal("5 6 7", Seats(SceneManager.opcManager.opcList));
    }

    [Fact]
    public void CrowdedMapReplacesOnePlayerPerMinute()
    {
        net.opcDispMaxCount = 2;
        // Seat 7 at 35 metres replaces seat 6 at 40. Seat 8 is the nearest, but it comes right
        // after that replacement and has to wait.
        Arrive((5, 30), (6, 40), (7, 35), (8, 10));
        Assert.Equal("5 7", Seats(SceneManager.opcManager.opcList));
    }

    [Fact]
    public void RequestedMonsterReservesOnlyOneDisplaySlot()
    {
        GlobalResources.instance.constData.Fill(["MobDispMaxCount", "2"]);
        for (var seat = FirstMonster; seat < FirstMonster + 2; seat++)
            Push(At(seat, 30 + seat % 10), Monster(seat));
        // The first report removes seat 102, the farther one at 32 metres, to make room for 110.
        // The next two must not remove 101 as well while the data of 110 is still missing.
        for (var n = 0; n < 3; n++)
            Push(At(110, 10));
        Assert.Equal("101", Seats(SceneManager.mobManager.spownMonsterList));
        Push(Monster(110));
        Assert.Equal("101 110", Seats(SceneManager.mobManager.spownMonsterList));
    }

    [Fact]
    public void AppearanceReceivedBeforePlayerIsAppliedOnArrival()
    {
        // The appearance arrives when there is no object to apply it to, so it has to be kept
        // until the player data creates one.
        Push(At(5, 10), new ChrAvatarResponsePacket { inSeatNumber = 5, inSex_no = 1, inHair_no = 33 });
        Push(Player(5));
        Assert.Equal((1, 33), (SceneManager.opcManager.opcList[0].avatarDisplay.sex_no, SceneManager.opcManager.opcList[0].avatarDisplay.hair_id_org));
    }

    [Theory]
    [InlineData(FieldVsRule.PvM, "6")]
    [InlineData(FieldVsRule.PvP, "5 6")]
    public void BlockedPlayersAreVisibleOnlyOnPvpMaps(FieldVsRule rule, string seen)
    {
        SceneManager.inst.currentField = new() { field_rule = rule };
        server.Answer<BlackListGetRequest>(_ => new BlackListGetResponsePacket { infoS = [new() { charactor_no = 1005, name = "Bob" }] });
        // The list must be loaded before the players arrive. It names player 1005, who is the one
        // in seat 5.
        net.StartTask(GameSystem.inst.blackListDatas.GetBlackListInfo());
        GameLoop.Step();
        Arrive((5, 10), (6, 10));
        Assert.Equal(seen, Seats(SceneManager.opcManager.opcList));
    }

    [Fact]
    public void OtherPlayersMoveToPositionsSentByServer()
    {
        Arrive((5, 10));
        var player = SceneManager.opcManager.opcList[0];
        // A normal report moves the character gradually: it is still short of 12 after one frame
        // and gets there within two seconds. A warp takes effect in its own frame, and one with a
        // coordinate that is not a number is ignored as a whole, so x stays at -20 instead of
        // going to 0.
        Push(At(5, 12));
        Assert.InRange(player.Transform.Position.X, 10, 11.9f);
        for (var n = 0; n < 60; n++)
            GameLoop.Step(1 / 30.0);
        Assert.Equal(12, player.Transform.Position.X, 0.3);
        Push(new ForceWarpResponsePacket { inSeatNumber = 5, inPos = new(-20, 0, 0) });
        Assert.Equal(-20, player.Transform.Position.X, 0.3);
        Push(new ForceWarpResponsePacket { inSeatNumber = 5, inPos = new(0, float.NaN, 0) });
        Assert.Equal(-20, player.Transform.Position.X, 0.3);
    }
}
