/// <summary>What the server sends: the reply to a request, or a push.</summary>
public abstract class ResponsePacket : Packet
{
    /// <summary>The class of each id. The features fill it, see <see cref="PacketRegistry"/>.</summary>
    public static readonly Dictionary<int, Type> ResponsPacketMap = [];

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
        ResponsPacketMap.TryGetValue(id, out var type) ? (ResponsePacket)Activator.CreateInstance(type)! : new UnknownResponsePacket { packetType = id };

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
