using System.Collections;

public sealed partial class TcpSocketWrapper : SocketWrapper
{
    readonly GameConnection m_gameconnection = new();
    TcpLink? mySocket;

    public override bool Connected => mySocket is { Connected: true };

    /// <summary>Whether a connection is still being made; reading goes on with it.</summary>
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

    /// <summary>Connects, and waits until the server has answered or cannot be reached: see <see cref="Connected"/>.</summary>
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

    /// <summary>A request on a connection that is still being made leaves once it stands.</summary>
    public override void sendPacket(RequestPacket requestPaket, bool flush)
    {
        if (mySocket is not { Error: null } link)
            return;
        link.Output.Add(m_gameconnection.MakeFullPacket(requestPaket));
        if (!flush)
            return;
        // Some systems forget the last words of a server that has closed as soon as somebody answers it.
        link.Receive();
        link.Flush();
    }
}
