using static ServerApiResult;

namespace LocalServer;

public class DailyGiftsTests : TownTest
{
    Account Account => Server.Accounts.Of(Player.Character);

    [Fact]
    public void EachNewDayGivesAccountTheNextDailyGiftOnce()
    {
        Player.Character.DoneQuests[1] = Server.EventTime.Today;
        Assert.False(Ask().totalLoginBonusInfo.isGetBonus);

        GoOn(days: 1);
        var first = Ask().totalLoginBonusInfo;
        Assert.Equal((true, true, 1), (first.isGetBonus, first.isSendMailBonus, first.chainGainCount));
        Assert.Equal((false, 1), (Ask().totalLoginBonusInfo.isGetBonus, Ask().totalLoginBonusInfo.chainGainCount));

        // The fifth daily gift consists of coins. Missed days do not count.
        Account.Gifts = 4;
        GoOn(days: 3);
        var fifth = Ask();
        Assert.Equal((true, false, 5), (fifth.totalLoginBonusInfo.isGetBonus, fifth.totalLoginBonusInfo.isSendMailBonus, fifth.totalLoginBonusInfo.chainGainCount));
        Assert.Equal((1, 20), (fifth.dailyLoginBonusInfo.chainGainCount, Account.GivenCoins));
    }

    [Fact]
    public void PlayerWithoutFinishedQuestGetsNoDailyGifts()
    {
        GoOn(days: 3);
        Assert.False(Ask().totalLoginBonusInfo.isGetBonus);
        Assert.Equal(GAMEAPIRESULT_FAIL, Peer.Ask<ExtraLoginBonusResponsePacket>(new ExtraLoginBonusRequestPacket()).result);
    }

    [Theory]
    [InlineData(13, 0)]
    [InlineData(14, 1)]
    [InlineData(60, 2)]
    public void WelcomeBackRewardsDependOnLengthOfAbsence(int days, int welcomes)
    {
        Account.LastGift = Server.EventTime.Today;
        GoOn(days);
        for (var i = 0; i < welcomes; i++)
            Assert.Equal(GAMEAPIRESULT_OK, Return().result);
        Assert.Equal(GAMEAPIRESULT_FAIL, Return().result);
    }

    [Fact]
    public void SeasonalLoginGiftIsGivenOncePerSeason()
    {
        Player.Character.DoneQuests[1] = Server.EventTime.Today;
        GoOn(days: 1);
        Assert.Equal([true, false], Greetings());
        GoOn(days: 91);
        Assert.Equal([true, false], Greetings());
        Assert.Equal(2, Account.Tickets);
    }

    bool[] Greetings() => [.. Enumerable.Range(0, 2).Select(_ =>
        Peer.Ask<ExtraLoginBonusResponsePacket>(new ExtraLoginBonusRequestPacket()).result == GAMEAPIRESULT_OK)];

    void GoOn(int days) => running.Now += TimeSpan.FromDays(days);

    LoginBonusGetResponsePacket Ask() => Peer.Ask<LoginBonusGetResponsePacket>(new LoginBonusGetRequestPacket());

    ComeBackCheckResponsePacket Return() => Peer.Ask<ComeBackCheckResponsePacket>(new ComeBackCheckRequestPacket());
}
