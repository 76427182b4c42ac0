using System.Runtime.CompilerServices;

public sealed class PingRequestPacket : RequestPacket
{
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
    internal static void Register() => PacketRegistry.Add<PingRequestPacket, PingResponsePacket>(PacketType.PACKET_TYPE_PING);
}
