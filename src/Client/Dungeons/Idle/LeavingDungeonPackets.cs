/*
 * Ties each idle-run request to its response and packet type; as a module initializer, it runs
 * before other code in the assembly, without being called.
 */
using System.Runtime.CompilerServices;
using static PacketType;

static class LeavingDungeonPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add<LeavingDungeonStartRequestPacket, LeavingDungeonStartResponsePacket>(PACKET_TYPE_LEAVING_START);
        PacketRegistry.Add<LeavingDungeonFinishRequestPacket, LeavingDungeonFinishResponsePacket>(PACKET_TYPE_LEAVING_FINISH);
        PacketRegistry.Add<LeavingDungeonInfoRequestPacket, LeavingDungeonInfoResponsePacket>(PACKET_TYPE_GET_LEAVING_DUNGEON_INFO);
    }
}
