/*
 * Sends batches of 10,000 equal frames over a loopback connection and measures how fast they come
 * out at the other end. One benchmark takes them through NetManager and the game loop, the other
 * straight from the socket, so the difference is the manager's share. Both use the same
 * connection, so each must take out all it has sent before it ends.
 */
using System.Net;
using System.Net.Sockets;
using BenchmarkDotNet.Attributes;

/// <summary>Measures passing small messages from the network to a receiver. One processor core should manage 10 million a second.</summary>
public class Receiving
{
    public const int Messages = 10_000;

    readonly TcpSocketWrapper _socket = new();
    byte[] _frames = [];
    Socket _server = null!;
    int _received;

    [GlobalSetup]
    public void Connect()
    {
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        _socket.setupSocket("127.0.0.1", ((IPEndPoint)listener.LocalEndpoint).Port);
        _server = listener.AcceptSocket();
        // The connection is completed by polling, so setup keeps updating the socket until it
        // reports success.
        while (!_socket.Connected)
            _socket.updateRecieveBuf();

        Clock.Follow(() => System.Diagnostics.Stopwatch.GetTimestamp() / (double)System.Diagnostics.Stopwatch.Frequency, DateTimeOffset.UnixEpoch);
        var net = new SceneObject("Net").Add<NetManager>();
        net.socketWapper = _socket;
        net.packetRecieveEvent += (_, _) => _received++;
        byte[] frame = [0, 0, 0, 7, 1, 3, 0x11, 0, 0, 0, 16];
        _frames = [.. Enumerable.Repeat(frame, Messages).SelectMany(bytes => bytes)];
    }

    [Benchmark(OperationsPerInvoke = Messages)]
    public void ThroughTheManager()
    {
        _received = 0;
        _server.Send(_frames);
        while (_received < Messages)
            GameLoop.Step();
    }

    [Benchmark(OperationsPerInvoke = Messages)]
    public void ThroughTheSocketAlone()
    {
        _server.Send(_frames);
        // Only real packets count. A null means that none is ready yet, and the loop asks again.
        for (var n = 0; n < Messages;)
        {
            if (_socket.popPacketTry(out _) is not null)
                n++;
        }
    }
}
