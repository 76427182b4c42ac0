/*
 * Checks when NetManager considers the connection dead and what it does then. Time passes through
 * GameLoop.Step, mostly in frames of one second, so no test really waits. The static hooks for
 * messages, login and logout are replaced by recorders that fill _shown and _logins, and Dispose
 * puts them back. The constants PingTimeOut and HeartBeatTimeout switch the separate limits, so
 * that a test can examine one of them without the other interfering.
 */
using System.Collections;

public class KeepAliveTests : GameTest
{
    readonly FakeServer _server;
    readonly NetManager _net;
    readonly List<string> _shown = [];
    readonly List<LoginArguments> _logins = [];
    /// <summary>
    /// Holds the static hooks as they were before the constructor body replaces them.
    /// </summary>
    readonly (Func<string, IWait>, Func<LoginArguments, IEnumerator>, Func<IEnumerator>, Predicate<int>) _hooks =
        (NetManager.ShowMessage, NetManager.Login, NetManager.Logout, NetManager.IsPvpField);

    public KeepAliveTests()
    {
        _server = new();
        _net = NetManager.inst;
        NetManager.ShowMessage = text =>
        {
            _shown.Add(text);
            // A wait of zero seconds stands for a message that the user closes immediately.
            return new Seconds(0);
        };
        NetManager.Login = arguments => Note(() => _logins.Add(arguments));
        NetManager.Logout = () => Note(() => _shown.Add("logout"));
        StringTable.SystemUI1 = "lost";
        StringTable.SystemUI8 = "again?";
        _net.isLogined = true;
    }

    public override void Dispose()
    {
        (NetManager.ShowMessage, NetManager.Login, NetManager.Logout, NetManager.IsPvpField) = _hooks;
        GlobalResources.instance.constData.Clear();
        base.Dispose();
    }

    /// <summary>
    /// The body of an iterator runs only once the routine is advanced, so an entry proves that the
    /// login or logout was really run and not merely created.
    /// </summary>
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
    public void AnsweredPingsKeepConnectionOpen()
    {
        _server.Answer<PingRequestPacket>(_ => new PingResponsePacket());
        Steps(60);
        // 60 seconds with 12 requests mean one ping every 5 seconds.
        Assert.Equal((true, 12), (_net.isLogin, _server.Received.Count));
    }

    [Fact]
    public void RequestTimesOutAfterThirtySecondsButPartyInvitationDoesNot()
    {
        _server.Answer<PingRequestPacket>(_ => new PingResponsePacket());
        // The pings are answered, so the connection itself survives and just the deposit runs out
        // of time, between 29 and 31 seconds. Its task then ends without calling the callback. The
        // invitation is still waiting at that point.
        var lost = _net.ExchangePacket<BankDepositResponse>(_ => Assert.Fail("There was no answer."), new BankDepositRequest(5));
        var asked = CommonApi.AskPartyInviteStart((_, _) => { }, 7, "Come along!");
        Steps(29);
        Assert.False(lost.IsDone);
        Steps(2);
        Assert.Equal((true, true, false), (_net.isLogin, lost.IsDone, asked.IsDone));
    }

    /// <summary>
    /// The first ping goes out after 5 seconds. At 15 seconds it has been unanswered for 10, which
    /// is still accepted, and at 16 the reconnection starts.
    /// </summary>
    [Theory]
    [InlineData(15, true)]
    [InlineData(16, false)]
    public void UnansweredPingStartsReconnection(int seconds, bool isAlive)
    {
        Steps(seconds);
        Assert.Equal((isAlive, isAlive ? 0 : 1), (_net.isLogin, _shown.Count));
    }

    [Theory]
    [InlineData("20000", 20, true)]
    [InlineData("20000", 21, false)]
    [InlineData("0", 100, true)]
    public void SilentServerStartsReconnection(string limit, int seconds, bool isAlive)
    {
        // HeartBeatTimeout is in milliseconds, and 0 turns it off. The ping limit is turned off
        // too, as it would otherwise end the connection after 16 seconds.
        Constants(["HeartBeatTimeout", limit], ["PingTimeOut", "0"]);
        Steps(seconds);
        Assert.Equal(isAlive, _net.isLogin);
    }

    [Fact]
    public void BufferedPingResponseCountsAfterFreeze()
    {
        _server.Answer<PingRequestPacket>(_ => new PingResponsePacket());
        Steps(5);
        Assert.Single(_server.Received);
        // The reply was queued when the ping was sent. It has to be taken into account before the
        // age of the ping is judged, or one frame of 30 seconds would look like a dead server.
        GameLoop.Step(30);
        Assert.True(_net.isLogin);
    }

    [Theory]
    [InlineData(12, 59, true)]
    [InlineData(12, 61, false)]
    [InlineData(13, 61, true)]
    public void MapCanLimitHowLongGameStaysInBackground(int field, int seconds, bool isAlive)
    {
        // The row limits map 12 to 60 seconds in the background, while map 13 has no entry and no
        // limit.
        Constants(["BackgroundTimeoutByField", "12", "60"], ["PingTimeOut", "0"]);
        _net.channelFieldNo = field;
        var time = 0.0;
        // The clock reads this variable, so the time away can be set exactly between the two Pause
        // calls.
        Clock.Follow(() => time, Clock.LocalTime);
        GameLoop.Step(0);
        GameLoop.Pause(true);
        time += seconds;
        GameLoop.Pause(false);
        GameLoop.Step();
        Assert.Equal(isAlive, _net.isLogin);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void LostConnectionReconnectsSameCharacter(bool isPvp)
    {
        NetManager.IsPvpField = _ => isPvp;
        _net.channelNo = 3;
        _server.Hang();
        Steps(2);
        Assert.Equal(["again?"], _shown);
        // The login gets the current channel 3, and two of its flags are true only outside PvP
        // maps.
        Assert.Equal([new(null, !isPvp, false, 3, 0, !isPvp, true)], _logins);
        Assert.False(_net.isAuthLogin);
    }

    [Fact]
    public void FourthReconnectionWithinThirtySecondsLogsOut()
    {
        _server.Hang();
        for (var n = 0; n < 4; n++)
        {
            // The replaced login does not connect, so the logged-in state is restored by hand
            // before the next loss. Four losses 5 seconds apart fall within 30 seconds: three lead
            // to a login, the fourth to a logout.
            _net.socketWapper = _server;
            _net.isLogined = true;
            _net.reloginState = NetManager.ReloginState.Observe;
            GameLoop.Step(5);
        }
        Assert.Equal((3, "logout"), (_logins.Count, _shown[^1]));
    }

    [Fact]
    public void LoginHasFiveSecondsToReplaceLostConnection()
    {
        _net.isLogined = false;
        _net.b_login_task_working = true;
        _server.Hang();
        Steps(6);
        Assert.Empty(_shown);
        // One second with a live connection restarts the count. The 6 silent seconds before it are
        // forgotten, and the message comes only in the seventh second after it.
        _net.socketWapper = new FakeServer();
        Steps(1);
        _net.socketWapper = _server;
        Steps(6);
        Assert.Empty(_shown);
        Steps(1);
        Assert.Equal(["again?"], _shown);
    }

    [Fact]
    public void GivingUpReconnectionEndsPendingRequestsAndLogsOut()
    {
        var task = _net.ExchangePacket<AuthResponse>(_ => Assert.Fail("There was no answer."), new AuthRequest());
        // Takes effect without a frame: the pending request ends with its callback uncalled, and
        // the message comes before the logout.
        _net.StartConnectionLost();
        Assert.Equal((true, "lost logout", false), (task.IsDone, string.Join(' ', _shown), _net.isAuthLogin));
    }
}
