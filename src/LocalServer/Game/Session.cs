namespace LocalServer;

/// <summary>One connection of a client. It may be for a single question, or for hours of play.</summary>
public sealed class Session(Server server, ClientConnection connection)
{
    const double UsualPatience = 600;
    const double MostPatience = 3600;

    /// <summary>In a field the client says something every few seconds.</summary>
    const double PatienceInFields = 60;

    /// <summary>After connecting, a client says at once who it is, within this many seconds.</summary>
    const double PatienceWithStrangers = 15;

    /// <summary>
    /// A client that was told to go elsewhere does so at once. One that has not heard it gets no answers any more, and waits no longer than for one
    /// of them: it comes in anew when the line breaks.
    /// </summary>
    const double PatienceWithLeavers = 30;

    long _answered;
    int _unsent;
    double _heard = server.Time;
    ResponsePacket? _farewell;
    double? _toldToLeave;
    double? _patience;

    /// <summary>Whose connection it is, once it has proved that.</summary>
    public Account? Account { get; set; }

    /// <summary>The character that stands in a field by this connection.</summary>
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
    public bool IsOver { get; private set; }
    public bool IsOpen => !IsOver && !connection.IsLost;

    /// <summary>For how many seconds it has been silent.</summary>
    public double Silence => server.Time - _heard;

    /// <summary>Raised once, when the connection ends.</summary>
    public event Action? Ended;

    /// <summary>How many seconds the client may stay silent; 0 for as long as usual.</summary>
    public double Patience
    {
        get => _patience ?? (Player is null ? UsualPatience : PatienceInFields);
        set => _patience = value > 0 ? Math.Clamp(value, 10, MostPatience) : null;
    }

    /// <summary>Whether the client was told to go elsewhere, for which it ends this connection.</summary>
    public bool IsLeaving => _toldToLeave is not null;

    /// <summary>Fetches what has arrived.</summary>
    public void Receive() => connection.Receive();

    public RequestPacket? Next()
    {
        var request = IsOver ? null : connection.Take();
        if (request is not null)
            _heard = server.Time;
        return request;
    }

    /// <summary>Sends a message at the end of this step.</summary>
    public void Send(ResponsePacket reply) => Send(PacketRegistry.IdOf(reply), reply);

    public void Send(int id, ResponsePacket reply)
    {
        if (IsOver)
            return;
        Remember();
        connection.Write(id, reply);
    }

    /// <summary>Sends a message that goes to many. It is written for the first of them, and copied for the others.</summary>
    public void Send(ResponsePacket reply, ref ReadOnlySpan<byte> written)
    {
        if (IsOver)
            return;
        Remember();
        if (written.IsEmpty)
            written = connection.Write(PacketRegistry.IdOf(reply), reply);
        else
            connection.Write(written);
    }

    /// <summary>Sends a message after all others of this step: the client ends its connection with it, and would miss the answer to what it asked.</summary>
    public void SendLast(ResponsePacket news)
    {
        _farewell = news;
        _toldToLeave ??= server.Time;
    }

    /// <summary>
    /// Takes back what was sent since the request began that is being answered. Nothing leaves before its end. The farewell stays: who has left a
    /// field is in none, and has to come in anew.
    /// </summary>
    public void DiscardReplies()
    {
        if (_answered == server.Requests.Count)
            connection.DiscardReplies(_unsent);
    }

    void Remember()
    {
        if (_answered == server.Requests.Count)
            return;
        _answered = server.Requests.Count;
        _unsent = connection.Unsent;
    }

    public void SendCommand(string word, params object?[] args) => Send(new CommandPacket(word, args));

    public void Flush()
    {
        if (_farewell is not null)
            Send(_farewell);
        _farewell = null;
        connection.Flush();
    }

    /// <summary>Ends the session if the client has left or fell silent.</summary>
    public void Check()
    {
        if (connection.IsLost || Silence > (Account is null ? PatienceWithStrangers : Patience) || server.Time - _toldToLeave > PatienceWithLeavers)
            End();
    }

    public void End()
    {
        if (IsOver)
            return;
        IsOver = true;
        connection.Close();
        Ended?.Invoke();
    }
}
