using System.Runtime.CompilerServices;
using static PacketType;

static class WirePackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.AddReply<SysMsgResponsePacket>(PACKET_TYPE_SYSMSG);
        PacketRegistry.AddReply<ErrorResponsePacket>(PACKET_TYPE_ERROR);
        PacketRegistry.AddReply<Dummy0x100Response>(PACKET_TYPE_0x100);
    }
}
