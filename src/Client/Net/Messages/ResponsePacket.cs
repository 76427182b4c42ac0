/// <summary>Base class for messages from the server: responses to requests, and messages without a request.</summary>
public abstract class ResponsePacket : Packet
{
    /// <summary>Message class for each ID. Features register them, see <see cref="PacketRegistry"/>.</summary>
    public static readonly Dictionary<int, Type> ResponsPacketMap = [];

    /// <summary>Called on the client when all fields have been read. Code that needs tables, the clock or windows belongs here.</summary>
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
