using System.Net;
using System.Net.Sockets;

namespace LocalServer;

/// <summary>The port of the game: takes connections, hands their messages on and forgets those that fell silent.</summary>
public sealed class GameServer : IDisposable
{
    const int MostSessions = 200;
    const int MostRequestsAStep = 200;

    readonly Server server;
    readonly Socket listener = new(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
    readonly List<Session> sessions = [];

    /// <param name="port">0 takes any free one.</param>
    public GameServer(Server server, int port)
    {
        this.server = server;
        listener.Bind(new IPEndPoint(IPAddress.Loopback, port));
        listener.Listen();
        Port = ((IPEndPoint)listener.LocalEndPoint!).Port;
    }

    public int Port { get; }

    public void Step()
    {
        while (listener.Poll(0, SelectMode.SelectRead))
            Accept(listener.Accept());
        foreach (var session in sessions)
            Hear(session);
        sessions.RemoveAll(session => session.IsOver);
    }

    /// <summary>Lets all that was said in a step leave together.</summary>
    public void Flush()
    {
        foreach (var session in sessions)
            session.Flush();
    }

    public void Dispose()
    {
        foreach (var session in sessions)
            session.End();
        listener.Dispose();
    }

    void Accept(Socket connection)
    {
        if (sessions.Count < MostSessions)
            sessions.Add(new(server, new(connection)));
        else
            connection.Dispose();
    }

    void Hear(Session session)
    {
        for (var left = MostRequestsAStep; left > 0 && session.Next() is { } request; left--)
            server.Requests.Answer(session, request);
        session.Check();
    }
}
