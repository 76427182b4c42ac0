using static ServerApiResult;

namespace LocalServer;

public sealed class FriendTests : TwoPlayersTest
{
    [Fact]
    public void FriendRequestWaitsForOfflinePlayerAndFriendshipIsSaved()
    {
        Leave();
        rowan.Send(new FrinedAskRequest(suliNo, "Shall we?"));
        Assert.Equal(GAMEAPIRESULT_ALREADY_INVITE, Ask(suliNo).result);
        running.Kill();
        rowan.Dispose();
        using var back = Peer.SignedIn(running, rowan.Account);
        back.Enter();

        ComeBack();
        var asked = suli.Wait<FriendPromptRespons>();
        Assert.Equal((rowanNo, "Rowan", "Shall we?"), (asked.charactor_no, asked.charactor_name, asked.message));
        Assert.Equal(GAMEAPIRESULT_OK, Answer(rowanNo, true));
        Assert.Equal(GAMEAPIRESULT_INVAILD_STATE, Answer(rowanNo, true));
        var answer = back.Wait<FriendAskRespons>();
        Assert.Equal((GAMEAPIRESULT_OK, true, suliNo), (answer.result, answer.userResult, answer.charactor_no));

        Assert.Equal(("Suli", true), FriendOf(back));
        Leave();
        Assert.Equal(("Suli", false), FriendOf(back));
        back.Ask<PushNotificationMessageResponsePacket>(new PushNotificationMessageRequestPacket { message = "We miss you", characterIds = [suliNo, 99] });
        ComeBack();
        Assert.Equal($"notify_friend_message {rowanNo} Rowan We miss you", suli.Wait<CommandPacket>(news => news.command == "syschatlog").all_args);
        back.Ask<FriendDelRespons>(new FrinedDelRequest(suliNo));
        Assert.Empty(suli.Ask<FriendInfoResponsePacket>(new FriendInfoRequestPacket(true)).infoS!);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OfflinePlayerGetsFriendRequestAnswerAtNextLogin(bool isYes)
    {
        suli.Send(new FrinedAskRequest(rowanNo, "Shall we?"));
        rowan.Wait<FriendPromptRespons>();
        Leave();
        rowan.Ask<FriendAnswerRespons>(new FrinedAnswerRequest(suliNo, isYes));
        running.Kill();
        rowan.Dispose();
        ComeBack();
        var answer = suli.Wait<FriendAskRespons>();
        Assert.Equal((GAMEAPIRESULT_OK, isYes, rowanNo), (answer.result, answer.userResult, answer.charactor_no));
        Leave();
        ComeBack();
        suli.Ask<CharSpecialBonusInfoResponsePacket>(new CharSpecialBonusInfoRequest());
        Assert.Null(suli.Take<FriendAskRespons>());
    }

    [Fact]
    public void FriendRequestIsShownOncePerLogin()
    {
        rowan.Send(new FrinedAskRequest(suliNo, ""));
        suli.Wait<FriendPromptRespons>();
        suli.Ask<CharSpecialBonusInfoResponsePacket>(new CharSpecialBonusInfoRequest());
        Assert.Null(suli.Take<FriendPromptRespons>());
        Leave();
        ComeBack();
        suli.Wait<FriendPromptRespons>();
    }

    [Fact]
    public void BlockingAnotherPlayerEndsFriendshipAndRequests()
    {
        rowan.Send(new FrinedAskRequest(suliNo, ""));
        suli.Wait<FriendPromptRespons>();
        suli.Ask<BlackListChangeResponsePacket>(new BlackListChangeRequest(rowanNo, true));
        Assert.False(rowan.Wait<FriendAskRespons>().userResult);
        Assert.Equal(GAMEAPIRESULT_ALREADY_REGISTED_BLACK_LIST, Answer(rowanNo, true));
        // A friend request from a blocked player is refused immediately, without a reason.
        Assert.Equal((GAMEAPIRESULT_OK, false), Ask(suliNo));

        suli.Ask<BlackListChangeResponsePacket>(new BlackListChangeRequest(rowanNo, false));
        rowan.Send(new FrinedAskRequest(suliNo, ""));
        suli.Wait<FriendPromptRespons>();
        Answer(rowanNo, true);
        rowan.Wait<FriendAskRespons>();
        rowan.Ask<BlackListChangeResponsePacket>(new BlackListChangeRequest(suliNo, true));
        Assert.Empty(suli.Ask<FriendInfoResponsePacket>(new FriendInfoRequestPacket(true)).infoS!);
    }

    [Fact]
    public void FriendRequestToSelfUnknownOrFullListIsRefused()
    {
        Assert.NotEqual(GAMEAPIRESULT_OK, Ask(rowanNo).result);
        Assert.NotEqual(GAMEAPIRESULT_OK, Ask(999).result);
        var suli = Server.Characters.Find(suliNo)!;
        for (var n = 0; n < 100; n++)
        {
            var other = new Character { Name = $"Other{n}" };
            Server.Characters.Add(other);
            suli.Friends.Add(other.No);
        }
        Assert.Equal(GAMEAPIRESULT_TOO_MANY_AMOUNT, Ask(suliNo).result);
        Server.Characters.Delete(Server.Characters.Find(suli.Friends[0])!);
        rowan.Send(new FrinedAskRequest(suliNo, ""));
        this.suli.Wait<FriendPromptRespons>();
    }

    (ServerApiResult result, bool isYes) Ask(int no)
    {
        var answer = rowan.Ask<FriendAskRespons>(new FrinedAskRequest(no, ""));
        return (answer.result, answer.userResult);
    }

    ServerApiResult Answer(int no, bool isYes) => suli.Ask<FriendAnswerRespons>(new FrinedAnswerRequest(no, isYes)).result;

    static (string?, bool) FriendOf(Peer peer)
    {
        var friend = Assert.Single(peer.Ask<FriendInfoResponsePacket>(new FriendInfoRequestPacket(true)).infoS!);
        return (friend.inCharaName, friend.inLogined);
    }

    void Leave()
    {
        suli.Ask<MobfieldOutResponse>(new MobfieldOutRequest());
        suli.Dispose();
    }

    void ComeBack()
    {
        suli = Peer.SignedIn(running, suli.Account);
        suli.Enter(suliNo);
    }
}
