/// <summary>
/// What the client sends. The server reads it into one that no constructor has touched: <see cref="Packet.Body"/> leaves no field without a value.
/// </summary>
public abstract class RequestPacket : Packet
{
    public virtual int packetId => PacketRegistry.IdOf(this);

    public PacketType packetType => (PacketType)packetId;

    /// <summary>After so many seconds no answer is to be expected any more.</summary>
    public virtual double patience => 30;

    public void WriteRequestBody(BinaryOutputStream request)
    {
        var body = Codec.Writer();
        Body(body);
        request.WriteBytes(body.Written.ToArray());
    }
}
