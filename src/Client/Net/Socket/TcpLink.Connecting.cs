using System.Net;
using System.Net.Sockets;

// Connects to a host by trying its IP addresses one after the other.
public partial class TcpLink
{
    readonly Queue<IPAddress> addresses = new();
    readonly int port;
    readonly double connectUntil;
    BackgroundWork<IPAddress[]>? resolving;
    Socket? connecting;

    /// <summary>Starts to connect, and gives up after the given number of seconds.</summary>
    public TcpLink(string host, int port, double timeout = 10)
    {
        this.port = port;
        connectUntil = Clock.Now + timeout;
        if (!HttpHosts.Allows(host))
        {
            Log.Error("net", $"{host}:{port} is refused: it does not belong to the visited world.");
            Close(new SocketException((int)SocketError.AccessDenied));
            return;
        }
        if (IPAddress.TryParse(host, out var address))
            addresses.Enqueue(address);
        else
            resolving = BackgroundWork.Start(() => Resolve(host));
        TryNext(new SocketException((int)SocketError.HostNotFound));
    }

    /// <summary>Whether the connection is still being established.</summary>
    public bool Connecting => connecting is not null || resolving is not null;

    void GoOn()
    {
        if (resolving is { IsDone: true })
            Resolved(resolving.Result);
        else if (connecting is not null && (connecting.Poll(0, SelectMode.SelectWrite) || connecting.Poll(0, SelectMode.SelectError)))
            Answered(connecting);
        if (Connecting && Clock.Now >= connectUntil)
            Close(new TimeoutException("The server did not answer in time."));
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
}
