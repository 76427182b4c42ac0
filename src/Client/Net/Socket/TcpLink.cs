using System.Diagnostics.CodeAnalysis;
using System.Net;
using System.Net.Sockets;

/// <summary>
/// One TCP connection, seen from either end. No call waits: connecting goes on beside the game, receiving takes what
/// has arrived, and what the network does not take yet is kept for later.
/// </summary>
public sealed partial class TcpLink
{
    const int MostUnsent = 16 << 20;
    const int SocketBufferSize = 1 << 20;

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

    /// <summary>Whether both ends were there at the last step.</summary>
    [MemberNotNullWhen(true, nameof(socket))]
    public bool Connected => socket is not null;

    public IPEndPoint? Remote => socket?.RemoteEndPoint as IPEndPoint;

    /// <summary>Goes on with connecting, or notices that the other side has closed. Receiving does so, too; whoever only waits calls it each frame.</summary>
    public void Step()
    {
        if (Connecting)
            GoOn();
        else if (Connected)
            CheckPeer();
    }

    /// <summary>
    /// Takes what has arrived into <see cref="Input"/>. The call that finds the connection lost ends it quietly, since
    /// what came before still counts.
    /// </summary>
    public void Receive()
    {
        if (Input.Count >= mostUnread)
            return;
        Step();
        if (!Connected || Math.Min(socket.Available, mostUnread) is not (> 0 and var available))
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
        while (Output.Count > 0 && Connected)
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

    // A socket that can be read but holds nothing has reached its end.
    void CheckPeer()
    {
        try
        {
            if (socket!.Poll(0, SelectMode.SelectRead) && socket.Available == 0)
                Close(new IOException("The other side closed the connection."));
        }
        catch (SocketException e)
        {
            Close(e);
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
