using System.Runtime.CompilerServices;

public sealed class PingRequestPacket : RequestPacket
{
    public override int packetId => (int)PacketType.PACKET_TYPE_PING;

    public override void Body(Codec c)
    {
    }
}

public sealed class PingResponsePacket : ResponsePacket
{
    public override void Body(Codec c)
    {
    }
}

static class PingPackets
{
    [ModuleInitializer]
    internal static void Register() =>
        PacketRegistry.Add(PacketType.PACKET_TYPE_PING, () => new PingRequestPacket(), () => new PingResponsePacket());
}
