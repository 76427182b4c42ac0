/// <summary>What the server sends: the reply to a request, or a push.</summary>
public abstract class ResponsePacket : Packet
{
    /// <summary>Makes the empty message of an id. The features fill it, see <see cref="PacketRegistry"/>.</summary>
    public static readonly Dictionary<int, Func<ResponsePacket>> ResponsPacketMap = [];

    /// <summary>Runs on the client once the fields are read: the place for what needs tables, the clock or windows.</summary>
    public virtual void Received()
    {
    }

    public bool ReadResponse(BinaryInputStream response)
    {
        var body = new byte[response.mStream.available()];
        response.mStream.read(body);
        Read(Codec.Reader(body));
        return true;
    }

    public static ResponsePacket CreatePacket(int id) =>
        ResponsPacketMap.TryGetValue(id, out var make) ? make() : new UnknownResponsePacket { packetType = id };

    public static ResponsePacket CreatePacket(int id, Codec body)
    {
        var packet = CreatePacket(id);
        packet.Read(body);
        return packet;
    }

    void Read(Codec body)
    {
        Body(body);
        Received();
    }
}
