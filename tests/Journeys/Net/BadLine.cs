/// <summary>A connection to the game server that can delay, damage, double or lose a response.</summary>
public sealed class BadLine(TcpSocketWrapper line) : SocketWrapper
{
    const double Delay = 1.5;

    readonly Queue<(double due, int type, ResponsePacket packet)> _held = [];
    Type? _victim;
    Harm _harm;
    double _broken = double.PositiveInfinity;

    public enum Harm { None, Late, Doubled, Damaged, Lost }

    public override bool Connected => line.Connected && Clock.Now < _broken;

    /// <summary>Chooses the harm for the next response of a class.</summary>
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

    // Responses after a delayed one have to wait as well. The client notices after a while when none come any more.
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

    // Cuts a response short. Not every message can still be read then.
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
