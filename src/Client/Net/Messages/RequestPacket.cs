/// <summary>What the client sends. Every request can be made without arguments, for the server to read it into.</summary>
public abstract class RequestPacket : Packet
{
    public abstract int packetId { get; }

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
