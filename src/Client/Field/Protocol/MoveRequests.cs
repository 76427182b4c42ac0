/*
 * Registers factories for the requests to move, jump and roll when the module is initialized. Each
 * factory call creates a new packet.
 */
using System.Runtime.CompilerServices;
using static PacketType;

static class MoveRequests
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_MOVE_DETAIL, () => new MoveDetailRequestPacket(), null);
        PacketRegistry.Add(PACKET_TYPE_JUMP, () => new JumpRequestPacket(), null);
        PacketRegistry.Add(PACKET_TYPE_ROLLING, () => new RollingRequestPacket(), null);
    }
}
