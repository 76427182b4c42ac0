/// <summary>
/// Base class for messages from the client. The server creates them without a constructor, so <see cref="Packet.Body"/> must set every
/// field.
/// </summary>
public abstract class RequestPacket : Packet
{
    public virtual int packetId => PacketRegistry.IdOf(this);

    public PacketType packetType => (PacketType)packetId;

    /// <summary>Seconds for which the client waits for the response.</summary>
    public virtual double patience => 30;

    public void WriteRequestBody(BinaryOutputStream request)
    {
        var body = Codec.Writer();
        Body(body);
        request.WriteBytes(body.Written.ToArray());
    }
}
