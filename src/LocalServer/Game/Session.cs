using System.Text.Json.Serialization;

namespace LocalServer;

/// <summary>One connection of a client. It may last for a single request, or for hours of play.</summary>
public sealed class Session(Server server, ClientConnection? connection)
{
    const double UsualPatience = 600;
    const double MostPatience = 3600;

    /// <summary>
    /// Seconds of silence after which the connection of a player in a map is closed. Clients in a map send something every few seconds. While
    /// they are loading the map, they send nothing, so the usual limit applies.
    /// </summary>
    const double PatienceInFields = 60;

    /// <summary>Seconds within which a client has to sign in to an account after connecting. Normally it does so at once.</summary>
    const double PatienceWithStrangers = 15;

    /// <summary>
    /// Seconds within which a client has to close the connection after it was told to connect elsewhere. Normally it does so at once. A
    /// client that missed the message receives no more responses. The server then closes the connection, so that the client does not wait
    /// longer than for a lost response, and connects again.
    /// </summary>
    const double PatienceWithLeavers = 30;

    /// <summary>
    /// Number of bytes waiting for a client at which its next request has to wait as well. Otherwise, hundreds of requests for long lists in
    /// one server step would fill the memory.
    /// </summary>
    const int MostUnsent = 1 << 20;

    /// <summary>
    /// What the clients of an account may ask of the server: 200 requests a second, which may take a fifth of its time. Those of ten seconds may come
    /// at once, and the others wait in the connection. Otherwise, a changed client could hold up the world, or flood the games of other players.
    /// Honest clients send some ten requests a second, a hundred in the greatest fights, and after a bad connection all those of 20 seconds at once.
    /// </summary>
    const double RequestsASecond = 200, ShareOfTime = 0.2, SecondsAtOnce = 10;

    /// <summary>
    /// Number of seconds that a single request uses up at most, because it may be slow for another reason, such as a busy disk.
    /// </summary>
    const double MostForOne = 1;

    long _answered;
    int _unsent;
    double _heard = server.Time;
    ResponsePacket? _farewell;
    double? _toldToLeave;
    double? _patience;

    /// <summary>Account of the client; null until the client has signed in.</summary>
    public Account? Account { get; set; }

    /// <summary>Player in a map who uses this connection; null if there is none.</summary>
    public Player? Player
    {
        get;
        set
        {
            field = value;
            if (value is not null)
                _toldToLeave = null;
        }
    }

    public Server Server => server;
    public bool IsOver => connection is null;
    public bool IsOpen => connection is { IsLost: false };

    /// <summary>Seconds since the client's last message.</summary>
    public double Silence => server.Time - _heard;

    /// <summary>Raised once, when the connection ends.</summary>
    public event Action? Ended;

    /// <summary>Seconds for which the client may stay silent; 0 restores the default.</summary>
    public double Patience
    {
        get => _patience ?? (Player is { IsReady: true } ? PatienceInFields : UsualPatience);
        set => _patience = value > 0 ? Math.Clamp(value, 10, MostPatience) : null;
    }

    /// <summary>Whether the client was told to connect elsewhere, and therefore has to close this connection.</summary>
    public bool IsLeaving => _toldToLeave is not null;

    public void Receive() => connection?.Receive();

    public RequestPacket? Next()
    {
        var hasToWait = connection?.Unsent > MostUnsent || Account?.PaidUntil > server.Time + SecondsAtOnce;
        var request = hasToWait ? null : connection?.Take();
        if (request is not null)
            _heard = server.Time;
        return request;
    }

    /// <summary>Counts a request that has taken the server some seconds.</summary>
    public void Pay(double seconds)
    {
        if (Account is { } account)
            account.PaidUntil = Math.Max(account.PaidUntil, server.Time) + Math.Clamp(seconds / ShareOfTime, 1 / RequestsASecond, MostForOne);
    }

    /// <summary>Sends a message at the end of the current server step.</summary>
    public void Send(ResponsePacket reply) => Send(PacketRegistry.IdOf(reply), reply);

    public void Send(int id, ResponsePacket reply)
    {
        if (connection is null)
            return;
        Remember();
        connection.Write(id, reply);
    }

    /// <summary>
    /// Sends a message that goes to many clients. It is serialized for the first client, and the bytes are copied for the others.
    /// </summary>
    public void Send(ResponsePacket reply, ref ReadOnlySpan<byte> written)
    {
        if (connection is null)
            return;
        Remember();
        if (written.IsEmpty)
            written = connection.Write(PacketRegistry.IdOf(reply), reply);
        else
            connection.Write(written);
    }

    /// <summary>
    /// Sends a message after all others of this server step. The client closes its connection on receiving it, and would otherwise miss the
    /// response to its request.
    /// </summary>
    public void SendLast(ResponsePacket news)
    {
        _farewell = news;
        _toldToLeave ??= server.Time;
    }

    /// <summary>
    /// Discards all messages sent during the current request; none of them has been delivered yet. The message that tells the client to
    /// leave is kept, because its player has already left the map and has to enter again.
    /// </summary>
    public void DiscardReplies()
    {
        if (_answered == server.Requests.Count)
            connection?.DiscardReplies(_unsent);
    }

    void Remember()
    {
        if (_answered == server.Requests.Count)
            return;
        _answered = server.Requests.Count;
        _unsent = connection!.Unsent;
    }

    public void SendCommand(string word, params object?[] args) => Send(new CommandPacket(word, args));

    public void Flush()
    {
        if (_farewell is not null)
            Send(_farewell);
        _farewell = null;
        connection?.Flush();
    }

    /// <summary>Ends the session if the client has disconnected or has been silent for too long.</summary>
    public void Check()
    {
        if (!IsOpen || Silence > (Account is null ? PatienceWithStrangers : Patience) || server.Time - _toldToLeave > PatienceWithLeavers)
            End();
    }

    public void End()
    {
        if (connection is not { } ended)
            return;
        // Characters keep their last session in memory. With its connection, each of them would keep megabytes of buffers.
        connection = null;
        ended.Close();
        Ended?.Invoke();
    }
}

public sealed partial class Account
{
    /// <summary>Server time until which the account's clients have already used what they may ask of the server.</summary>
    [JsonIgnore] public double PaidUntil { get; set; }
}
