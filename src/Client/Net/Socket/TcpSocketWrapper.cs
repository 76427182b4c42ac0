using System.Collections;

public sealed partial class TcpSocketWrapper : SocketWrapper
{
    readonly GameConnection m_gameconnection = new();
    TcpLink? mySocket;

    public override bool Connected => mySocket is { Connected: true };

    /// <summary>Whether the connection is still being established. This only continues while the connection is being read.</summary>
    public bool Connecting => mySocket is { Connecting: true };

    public HostAndPort ConnectToHost =>
        mySocket?.Remote is { } remote ? new(remote.Address.ToString(), remote.Port) : default;

    public override bool setupSocket(string connect_url, int Port)
    {
        closeSocket();
        m_gameconnection.create();
        try
        {
            mySocket = new(connect_url, Port);
            return mySocket.Error is null;
        }
        catch (ArgumentException e)
        {
            Log.Error("net", $"'{connect_url}:{Port}' is no address of a server", e);
            return false;
        }
    }

    /// <summary>
    /// Connects, and waits until the server has accepted the connection or cannot be reached: see <see cref="Connected"/>.
    /// </summary>
    public IEnumerator connectTask(string host, int port)
    {
        setupSocket(host, port);
        while (mySocket is { Connecting: true } link)
        {
            yield return null;
            link.Step();
        }
    }

    public override void closeSocket()
    {
        mySocket?.Close();
        mySocket = null;
    }

    /// <summary>Sends a request. If the connection is still being established, the request waits for it.</summary>
    public override void sendPacket(RequestPacket requestPaket, bool flush)
    {
        if (mySocket is not { Error: null } link)
            return;
        link.Output.Add(m_gameconnection.MakeFullPacket(requestPaket));
        if (!flush)
            return;
        // Receives before it sends, because some systems discard the last messages of a closed connection as soon as something is sent.
        link.Receive();
        link.Flush();
    }
}
