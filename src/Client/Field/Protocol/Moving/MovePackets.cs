using System.Runtime.CompilerServices;
using static PacketType;

static class MovePackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_MOVE_DETAIL, () => new MoveDetailRequestPacket(), () => new MoveDetailResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_MOVE_DIR_Y, null, () => new MoveDirResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_MOVE_POS_SHORT, null, () => new MovePosShortResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_MOVE_LIGHT, null, () => new MoveLightResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_FORCE_WARP, null, () => new ForceWarpResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_JUMP, () => new JumpRequestPacket(), () => new JumpResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_ROLLING, () => new RollingRequestPacket(), () => new RollingResponsePacket());
    }
}
