/// <summary>Takes the place of a request whose ID the server does not know. Its content is ignored.</summary>
public sealed class UnknownRequestPacket(int id) : RequestPacket
{
    public override int packetId { get; } = id;

    public override void Body(Codec c)
    {
    }
}
