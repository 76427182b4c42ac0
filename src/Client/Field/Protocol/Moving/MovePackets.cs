/*
 * Connects the packet types for movement with their classes. Types that the client also sends get
 * a request and a response, and the others only a response. MovePushes assigns the handlers that
 * apply the received responses to characters.
 */
using System.Runtime.CompilerServices;
using static PacketType;

static class MovePackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<MoveDetailRequestPacket, MoveDetailResponsePacket>(PACKET_TYPE_MOVE_DETAIL);
        PacketRegistry.AddReply<MoveDirResponsePacket>(PACKET_TYPE_MOVE_DIR_Y);
        PacketRegistry.AddReply<MovePosShortResponsePacket>(PACKET_TYPE_MOVE_POS_SHORT);
        PacketRegistry.AddReply<MoveLightResponsePacket>(PACKET_TYPE_MOVE_LIGHT);
        PacketRegistry.AddReply<ForceWarpResponsePacket>(PACKET_TYPE_FORCE_WARP);
        PacketRegistry.Add<JumpRequestPacket, JumpResponsePacket>(PACKET_TYPE_JUMP);
        PacketRegistry.Add<RollingRequestPacket, RollingResponsePacket>(PACKET_TYPE_ROLLING);
    }
}
