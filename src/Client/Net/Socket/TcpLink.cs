using System.Diagnostics.CodeAnalysis;
using System.Net;
using System.Net.Sockets;

/// <summary>
/// A TCP connection, for client and server. No method blocks: connecting continues in the background, receiving returns only bytes that
/// have arrived, and bytes that the network does not accept yet are kept for later.
/// </summary>
public sealed partial class TcpLink
{
    const int MostUnsent = 16 << 20;
    const int SocketBufferSize = 1 << 20;

    readonly int mostUnread = int.MaxValue;
    Socket? socket;

    /// <summary>Takes over a connection that a listener has accepted.</summary>
    /// <param name="accepted">The accepted connection.</param>
    /// <param name="mostUnread">Number of unread bytes at which receiving pauses, so that the sender has to wait.</param>
    public TcpLink(Socket accepted, int mostUnread = int.MaxValue)
    {
        this.mostUnread = mostUnread;
        SetUp(accepted);
    }

    public ByteQueue Input { get; } = new();
    public ByteQueue Output { get; } = new();

    /// <summary>Reason why the connection ended; null while it is open.</summary>
    public Exception? Error { get; private set; }

    /// <summary>Whether the connection was open at the last check.</summary>
    [MemberNotNullWhen(true, nameof(socket))]
    public bool Connected => socket is not null;

    public IPEndPoint? Remote => socket?.RemoteEndPoint as IPEndPoint;

    /// <summary>
    /// Continues to connect, or checks whether the other side has closed the connection. Must be called once a frame while nothing is
    /// received.
    /// </summary>
    public void Step()
    {
        if (Connecting)
            GoOn();
        else if (Connected)
            CheckPeer();
    }

    /// <summary>
    /// Receives the bytes that have arrived into <see cref="Input"/>. Does not throw if the connection is lost, because earlier bytes must
    /// still be read.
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

    /// <summary>Sends as much of <see cref="Output"/> as the network accepts now.</summary>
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
            // The other side has closed the connection, so the bytes are dropped. The receiving code notices this as well, but only after
            // it has read the last messages.
            if (error != SocketError.WouldBlock)
                Output.Remove(Output.Count);
            else if (Output.Count > MostUnsent)
                Close(new IOException($"{Output.Count} bytes wait for a peer that reads nothing."));
            return;
        }
    }

    /// <summary>Sends the remaining bytes and ends the connection.</summary>
    public void Close()
    {
        // Closing a connection with unread bytes resets it, and Windows then discards the last messages on the other side.
        if (Connected)
            Receive();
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

    /// <summary>Ends a connection that has sent invalid data, and drops its unread bytes.</summary>
    public void Break(string reason)
    {
        Log.Error("net", $"The connection to {Remote} was closed: {reason}.");
        Input.Remove(Input.Count);
        Close(new InvalidDataException(reason));
    }

    // If a socket is ready to be read but has no bytes, the other side has closed the connection.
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
        // Small messages are sent at once instead of waiting for more data.
        connected.NoDelay = true;
        connected.SendBufferSize = SocketBufferSize;
        connected.ReceiveBufferSize = SocketBufferSize;
        socket = connected;
    }
}
