using System.Runtime.CompilerServices;
using static PacketType;

static class TravelPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_CHANNEL_CHANGE, () => new ChannelChangeRequest(), null);
        PacketRegistry.Add(PACKET_TYPE_PORTAL_SPAWN, null, () => new PortalSpawnResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_PORTALTOUCH, () => new PortalTouchRequestPacket(), () => new PortalTouchResposePacket());
        PacketRegistry.Add(PACKET_TYPE_MOBFIELD_DEADRETURN, () => new MobfieldDeadReturnRequest(), () => new MobfieldDeadReturnResponse());
        PacketRegistry.Add(PACKET_TYPE_MAINTOWER_TRANSPORT, () => new MainTowerTransportRequest(), () => new MainTowerTransportResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_RADAR_SHORT, () => new MapRadarRequest(), () => new MapRadarResponsePacket());
    }
}
