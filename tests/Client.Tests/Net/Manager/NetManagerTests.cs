using System.Net;
using System.Net.Sockets;

/// <summary>The client's connection manager opens, uses and closes a real network connection.</summary>
public class NetManagerTests : GameTest
{
    readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    readonly ClientConnection _peer;
    readonly NetManager _net;

    public NetManagerTests()
    {
        _listener.Start();
        var socket = new TcpSocketWrapper();
        var connecting = socket.connectTask("127.0.0.1", ((IPEndPoint)_listener.LocalEndpoint).Port);
        WaitFor(() => !connecting.MoveNext());
        _peer = new(_listener.AcceptSocket());
        _net = new SceneObject("Net").Add<NetManager>();
        _net.socketWapper = socket;
    }

    public override void Dispose()
    {
        _peer.Close();
        _listener.Stop();
        base.Dispose();
    }

    static void WaitFor(Func<bool> condition) =>
        Assert.True(SpinWait.SpinUntil(condition, TimeSpan.FromSeconds(10)), "The other end did not answer.");

    // Runs frames of length 0, so that the game's clock stands still until a test moves it.
    static void StepUntil(Func<bool> condition) => WaitFor(() =>
    {
        GameLoop.Step(0);
        return condition();
    });

    T Request<T>() where T : RequestPacket
    {
        RequestPacket? request = null;
        WaitFor(() => (request = _peer.Next()) is not null);
        return Assert.IsType<T>(request);
    }

    static SysMsgResponsePacket Message(int type) => new() { inMessageType = (sbyte)type };

    [Fact]
    public void RequestReceivesItsResponseAndOtherMessagesAreDistributed()
    {
        var seen = new List<string>();
        _net.packetRecieveEvent += (_, packet) => seen.Add(packet.GetType().Name);
        var task = _net.ExchangePacket<AccountListResponse>(reply => seen.Add($"answer {reply.inResult}"), new AccountListRequest("me"));

        Assert.Equal("me", Request<AccountListRequest>()._unique_id);
        _peer.Send(Message(1));
        StepUntil(() => seen.Count == 1);
        Assert.False(task.IsDone);
        _peer.Send(new AccountListResponse { inResult = 16 });
        StepUntil(() => task.IsDone);
        Assert.Equal([nameof(SysMsgResponsePacket), nameof(AccountListResponse), "answer 16"], seen);
    }

    [Fact]
    public void ResponsesAreMatchedToRequestsByKey()
    {
        var taken = new List<int>();
        foreach (var type in new[] { 2, 1 })
            _net.ExchangePacketWithTrap<SysMsgResponsePacket>(reply => taken.Add(type * 10 + reply.inMessageType),
                new PingRequestPacket(), reply => reply.inMessageType == type);
        foreach (var type in new[] { 3, 1, 2, 1 })
            _peer.Send(Message(type));
        StepUntil(() => taken.Count == 2);
        Assert.Equal([11, 22], taken);
    }

    [Fact]
    public void ParallelRequestsEndAfterOneResponseEach()
    {
        var count = 0;
        var task = _net.ExchangePacketParallel<SysMsgResponsePacket>(_ => count++, new PingRequestPacket(), 3);
        for (var n = 0; n < 3; n++)
        {
            Request<PingRequestPacket>();
            Assert.False(task.IsDone);
            _peer.Send(Message(n));
        }
        StepUntil(() => task.IsDone);
        Assert.Equal(3, count);
    }

    [Fact]
    public void FailingMessageHandlerDoesNotBlockOthers()
    {
        NetManager.AddCommand("test_fails", _ => throw new InvalidOperationException());
        _net.packetRecieveEvent += (_, _) => throw new InvalidOperationException();
        string[]? answer = null;
        GameCommandApi.CallCommand(args => answer = args, "test_fails", 7, null, 1.5f, ServerApiResult.GAMEAPIRESULT_OK);
        Assert.Equal("7  1.5 16", Request<CommandRequestPacket>().all_args);
        _peer.Send(new CommandPacket("TEST_FAILS", "x"));
        _peer.Send(new CommandPacket("test_fails", "a", null, "b"));
        StepUntil(() => answer is not null);
        Assert.Equal(["a", "", "b"], answer!);
    }

    [Fact]
    public void RequestWithTimeoutEndsWithoutResponse()
    {
        var task = _net.ExchangePacket<AccountListResponse>(_ => Assert.Fail("There was no answer."), new AccountListRequest(""), 5);
        GameLoop.Step(4.9);
        Assert.False(task.IsDone);
        GameLoop.Step(0.2);
        Assert.True(task.Succeeded);
        _peer.Send(new AccountListResponse());
        var late = false;
        _net.packetRecieveEvent += (_, _) => late = true;
        StepUntil(() => late);
    }

    [Fact]
    public void LostConnectionEndsPendingRequestsAfterLastMessages()
    {
        var answers = 0;
        TaskHandle[] tasks =
        [
            _net.ExchangePacket<AccountListResponse>(_ => answers++, new AccountListRequest("")),
            _net.ExchangePacketWithTrap<AuthResponse>(_ => answers++, new AccountListRequest("")),
            _net.ExchangePacketParallel<AuthResponse>(_ => answers++, new AccountListRequest(""), 2),
            GameCommandApi.CallCommand(_ => answers++, "GetSrvTime"),
        ];
        _peer.Send(new AccountListResponse());
        _peer.Close();
        StepUntil(() => tasks.All(task => task.IsDone));
        Assert.Equal((1, false, false), (answers, _net.isAuthLogin, _net.SendPacket(new PingRequestPacket())));
        Assert.True(_net.ExchangePacket<AuthResponse>(_ => answers++, new AuthRequest()).IsDone);
    }

    [Fact]
    public void ErrorResponseEndsOnlyFailedRequest()
    {
        var failed = _net.ExchangePacket<AccountListResponse>(_ => Assert.Fail("There was no answer."), new AccountListRequest(""));
        var other = _net.ExchangePacket<AuthResponse>(null, new AuthRequest());
        _peer.Send(new ErrorResponsePacket { requestPacketType = new AccountListRequest("").packetType });
        StepUntil(() => failed.IsDone);
        Assert.False(other.IsDone);
    }

    [Fact]
    public void MessageFloodIsProcessedInOrderOverSeveralFrames()
    {
        const int messages = 100;
        var time = 0.0;
        Clock.Follow(() => time, Clock.LocalTime);
        var seen = new List<int>();
        _net.packetRecieveEvent += (_, packet) =>
        {
            time += 0.001;
            seen.Add(((SysMsgResponsePacket)packet).inMessageType);
        };
        for (var n = 0; n < messages; n++)
            _peer.Send(Message(n));

        while (seen.Count < messages)
        {
            var before = seen.Count;
            GameLoop.Step(0);
            Assert.InRange(seen.Count - before, 0, 9);
        }
        Assert.Equal(Enumerable.Range(0, messages), seen);
    }

    [Fact]
    public void ResponsesPrecedeMapMessagesWhenFrameTimeIsShort()
    {
        var time = 0.0;
        Clock.Follow(() => time, Clock.LocalTime);
        var seen = new List<string>();
        NetManager.AddCommand("test_slow", args =>
        {
            time += 0.006;
            seen.Add(args[0]);
        });
        _net.packetRecieveEvent += (_, packet) => seen.AddRange(packet is ServerDebugResponsePacket ? ["reply"] : []);
        _peer.Send(new CommandPacket("test_slow", "1"));
        _peer.Send(new CommandPacket("test_slow", "2"));
        _peer.Send(new ServerDebugResponsePacket());
        StepUntil(() => seen.Count == 3);
        Assert.Equal(["1", "reply", "2"], seen);
    }

    [Fact]
    public void RequestEndsWhenItsOwnerIsDestroyed()
    {
        var window = new SceneObject("Window").Add<CoroutineManager>();
        var task = _net.ExchangePacketWithOwner<SysMsgResponsePacket>(_ => Assert.Fail("The window is gone."), new PingRequestPacket(), window);
        window.Object.Destroy();
        _peer.Send(Message(0));
        var seen = false;
        _net.packetRecieveEvent += (_, _) => seen = true;
        StepUntil(() => seen);
        Assert.True(task.IsDone);
    }
}
