using System.Net;
using System.Net.Sockets;

namespace LocalServer;

/// <summary>
/// Listens on the game's port: accepts connections, passes their messages on, and closes connections that have been silent for too long.
/// </summary>
public sealed class GameServer : IDisposable
{
    /// <summary>
    /// Seconds in one step after which a client's further requests wait for the next step, so that slow ones do not hold up the world. All web
    /// requests together get the same time.
    /// </summary>
    public const double Turn = 0.02;

    readonly Server _server;
    readonly Socket _listener = new(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
    readonly Dictionary<Socket, Session> _sessions = [];
    readonly List<Socket> _talking = [];

    /// <param name="port">Port to listen on; 0 picks any free port.</param>
    public GameServer(Server server, int port)
    {
        _server = server;
        _listener.Bind(new IPEndPoint(IPAddress.Loopback, port));
        Port = ((IPEndPoint)_listener.LocalEndPoint!).Port;
    }

    public int Port { get; }
    public bool HasSessions => _sessions.Count > 0;

    /// <summary>Starts accepting connections. Everything else has to be ready before.</summary>
    public void Open() => _listener.Listen();

    /// <summary>Whether this port is free.</summary>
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
        // All connections are polled with one call, because polling each one separately would take more time than everything else that the
        // server does.
        _talking.Clear();
        _talking.Add(_listener);
        foreach (var (connection, session) in _sessions)
        {
            if (session.IsOpen)
                _talking.Add(connection);
        }
        Socket.Select(_talking, null, null, 0);
        foreach (var socket in _talking)
        {
            if (_sessions.TryGetValue(socket, out var session))
                session.Receive();
            else
                Accept();
        }
        foreach (var session in _sessions.Values)
            Hear(session);
        ForgetEnded();
    }

    /// <summary>Sends the messages collected during this server step.</summary>
    public void Flush()
    {
        foreach (var session in _sessions.Values)
            session.Flush();
    }

    public void DiscardReplies()
    {
        foreach (var session in _sessions.Values)
            session.DiscardReplies();
    }

    public void Dispose()
    {
        foreach (var session in _sessions.Values)
            session.End();
        _listener.Dispose();
    }

    void Accept()
    {
        try
        {
            while (_listener.Poll(0, SelectMode.SelectRead))
                Welcome(_listener.Accept());
        }
        catch (SocketException e)
        {
            Log.Warning("server", $"A connection did not come about: {e.Message}");
        }
    }

    // If there are too many connections, closes the one without a player that has been silent for the longest time, so that it does not keep
    // other players out. This disturbs nobody, because clients without a player open a new connection for each request.
    void Welcome(Socket connection)
    {
        if (_sessions.Count >= _server.MostSessions)
        {
            _sessions.Values.Where(session => session.Player is null).MaxBy(session => session.Silence)?.End();
            ForgetEnded();
        }
        if (_sessions.Count < _server.MostSessions)
            _sessions.Add(connection, new(_server, new(connection)));
        else
            connection.Dispose();
    }

    void ForgetEnded()
    {
        foreach (var (connection, session) in _sessions)
        {
            if (session.IsOver)
                _sessions.Remove(connection);
        }
    }

    void Hear(Session session)
    {
        for (var begun = Clock.Real; Clock.Real <= begun + Turn;)
        {
            // Ends a session only if no request waits, so that the last ones of a client that has disconnected are not lost.
            if (session.Next() is not { } request)
            {
                session.Check();
                return;
            }
            var asked = Clock.Real;
            _server.Requests.Answer(session, request);
            session.Pay(Clock.Real - asked);
            // Only accounts pay for their requests. A client that has not signed in needs a single one for that.
            if (session.Account is null)
                return;
        }
    }
}
