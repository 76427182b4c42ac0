using System.Runtime.CompilerServices;
using static PacketType;

static class BootPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_KPIEVENT, () => new KpiEventRequest(), () => new KpiEventRespons());
        PacketRegistry.Add(PACKET_TYPE_GET_MAPPING, () => new GetProcessMappingRequest(), () => new GetProcessMappingResponse());
        PacketRegistry.Add(PACKET_TYPE_TOS_AGREE, () => new TosAgreeRequestPacket(), () => new TosAgreeResponsePacket());
    }
}
