using System.Diagnostics.CodeAnalysis;
using System.Net.Sockets;
using System.Net;

/// <summary>
/// One TCP connection, seen from either end. No call waits: connecting goes on beside the game, receiving takes what
/// has arrived, and what the network does not take yet is kept for later.
/// </summary>
public sealed class TcpLink
{
    const int MostUnsent = 16 << 20;

    readonly int mostUnread = int.MaxValue;
    Socket? socket;

    /// <summary>Takes over a connection that a listener accepted.</summary>
    /// <param name="accepted">The connection.</param>
    /// <param name="mostUnread">While so many bytes wait to be read, no more are fetched: the peer has to wait, too.</param>
    public TcpLink(Socket accepted, int mostUnread = int.MaxValue)
    {
        this.mostUnread = mostUnread;
        SetUp(accepted);
    }

    public ByteQueue Input { get; } = new();
    public ByteQueue Output { get; } = new();

    /// <summary>Why the connection ended; none while it lasts.</summary>
    public Exception? Error { get; private set; }

    /// <summary>Whether both ends are there. It asks the socket, so that a peer that closed is noticed at once.</summary>
    public bool Connected => IsOpen() && !IsClosedByPeer();

    public IPEndPoint? Remote => IsOpen() ? socket.RemoteEndPoint as IPEndPoint : null;

    /// <summary>
    /// Takes what has arrived into <see cref="Input"/>. The call that finds the connection lost ends it quietly, since
    /// what came before still counts.
    /// </summary>
    public void Receive()
    {
        if (Input.Count >= mostUnread || !IsOpen() || IsClosedByPeer() || Math.Min(socket.Available, mostUnread) is not (> 0 and var available))
            return;
        var received = socket.Receive(Input.Room(available)[..available], SocketFlags.None, out var error);
        if (error == SocketError.Success)
            Input.Added(received);
        else if (error != SocketError.WouldBlock)
            Close(new SocketException((int)error));
    }

    /// <summary>Sends as much of <see cref="Output"/> as the network takes now.</summary>
    public void Flush()
    {
        while (Output.Count > 0 && IsOpen())
        {
            var sent = socket.Send(Output.Bytes, SocketFlags.None, out var error);
            if (error == SocketError.Success)
            {
                Output.Remove(sent);
                continue;
            }
            // The peer is gone. Receiving finds that out as well, but only behind the last that it said.
            if (error != SocketError.WouldBlock)
                Output.Remove(Output.Count);
            else if (Output.Count > MostUnsent)
                Close(new IOException($"{Output.Count} bytes wait for a peer that reads nothing."));
            return;
        }
    }

    /// <summary>Ends the connection once what was written has left.</summary>
    public void Close()
    {
        Flush();
        Close(new IOException("The connection is closed."));
    }

    public void Close(Exception reason)
    {
        Error ??= reason;
        socket?.Dispose();
        connecting?.Dispose();
        socket = null;
        connecting = null;
        resolving = null;
    }

    /// <summary>Ends a connection whose bytes make no sense any more, and forgets what is left of them.</summary>
    public void Break(string reason)
    {
        Log.Error("net", $"The connection to {Remote} was closed: {reason}.");
        Input.Remove(Input.Count);
        Close(new InvalidDataException(reason));
    }

    [MemberNotNullWhen(true, nameof(socket))]
    bool IsOpen() => Error is null && !Connecting && socket is not null;

    // A socket that can be read but holds nothing has reached its end.
    bool IsClosedByPeer()
    {
        try
        {
            if (!socket!.Poll(0, SelectMode.SelectRead) || socket.Available > 0)
                return false;
            Close(new IOException("The other side closed the connection."));
        }
        catch (SocketException e)
        {
            Close(e);
        }
        return true;
    }

    // Tries the addresses of a host one after the other. Each look at the state takes the next step.

    const int SocketBufferSize = 1 << 20;

    readonly Queue<IPAddress> addresses = new();
    readonly int port;
    readonly double connectUntil;
    BackgroundWork<IPAddress[]>? resolving;
    Socket? connecting;

    /// <summary>Starts to connect, and gives up after so many seconds.</summary>
    public TcpLink(string host, int port, double timeout = 10)
    {
        this.port = port;
        connectUntil = Clock.Now + timeout;
        if (IPAddress.TryParse(host, out var address))
            addresses.Enqueue(address);
        else
            resolving = BackgroundWork.Start(() => Resolve(host));
        TryNext(new SocketException((int)SocketError.HostNotFound));
    }

    public bool Connecting
    {
        get
        {
            if (connecting is null && resolving is null)
                return false;
            if (resolving is { IsDone: true })
                Resolved(resolving.Result);
            else if (connecting is not null && (connecting.Poll(0, SelectMode.SelectWrite) || connecting.Poll(0, SelectMode.SelectError)))
                Answered(connecting);
            if (connecting is null && resolving is null)
                return false;
            if (Clock.Now >= connectUntil)
                Close(new TimeoutException("The server did not answer in time."));
            return Error is null;
        }
    }

    static IPAddress[] Resolve(string host)
    {
        try
        {
            return Dns.GetHostAddresses(host);
        }
        catch (SocketException)
        {
            return [];
        }
    }

    void Resolved(IPAddress[] found)
    {
        resolving = null;
        foreach (var address in found)
            addresses.Enqueue(address);
        TryNext(new SocketException((int)SocketError.HostNotFound));
    }

    void Answered(Socket candidate)
    {
        var error = (int)candidate.GetSocketOption(SocketOptionLevel.Socket, SocketOptionName.Error)!;
        if (error == 0 && candidate.Connected)
        {
            connecting = null;
            SetUp(candidate);
            return;
        }
        candidate.Dispose();
        TryNext(new SocketException((int)SocketError.ConnectionRefused));
    }

    void TryNext(Exception lastError)
    {
        connecting = null;
        while (connecting is null && resolving is null)
        {
            if (!addresses.TryDequeue(out var address))
            {
                Close(lastError);
                return;
            }
            connecting = new Socket(address.AddressFamily, SocketType.Stream, ProtocolType.Tcp) { Blocking = false };
            try
            {
                connecting.Connect(address, port);
            }
            catch (SocketException e) when (e.SocketErrorCode is SocketError.WouldBlock or SocketError.InProgress)
            {
            }
            catch (SocketException e)
            {
                connecting.Dispose();
                connecting = null;
                lastError = e;
            }
        }
    }

    void SetUp(Socket connected)
    {
        connected.Blocking = false;
        // Messages are small, and each counts at once: nothing waits to travel with the next.
        connected.NoDelay = true;
        connected.SendBufferSize = SocketBufferSize;
        connected.ReceiveBufferSize = SocketBufferSize;
        socket = connected;
    }
}
