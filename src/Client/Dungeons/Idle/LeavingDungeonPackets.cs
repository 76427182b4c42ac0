using System.Runtime.CompilerServices;
using static PacketType;

static class LeavingDungeonPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_LEAVING_START, () => new LeavingDungeonStartRequestPacket(), () => new LeavingDungeonStartResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_LEAVING_FINISH, () => new LeavingDungeonFinishRequestPacket(), () => new LeavingDungeonFinishResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_GET_LEAVING_DUNGEON_INFO, () => new LeavingDungeonInfoRequestPacket(), () => new LeavingDungeonInfoResponsePacket());
    }
}
