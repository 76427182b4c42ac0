/// <summary>Stands, on the server, for every request whose id has no class. Its body is dropped.</summary>
public sealed class UnknownRequestPacket(int id) : RequestPacket
{
    public override int packetId { get; } = id;

    public override void Body(Codec c)
    {
    }
}
