/*
 * Registers, when the module loads, how to create the request and response packets for reserving a
 * room and fetching its details.
 */
using System.Runtime.CompilerServices;
using static PacketType;

static class PvpRoomPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_PVP_RESERVE_ROOM, () => new PvpReserveRequest(), () => new PvpReserveResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_PVP_GET_ROOM_DETAIL, () => new PvpRoomDetailRequest(), () => new PvpRoomDetailResponsePacket());
    }
}
