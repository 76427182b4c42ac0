/// <summary>
/// Checks how the client asks for the server's time, corrects it for the delay and decides when to
/// ask again. The tests count the command packets that reach the fake server while Wait moves the
/// game clock. The event offset is static state, so it is set to nine hours for the tests and put
/// back in Dispose.
/// </summary>
public class ServerTimeTests : GameTest
{
    readonly FakeServer _server;
    readonly ServerTimeManager _manager;
    /// <summary>
    /// Field initialisers run before the constructor body, so this holds the offset from before the
    /// test changed it.
    /// </summary>
    readonly TimeSpan _offsetBefore = CommonUtilBase.eventTimeOffset;

    public ServerTimeTests()
    {
        _server = new FakeServer();
        _manager = new SceneObject("time").Add<ServerTimeManager>();
        CommonUtilBase.eventTimeOffset = TimeSpan.FromHours(9);
    }

    public override void Dispose()
    {
        CommonUtilBase.eventTimeOffset = _offsetBefore;
        base.Dispose();
    }

    int Asked => _server.Received.OfType<CommandRequestPacket>().Count();

    static void Wait(double seconds)
    {
        for (var t = 0.0; t < seconds; t += 0.5)
            GameLoop.Step(0.5);
    }

    [Fact]
    public void ServerTimeAccountsForNetworkDelay()
    {
        var first = _manager.UpdateSeverTimeChace();
        var second = _manager.UpdateSeverTimeChace();
        // The second call joins the request already under way, and the one answer finishes both
        // tasks.
        Assert.Equal(1, Asked);
        Wait(2);
        // 2027-03-28 01:30 UTC, within an hour in which many devices change to daylight saving time.
        _server.Push(new CommandPacket("GetSrvTime", 1806197400));
        GameLoop.Step(0);
        Assert.True(first.IsDone && second.IsDone);
        Assert.Equal(new DateTime(2027, 3, 28, 10, 30, 0), _manager.SeverTime);
        // The answer came after 2 seconds; half of that round trip, 1 second, is added to the
        // server's time.
        Assert.Equal(_manager.SeverTime.AddSeconds(1), _manager.EmulationTime);
    }

    [Fact]
    public void ServerTimeRequestTimesOutAndIsRepeated()
    {
        var before = _manager.SeverTime;
        var task = _manager.UpdateSeverTimeChace();
        Wait(11);
        Assert.True(task.IsDone);
        // Without an answer the task still ends, and the emulated time runs on from the old value.
        Assert.Equal(before.AddSeconds(11), _manager.EmulationTime);

        _manager.UpdateSeverTimeChace();
        Assert.Equal(2, Asked);
        // Reset drops the pending request; otherwise the next call would join it and the count
        // would stay at 2.
        _manager.Reset();
        _manager.UpdateSeverTimeChace();
        Assert.Equal(3, Asked);
    }

    [Fact]
    public void ChangedSystemClockTriggersServerTimeRequest()
    {
        _server.AnswerCommand("GetSrvTime", 1806197400).Answer<PingRequestPacket>(_ => new PingResponsePacket());
        NetManager.inst.isLogined = true;
        Wait(2);
        Assert.Equal(0, Asked);
        // The device clock jumps while just seconds of game time pass, and that mismatch triggers
        // the request.
        Clock.SetLocalTime(Clock.LocalTime.AddHours(8));
        Wait(2);
        Assert.Equal(1, Asked);
    }

    [Fact]
    public void ServerTimeIsUpdatedRegularlyOnlyWhileLoggedIn()
    {
        _server.AnswerCommand("GetSrvTime", 1806197400).Answer<PingRequestPacket>(_ => new PingResponsePacket());
        Wait(200);
        Assert.Equal(0, Asked);
        NetManager.inst.isLogined = true;
        Wait(50);
        // The 200 seconds spent logged out do not count towards the interval: the first request
        // comes between 50 and 51 seconds after login.
        Assert.Equal(0, Asked);
        Wait(1);
        Assert.Equal(1, Asked);
        Wait(50);
        Assert.Equal(1, Asked);
        Wait(2);
        Assert.Equal(2, Asked);
    }
}
