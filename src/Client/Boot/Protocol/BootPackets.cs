/*
 * Registers each request packet together with its response under one packet type.
 */
using System.Runtime.CompilerServices;
using static PacketType;

static class BootPackets
{
    /// <summary>
    /// The runtime calls this when the module is initialized, so no explicit call is needed.
    /// </summary>
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<KpiEventRequest, KpiEventRespons>(PACKET_TYPE_KPIEVENT);
        PacketRegistry.Add<GetProcessMappingRequest, GetProcessMappingResponse>(PACKET_TYPE_GET_MAPPING);
        PacketRegistry.Add<TosAgreeRequestPacket, TosAgreeResponsePacket>(PACKET_TYPE_TOS_AGREE);
    }
}
