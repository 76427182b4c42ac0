using System.Runtime.CompilerServices;
using static PacketType;

static class FriendPackets
{
    [ModuleInitializer]
    internal static void Register()
    {
        PacketRegistry.Add(PACKET_TYPE_FRIENDINFO, () => new FriendInfoRequestPacket(), () => new FriendInfoResponsePacket());
        PacketRegistry.Add(PACKET_TYPE_BLACKLIST_LOAD, () => new BlackListGetRequest(), () => new BlackListGetResponsePacket());
    }
}
