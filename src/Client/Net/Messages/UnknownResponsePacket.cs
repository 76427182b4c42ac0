/// <summary>Takes the place of a message whose ID the client does not know. Its content is ignored.</summary>
public sealed class UnknownResponsePacket : ResponsePacket
{
    public int packetType;

    public override void Body(Codec c)
    {
    }
}
