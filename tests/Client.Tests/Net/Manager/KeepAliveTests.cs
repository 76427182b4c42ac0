using System.Collections;

public class KeepAliveTests : GameTest
{
    readonly FakeServer server;
    readonly NetManager net;
    readonly List<string> shown = [];
    readonly List<LoginArguments> logins = [];
    readonly (Func<string, IWait>, Func<LoginArguments, IEnumerator>, Func<IEnumerator>, Predicate<int>) hooks =
        (NetManager.ShowMessage, NetManager.Login, NetManager.Logout, NetManager.IsPvpField);

    public KeepAliveTests()
    {
        server = new();
        net = NetManager.inst;
        NetManager.ShowMessage = text =>
        {
            shown.Add(text);
            return new Seconds(0);
        };
        NetManager.Login = arguments => Note(() => logins.Add(arguments));
        NetManager.Logout = () => Note(() => shown.Add("logout"));
        StringTable.SystemUI1 = "lost";
        StringTable.SystemUI8 = "again?";
        net.isLogined = true;
    }

    public override void Dispose()
    {
        (NetManager.ShowMessage, NetManager.Login, NetManager.Logout, NetManager.IsPvpField) = hooks;
        GlobalResources.instance.constData.Clear();
        base.Dispose();
    }

    static IEnumerator Note(Action note)
    {
        note();
        yield break;
    }

    static void Steps(int seconds)
    {
        for (var n = 0; n < seconds; n++)
            GameLoop.Step(1);
    }

    static void Constants(params string[][] rows) => GlobalResources.instance.constData.Fill(rows);

    [Fact]
    public void AnsweredPingsKeepTheLineOpen()
    {
        server.Answer<PingRequestPacket>(_ => new PingResponsePacket());
        Steps(60);
        Assert.Equal((true, 12), (net.isLogin, server.Received.Count));
    }

    [Fact]
    public void AnAnswerThatIsMissingIsNotWaitedForWhilePingsGoOnButPeopleTakeTheirTime()
    {
        server.Answer<PingRequestPacket>(_ => new PingResponsePacket());
        var lost = net.ExchangePacket<BankDepositResponse>(_ => Assert.Fail("There was no answer."), new BankDepositRequest(5));
        var asked = CommonApi.AskPartyInviteStart((_, _) => { }, 7, "Come along!");
        Steps(29);
        Assert.False(lost.IsDone);
        Steps(2);
        Assert.Equal((true, true, false), (net.isLogin, lost.IsDone, asked.IsDone));
    }

    [Theory]
    [InlineData(15, true)]
    [InlineData(16, false)]
    public void AnUnansweredPingStartsARelogin(int seconds, bool isAlive)
    {
        Steps(seconds);
        Assert.Equal((isAlive, isAlive ? 0 : 1), (net.isLogin, shown.Count));
    }

    [Theory]
    [InlineData("20000", 20, true)]
    [InlineData("20000", 21, false)]
    [InlineData("0", 100, true)]
    public void ASilentServerStartsARelogin(string limit, int seconds, bool isAlive)
    {
        Constants(["HeartBeatTimeout", limit], ["PingTimeOut", "0"]);
        Steps(seconds);
        Assert.Equal(isAlive, net.isLogin);
    }

    [Fact]
    public void AfterAStallThePingsAnswerInTheBufferCounts()
    {
        server.Answer<PingRequestPacket>(_ => new PingResponsePacket());
        Steps(5);
        Assert.Single(server.Received);
        GameLoop.Step(30);
        Assert.True(net.isLogin);
    }

    [Theory]
    [InlineData(12, 59, true)]
    [InlineData(12, 61, false)]
    [InlineData(13, 61, true)]
    public void SomeFieldsLimitHowLongAPlayerIsAway(int field, int seconds, bool isAlive)
    {
        Constants(["BackgroundTimeoutByField", "12", "60"], ["PingTimeOut", "0"]);
        net.channelFieldNo = field;
        var time = 0.0;
        Clock.Follow(() => time, Clock.LocalTime);
        GameLoop.Step(0);
        GameLoop.Pause(true);
        time += seconds;
        GameLoop.Pause(false);
        GameLoop.Step();
        Assert.Equal(isAlive, net.isLogin);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ALostConnectionLogsTheSameCharacterInAgain(bool isPvp)
    {
        NetManager.IsPvpField = _ => isPvp;
        net.channelNo = 3;
        server.Hang();
        Steps(2);
        Assert.Equal(["again?"], shown);
        Assert.Equal([new(null, !isPvp, false, 3, 0, !isPvp, true)], logins);
        Assert.False(net.isAuthLogin);
    }

    [Fact]
    public void TheFourthReloginWithinHalfAMinuteIsALogout()
    {
        server.Hang();
        for (var n = 0; n < 4; n++)
        {
            net.socketWapper = server;
            net.isLogined = true;
            net.reloginState = NetManager.ReloginState.Observe;
            GameLoop.Step(5);
        }
        Assert.Equal((3, "logout"), (logins.Count, shown[^1]));
    }

    [Fact]
    public void ALoginGetsFiveSecondsToReplaceALostConnection()
    {
        net.isLogined = false;
        net.b_login_task_working = true;
        server.Hang();
        Steps(6);
        Assert.Empty(shown);
        net.socketWapper = new FakeServer();
        Steps(1);
        net.socketWapper = server;
        Steps(6);
        Assert.Empty(shown);
        Steps(1);
        Assert.Equal(["again?"], shown);
    }

    [Fact]
    public void GivingUpEndsAllWaitsAndLogsOut()
    {
        var task = net.ExchangePacket<AuthResponse>(_ => Assert.Fail("There was no answer."), new AuthRequest());
        net.StartConnectionLost();
        Assert.Equal((true, "lost logout", false), (task.IsDone, string.Join(' ', shown), net.isAuthLogin));
    }
}
