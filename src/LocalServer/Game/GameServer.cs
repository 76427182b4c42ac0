using System.Net;
using System.Net.Sockets;

namespace LocalServer;

/// <summary>The port of the game: takes connections, hands their messages on and forgets those that fell silent.</summary>
public sealed class GameServer : IDisposable
{
    const int MostSessions = 1000;
    const int MostRequestsAStep = 200;

    readonly Server server;
    readonly Socket listener = new(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
    readonly Dictionary<Socket, Session> sessions = [];
    readonly List<Socket> talking = [];

    /// <param name="port">0 takes any free one.</param>
    public GameServer(Server server, int port)
    {
        this.server = server;
        listener.Bind(new IPEndPoint(IPAddress.Loopback, port));
        Port = ((IPEndPoint)listener.LocalEndPoint!).Port;
    }

    public int Port { get; }
    public bool HasSessions => sessions.Count > 0;

    /// <summary>Lets clients in. From now on everything else is ready, too.</summary>
    public void Open() => listener.Listen();

    /// <summary>Whether nobody else listens there.</summary>
    public static bool IsFree(int port)
    {
        using var listener = new TcpListener(IPAddress.Loopback, port);
        try
        {
            listener.Start();
            return true;
        }
        catch (SocketException)
        {
            return false;
        }
    }

    public void Step()
    {
        // One question for all connections: to ask each by itself costs more than everything else that a server does.
        talking.Clear();
        talking.Add(listener);
        foreach (var (connection, session) in sessions)
        {
            if (session.IsOpen)
                talking.Add(connection);
        }
        Socket.Select(talking, null, null, 0);
        foreach (var socket in talking)
        {
            if (sessions.TryGetValue(socket, out var session))
                session.Receive();
            else
                Accept();
        }
        foreach (var session in sessions.Values)
            Hear(session);
        ForgetEnded();
    }

    /// <summary>Lets all that was said in a step leave together.</summary>
    public void Flush()
    {
        foreach (var session in sessions.Values)
            session.Flush();
    }

    public void Unsay()
    {
        foreach (var session in sessions.Values)
            session.Unsay();
    }

    public void Dispose()
    {
        foreach (var session in sessions.Values)
            session.End();
        listener.Dispose();
    }

    void Accept()
    {
        try
        {
            while (listener.Poll(0, SelectMode.SelectRead))
                Welcome(listener.Accept());
        }
        catch (SocketException e)
        {
            Log.Warning("server", $"A connection did not come about: {e.Message}");
        }
    }

    // A silent client keeps nobody out.
    void Welcome(Socket connection)
    {
        if (sessions.Count >= MostSessions)
        {
            sessions.Values.Where(session => session.Account is null).MaxBy(session => session.Silence)?.End();
            ForgetEnded();
        }
        if (sessions.Count < MostSessions)
            sessions.Add(connection, new(server, new(connection)));
        else
            connection.Dispose();
    }

    void ForgetEnded()
    {
        foreach (var (connection, session) in sessions)
        {
            if (session.IsOver)
                sessions.Remove(connection);
        }
    }

    void Hear(Session session)
    {
        for (var left = MostRequestsAStep; left > 0 && session.Next() is { } request; left--)
            server.Requests.Answer(session, request);
        session.Check();
    }
}
