/// <summary>A request that says all with its id.</summary>
public abstract class EmptyRequestPacket(PacketType id) : RequestPacket
{
    public sealed override int packetId => (int)id;

    public sealed override void Body(Codec c)
    {
    }
}
