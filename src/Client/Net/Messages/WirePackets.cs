using System.Runtime.CompilerServices;
using static PacketType;

static class WirePackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_SYSMSG, null, () => new SysMsgResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_ERROR, null, () => new ErrorResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_0x100, null, () => new Dummy0x100Response());
    }
}
