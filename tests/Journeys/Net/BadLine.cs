/// <summary>A connection to the game server that can delay, damage, duplicate or lose a response.</summary>
public sealed class BadLine(TcpSocketWrapper line) : SocketWrapper
{
    const double Delay = 1.5;

    readonly Queue<(double due, int type, ResponsePacket packet)> _held = [];
    Type? _victim;
    Harm _harm;
    double _broken = double.PositiveInfinity;

    public enum Harm { None, Late, Doubled, Damaged, Lost }

    public override bool Connected => line.Connected && Clock.Now < _broken;

    /// <summary>Chooses what happens to the next response of a class.</summary>
    public void Spoil(Type reply, Harm how)
    {
        _victim = reply;
        _harm = how;
    }

    public override bool setupSocket(string connect_url, int Port) => line.setupSocket(connect_url, Port);
    public override void closeSocket() => line.closeSocket();
    public override void sendPacket(RequestPacket requestPaket, bool flush) => line.sendPacket(requestPaket, flush);
    public override void updateRecieveBuf() => line.updateRecieveBuf();

    public override ResponsePacket? popPacketTry(out int dst_type)
    {
        while (line.popPacketTry(out var type) is { } packet)
        {
            var suffers = packet.GetType() == _victim;
            if (suffers)
                _victim = null;
            Hold(type, packet, suffers ? _harm : Harm.None);
        }
        dst_type = 0;
        if (!_held.TryPeek(out var first) || first.due > Clock.Now)
            return null;
        dst_type = first.type;
        return _held.Dequeue().packet;
    }

    // Delays all responses after a delayed one as well. If none arrive any more, the client notices after a while.
    void Hold(int type, ResponsePacket packet, Harm harm)
    {
        var due = Math.Max(Clock.Now + (harm == Harm.Late ? Delay : 0), _held.LastOrDefault().due);
        if (harm == Harm.Lost)
            _broken = Clock.Now + Delay;
        else
            _held.Enqueue((due, type, harm == Harm.Damaged ? Half(type, packet) : packet));
        if (harm == Harm.Doubled)
            _held.Enqueue((due, type, packet));
    }

    // Cuts off the second half of a response. Some messages can then no longer be read.
    static ResponsePacket Half(int type, ResponsePacket packet)
    {
        var codec = Codec.Writer();
        packet.Body(codec);
        try
        {
            return ResponsePacket.CreatePacket(type, Codec.Reader(codec.Written[..(codec.Written.Length / 2)].ToArray()));
        }
        catch (InvalidDataException)
        {
            return new DamagedResponsePacket(packet.GetType());
        }
    }
}
