using System.Runtime.CompilerServices;
using static PacketType;

/// <summary>Messages by which the server moves characters to other positions, or adds portals.</summary>
static class TravelPushes
{
    [ModuleInitializer]
    internal static void Register()
    {
        NetManager.AddSystemPacket<MobfieldChangeResponsePacket>(PACKET_TYPE_MOBFIELDCHANGE, order => NetManager.inst.FollowFieldChange(order));
        NetManager.AddSystemPacket<PortalTouchResposePacket>(PACKET_TYPE_PORTALTOUCH, _ => SceneManager.invalidGamePlay = false);
        NetManager.AddSystemPacket<PortalSpawnResponsePacket>(PACKET_TYPE_PORTAL_SPAWN, portal => SceneManager.portalManager.AddNewMyTowerPortal(portal.pos));
    }
}
