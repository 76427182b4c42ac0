namespace LocalServer;

/// <summary>One connection of a client. It may be for a single question, or for hours of play.</summary>
public sealed class Session(Server server, ClientConnection connection)
{
    const double UsualPatience = 600;
    const double MostPatience = 3600;

    double heard = server.Time;
    double patience = UsualPatience;

    /// <summary>Whose connection it is, once it has proved that.</summary>
    public Account? Account { get; set; }

    /// <summary>The character that stands in a field by this connection.</summary>
    public Player? Player { get; set; }

    public Server Server => server;
    public bool IsOver { get; private set; }

    /// <summary>Raised once, when the connection ends.</summary>
    public event Action? Ended;

    /// <summary>How many seconds the client may stay silent.</summary>
    public double Patience
    {
        set => patience = Math.Clamp(value, 10, MostPatience);
    }

    public RequestPacket? Next()
    {
        var request = IsOver ? null : connection.Next();
        if (request is not null)
            heard = server.Time;
        return request;
    }

    /// <summary>Sends a message at the end of this step.</summary>
    public void Send(ResponsePacket reply) => Send(PacketRegistry.IdOf(reply), reply);

    public void Send(int id, ResponsePacket reply)
    {
        if (!IsOver)
            connection.Write(id, reply);
    }

    public void SendCommand(string word, params object?[] args) => Send(new CommandPacket(word, args));

    public void Flush() => connection.Flush();

    /// <summary>Ends the session if the client has left or fell silent.</summary>
    public void Check()
    {
        if (!connection.Connected || server.Time - heard > patience)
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
