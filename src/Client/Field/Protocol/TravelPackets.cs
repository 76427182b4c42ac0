/*
 * Registers the packets for portals, channel changes, revival, the wind ferry and the minimap.
 * Pairs share one packet type for request and response. TravelPushes handles the portal responses.
 */
using System.Runtime.CompilerServices;
using static PacketType;

static class TravelPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        // Only a request is registered, because this packet type has no response class here.
        PacketRegistry.AddRequest<ChannelChangeRequest>(PACKET_TYPE_CHANNEL_CHANGE);
        PacketRegistry.AddReply<PortalSpawnResponsePacket>(PACKET_TYPE_PORTAL_SPAWN);
        PacketRegistry.Add<PortalTouchRequestPacket, PortalTouchResposePacket>(PACKET_TYPE_PORTALTOUCH);
        PacketRegistry.Add<MobfieldDeadReturnRequest, MobfieldDeadReturnResponse>(PACKET_TYPE_MOBFIELD_DEADRETURN);
        PacketRegistry.Add<MainTowerTransportRequest, MainTowerTransportResponsePacket>(PACKET_TYPE_MAINTOWER_TRANSPORT);
        PacketRegistry.Add<MapRadarRequest, MapRadarResponsePacket>(PACKET_TYPE_RADAR_SHORT);
    }
}
