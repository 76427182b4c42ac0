using System.Net;
using System.Net.Sockets;

/// <summary>The client's socket works over a real network connection. The test acts as the server.</summary>
public class SocketTests : GameTest
{
    readonly TcpListener _listener = new(IPAddress.Loopback, 0);
    readonly TcpSocketWrapper _client = new();
    readonly Socket _server;

    public SocketTests()
    {
        _listener.Start();
        _server = Connect();
    }

    public override void Dispose()
    {
        _client.closeSocket();
        _server.Dispose();
        _listener.Stop();
        base.Dispose();
    }

    int Port => ((IPEndPoint)_listener.LocalEndpoint).Port;

    Socket Connect()
    {
        Connect(Port);
        Assert.True(_client.Connected);
        return _listener.AcceptSocket();
    }

    void Connect(int port)
    {
        var task = _client.connectTask("127.0.0.1", port);
        WaitFor(() => !task.MoveNext());
    }

    static void WaitFor(Func<bool> condition) =>
        Assert.True(SpinWait.SpinUntil(condition, TimeSpan.FromSeconds(10)), "The other end did not answer.");

    void Push(string hex) => _server.Send(Convert.FromHexString(hex.Replace(" ", "")));

    (int, Type?) Pop()
    {
        var type = 0;
        ResponsePacket? packet = null;
        WaitFor(() => (packet = _client.popPacketTry(out type)) is not null);
        return (type, packet?.GetType());
    }

    [Fact]
    public void ClientAndServerExchangeMessages()
    {
        var peer = new ClientConnection(_server);
        AccountListResponse? answer = null;
        var task = _client.exchangePaketTask<AccountListResponse>((reply, _) => answer = reply, new AccountListRequest("me"));
        Assert.True(task.MoveNext());

        RequestPacket? request = null;
        WaitFor(() => (request = peer.Next()) is not null);
        Assert.Equal("me", Assert.IsType<AccountListRequest>(request)._unique_id);
        peer.Send(new SysMsgResponsePacket { inMessage = new('x', 60_000) });
        peer.Send(new AccountListResponse { inResult = 16, version = 1, accountNos = [1, 2] });

        WaitFor(() => !task.MoveNext());
        Assert.Equal([1, 2], answer!.accountNos!);
        Assert.Equal((51, typeof(SysMsgResponsePacket)), Pop());
        Assert.Equal((789, typeof(AccountListResponse)), Pop());
        Assert.Equal((null, 0), (_client.popPacketTry(out var type), type));
    }

    [Fact]
    public void SplitMessagesAreReassembledFromStream()
    {
        const string frames =
            "00000004 33 FF 0000" + // plain
            "00000006 01 0033 01 0000" + // the same id in the long form
            "00000004 FC 0000 00000063 33 00 0000" + // numbered, but not to be checked
            "0000000A 01 270F 01020304050607" + // an id without a class
            "00000005 01 0311 0000"; // a body cut short
        (int, Type?)[] expected =
        [
            (51, typeof(SysMsgResponsePacket)), (51, typeof(SysMsgResponsePacket)), (51, typeof(SysMsgResponsePacket)),
            (9999, typeof(UnknownResponsePacket)), (785, typeof(UniqIdExistsResponse)),
        ];
        Push(frames);
        Assert.All(expected, message => Assert.Equal(message, Pop()));

        var seen = new List<int>();
        _client.packetRecieveEvent += (id, _) => seen.Add(id);
        foreach (var b in Convert.FromHexString(frames.Replace(" ", "")))
        {
            _server.Send([b]);
            _client.updateRecieveBuf();
        }
        WaitFor(() =>
        {
            _client.updateRecieveBuf();
            return seen.Count == expected.Length;
        });
        Assert.Equal(expected.Select(message => message.Item1), seen);
    }

    [Fact]
    public void DamagedMessageDoesNotAffectFollowingOnes()
    {
        _client.packetRecieveEvent += (_, _) => throw new InvalidOperationException();
        Push("0000000B 01 0315 00000010 01 00 FFFF" + "00000004 33 00 0000");
        Assert.Equal((0, typeof(DamagedResponsePacket)), Pop());
        Assert.Equal((51, typeof(SysMsgResponsePacket)), Pop());
    }

    [Theory]
    [InlineData("00000000 33")]
    [InlineData("FFFFFFFF 33")]
    [InlineData("7FFFFFFF 33")]
    [InlineData("00000002 01 33")]
    public void ImpossibleMessageLengthClosesConnection(string frame)
    {
        Push(frame);
        WaitFor(() =>
        {
            Assert.Null(_client.popPacketTry(out _));
            return !_client.Connected;
        });
        Assert.Throws<IOException>(_client.updateRecieveBuf);
    }

    [Fact]
    public void RepeatedSequenceNumberClosesConnection()
    {
        foreach (var number in new[] { 1, 2, 2 })
            Push($"00000004 FC 0001 {number:X8} 33 00 0000");
        Assert.Equal((51, 51, 51), (Pop().Item1, Pop().Item1, Pop().Item1));
        Assert.False(_client.Connected);
    }

    [Fact]
    public void SequenceNumbersMustIncreaseByOne()
    {
        Assert.True(_client.checkRecvSeqNo(1));
        Assert.False(_client.checkRecvSeqNo(3));
        Assert.False(_client.checkRecvSeqNo(2_000_000_001));
        Assert.True(_client.checkRecvSeqNo(2));
    }

    [Fact]
    public void ClosedServerIsDetectedAfterLastMessageIsRead()
    {
        Push("00000004 33 00 0000");
        _server.Close();
        for (var n = 0; n < 3; n++)
            _client.sendPacket(new UniqIdExistsRequest(""), true);
        Assert.Equal(51, Pop().Item1);
        WaitFor(() =>
        {
            if (_client.Connected)
                _client.updateRecieveBuf();
            return !_client.Connected;
        });
    }

    // After a reset, Windows discards messages that have arrived but are not read yet, such as the reason for the end.
    [Fact]
    public void ClosingConnectionWithUnreadBytesDoesNotResetIt()
    {
        using var other = new Socket(SocketType.Stream, ProtocolType.Tcp);
        other.Connect(_listener.LocalEndpoint);
        var accepted = _listener.AcceptSocket();
        var link = new TcpLink(accepted);
        other.Send([1]);
        WaitFor(() => accepted.Available > 0);
        link.Output.Add([2, 3]);
        link.Close();
        var last = new byte[10];
        Assert.Equal((2, 0), (other.Receive(last), other.Receive(last)));
    }

    [Fact]
    public void LostConnectionEndsRequestWithOneError()
    {
        var errors = new List<Exception?>();
        var task = _client.exchangePaketTask<AuthResponse>((_, error) => errors.Add(error), new AuthRequest());
        Assert.True(task.MoveNext());
        _server.Close();
        WaitFor(() => !task.MoveNext());
        Assert.IsType<IOException>(Assert.Single(errors));
    }

    [Fact]
    public void UnansweredRequestTimesOutWithoutCallback()
    {
        var task = _client.exchangePaketTask<AuthResponse>((_, _) => Assert.Fail("There was no answer."), new AuthRequest(), 5);
        Assert.True(task.MoveNext());
        GameLoop.Step(4);
        Assert.True(task.MoveNext());
        GameLoop.Step(2);
        Assert.False(task.MoveNext());
    }

    [Fact]
    public void MessageFilterTakesOnlyMatchingResponse()
    {
        SysMsgResponsePacket? caught = null;
        var task = _client.trapPaketTask<SysMsgResponsePacket>((reply, _) => caught = reply, null, reply => reply.inMessageType == 2);
        Push("00000004 33 01 0000" + "00000004 33 02 0000" + "00000004 33 02 0000");
        WaitFor(() => !task.MoveNext());
        Assert.Equal(2, caught!.inMessageType);
    }

    [Fact]
    public void FastSenderWaitsForReceiverWithoutLosingData()
    {
        const int pieces = 400;
        var sender = new TcpLink("127.0.0.1", Port);
        WaitFor(() =>
        {
            sender.Step();
            return sender.Connected;
        });
        var link = new TcpLink(_listener.AcceptSocket(), mostUnread: 10_000);
        for (var n = 0; n < pieces; n++)
        {
            sender.Output.Add(new byte[10_000]);
            sender.Flush();
            link.Receive();
        }
        Assert.InRange(link.Input.Count, 1, 20_000);
        var read = 0;
        WaitFor(() =>
        {
            sender.Flush();
            link.Receive();
            read += link.Input.Count;
            link.Input.Remove(link.Input.Count);
            return read == pieces * 10_000;
        });
    }

    [Fact]
    public void RefusedConnectionAttemptEnds()
    {
        Connect(port: 1);
        Assert.False(_client.Connected);
    }

    [Fact]
    public void UnansweredConnectionAttemptTimesOut()
    {
        var task = _client.connectTask("192.0.2.1", 9);
        task.MoveNext();
        GameLoop.Step(11);
        Assert.False(task.MoveNext() || _client.Connected);
    }

    [Fact]
    public void OnlyMachineOfVisitedWorldIsConnectedDuringVisit()
    {
        HttpHosts.Visited = new("http://127.0.0.1:1/");
        using var server = Connect();
        Assert.False(_client.connectTask("192.0.2.1", Port).MoveNext());
    }

    [Fact]
    public void RequestNumbersRestartOnEveryConnection()
    {
        var connection = new GameConnection();
        Assert.Equal("01000701" + "0311" + "03616263", Convert.ToHexString(connection.MakeFullPacket(new UniqIdExistsRequest("abc"))));
        for (var n = 2; n <= 100; n++)
            connection.MakeFullPacket(new UniqIdExistsRequest(""));
        Assert.Equal((0, 1), (connection.incRenban(), connection.incRenban()));

        _client.sendPacket(new UniqIdExistsRequest(""), true);
        using var second = Connect();
        _client.sendPacket(new UniqIdExistsRequest(""), true);
        var first = new byte[1];
        second.Receive(first);
        Assert.Equal([1], first);
    }

    [Fact]
    public void TooLargeRequestIsRefused()
    {
        var request = new AuthRequest { device_uid = new('x', 40_000), _token = new('x', 40_000) };
        Assert.Throws<InvalidOperationException>(() => _client.sendPacket(request, true));
    }

    [Fact]
    public void ServerIgnoresUnreadableRequests()
    {
        var peer = new ClientConnection(_server);
        _client.sendPacket(new UnknownRequestPacket(9999), false);
        _client.sendPacket(new UniqIdExistsRequest("me"), true);
        var seen = new List<int>();
        WaitFor(() =>
        {
            while (peer.Next() is { } request)
                seen.Add(request.packetId);
            return seen.Count == 2;
        });
        Assert.Equal([9999, 785], seen);
        _client.closeSocket();
        WaitFor(() => peer.Next() is null && peer.IsLost);
    }

    // Many unreadable requests would take so long that all players have to wait.
    [Fact]
    public void ServerReadsOneUnreadableRequestAtATime()
    {
        using var raw = new Socket(SocketType.Stream, ProtocolType.Tcp);
        raw.Connect(_listener.LocalEndpoint);
        var accepted = _listener.AcceptSocket();
        var peer = new ClientConnection(accepted);
        // The first two requests announce 255 records, but contain none.
        var requests = Convert.FromHexString("010002A8FF" + "010002A8FF" + "01000701031103616263");
        raw.Send(requests);
        WaitFor(() => accepted.Available == requests.Length);
        peer.Receive();
        Assert.Equal([null, null, 785], ((int?[])[peer.Take()?.packetId, peer.Take()?.packetId, peer.Take()?.packetId]));
    }

    [Theory]
    [InlineData("01 0000")]
    [InlineData("01 0002 01 00")]
    public void RequestWithoutIdClosesConnection(string frame)
    {
        using var raw = new Socket(SocketType.Stream, ProtocolType.Tcp);
        raw.Connect(_listener.LocalEndpoint);
        var peer = new ClientConnection(_listener.AcceptSocket());
        raw.Send(Convert.FromHexString(frame.Replace(" ", "")));
        WaitFor(() => peer.Next() is null && peer.IsLost);
    }
}
